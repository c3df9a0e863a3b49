using System.Globalization;
using Velmora.Game.Core;
using Velmora.Game.Core.Analytics;
using Velmora.Game.Menu;
using Velmora.Game.Net.Schema;
using Velmora.Game.Profile;
using Velmora.Game.Profile.Ranks;
using Velmora.Realtime;

namespace Velmora.Game.Net;

// The search for a room among strangers.
public sealed partial class PhotonTasks
{
    const string rankedLobby = "RankedLobby";
    const int mostFailures = 3, patience = 10; // seconds
    const float widening = 0.25f;
    static readonly int brackets = Enum.GetValues<RankBracket>().Length;

    int quickMatchAttempts, rejoinAttempts;
    /// <summary>How many brackets around the player's own are welcome, too.</summary>
    float rankedMatchAttempts;
    Routine? joining, joiningWhenConnected;

    /// <summary>The search under way or the last one.</summary>
    public Matchmaker? currentMatchmaker { get; set; }

    /// <summary>A search is under way, from the first room asked for to the match.</summary>
    public bool isQuickMatchMode { get; set; }
    /// <summary>It has not found its room yet.</summary>
    public bool isFindingRandomRoom { get; set; }
    /// <summary>It has one and waits for players.</summary>
    public bool isWaitingForOpponent { get; set; }
    /// <summary>Who waits in vain looks for another room first, before bots have to do.</summary>
    public bool shouldRejoinAfterWaiting { get; set; }

    public void StartMatchmakingFlow(Matchmaker matchmaker)
    {
        (currentMatchmaker, isGameAgainstBot, shouldRejoinAfterWaiting) = (matchmaker, false, true);
        if (PhotonUtils.InParty())
        {
            if (Client.IsMaster) OpenPartyRoom(matchmaker);
            WaitForOpponents();
        }
        else JoinRandomRoom(matchmaker);
        _photonRoomStateListener?.GUIOnMatchmakingSearchingForOpponent(matchmaker);
        _photonRoomStateListener?.GUIOnMatchmakingSetRoomPlayerCountStatus(matchmaker.gameMode, PhotonUtils.GetRoomCount(includeBots: true), matchmaker.targetPlayers);
    }

    /// <summary>Strangers may join the party now.</summary>
    static void OpenPartyRoom(Matchmaker matchmaker)
    {
        var room = Client.Room!;
        Client.SetRoomProperties(new Table(InitialRoomProperties(matchmaker, forJoining: false)) { [RoomKeys.IsPartyMatchmaking] = true });
        room.IsOpen = room.IsVisible = true;
    }

    public void JoinRandomRoom(Matchmaker matchmaker)
    {
        joining?.Stop();
        joining = Run(() => JoinRandomRoomRoutine(matchmaker));
    }

    async Routine JoinRandomRoomRoutine(Matchmaker matchmaker)
    {
        isQuickMatchMode = isFindingRandomRoom = true;
        currentMatchmaker = matchmaker;
        if (Client.Room is not null && !hasGameStarted) Client.LeaveRoom(); // left over from something that was called off
        if (Client.IsReady && !hasGameStarted)
        {
            isWaitingForOpponent = false;
            await Wait.RealSeconds(0.25f + 0.75f * Random.Shared.NextSingle()); // two who begin together must not both create a room
            if (!isFindingRandomRoom) return;
            if (AskForRandomRoom(matchmaker)) return;
        }
        _photonRoomStateListener?.GUIOnPhotonNotYetConnectedForMatchmaking();
        joiningWhenConnected?.Stop();
        joiningWhenConnected = Run(JoinWhenConnected);
    }

    /// <summary>False when there is no lobby to ask in.</summary>
    bool AskForRandomRoom(Matchmaker matchmaker)
    {
        Client.SetPlayerProperties(Client.LocalPlayer, PhotonUtils.InitializeLocalPlayerProperties());
        var expected = WishProperties(matchmaker);
        bool isAsked = matchmaker.isRanked
            ? Client.JoinRandom(rankedLobby, expected, matchmaker.targetPlayers, Matching.InTurn, GetSQLLobbyFilter(OwnBracket))
            : Client.JoinRandom(RealtimeClient.DefaultLobby, expected, matchmaker.targetPlayers);
        if (isAsked) Note(MatchmakingLogEvent.JoinRandomRoom);
        return isAsked;
    }

    static int OwnBracket => (int)RanksSO.Instance.GetRankBracket(PlayerInfo.Instance!.RankPoints);

    string GetSQLLobbyFilter(int bracket) => (int)MathF.Floor(rankedMatchAttempts) switch
    {
        0 => $"{RoomKeys.RankBracketSQL} = {bracket}",
        >= 1 and <= 3 => string.Create(CultureInfo.InvariantCulture, $"{RoomKeys.RankBracketSQL} BETWEEN {bracket - rankedMatchAttempts} AND {rankedMatchAttempts + bracket}"),
        _ => $"{RoomKeys.RankBracketSQL} IN ({string.Join(", ", Enumerable.Range(0, brackets))})",
    };

    async Routine JoinWhenConnected()
    {
        for (int i = 0; i < patience && isFindingRandomRoom && !Client.IsInLobby; i++)
        {
            await Wait.RealSeconds(1);
            Note(MatchmakingLogEvent.AttemptConnection);
        }
        if (hasGameStarted) return;
        if (isFindingRandomRoom && Client.IsInLobby) JoinRandomRoom(currentMatchmaker!);
        else PhotonFailedToConnect(GameScreen.Matchmaking);
    }

    void PhotonFailedToConnect(GameScreen currentScreen)
    {
        Logger.CrashlyticsLog($"{MatchmakingLogEvent.FailedToConnect}", CrashlyticsSeverity.Info);
        LeftRandomRoom(false);
        _photonRoomStateListener?.GUIOnPhotonFailedToConnect(currentScreen);
    }

    void IRealtimeCallbacks.OnJoinRandomFailed(Refusal reason, string message)
    {
        if (!isFindingRandomRoom || IsInMatch || currentMatchmaker is not { } wish) return;
        bool goesOn;
        if (wish.isRematch)
        {
            rankedMatchAttempts += widening;
            goesOn = rankedMatchAttempts < brackets || Random.Shared.Next(10) % 2 == 1;
            rankedMatchAttempts = Math.Clamp(rankedMatchAttempts, 0, brackets);
        }
        else
        {
            goesOn = ++quickMatchAttempts < mostFailures;
            if (!goesOn) quickMatchAttempts = 0;
        }
        if (!goesOn) { CreateRoom(wish); return; }
        Note(MatchmakingLogEvent.FailedToJoinRandom, CrashlyticsBreadcrumbType.Error);
        JoinRandomRoom(wish);
    }

    /// <summary>A crumb on the way to the match, for whoever looks for a fault.</summary>
    static void Note(MatchmakingLogEvent step, CrashlyticsBreadcrumbType kind = CrashlyticsBreadcrumbType.Log, IReadOnlyDictionary<string, string>? details = null) =>
        Logger.CrashlyticsBreadcrumb(step, kind, detailed: true, details);
}
