using Velmora.Game.Content.Maps;
using Velmora.Game.Match.Play;
using Velmora.Game.Tests.Net;
using Velmora.Sim;

namespace Velmora.Game.Tests.Match;

public class BadLineTests
{
    static readonly Key[] ways = [Key.W, Key.A, Key.S, Key.D];

    /// <summary>Each machine foresees what the others do, and is wrong at times. Now and then a window hangs, too. Nothing of it may stay.</summary>
    [Theory, InlineData(GameMode.ZombieTag, 6), InlineData(GameMode.TeamClassic, 4)]
    public void What_players_see_is_what_happens(GameMode mode, int seats)
    {
        const int length = 30 * 60, longest = 120; // frames
        var random = new Random(seats);
        var company = new Company { Line = new(milliseconds: 120, jitter: 40, loss: 0.03) };
        var all = company.Play(mode, seats, "Ann", "Bob");
        var wrong = new Dictionary<string, int>();
        for (int i = 0; i < length; i++)
        {
            if (i % 15 == 0) foreach (var player in all) player.Do(() => Run(random));
            if (i % 600 == 300) all[random.Next(2)].Hang(frames: 60);
            company.Frames(1);
            wrong = all.SelectMany(Errors).ToDictionary(error => error, error => wrong.GetValueOrDefault(error) + 1);
            Assert.DoesNotContain(wrong, error => error.Value > longest);
        }
    }

    /// <summary>Hunters after the nearest prey, prey away from the nearest hunter, and neither always.</summary>
    static unsafe void Run(Random random)
    {
        var own = QuantumHelpers.GetOwnAnimal();
        if (own == null) return;
        var way = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f);
        float nearest = random.Next(4) == 0 ? 0 : float.MaxValue;
        foreach (var c in QuantumHelpers.GetCurrentFrame()!.GetAllPlayerCharacters())
        {
            var to = c->Transform.Position.Flat() - own->Transform.Position.Flat();
            if (c->Fields.Team == own->Fields.Team || c->Fields.IsCaught || to.Length() >= nearest) continue;
            (nearest, way) = (to.Length(), Utils.IsPredator(own) || Utils.IsZombie(own) ? to : -to);
        }
        var input = App.Current.Input;
        foreach (var key in ways) input.Send(new InputEvent.KeyRelease(key));
        if (MathF.Abs(way.X) > MathF.Abs(way.Y) / 2) input.Send(new InputEvent.KeyPress(way.X > 0 ? Key.D : Key.A));
        if (MathF.Abs(way.Y) > MathF.Abs(way.X) / 2) input.Send(new InputEvent.KeyPress(way.Y > 0 ? Key.W : Key.S));
    }

    /// <summary>What a player's screen says otherwise than the newest tick that is certain.</summary>
    static unsafe List<string> Errors(Company.Player player) => player.Do(() =>
    {
        var errors = new List<string>();
        var f = QuantumHelpers.GetVerifiedFrame()!;
        ref var game = ref f.Global->GameData;
        var record = player.Match.match;
        Compare("points", (record.PointsOf(Team.Team0), record.PointsOf(Team.Team1)), (game.TeamPoints[0], game.TeamPoints[1]));
        if (game.CurrentGameState != GameState.Running) return errors;
        foreach (var c in f.GetAllPlayerCharacters())
        {
            var view = player.Match.GetPlayerFromEntityRef(c->EntityRef);
            Compare($"animal {c->EntityIndex}", (view?.isZombie, view?.particleFX.stunnedEffect.isStunned, view?.zombieTagScore, view?.team),
                (c->Zombie.IsZombie, c->Fields.StunTime > 0 || c->Fields.IsCaught, c->Zombie.ZombieTagScore, (int)c->Fields.Team));
        }
        if (game.GameMode == GameMode.ZombieTag) return errors;
        float eaten = 100 * (f.Global->RoundData.TotalFoodEaten / f.Global->RoundData.RoundFoodTarget[0]).ToFloat();
        if (MathF.Abs(player.Match.matchGUI.foodMeter.percentage - eaten) > 3) errors.Add($"{player.Client.LocalPlayer.Number}'s food");
        return errors;

        void Compare<T>(string what, T seen, T truth) { if (!Equals(seen, truth)) errors.Add($"{player.Client.LocalPlayer.Number} {what}: {seen} instead of {truth}"); }
    });
}
