using Velmora.Game.Match.Bridge;
using Velmora.Game.Match.Results;

namespace Velmora.Game.Match.Hud;

/// <summary>Everything that lies over the world during a match.</summary>
public sealed class MatchGUI : Component
{
    public FloatingJoystick floatingJoystick { get; } = new();
    public WaitingScreen waitingScreen { get; } = new();
    public GameOverPanel gameOverPanel { get; } = new();

    public Node Build() => new Node("Match GUI")
    {
        this, gameOverPanel,
        new Canvas("Joystick", 10) { floatingJoystick.Build().Fill(top: 800) },
        new Canvas("HUD", 20)
        {
            new IconButton("Close", Content.Icons.Icon.Cross(Theme.InkSoft), gameOverPanel.ExitButtonClicked).At(950, 24, 106, 96),
        },
        new Canvas("Waiting", 30) { waitingScreen.Build() },
    };
}
