namespace Velmora.Sim.Tests;

public unsafe class ZombieTagTests
{
    static TestMatch With(int zombies, int secondsLeft, int seats = 6)
    {
        var config = Matches.Config(GameMode.ZombieTag, seats, people: 1);
        config.ForcePlayer0Zombie = true;
        var match = Matches.Running(config);
        for (int slot = 0; slot < zombies; slot++) match.Character(slot)->Zombie = new() { IsZombie = true, TurnedOrder = (byte)(slot + 1) };
        match.Frame.Global->RoundData.RoundTimeLeft = secondsLeft;
        return match;
    }

    [Fact]
    public void Anybody_may_be_the_first_zombie()
    {
        var first = Enumerable.Range(0, 12).Select(seed =>
        {
            var config = Matches.Config(GameMode.ZombieTag, seats: 6, people: 1);
            config.Seed = seed;
            var match = Matches.Running(config);
            return Enumerable.Range(0, 6).Single(slot => Utils.IsZombie(match.Character(slot)));
        });
        Assert.InRange(first.Distinct().Count(), 4, 6);
    }

    /// <summary>Of its own a zombie here runs at 7.5.</summary>
    [Theory]
    [InlineData(4, 10, 7.5)]
    [InlineData(4, 6, 6)]
    [InlineData(8, 10, 9)]
    public void A_zombie_is_faster_than_who_walks_and_no_faster_than_who_runs(int walk, int run, double speed)
    {
        var match = With(zombies: 1, secondsLeft: 60);
        match.Character(0)->Zombie.ZombieMaxSpeed = 7;
        match.Character(3)->Stats.WalkSpeed = walk;
        match.Character(4)->Stats.MaximumSpeed = run;
        match.Frame.Signals.AdjustZombiesMaxSpeed();
        Assert.Equal(speed, match.Character(0)->Zombie.ZombieMaxSpeed.ToFloat(), tolerance: 0.01);
    }

    [Theory]
    [InlineData(4, 35, 20)]
    [InlineData(4, 15, 15)]
    [InlineData(3, 35, 35)]
    public void Once_the_zombies_are_more_a_round_does_not_drag_on(int zombies, int before, int after)
    {
        var match = With(zombies, before);
        match.Frame.Signals.ZombieTagRoundCheck();
        Assert.Equal(after, match.Frame.Global->RoundData.RoundTimeLeft);
        Assert.Equal(GameState.Running, match.State());
    }

    [Theory]
    [InlineData(5, Team.Team1, new[] { 0, 0, 0, 0, 0, 20 })]
    [InlineData(4, Team.Team1, new[] { 0, 0, 0, 0, 10, 10 })]
    [InlineData(6, Team.Team0, new[] { 10, 10, 10, 10, 10, 0 })]
    public void The_winners_share_the_bonus_when_the_time_is_up(int zombies, Team winner, int[] scores)
    {
        var match = With(zombies, secondsLeft: 1);
        match.RunUntil(() => match.State() == GameState.WaitForRoundEnd);
        Assert.Equal(scores, Enumerable.Range(0, 6).Select(slot => match.Character(slot)->Zombie.ZombieTagScore));
        Assert.Equal(winner, match.Raised<EventWaitForRoundEnd>().Single().winningTeam);
        var winners = zombies == 6 ? Enumerable.Range(0, 6) : Enumerable.Range(zombies, 6 - zombies);
        Assert.Equal(winners, Enumerable.Range(0, 6).Where(slot => match.Character(slot)->Animation.IsWin));

        match.RunUntil(() => match.State() == GameState.Running);
        Assert.Equal(1, Utils.GetZombieCount(match.Frame));
        Assert.Equal(scores, ((ReadOnlySpan<int>)match.Frame.Global->EarlierPoints)[..6].ToArray());
        match.Frame.Global->RoundData.RoundTimeLeft = 1;
        match.RunUntil(() => match.State() == GameState.EndOfGame);
        Assert.Equal(2, match.Raised<EventZombieTagGameEnd>().Single().CurrentRound);
    }
}
