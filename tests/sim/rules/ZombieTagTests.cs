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
        Assert.Equal(zombies == 6 ? [0, 1, 2, 3, 4, 5] : Enumerable.Range(zombies, 6 - zombies), Enumerable.Range(0, 6).Where(slot => match.Character(slot)->Animation.IsWin));

        match.RunUntil(() => match.State() == GameState.Running);
        Assert.Equal(1, Utils.GetZombieCount(match.Frame));
        match.Frame.Global->RoundData.RoundTimeLeft = 1;
        match.RunUntil(() => match.State() == GameState.EndOfGame);
        Assert.Equal(2, match.Raised<EventZombieTagGameEnd>().Single().CurrentRound);
    }
}
