namespace Velmora.Game.Core.Journal;

/// <summary>Steps on the way to a match with others.</summary>
public enum MatchmakingLogEvent
{
    StartGame, CreateRoom, JoinRoom, JoinRandomRoom, LeaveRoom, SearchingForOpponent, WaitingForOpponent, JoinCustomGame,
    RetryMatchmaking, NoOpponentsFound, FailedToConnect, FailedToJoinRandom, AttemptConnection, StopMatchmaking, ExceededWaitLimit,
}
