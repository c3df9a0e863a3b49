using Velmora.Game.Core;
using Velmora.Game.Match.Bridge;
using Velmora.Game.Match.Hud;
using Velmora.Lockstep;
using Velmora.Sim;

namespace Velmora.Game.Match.Controller;

/// <summary>Leads through one match on the screen. It lives as long as the map's scene and hears everything that happens in the match.</summary>
public sealed partial class GameController : MatchCallbacks
{
    /// <summary>Of this match; the start configuration decides.</summary>
    public GameMode gameMode;
    public required Camera gameCamera, uiCamera;
    public required CameraFollowController playerCameraFollowController;
    public required MatchInfo match;
    public required MatchGUI matchGUI;
    /// <summary>Under them the views are gathered.</summary>
    public required Node playersParentObject, grassesParentObject, obstaclesParentObject;

    /// <summary>People first, then bots, by seat.</summary>
    public RuntimePlayer[] roomPlayers = [];

    protected override void OnCreate()
    {
        currentGameState = GameState.LoadingBuffer; // the last match ended with another one
        match.CleanUp();
    }

    protected override void OnStart() => RegisterQuantumEvents(true);

    protected override void OnStep()
    {
        if (currentGameState is GameState.RoundEnd or GameState.EndOfGame) return;
        if (!match.hasInitializedPlayers && MatchInfo.shouldGetPlayerReference) GetLocalReferences();
    }

    protected override void OnDestroy()
    {
        RegisterQuantumEvents(false);
        isInitialized = MatchInfo.shouldGetGrassReference = MatchInfo.shouldGetPlayerReference = false;
        GameEvents.Instance?.GameSceneUnloaded();
    }

    public override void OnGameStart(RunningMatch game) => MatchInfo.shouldGetPlayerReference = MatchInfo.shouldGetGrassReference = true;
}
