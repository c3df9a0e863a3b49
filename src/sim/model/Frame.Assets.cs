namespace Velmora.Sim;

public sealed unsafe partial class Frame
{
    public AssetDatabase Assets => Simulation.Assets;
    public MapAsset? Map => Assets.Find<MapAsset>(Global->Map);
    /// <summary>Null for a map without usable data; the match then runs without its objects.</summary>
    public GameMapData? MapData => Map?.UserAsset as GameMapData;
    public GameParams GameParams => Assets.Find<GameParams>(Global->GameParams)!;
}
