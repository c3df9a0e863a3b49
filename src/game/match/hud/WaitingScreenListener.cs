namespace Velmora.Game.Match.Hud;

/// <summary>Hears that a match did not begin in time.</summary>
public interface WaitingScreenListener
{
    void OnWaitingScreenTimedOut();
}
