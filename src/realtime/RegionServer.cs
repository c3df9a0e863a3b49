using System.Net;

namespace Velmora.Realtime;

/// <summary>Where a region's server is.</summary>
/// <param name="Address">Host and port: "eu.example:5055".</param>
public sealed record RegionServer(byte Region, string Address)
{
    /// <summary>The server's public key, as it prints it when it starts. Only a server on this very machine needs none.</summary>
    public byte[] Key { get; init; } = [];
    /// <summary>The players' accounts are here, whichever region they play in.</summary>
    public bool KeepsAccounts { get; init; }
    /// <summary>Added to the way there and back, to try on one machine what distant regions are like.</summary>
    public TimeSpan ExtraDelay { get; init; }

    public string Host => Address[..Address.LastIndexOf(':')];
    public int Port => int.Parse(Address[(Address.LastIndexOf(':') + 1)..]);
    public bool IsLocal => Host == "localhost" || IPAddress.TryParse(Host, out var ip) && IPAddress.IsLoopback(ip);
    /// <summary>The player himself runs it, by whatever address he finds it.</summary>
    public bool IsOwn { get => field || IsLocal; init; }
}
