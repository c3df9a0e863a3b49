using Velmora.Game.Content.Animals;
using Velmora.Game.Content.Furniture;
using Velmora.Game.Core;
using Velmora.Game.Core.Names;
using Velmora.Game.Core.Sound;
using Velmora.Game.Match;
using Velmora.Game.Net;
using Velmora.Game.Net.Schema;
using Velmora.Game.Net.Ui;
using Velmora.Game.Profile;
using Velmora.Game.Startup;
using Velmora.Sim;

namespace Velmora.Game.Menu;

/// <summary>The menu for somebody without an account: one may choose among all animals, their skins and the modes, and play with whoever is there.</summary>
/// <param name="match">What is chosen here; it outlasts the scene.</param>
public sealed class FirstVisit(LocalMatch match) : Component
{
    /// <summary>Whatever needs an account is left out.</summary>
    static readonly string[] closed = ["Player info", "Party", "Settings", "Music", "Events", "Awards", "Shelf", "Store", "Animals", "Missions", "Friends", "Rankings"];

    readonly MainMenu menu = new();
    readonly ModeSelectPanel modes = new();
    readonly AnimalSelection animals = new();
    readonly Canvas name = new("Name", -5) { new GameName(190).At(0, 150, 1080, 240) };
    readonly TextField friendsRoom = new("Room name", "room name", 20);
    readonly PhotonTasks photonTasks = new();
    Panel modePanel = null!, animalPanel = null!;
    CharacterType role;

    public Node Build()
    {
        Introduce(PlayerInfo.Instance!);
        menu.Buttons.Pressed = Open;
        modes.BackPressed = () => Return(modePanel);
        modes.Chosen = (mode, size) => { (match.Mode, match.Players) = (mode, 2 * (size + 2)); ShowMode(); Return(modePanel); };
        animals.BackPressed = animals.SelectPressed = () => Return(animalPanel);
        animals.RoleChosen = r => { role = r; ShowAnimals(); };
        animals.AnimalChosen = animal => Choose(animal, "default");
        animals.SkinChosen = code => { Choose(match[role].Animal, code.Split('_')[^1]); ShowSkins(); };
        animals.SkinsChosen = skins => { if (skins) ShowSkins(); else ShowAnimals(); };
        var scene = menu.Build(modePanel = modes.Build(), animalPanel = animals.Build());
        foreach (string name in closed) menu.Main.Find<Element>(name)!.Active = false;
        menu.Main.Add(new Element("Friends") { new InkPlate(radius: 40, opacity: 0.55f).Fill(), new Label("Meet a friend in room", Theme.Light.At(40)).At(40, 4, 400, 110), friendsRoom.At(452, 14, 554, 90) }.At(24, 1284, 1032, 118));
        menu.Main.Find<Element>("Region")!.At(328, 1730, 424, 80);
        modes.Allow(GameMode.CustomGame, false);
        ShowMode();
        foreach (var one in Enum.GetValues<CharacterType>()) Show(match[one]);
        scene.Add(name);
        Connect(scene);
        scene.Add(this);
        return scene;
    }

    /// <summary>A match leaves its own music behind; at the program's start the menu's plays already.</summary>
    protected override void OnActivate()
    {
        if (SoundManager.Instance is { } sound && sound.BGMusic.Clip?.Name.StartsWith("Menu") != true) sound.PlayMenuMusic();
    }

    /// <summary>Without an account the player is known by the machine, and by a name that was drawn for him.</summary>
    static void Introduce(PlayerInfo player)
    {
        if (player.BCPlayerID == "") player.BCPlayerID = player.App.Device.Id;
        if (player.DisplayName == "") player.DisplayName = RandomNameGenerator.GetGeneratedRandomName();
    }

    /// <summary>What brings players together stays when a match covers the menu.</summary>
    void Connect(Node scene)
    {
        var (waiting, regions) = (new QuickMatchLoadingPanel(), new RegionSelectionPanel());
        Node[] seen = [.. scene.Children];
        scene.Add(new Canvas("Matchmaking", 5) { regions.Build(), waiting.Build() });
        scene.Add(new Node("Service") { new MenuManager(seen) { quickMatchLoadingPanel = waiting, regionSelectionPanel = regions }, new MenuPresenter(photonTasks), photonTasks, new NamedRoom(photonTasks) });
    }

    protected override void OnUpdate() => menu.Buttons.ShowRegion(PhotonUtils.RegionCodeToShortDisplayString(Online.Client.Region));

    void Open(MenuEntry entry)
    {
        switch (entry)
        {
            case MenuEntry.Mode: modePanel.Open(); break;
            case MenuEntry.Animals:
                ShowAnimals();
                menu.Main.Close();
                name.Active = false;
                animalPanel.Open();
                menu.Stage.Place(690, 232);
                break;
            case MenuEntry.Region: ScreenUtils.transition.Invoke(Transition.MainToRegion); break;
            case MenuEntry.Play: Play(); break;
        }
    }

    void Play()
    {
        if (friendsRoom.Text.Trim() is { Length: > 0 } room) Node.Find<NamedRoom>()!.Meet(room);
        else MenuManager.Instance!.StartMatchmaking(Matchmaker.GetMatchmaker(match.Mode, match.Players, isRandom: true));
    }

    void Return(Panel from)
    {
        from.Close();
        menu.Main.Open();
        name.Active = true;
        menu.Stage.Place(1075, 255);
    }

    void ShowMode()
    {
        modes.Show(match.Mode);
        string side = $"{match.Players / 2}";
        menu.Buttons.ShowMode(match.Mode, match.Mode switch { GameMode.SoloClassic => "Solo Match <size=35>(1v1)</size>", GameMode.ZombieTag => "Zombie Tag", _ => $"Team Battle <size=35>({side}v{side})</size>" });
    }

    void ShowAnimals()
    {
        animals.ShowRole(role);
        animals.Show(Species.All.Where(s => s.Predator == (role == CharacterType.Predator)).Select(s => new AnimalView(s.Kind, true, 5, 5, "")), match[role].Animal);
    }

    void ShowSkins()
    {
        var (animal, skin) = match[role];
        animals.Show(animal, Skins.All[animal].Select(s => new SkinView($"skin_{animal}_{s.Name}", Written(s.Name), true, s.Name == skin, "")), $"skin_{animal}_{skin}");
    }

    void Choose(AnimalType animal, string skin)
    {
        Show(match[role] = (animal, skin));
        ShowAnimals();
    }

    /// <summary>Others meet the same animals.</summary>
    void Show((AnimalType Animal, string Skin) one)
    {
        menu.Show(one.Animal, $"skin_{one.Animal}_{one.Skin}", Written(one.Skin));
        var player = PlayerInfo.Instance!;
        if (AnimalUtils.IsAnimalPrey(one.Animal)) player.SelectedPrey = one.Animal;
        else player.SelectedPredator = one.Animal;
        player.SetEquippedSkin(one.Animal, $"skin_{AnimalUtils.GetLowerString(one.Animal)}_{one.Skin}");
    }

    static string Written(string skin) => char.ToUpperInvariant(skin[0]) + skin[1..];
}
