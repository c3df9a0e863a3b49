using System.Diagnostics;

namespace Velmora.Realtime;

/// <summary>Who has a port of this machine.</summary>
public enum Neighbour { Nobody, Server, OwnGame, OthersGame }

public static class Neighbours
{
    /// <summary>On one machine the answer is there at once, unless the machine is very busy.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);

    /// <param name="user">Tells the asking game's user from all others here. Without it a server asks, and a game gives it the port.</param>
    public static Neighbour Ask(int port, string user = "")
    {
        using var link = new Link(new SocketNetwork(), new(0, $"localhost:{port}"), overTcp: false, ownThread: false);
        link.Send(Lane.Room, new ByteWriter().Byte((int)Request.Ask).Text(user).ToArray());
        for (var watch = Stopwatch.StartNew(); link.Ended == Cause.None && watch.Elapsed < Patience;)
        {
            link.Work();
            if (link.TryTake(out _, out var answer)) return answer is [(byte)Answer.Neighbour, 1] ? Neighbour.OwnGame : Neighbour.OthersGame;
        }
        return link.IsOpen ? Neighbour.Server : Neighbour.Nobody;
    }
}
