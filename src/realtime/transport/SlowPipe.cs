namespace Velmora.Realtime;

/// <summary>A longer way than there is: holds every packet back for a while in both directions.</summary>
sealed class SlowPipe(IPipe pipe, INetwork network, TimeSpan delay) : IPipe
{
    readonly Queue<(TimeSpan Due, byte[] Packet)> leaving = [], arriving = [];
    readonly byte[] buffer = new byte[Packet.Longest];

    public bool IsRefused => pipe.IsRefused;

    public void Send(ReadOnlySpan<byte> packet) { lock (leaving) leaving.Enqueue((network.Now + delay, packet.ToArray())); }

    public int Receive(Span<byte> target)
    {
        if (pipe.Receive(buffer) is > 0 and var size) arriving.Enqueue((network.Now + delay, buffer.AsSpan(0, size).ToArray()));
        lock (leaving)
            while (leaving.TryPeek(out var next) && next.Due <= network.Now) pipe.Send(leaving.Dequeue().Packet);
        if (!arriving.TryPeek(out var first) || first.Due > network.Now) return 0;
        arriving.Dequeue().Packet.CopyTo(target);
        return first.Packet.Length;
    }

    /// <summary>What is still on its way, such as a farewell, goes out at once.</summary>
    public void Dispose()
    {
        lock (leaving)
            while (leaving.TryDequeue(out var last)) pipe.Send(last.Packet);
        pipe.Dispose();
    }
}
