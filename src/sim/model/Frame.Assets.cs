namespace Velmora.Sim;

public sealed unsafe partial class Frame
{
    public AssetDatabase Assets => Simulation.Assets;
    public PhysicsWorld Physics => Simulation.Physics;
    public MapAsset? Map => Assets.Find<MapAsset>(Global->Map);
    /// <summary>Null for a map without usable data; the match then runs without its objects.</summary>
    public GameMapData? MapData => Map?.UserAsset as GameMapData;
    public GameParams GameParams => Assets.Find<GameParams>(Global->GameParams)!;
    /// <summary>The asset of a path as frames store it; none for a path that names nothing.</summary>
    public AssetRef RefOf(string path) => new(Assets.FindByPath<Asset>(path)?.Id ?? 0);
    public CharacterSpec SpecOf(PlayerCharacter* character) => Assets.Find<CharacterSpec>(character->Fields.CharacterSpec)!;
}
