namespace Velmora.Game.Core;

/// <summary>The maps that can be played, by the build index of their scenes.</summary>
public static class MapUtils
{
    const int firstBuildIndex = 2;

    /// <summary>Scene names; rooms name a map by them.</summary>
    public static readonly IReadOnlyList<string> PlayableSceneMap =
    [
        NamedConstants.SCENE_GRASSLANDS, NamedConstants.SCENE_VELMORA_REVISED, NamedConstants.SCENE_ZAMBEZI_REVISED,
        NamedConstants.SCENE_OASIS_REVISED, NamedConstants.SCENE_KNICKNACHT_REVISED, NamedConstants.SCENE_LABYRINTH,
    ];

    public static int GetBuildIndexOfFirstMap() => firstBuildIndex;
    public static int GetNumberOfMaps() => PlayableSceneMap.Count;
    public static string GetSceneNameFromMapBuildIndex(int buildIndex) => PlayableSceneMap[buildIndex - firstBuildIndex];
}
