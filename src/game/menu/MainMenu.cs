using Velmora.Game.Match.Hud;
using Velmora.Sim;

namespace Velmora.Game.Menu;

/// <summary>The main screen: the chosen pair in the middle, the player above, playing and everything else below.</summary>
public sealed class MainMenu : Component
{
    readonly AnimalSign prey, predator;

    public MainMenu()
    {
        prey = new(CharacterType.Prey, () => Buttons.Pressed?.Invoke(MenuEntry.Animals));
        predator = new(CharacterType.Predator, () => Buttons.Pressed?.Invoke(MenuEntry.Animals));
        Party = new(() => Buttons.Pressed?.Invoke(MenuEntry.Invite), () => Buttons.Pressed?.Invoke(MenuEntry.Join));
    }

    public MenuStage Stage { get; } = new();
    public PlayerInfoPanel Player { get; } = new();
    public MainButtonsGroupPanel Buttons { get; } = new();
    public PartyBar Party { get; }

    /// <summary>What stands over the stage. It makes room while another screen uses the stage.</summary>
    public Panel Main { get; } = new Panel("Main") { Motion = Panel.Settle };

    /// <param name="screens">Other screens of the menu, which lie above it.</param>
    public Node Build(params ReadOnlySpan<Element> screens)
    {
        foreach (var part in (ReadOnlySpan<Element>)[Buttons.Build(), Player.Build(), prey.At(40, 1130, 480, 118), predator.At(560, 1130, 480, 118), Party.At(24, 1284, 1032, 118)]) Main.Add(part);
        var canvas = new Canvas("Menu") { Main.Fill() };
        foreach (var screen in screens) canvas.Add(screen.With(s => s.Active = false));
        var ear = new Listener();
        return new Node("Main menu") { this, ear, new AudioListenerManager(ear), Stage.World, new Canvas("Stage", -10) { Stage.Picture }, canvas };
    }

    public void Show(AnimalType animal, string skin, string skinName)
    {
        Stage.Show(animal, skin);
        (Content.Animals.Species.Of(animal).Predator ? predator : prey).Show($"{animal}", skinName);
    }
}
