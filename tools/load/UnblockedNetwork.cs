/*
 * Gives clients UDP pipes that share one clock and one pair of byte counters; each pipe connects a
 * socket of its own when opened, and has to be polled, since receiving gives up at once when
 * nothing has come.
 */
using System.Net;
using System.Net.Sockets;
using Velmora.Realtime;

namespace Velmora.Load;

/// <summary>Sockets that never wait, so that one thread serves many clients. Counts all bytes, with their UDP and IP headers.</summary>
sealed class UnblockedNetwork : INetwork
{
    /// <summary>
    /// 20 bytes for IPv4 and 8 for UDP, so a packet of 100 bytes counts as 128.
    /// </summary>
    const int Headers = 28;
    readonly SocketNetwork clock = new();
    long up, down;

    public long Up => up;
    public long Down => down;
    public TimeSpan Now => clock.Now;
    public IPipe Open(RegionServer server, bool overTcp) => new Pipe(this, IPEndPoint.Parse(server.Address));

    sealed class Pipe : IPipe
    {
        readonly UnblockedNetwork network;
        readonly Socket socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        public Pipe(UnblockedNetwork network, IPEndPoint to) { this.network = network; socket.Connect(to); }
        public bool IsRefused => false;
        public void Send(ReadOnlySpan<byte> packet) { Interlocked.Add(ref network.up, packet.Length + Headers); socket.Send(packet); }

        public int Receive(Span<byte> buffer)
        {
            // Asking first keeps Receive from blocking the thread; 0 means nothing to read yet.
            if (socket.Available == 0) return 0;
            int size = socket.Receive(buffer);
            Interlocked.Add(ref network.down, size + Headers);
            return size;
        }

        public void Dispose() => socket.Dispose();
    }
}
