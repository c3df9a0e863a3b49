using Velmora.Game.Content.Clay;

namespace Velmora.Game.Tests.Content;

public class ClayTests
{
    [Fact]
    public void A_simplified_mesh_stays_closed_near_its_surface_and_keeps_the_border_of_a_pattern()
    {
        var clay = new Lump();
        clay.Add(new(0, 0, -0.4f), new(0, 0, 0.4f), 0.4f, 0.25f);
        var (points, indices) = clay.Polygonise(0.04f);
        var mesh = new Draft();
        foreach (var p in points) mesh.Add(p, clay.Normal(p), Color.White, new(p.Z * 4, 0)); // a pattern on the front half
        mesh.Indices.AddRange(indices);
        int before = mesh.Indices.Count;

        mesh.Simplified(0.004f);

        Assert.InRange(mesh.Indices.Count, before / 20, before / 2);
        var edges = new Dictionary<(int, int), int>();
        for (int i = 0; i < mesh.Indices.Count; i += 3)
            for (int k = 0; k < 3; k++)
            {
                int a = mesh.Indices[i + k], b = mesh.Indices[i + (k + 1) % 3];
                edges[(Math.Min(a, b), Math.Max(a, b))] = edges.GetValueOrDefault((Math.Min(a, b), Math.Max(a, b))) + 1;
                var middle = (mesh.Vertices[a].Position + mesh.Vertices[b].Position) / 2;
                Assert.InRange(clay.Distance(middle), -0.02f, 0.02f);
                if (MathF.Abs(middle.Z) < 0.3f) Assert.Equal(middle.Z * 4, (mesh.Vertices[a].Extra.X + mesh.Vertices[b].Extra.X) / 2, 0.1f);
            }
        Assert.All(edges.Values, count => Assert.Equal(2, count));
    }
}
