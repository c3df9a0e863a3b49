using Velmora.Sim;

namespace Velmora.Game.Match.Record;

// One result for every round that could be played.
public sealed partial class MatchInfo
{
    const int fewestPoints = 2, mostPoints = 4;

    /// <summary>The first round comes first.</summary>
    public RoundResult[]? roundResultSequence;

    public void InitializeRoundResultSequence(int targetPoints) =>
        roundResultSequence = new RoundResult[2 * Math.Clamp(targetPoints, fewestPoints, mostPoints) - 1];

    /// <param name="scorerRole">The role in which the team won.</param>
    public void RecordRoundResult(int round, Team scoringTeam, CharacterType scorerRole)
    {
        if (roundResultSequence is not { } results || (uint)round >= results.Length) return;
        results[round] = (scoringTeam, scorerRole) switch
        {
            (Team.Team0, CharacterType.Prey) => RoundResult.Team0WinPrey,
            (Team.Team0, _) => RoundResult.Team0WinPredator,
            (Team.Team1, CharacterType.Prey) => RoundResult.Team1WinPrey,
            (Team.Team1, _) => RoundResult.Team1WinPredator,
            _ => results[round],
        };
    }

    /// <summary>Rounds that a team has won.</summary>
    public int PointsOf(Team team)
    {
        var (asPrey, asPredator) = team == Team.Team0
            ? (RoundResult.Team0WinPrey, RoundResult.Team0WinPredator)
            : (RoundResult.Team1WinPrey, RoundResult.Team1WinPredator);
        return (roundResultSequence ?? []).Count(r => r == asPrey || r == asPredator);
    }

    public int[] RoundResultToIntArray() => [.. (roundResultSequence ?? []).Select(r => (int)r)];

    /// <summary>As the backend reads it: 1-4-0.</summary>
    public string RoundResultIntArrayToStringRepresentation() => string.Join('-', RoundResultToIntArray());
}
