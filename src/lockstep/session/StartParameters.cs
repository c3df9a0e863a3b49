namespace Velmora.Lockstep;

/// <summary>What a match is started with.</summary>
public sealed record StartParameters
{
    /// <summary>Makes the simulation from the terms that every player of the match gets.</summary>
    public required Func<MatchTerms, Simulation> Prepare { get; init; }
    public required int InputSize { get; init; }
    public MatchMode Mode { get; init; }
    public SessionConfig Session { get; init; } = new();
    /// <summary>The game's own start configuration. In a network match the first player's decides.</summary>
    public byte[] Configuration { get; init; } = [];

    /// <summary>The way to the relay of a network match.</summary>
    public IMatchChannel? Channel { get; init; }
    /// <summary>The seats that this machine plays in a local match; in a network match the relay names them.</summary>
    public int[] LocalSlots { get; init; } = [0];
    public int Actor { get; init; } = 1;

    /// <summary>A saved match to go on with, or the recording to play.</summary>
    public Savegame? From { get; init; }
}
