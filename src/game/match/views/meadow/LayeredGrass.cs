using Velmora.Game.Content.Clay;
using Velmora.Game.Content.Maps;

namespace Velmora.Game.Match.Views.Meadow;

/// <summary>How much of a patch is left, in percent.</summary>
public enum GrassLevel { _0, _33, _66, _100 }

/// <summary>A patch of tall grass with a model of its own for every level, which take turns. The maps' grass is one model that its shader shortens.</summary>
public sealed class LayeredGrass
{
    const float half = 0.78f; // metres
    readonly Node[] states;

    /// <param name="at">Its middle on the ground.</param>
    public LayeredGrass(Gardener gardener, Vector2 at)
    {
        states = [.. Enum.GetValues<GrassLevel>()
            .Select(level => new Node($"{level}") { new Model(Grow(gardener, at, level), new("grass") { BothSides = true }) { CastsShadow = false } })];
    }

    public Node Build(GrassLevel level)
    {
        var all = new Node("Layered grass");
        foreach (var state in states) all.Add(state);
        Show(level);
        return all;
    }

    public void Show(GrassLevel level) { for (int i = 0; i < states.Length; i++) states[i].Active = i == (int)level; }

    /// <summary>The lower, the sparser.</summary>
    static Mesh Grow(Gardener gardener, Vector2 at, GrassLevel level)
    {
        var (height, tufts) = level switch { GrassLevel._0 => (0.1f, 20), GrassLevel._33 => (0.28f, 32), GrassLevel._66 => (0.5f, 44), _ => (0.78f, 56) };
        var (mesh, random) = (new Draft(), new Random(5));
        for (int i = 0; i < tufts; i++)
            gardener.Tuft(mesh, random, at + new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1) * half, height, 5, tall: true);
        return mesh.Mesh;
    }
}
