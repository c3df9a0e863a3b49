namespace Velmora.Game.Core.Catalogue;

/// <summary>Names of scenes, and of maps as players read them.</summary>
public static class NamedConstants
{
    public const string SCENE_GRASSLANDS = "Grasslands", SCENE_SANDBOX = "Sandbox", SCENE_VELMORA = "Velmora", SCENE_VELMORA_REVISED = "VelmoraRevised",
        SCENE_ZAMBEZI = "Zambezi", SCENE_ZAMBEZI_REVISED = "ZambeziRevised", SCENE_OASIS_REVISED = "OasisRevised",
        SCENE_KNICKNACHT_REVISED = "KnickNachtRevised", SCENE_LABYRINTH = "Labyrinth";

    public const string MAP_GRASSLAND = "Grassland", MAP_KNICKNACHT = "Knick-Nacht", MAP_OASIS = "Oasis", MAP_ZAMBEZI = "Zambezi";
}
