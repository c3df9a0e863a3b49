using Velmora.Sim;

namespace Velmora.Game.Menu.Home;

/// <summary>What the player wants to play next, and with how many.</summary>
public interface IModeChoice
{
    /// <summary>As if the player had chosen it.</summary>
    void Take(GameMode mode, int players);

    /// <summary>Offers what the player and those who are with him can play.</summary>
    void AllowModes();
}
