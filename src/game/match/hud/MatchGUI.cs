using Velmora.Game.Content.Icons;
using Velmora.Game.Match.Bridge;
using Velmora.Game.Match.Results;
using Velmora.Game.Match.Views.Characters;
using Velmora.Sim;

namespace Velmora.Game.Match.Hud;

/// <summary>Everything that lies over the world during a match.</summary>
public sealed class MatchGUI : Component
{
    public FloatingJoystick floatingJoystick { get; } = new();
    public WaitingScreen waitingScreen { get; } = new();
    public GameOverPanel gameOverPanel { get; } = new();
    public QuantumFoodMeter foodMeter { get; } = new();
    public QuantumCountdownPanel countdownPanel { get; } = new();
    public Nameboard nameboard { get; } = new();
    public Scoreboard scoreboard { get; } = new();
    public SendEmoteGUIController sendEmoteGUIController { get; } = new();

    /// <summary>For developers.</summary>
    public Label debugText { get; } = new("", Theme.OverWorld);

    /// <param name="map">As players read it.</param>
    public Node Build(string map) => new Node("Match GUI")
    {
        this, gameOverPanel, foodMeter, countdownPanel, nameboard, scoreboard, sendEmoteGUIController,
        new Canvas("Joystick", 10) { floatingJoystick.Build().Fill(top: 800) },
        new Canvas("HUD", 20)
        {
            new IconButton("Close", Icon.Cross(Theme.InkSoft), gameOverPanel.ExitButtonClicked).At(950, 24, 106, 96),
            debugText.At(24, 1860, 700, 44),
        },
        new Canvas("Waiting", 30) { waitingScreen.Build(map) },
    };

    /// <summary>Shows what belongs to the mode.</summary>
    public void SetGameModeUI(GameMode gameMode) { }

    public void EnableZombieTagUI() { }

    /// <summary>Names what is wrong with the map.</summary>
    public void ShowMapDataError(MapError error) { }
}
