using Velmora.Game.Content;
using Velmora.Game.Content.Furniture;
using Velmora.Sim;

namespace Velmora.Game.Menu;

/// <summary>What the animal selection shows of an animal.</summary>
public sealed record AnimalView(AnimalType Animal, bool Owned, int Speed, int Stamina, string Price);

/// <summary>What it shows of a skin.</summary>
public sealed record SkinView(string ShortCode, string Name, bool Owned, bool Equipped, string Price);

/// <summary>Choosing, unlocking and dressing the two animals that one plays. The lower part of the screen: above it stand the animals themselves.</summary>
public sealed partial class AnimalSelection : Component
{
    readonly ScreenHead head;
    readonly Tabs roles = new("Roles", ("PREY", Palette.PreyRole), ("PREDATOR", Palette.PredatorRole)), kinds = new("Kinds", ("Animals", Theme.Blue), ("Skins", Theme.Blue));
    readonly Label name = new("", Theme.Heading.At(58));
    readonly PointsRow speed = new("Speed", Palette.StaminaBar), stamina = new("Stamina", Palette.FoodBar);
    readonly Button unlock;
    readonly Stack choices = new("Choices", columns: 4, gap: 30) { Padding = new(14, 16, 14, 24) };

    public AnimalSelection()
    {
        head = new("ANIMALS", () => BackPressed?.Invoke(), money: true);
        unlock = new("Unlock", () => UnlockPressed?.Invoke(), Theme.Green);
        roles.Changed = role => RoleChosen?.Invoke((CharacterType)role);
        kinds.Changed = kind => SkinsChosen?.Invoke(kind == 1);
    }

    public Action? BackPressed { get; set; }
    public Action? UnlockPressed { get; set; }
    public Action? StorePressed { get; set; }
    public Action? SelectPressed { get; set; }
    public Action<CharacterType>? RoleChosen { get; set; }
    public Action<bool>? SkinsChosen { get; set; }
    public Action<AnimalType>? AnimalChosen { get; set; }
    public Action<string>? SkinChosen { get; set; }

    public Panel Build() => new Panel("Animals")
    {
        this,
        head,
        new Plate("Board", new(Theme.MenuTop, Theme.MenuLow, 50, 0, 8))
        {
            roles.At(52, 28, 1016, 96),
            new Plate("Card", Theme.Card) { name.At(30, 8, 600, 70), speed.At(30, 88, 600, 40), stamina.At(30, 140, 600, 40) }.At(60, 152, 660, 200), unlock.At(740, 152, 320, 200),
            kinds.At(52, 380, 1016, 84),
            new Scroll("List") { choices }.At(42, 478, 1036, 520),
            new Button("STORE", () => StorePressed?.Invoke(), Theme.Violet).At(60, 1008, 250, 140), new Button("SELECT", () => SelectPressed?.Invoke(), Theme.Main).At(336, 1008, 724, 136),
        }.At(-20, 736, 1120, 1300),
    }.With(p => p.Motion = Panel.Settle).Fill();

    public void ShowMoney(long gold, long gems) { head.Gold!.Amount.Value = gold; head.Gems!.Amount.Value = gems; }

    public void Show(IEnumerable<AnimalView> animals, AnimalType chosen)
    {
        Clear(skins: false);
        foreach (var view in animals)
        {
            choices.Add(new AnimalSelectButton(view.Animal, "", $"{view.Animal}", () => AnimalChosen?.Invoke(view.Animal)) { Unlocked = view.Owned, Selected = view.Animal == chosen }.Sized(0, 224));
            if (view.Animal != chosen) continue;
            (name.Text, speed.Points, stamina.Points) = ($"{view.Animal}", view.Speed, view.Stamina);
            Offer(view.Owned ? "Chosen" : view.Price, !view.Owned);
        }
    }

    public void Show(AnimalType animal, IEnumerable<SkinView> skins, string chosen)
    {
        Clear(skins: true);
        foreach (var view in skins)
        {
            choices.Add(new AnimalSelectButton(animal, view.ShortCode, view.Name, () => SkinChosen?.Invoke(view.ShortCode)) { Unlocked = view.Owned, Selected = view.ShortCode == chosen }.Sized(0, 224));
            if (view.ShortCode != chosen) continue;
            name.Text = view.Name;
            Offer(view.Equipped ? "Equipped" : view.Owned ? "Equip" : view.Price, !view.Equipped);
        }
    }

    void Clear(bool skins)
    {
        kinds.Chosen = skins ? 1 : 0;
        foreach (var old in choices.Children.ToArray()) old.Destroy();
    }

    void Offer(string text, bool open)
    {
        unlock.Caption.Text = text;
        unlock.Interactable = open;
    }

    public void ShowRole(CharacterType role) => roles.Chosen = (int)role;
}
