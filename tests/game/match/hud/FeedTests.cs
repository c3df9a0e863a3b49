using Velmora.Game.Match.Hud;

namespace Velmora.Game.Tests.Match.Hud;

public class FeedTests
{
    const byte now = MatchStatusUpdateText.NoRound;
    readonly MatchStatusUpdateText feed = new();
    readonly Robot robot;

    public FeedTests() => robot = Robot.With(feed.Build());

    [Fact]
    public void Lines_wait_for_each_other_but_not_for_another_round()
    {
        Tell("first");
        Tell("second");
        feed.AddAndDisplayMatchStatus(new(3, 0, "of another round"), forceDisplay: false);
        Tell("third");
        Assert.Equal(["first", "second", "third"], Shown(8));
    }

    /// <summary>It waits beside the same line only if both arose within a second.</summary>
    [Theory, InlineData(35, 2), InlineData(45, 1)]
    public void A_line_is_not_told_again_for_long(int frame, int times)
    {
        Tell("first", 5);
        Tell("again", 10);
        Tell("again", frame);
        Shown(2.1f);
        Assert.Equal("again", Assert.Single(robot.Texts));
        Shown(1.5f);
        Assert.Equal(times > 1, feed.Node.Find<Element>("Line")!.Opacity > 0);
    }

    [Fact]
    public void The_last_survivor_pushes_in_and_the_end_silences_everybody()
    {
        Tell("first");
        Tell("second");
        feed.AddAndDisplayMatchStatus(new(now, 9, "last survivor"), forceDisplay: true);
        Assert.Equal("last survivor", Assert.Single(robot.Texts));
        feed.GameEnded();
        Assert.Equal(["last survivor"], Shown(5));
        Assert.Equal(0, feed.Node.Find<Element>("Line")!.Opacity);
    }

    void Tell(string line, int frame = 0) => feed.AddAndDisplayMatchStatus(new(now, frame, line), forceDisplay: false);

    /// <summary>All lines of the next seconds.</summary>
    List<string> Shown(float seconds)
    {
        var all = new List<string>();
        for (float t = 0; t < seconds; t += 0.1f) all.AddRange(robot.Wait(0.1f).Texts);
        return [.. all.Distinct()];
    }
}
