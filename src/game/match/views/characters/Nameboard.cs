using Velmora.Sim;

namespace Velmora.Game.Match.Views.Characters;

/// <summary>Who plays against whom.</summary>
public sealed class Nameboard : Component
{
    public void SetPlayerNames(GameMode gameMode, string player1Name, string player2Name, int player1AvatarIcon, int player2AvatarIcon) { }
}
