using Velmora.Lockstep;

namespace Velmora.Sim.Tests;

public unsafe class CatchingTests
{
    [Fact]
    public void A_duel_is_decided_by_the_first_catch()
    {
        var match = Matches.Playing(GameMode.SoloClassic, 2);
        PlayerCharacter* prey = match.Character(0), hunter = match.Character(1);
        Place(prey, 0, 0);
        Place(hunter, 0, -3);
        match.Steer(1, Fix2.Up, MovementType.Walk);
        match.RunUntil(() => match.State() == GameState.RoundEnd, atMost: 30);
        var caught = Assert.Single(match.Raised<EventPredatorCaughtPrey>());
        Assert.Equal((hunter->EntityRef, prey->EntityRef, false), (caught.PredatorEntityRef, caught.PreyEntityPref, caught.DisplayTextUpdate));
        Assert.Equal(Team.Team1, Assert.Single(match.Raised<EventPredatorScore>()).scoringTeam);
        match.Run(20);
        Assert.Single(match.Raised<EventPredatorScore>());
    }

    [Fact]
    public void A_caught_prey_waits_until_a_teammate_touches_it()
    {
        var match = Matches.Playing(GameMode.TeamClassic, 4);
        PlayerCharacter* prey = match.Character(0), hunter = match.Character(1), friend = match.Character(2);
        Place(match.Character(3), 7, 9);
        Place(friend, 7, -9);
        Place(prey, 0, 0);
        Place(hunter, 0, 0);
        match.Steer(0, new(1, 0), MovementType.Sprint);
        match.RunUntil(() => prey->Fields.IsCaught, atMost: 3);
        Place(hunter, -5, 0);
        match.Run(30);
        Assert.Equal(0, prey->Transform.Position.X.ToFloat(), 0.5f);
        Assert.Equal(GameState.Running, match.State());

        Place(friend, 0, -2);
        match.Steer(2, Fix2.Up, MovementType.Walk);
        match.RunUntil(() => !prey->Fields.IsCaught, atMost: 20);
        var saved = Assert.Single(match.Raised<EventPreySavedPrey>());
        Assert.Equal((prey->EntityRef, friend->EntityRef), (saved.PreyWhoGotSavedEntityRef, saved.PreySaviorEntityRef));
        Assert.True(prey->Boost.SpeedBoostTimeLeft > Fix.Zero && prey->Movement.Speed == prey->Stats.MaximumSpeed);

        // for a moment nobody can catch it again
        match.Steer(0);
        match.Steer(2);
        Place(friend, 7, -9);
        Place(hunter, prey->Transform.Position);
        match.Run(40);
        Assert.False(prey->Fields.IsCaught);
        match.RunUntil(() => prey->Fields.IsCaught, atMost: 10);
        Assert.Equal([true, false], match.Raised<EventCharacterIFrame>().Select(e => e.IsInvulnerable));

        Place(match.Character(3), friend->Transform.Position);
        match.RunUntil(() => match.State() == GameState.RoundEnd, atMost: 2);
        Assert.Equal([true, true, false], match.Raised<EventPredatorCaughtPrey>().Select(e => e.DisplayTextUpdate));
        Assert.Equal(1, match.Frame.Global->GameData.TeamPoints[1]);
    }

    [Fact]
    public void A_hunter_walks_on_over_a_caught_prey()
    {
        var match = Matches.Playing(GameMode.TeamClassic, 4);
        PlayerCharacter* prey = match.Character(0), hunter = match.Character(1);
        Place(prey, 0, 0);
        Place(hunter, 0, -3);
        match.Steer(1, Fix2.Up, MovementType.Walk);
        match.RunUntil(() => prey->Fields.IsCaught, atMost: 30);
        match.Run(30);
        Assert.InRange(hunter->Transform.Position.Y.ToFloat(), 2, 5);
    }

    /// <summary>However long the hunter stays.</summary>
    [Fact]
    public void In_a_timed_battle_every_catch_is_a_point_and_the_round_goes_on()
    {
        var match = Matches.Playing(GameMode.TimedBattle, 6);
        PlayerCharacter* hunter = match.Character(1);
        Place(match.Character(0), 0, 0);
        Place(hunter, 0, 0);
        match.Run(20);
        Assert.Equal(1, match.Frame.Global->GameData.TeamPoints[1]);
        Assert.Equal(GameState.Running, match.State());
        Place(hunter, match.Character(2)->Transform.Position);
        match.Run(2);
        Assert.Equal(GameState.EndOfGame, match.State());
    }

    [Fact]
    public void Whom_nobody_frees_gets_free_after_half_a_minute()
    {
        var match = Matches.Playing(GameMode.TeamClassic, 4);
        var prey = match.Character(0);
        Place(prey, 0, 0);
        Place(match.Character(1), 0, 0);
        match.RunUntil(() => prey->Fields.IsCaught, atMost: 2);
        Place(match.Character(1), 7, 9);
        Assert.InRange(match.RunUntil(() => !prey->Fields.IsCaught), 898, 902);
        Assert.Equal(prey->EntityRef, match.Raised<EventPreySavedPrey>().Single().PreySaviorEntityRef);
        Assert.Equal(Fix.Zero, prey->Boost.SpeedBoostTimeLeft);
    }

    static void Place(PlayerCharacter* c, int x, int y) => Place(c, new(x, y));
    static void Place(PlayerCharacter* c, Fix2 at) => c->Transform.Position = at;
}
