using Velmora.Game.Match.Hud;
using Velmora.Sim;

namespace Velmora.Game.Tests.Match.Hud;

public class ScoreboardTests
{
    /// <summary>Ours from the left, theirs from the right; what does not fit adds nothing.</summary>
    [Theory]
    [InlineData(true, 3, 2, "110")]
    [InlineData(false, 3, 2, "011")]
    [InlineData(false, 2, 5, "11")]
    public void Won_rounds_fill_a_row_towards_the_middle(bool isLocalPlayer, int size, int wins, string marks)
    {
        var row = new ScoreIndicatorRow("Rounds", Theme.Blue, isLocalPlayer);
        Robot.With(row);
        row.InitializeSize(size);
        for (int i = 0; i < wins; i++) row.AddRoundScore(CharacterType.Prey);
        Assert.Equal(marks, string.Concat(row.FindAll<ScoreIndicator>().Where(m => m.Active).Select(m => m.Find<Picture>("Winner")!.Active ? '1' : '0')));
    }
}
