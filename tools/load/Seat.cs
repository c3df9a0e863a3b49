using Velmora.Lockstep;
using Velmora.Realtime;
using Velmora.Tag;

namespace Velmora.Load;

/// <summary>A player who sends inputs and counts the ticks that come back.</summary>
sealed class Seat
{
    readonly RealtimeClient client;
    readonly INetwork network;
    readonly int players;
    readonly byte[] input = new byte[Frame.InputSize];
    NetworkSession? session;
    TickInputs? tick;
    int polled = 60;
    TimeSpan last;

    /// <summary>In milliseconds, each less the time at which its tick was due.</summary>
    public List<double> Arrivals { get; } = [];
    public int Inputs { get; private set; }
    public int Late { get; private set; }

    public Seat(INetwork network, RegionServer server, string room, bool creates, int players)
    {
        (this.network, this.players) = (network, players);
        client = new(network, [server], ownThreads: false);
        client.JoinedLobby += () => { if (creates) client.CreateRoom(room, new() { MaxPlayers = players }); else client.JoinRoom(room); };
        client.JoinFailed += (_, _) => client.JoinRoom(room);
        client.SetPlayerProperties(client.LocalPlayer, new Table { [Reserved.IsReady] = true });
        client.ConnectToRegion(server.Region, "1");
    }

    public void Forget() { lock (Arrivals) { Arrivals.Clear(); (Inputs, Late) = (0, 0); } }

    public void Advance()
    {
        client.Work();
        client.Update();
        var now = network.Now;
        if (session == null && client.Room?.Players.Count == players)
            session = new(client.MatchChannel, input.Length, new(players, polled, false, []) { InputSize = input.Length });
        session?.Update(now - last);
        last = now;
        if (session?.Terms != null) Play(session, session.Terms.LocalSlots[0]);
        client.Update();
    }

    void Play(NetworkSession session, int slot)
    {
        tick ??= new(players, input.Length);
        lock (Arrivals)
            while (session.TryTake(tick))
            {
                Arrivals.Add(network.Now.TotalMilliseconds - tick.Tick * 1000 / 30.0);
                Inputs++;
                if ((tick.Flags[slot] & SlotFlags.ReplacedByServer) != 0) Late++;
            }
        while (polled < session.AimedTick)
        {
            Script.Fill(++polled, slot, input);
            session.SendInput(polled, slot, input, SlotFlags.Repeatable);
        }
    }
}
