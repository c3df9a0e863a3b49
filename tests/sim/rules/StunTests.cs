using Velmora.Lockstep;

namespace Velmora.Sim.Tests;

public unsafe class StunTests
{
    /// <summary>Only somebody who has been fast for a second hits hard enough.</summary>
    [Theory]
    [InlineData(true, 1.1, true)]
    [InlineData(false, 1.1, true)]
    [InlineData(true, 0.2, false)]
    public void Running_into_something_at_full_speed_stuns(bool isTree, double secondsFast, bool stuns)
    {
        var match = Matches.Playing(GameMode.SoloClassic, 2);
        var c = match.Character(0);
        c->Transform.Position = (isTree ? TestContent.Tree : TestContent.Rock) - new Fix2(0, 3);
        c->Transform.Rotation = c->Fields.LastRotation = 0;
        c->Movement.Speed = 10;
        c->Fields.VelMagGT7Time = Fix.FromFloat((float)secondsFast);
        var stamina = c->Stamina.Stamina;
        match.Steer(0, Fix2.Up, MovementType.Sprint);
        match.Run(10);
        Assert.Equal(stuns, c->Fields.StunTime > Fix.Zero);
        Assert.Equal(stuns && isTree ? 1 : 0, match.Raised<EventCharacterRanIntoObstacle>().Count);
        Assert.Equal(stuns && !isTree ? 1 : 0, match.Raised<EventCharacterRanIntoStatic>().Count);
        if (!stuns) return;
        Assert.Equal(50, (stamina - c->Stamina.Stamina).ToFloat(), 4f);
        var place = c->Transform.Position;
        Assert.InRange(match.RunUntil(() => c->Fields.StunTime == Fix.Zero), 20, 31);
        Assert.Equal(place, c->Transform.Position);
        match.Run(30); // still pushing: no second stun
        Assert.Equal([true, false], match.Raised<EventCharacterStunned>().Select(e => e.IsStunned));
    }

    /// <summary>A touch turns a survivor, wins time and hands out points.</summary>
    [Theory]
    [InlineData(15, 20)]
    [InlineData(18, 20)]
    [InlineData(50, 50)]
    public void A_zombies_touch_infects(int secondsLeft, int after)
    {
        var match = Matches.Playing(GameMode.ZombieTag, 4);
        PlayerCharacter* zombie = null, victim = null;
        foreach (var c in match.Frame.GetAllPlayerCharacters()) if (Utils.IsZombie(c)) zombie = c; else victim = c;
        match.Frame.Global->RoundData.RoundTimeLeft = secondsLeft;
        zombie->Transform.Position = victim->Transform.Position;
        match.Run(1);
        Assert.True(Utils.IsZombie(victim) && Utils.IsPredator(victim) && victim->Fields.Team == zombie->Fields.Team);
        Assert.Equal(2, Assert.Single(match.Raised<EventPlayerTurnToZombie>()).TurnedOrder);
        Assert.Equal(after, match.Frame.Global->RoundData.RoundTimeLeft.ToFloat(), 0.1f);
        Assert.True(zombie->Fields.StunTime > Fix.Zero && victim->Fields.StunTime > Fix.Zero);
        Assert.Equal([ScoreType.CaughtPrey, ScoreType.Survived, ScoreType.Survived], match.Raised<EventZombieTagScoreChanged>().Select(e => e.Type).Order());

        // the last survivor's turn brings nobody the catcher's points
        foreach (var c in match.Frame.GetAllPlayerCharacters())
        {
            if (Utils.IsZombie(c)) continue;
            (zombie->Fields.StunTime, zombie->Transform.Position) = (0, c->Transform.Position);
            match.Run(1);
        }
        Assert.Equal(GameState.WaitForRoundEnd, match.State());
        Assert.Equal((2, 2), (Count(ScoreType.CaughtPrey), Count(ScoreType.Assist)));

        int Count(ScoreType type) => match.Raised<EventZombieTagScoreChanged>().Count(e => e.Type == type);
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(0, 0)]
    public void Survivors_who_run_into_each_other_are_stunned(int secondsFast, int stunned)
    {
        var match = Matches.Playing(GameMode.ZombieTag, 4);
        var survivors = new List<int>();
        for (int slot = 0; slot < 4; slot++) if (!Utils.IsZombie(match.Character(slot))) survivors.Add(slot);
        PlayerCharacter* a = match.Character(survivors[0]), b = match.Character(survivors[1]);
        a->Transform.Position = b->Transform.Position;
        a->Fields.VelMagGT7Time = secondsFast;
        match.Run(1);
        Assert.Equal(stunned, match.Raised<EventCharacterStunned>().Count);
        Assert.NotEqual(a->Transform.Position, b->Transform.Position);
    }
}
