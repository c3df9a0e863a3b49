namespace Velmora.Sim;

/// <summary>When something starts and ends in an animation, in seconds.</summary>
public sealed class ClipData : Asset
{
    public required string AnimationName { get; init; }
    public required IReadOnlyList<EventData> Start { get; init; }
    public required IReadOnlyList<EventData> End { get; init; }
}

public readonly record struct EventData(Fix Time);
