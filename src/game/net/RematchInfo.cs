namespace Velmora.Game.Net;

/// <summary>What the players of a finished match need to meet again.</summary>
public sealed class RematchInfo
{
    public bool isCustomGame;
}
