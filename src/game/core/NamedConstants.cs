namespace Velmora.Game.Core;

/// <summary>Names of scenes.</summary>
public static class NamedConstants
{
    public const string SCENE_GRASSLANDS = "Grasslands", SCENE_SANDBOX = "Sandbox", SCENE_VELMORA_REVISED = "VelmoraRevised",
        SCENE_ZAMBEZI = "Zambezi", SCENE_ZAMBEZI_REVISED = "ZambeziRevised", SCENE_OASIS_REVISED = "OasisRevised",
        SCENE_KNICKNACHT_REVISED = "KnickNachtRevised", SCENE_LABYRINTH = "Labyrinth";
}
