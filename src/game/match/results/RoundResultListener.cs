namespace Velmora.Game.Match.Results;

/// <summary>Hears that all rounds of a match have been shown.</summary>
public interface RoundResultListener
{
    void OnRoundResultAnimationComplete();
}
