using Velmora.Game.Content.Animals;
using Velmora.Sim;

namespace Velmora.Game.Menu;

/// <summary>The main menu for somebody without a profile: one may look at all animals, their skins and the modes. Its choices last as long as the window.</summary>
public sealed class FirstVisit : Component
{
    readonly MainMenu menu = new();
    readonly ModeSelectPanel modes = new();
    readonly AnimalSelection animals = new();
    readonly Dictionary<CharacterType, (AnimalType Animal, string Skin)> chosen = new() { [CharacterType.Prey] = (AnimalType.Zebra, "default"), [CharacterType.Predator] = (AnimalType.Lion, "default") };
    Panel modePanel = null!, animalPanel = null!;
    CharacterType role;

    public Node Build()
    {
        menu.Buttons.Pressed = Open;
        modes.BackPressed = () => Return(modePanel);
        modes.Chosen = (mode, size) => { ShowMode(mode, size); Return(modePanel); };
        animals.BackPressed = animals.SelectPressed = () => Return(animalPanel);
        animals.RoleChosen = r => { role = r; ShowAnimals(); };
        animals.AnimalChosen = animal => Choose(animal, "default");
        animals.SkinChosen = code => { Choose(chosen[role].Animal, code.Split('_')[^1]); ShowSkins(); };
        animals.SkinsChosen = skins => { if (skins) ShowSkins(); else ShowAnimals(); };
        menu.Player.Show(new("Newcomer", 0, 0, 0, 100, 0, 0, 0));
        menu.Buttons.ShowRegion("Not connected");
        ShowMode(GameMode.SoloClassic, 0);
        foreach (var (animal, skin) in chosen.Values) menu.Show(animal, $"skin_{animal}_{skin}", Written(skin));
        var scene = menu.Build(modePanel = modes.Build(), animalPanel = animals.Build());
        scene.Add(this);
        return scene;
    }

    void Open(MenuEntry entry)
    {
        switch (entry)
        {
            case MenuEntry.Mode: modePanel.Open(); break;
            case MenuEntry.Animals:
                ShowAnimals();
                menu.Main.Close();
                animalPanel.Open();
                menu.Stage.Place(690, 232);
                break;
            case MenuEntry.Play: menu.Stage.Cheer(); break;
        }
    }

    void Return(Panel from)
    {
        from.Close();
        menu.Main.Open();
        menu.Stage.Place(1075, 255);
    }

    void ShowMode(GameMode mode, int size)
    {
        modes.Show(mode);
        menu.Buttons.ShowMode(mode, mode switch { GameMode.SoloClassic => "Solo Match <size=35>(1v1)</size>", GameMode.TeamClassic => $"Team Battle <size=35>({size + 2}v{size + 2})</size>", GameMode.ZombieTag => "Zombie Tag", _ => "Custom Game" });
    }

    void ShowAnimals()
    {
        animals.ShowRole(role);
        animals.Show(Species.All.Where(s => s.Predator == (role == CharacterType.Predator)).Select(s => new AnimalView(s.Kind, true, 5, 5, "")), chosen[role].Animal);
    }

    void ShowSkins()
    {
        var (animal, skin) = chosen[role];
        animals.Show(animal, Skins.All[animal].Select(s => new SkinView($"skin_{animal}_{s.Name}", Written(s.Name), true, s.Name == skin, "")), $"skin_{animal}_{skin}");
    }

    void Choose(AnimalType animal, string skin)
    {
        chosen[role] = (animal, skin);
        menu.Show(animal, $"skin_{animal}_{skin}", Written(skin));
        ShowAnimals();
    }

    static string Written(string skin) => char.ToUpperInvariant(skin[0]) + skin[1..];
}
