using Velmora.Sim;

namespace Velmora.Game.Match.Controller;

// Zombie Tag: who is infected, who has turned, who wins.
public sealed partial class GameController
{
    /// <summary>The team of the round's first zombie.</summary>
    int originalZombieTeam;

    void OnDisplayRoundEndUI(EventDisplayRoundEndUI e) { }
    void OnPlayerTurnToZombie(EventPlayerTurnToZombie e) { }
    void OnPlayerGotInfected(EventPlayerGotInfected e) { }
    void OnPlayerGotCured(EventPlayerGotCured e) { }
    void OnZombieTagScoreChanged(EventZombieTagScoreChanged e) { }
    void OnZombieTagGameEnd(EventZombieTagGameEnd e) { }
}
