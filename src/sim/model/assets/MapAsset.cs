namespace Velmora.Sim;

/// <summary>A playable map: what stands in the way, where one can walk, and the places that the rules know.</summary>
public sealed class MapAsset : Asset
{
    public required string Scene { get; init; }
    public required StaticMap StaticMap { get; init; }
    public required NavMesh NavMesh { get; init; }
    /// <summary>The map's <see cref="GameMapData"/>.</summary>
    public Asset? UserAsset { get; init; }
}
