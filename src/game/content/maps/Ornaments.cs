using Velmora.Game.Content.Clay;
using Velmora.Game.Content.Scenery;

namespace Velmora.Game.Content.Maps;

/// <summary>What hangs in trees and on cactuses at feasts.</summary>
static class Ornaments
{
    const float Size = 0.5f;

    /// <summary>Which of some ornaments a tree wears. The first is likely; once there is one, more are rare.</summary>
    public static IReadOnlyList<Prop> Choose(IReadOnlyList<Prop> ornaments, Random random)
    {
        var worn = new List<Prop>();
        foreach (var ornament in ornaments) if (random.Next(100) % (worn.Count == 0 ? 2 : 5) == 0) worn.Add(ornament);
        return worn;
    }

    /// <summary>Hangs them where players see them: side by side on what faces the camera.</summary>
    /// <param name="turned">How the tree will stand.</param>
    public static Mesh Hang(Mesh tree, Quaternion turned, float scale, IReadOnlyList<Prop> worn, bool coarse)
    {
        if (worn.Count == 0) return tree;
        var result = new Draft();
        result.Add(tree, Matrix4x4.Identity);
        var back = Quaternion.Inverse(turned);
        Vector3 viewer = Vector3.Transform(Vector3.Normalize(MatchCamera.Offset), back), aside = Vector3.Transform(Vector3.UnitX, back);
        for (int i = 0; i < worn.Count; i++)
        {
            float wanted = (i - (worn.Count - 1) / 2f) * 0.7f / scale, best = float.MinValue;
            Vertex at = default;
            foreach (ref readonly var v in tree.Vertices)
            {
                float fit = Vector3.Dot(v.Normal, viewer) + Vector3.Dot(v.Position, viewer) * 0.4f - MathF.Abs(Vector3.Dot(v.Position, aside) - wanted) * 3;
                if (fit > best) (best, at) = (fit, v);
            }
            int first = result.Vertices.Count;
            var place = Matrix4x4.CreateTranslation(at.Position + viewer * (0.1f / scale));
            result.Add(PropModels.Of(worn[i], coarse), Matrix4x4.CreateScale(Size / scale) * Matrix4x4.CreateFromQuaternion(back) * place);
            // they vanish with the crown
            for (int k = first; k < result.Vertices.Count; k++)
                result.Vertices[k] = result.Vertices[k] with { Extra = new(result.Vertices[k].Extra.X, at.Extra.Y) };
        }
        return result.Mesh;
    }
}
