namespace Velmora.Sim;

/// <summary>What a patch of grass is like that no map describes.</summary>
public sealed class GrassSpec : Asset
{
    public Fix Size { get; init; } = Fix.Half;
    public Fix FoodAmount { get; init; } = 50;
    public Fix EatablePerSecond { get; init; } = 1;
}
