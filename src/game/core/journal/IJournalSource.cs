using Velmora.Game.Core.Events;

namespace Velmora.Game.Core.Journal;

/// <summary>Whose game the journal tells about.</summary>
public interface IJournalPlayer
{
    /// <summary>Whether it may be told how the game is played.</summary>
    bool IsFirebaseAnalyticsEnabled { get; }
    string PlayerId { get; }
    string DisplayName { get; }
    /// <summary>Scene name of the map of the last match, empty before the first.</summary>
    string LastSelectedMap { get; }
}

/// <summary>Knows where in the menu the player is.</summary>
public interface IJournalPlace
{
    GameScreen Current { get; }
}

/// <summary>Knows something that helps to understand a report.</summary>
public interface IReportDetails
{
    IEnumerable<(string Name, string Value)> ReportDetails { get; }
}
