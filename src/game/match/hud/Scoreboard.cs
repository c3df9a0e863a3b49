using Velmora.Sim;

namespace Velmora.Game.Match.Hud;

/// <summary>The rounds that each side has won.</summary>
public sealed class Scoreboard : Component
{
    public Team localPlayerTeam { get; set; }
    public int targetScore { get; set; } = 3;
}
