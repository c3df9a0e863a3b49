namespace Velmora.Sim;

/// <summary>A playable map: what stands in the way, where one can walk, and the places that the rules know.</summary>
public sealed class MapAsset : Asset
{
    readonly Lazy<NavMesh> navMesh;
    public MapAsset() => navMesh = new(() => NavMesh.Bake(StaticMap!, 1u << Layers.Obstacle | 1u << Layers.Low, Fix.Half));

    public required string Scene { get; init; }
    public required StaticMap StaticMap { get; init; }
    /// <summary>Baked when it is first asked for, which takes a fifth of a second. Whoever loads the map asks early.</summary>
    public NavMesh NavMesh => navMesh.Value;
    /// <summary>The map's <see cref="GameMapData"/>.</summary>
    public Asset? UserAsset { get; init; }
}
