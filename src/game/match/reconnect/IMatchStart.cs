namespace Velmora.Game.Match.Reconnect;

/// <summary>Brings the players of a full room into their match.</summary>
public interface IMatchStart
{
    /// <summary>It still does, and looks after the connection itself.</summary>
    bool IsUnderWay { get; }
}
