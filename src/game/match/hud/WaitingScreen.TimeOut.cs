namespace Velmora.Game.Match.Hud;

// A match that does not begin is left. The clock stands still while the player looks away.
public sealed partial class WaitingScreen
{
    const float timeLimit = 20;
    bool hasTimedOut, hasGameStarted;
    float timePassed;
    Routine? timeOut;

    public WaitingScreenListener? listener { get; set; }

    void OnApplicationFocus(bool focused)
    {
        timeOut?.Stop();
        timeOut = focused ? Run(TimeOut) : null;
    }

    async Routine TimeOut()
    {
        for (; !hasGameStarted && !hasTimedOut; timePassed += App.Clock.Delta)
        {
            hasTimedOut = timePassed > timeLimit;
            await Wait.FrameEnd;
        }
        if (!hasGameStarted) listener?.OnWaitingScreenTimedOut();
    }
}
