using Velmora.Game.Core.Services;
using Velmora.Lockstep;
using Velmora.Sim;

namespace Velmora.Game.Match.Play;

/// <summary>Runs the match of this game. It advances before everything else in a frame, so that views find the newest tick and its events.</summary>
public sealed class MatchRunner : SingletonComponent<MatchRunner>, IMatchHost
{
    public const int First = -1000;
    readonly Runner runner;

    public MatchRunner()
    {
        runner = new(this);
        runner.Started += game => Tell(listener => listener.OnGameStart(game));
        runner.StartedFromSnapshot += (game, tick) => Tell(listener => listener.OnGameStartFromSnapshot(game, tick));
        runner.Destroyed += game => Tell(listener => listener.OnGameDestroyed(game));
        runner.ChecksumError += (game, tick, fields) => Tell(listener => listener.OnChecksumError(game, tick, fields));
    }

    public override int Order => First;

    /// <summary>Null until a match has begun.</summary>
    public static RunningMatch? Game => Instance?.runner.Match;

    /// <summary>From the start to the shutdown, also while a match still waits for the relay.</summary>
    public static bool IsActive => Instance?.runner.IsActive ?? false;

    /// <summary>Who answers for the players of this machine; without anybody they stand still.</summary>
    public IInputProvider? Input { get; set; }

    /// <summary>Begins in the next frame.</summary>
    /// <exception cref="InvalidOperationException">Another match is running.</exception>
    public void StartGame(StartParameters parameters) => runner.Start(parameters);
    public void Shutdown() => runner.Shutdown();

    protected override void OnUpdate() => runner.Update(TimeSpan.FromSeconds(App.Clock.RealDelta));
    protected override void OnDestroy() => runner.Shutdown();

    void Tell(Action<MatchCallbacks> news) { foreach (var listener in App.FindAll<MatchCallbacks>()) news(listener); }

    SlotFlags IMatchHost.PollInput(int slot, int tick, Span<byte> input)
    {
        if (Input is not { } provider) return SlotFlags.Repeatable;
        var (given, flags) = provider.PollInput(slot);
        var stream = BitStream.Writer(Sim.Input.Size);
        Sim.Input.Write(stream, given);
        stream.Written.CopyTo(input);
        return flags;
    }

    void IMatchHost.Log(string text) => App.Log.Error(text);

    /// <summary>The rules of a match, put together from its terms. What they tell beside errors is for developers.</summary>
    public static Simulation Prepare(MatchTerms terms)
    {
        var app = App.Current;
        return SystemSetup.Prepare(terms, text => { if (text.StartsWith("##")) app.Log.Error(text); else if (app.Device.Debug) app.Log.Info(text); });
    }
}

/// <summary>Says what a player on this machine does.</summary>
public interface IInputProvider
{
    /// <summary>Asked once a tick for each player on this machine, right before the tick.</summary>
    (Input Input, SlotFlags Flags) PollInput(int player);
}
