using Velmora.Lockstep;

namespace Velmora.Sim.Tests;

/// <summary>What the views show of the game's own animals.</summary>
public unsafe class AnimationTests
{
    static TestMatch Play(GameMode mode, int seats)
    {
        var config = Matches.Config(mode, seats, seats);
        config.Map = "GrasslandsMapAsset";
        var match = new TestMatch(config, MatchAssets.All, SystemSetup.CreateSystems());
        Matches.Arrive(match);
        match.RunUntil(() => match.State() == GameState.Running);
        return match;
    }

    static string Shown(TestMatch match, PlayerCharacter* c) => match.Frame.Assets.Find<AnimatorGraph>(c->Animator.Graph)!.States[c->Animator.State].Name;

    [Theory]
    [InlineData(MovementType.Idle, "Idle", 0, 0)]
    [InlineData(MovementType.Sneak, "Sneak", 0, 0)]
    [InlineData(MovementType.Walk, "Walk", 11, 13)]
    [InlineData(MovementType.Sprint, "Run", 17, 27)]
    public void Every_pace_has_its_gait_and_its_steps(MovementType pace, string gait, int fewestSteps, int mostSteps)
    {
        var match = Play(GameMode.SoloClassic, 2);
        var c = match.Character(0);
        var start = c->Transform.Position;
        match.Steer(0, pace == MovementType.Idle ? default : Fix2.Up, pace);
        for (int tick = 0; tick < 180; tick++)
        {
            c->Transform.Position = start;
            match.Run(1);
        }
        Assert.Equal(gait, Shown(match, c));
        Assert.InRange(match.Raised<EventPlayFootstepSound>().Count, fewestSteps, mostSteps);
    }

    [Fact]
    public void A_caught_prey_lies_down_gets_up_and_runs_on()
    {
        var match = Play(GameMode.TeamClassic, 4);
        PlayerCharacter* prey = match.Character(0), hunter = match.Character(1), friend = match.Character(2);
        var shown = new List<string>();
        match.Steer(0, new(0, Fix.Ratio(1, 5)), MovementType.Sprint);
        hunter->Transform.Position = prey->Transform.Position;
        Watch(30);
        hunter->Transform.Position = match.Character(3)->Transform.Position;
        friend->Transform.Position = prey->Transform.Position;
        Watch(60);
        Assert.Equal(["Caught", "GetUp", "Idle", "Run"], shown.SkipWhile(s => s != "Caught"));

        void Watch(int ticks)
        {
            for (int i = 0; i < ticks; i++)
            {
                match.Run(1);
                if (shown.Count == 0 || shown[^1] != Shown(match, prey)) shown.Add(Shown(match, prey));
            }
        }
    }

    [Fact]
    public void A_round_ends_with_a_winner_and_a_loser()
    {
        var match = Play(GameMode.SoloClassic, 2);
        PlayerCharacter* prey = match.Character(0), hunter = match.Character(1);
        hunter->Transform.Position = prey->Transform.Position;
        match.Run(45);
        Assert.Equal(("Lose", "Win"), (Shown(match, prey), Shown(match, hunter)));
    }
}
