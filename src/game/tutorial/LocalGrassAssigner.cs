using Velmora.Sim;

namespace Velmora.Game.Tutorial;

/// <summary>Gives the tall grass of a map its numbers and its food.</summary>
static class LocalGrassAssigner
{
    const float baseGrassAmount = 20;

    public static LocalGrass[] Assign(MapFile map) => [.. map.Grass.Select((patch, number) => new LocalGrass(number, patch, Amount(patch.Type)))];

    static float Amount(GrassType type) => type == GrassType.Normal ? MathF.Max(15, baseGrassAmount * 1.25f) : MathF.Max(25, baseGrassAmount * 1.75f);
}
