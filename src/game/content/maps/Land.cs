using Velmora.Game.Content.Clay;

namespace Velmora.Game.Content.Maps;

/// <summary>
/// Ground and water, or the open sky around an island. Flat land needs few triangles; only pieces at the water are cut finely. All flat land
/// lies at height 0 exactly, so no cracks open.
/// </summary>
sealed class Land : Visual
{
    const float Piece = 8;
    readonly MapFields fields;
    readonly float depth, bank;
    readonly Material ground, water;
    readonly Mesh[] pieces;
    readonly Mesh surface;

    /// <param name="sky">There is no water but the sky, far below.</param>
    /// <param name="lamps">There are lights besides the sun.</param>
    /// <param name="flat">Only to be seen from above.</param>
    public Land(MapFields fields, bool sky, bool lamps, bool flat = false)
    {
        this.fields = fields;
        (depth, bank) = sky ? (2.6f, 0.8f) : (0.75f, 1);
        string[] words = [.. sky ? ["SKY"] : (string[])[], .. lamps ? ["LAMPS"] : (string[])[]];
        ground = new Material("ground", words).Set("land", fields.Texture);
        water = new Material("water", [.. words, .. flat ? (string[])["FLAT"] : []]) { TestsDepth = !flat }.Set("land", fields.Texture);
        surface = Sheet(flat ? 0 : sky ? -2.4f : -0.24f).Mesh;
        pieces = flat ? [Sheet(0).Mesh] : [.. Pieces()];
        CastsShadow = false;
        Queue = 10; // what stands on it is drawn first and covers a good part
    }

    public float Height(Vector2 at)
    {
        float t = Math.Clamp((0.05f - fields[Field.Water, at]) / bank, 0, 1);
        return -depth * t * t * (3 - 2 * t);
    }

    protected override void Draw(View view)
    {
        foreach (var piece in pieces) view.Draw(piece, ground, Matrix4x4.Identity);
        view.Draw(surface, water, Matrix4x4.Identity);
    }

    Draft Sheet(float y)
    {
        var sheet = new Draft();
        var area = fields.Area;
        int P(float x, float z) => sheet.Add(new(area.X + x * area.Z, y, area.Y + z * area.W), Vector3.UnitY, Color.White);
        sheet.Quad(P(0, 0), P(1, 0), P(1, 1), P(0, 1));
        sheet.Orient();
        return sheet;
    }

    IEnumerable<Mesh> Pieces()
    {
        var area = fields.Area;
        for (float z = area.Y; z < area.Y + area.W; z += Piece)
            for (float x = area.X; x < area.X + area.Z; x += Piece)
            {
                bool wet = Enumerable.Range(0, 81).Any(i => fields[Field.Water, new(x + i % 9, z + i / 9)] < 0.2f);
                yield return Cut(new(x, z), wet ? 18 : 1).Mesh;
            }
    }

    Draft Cut(Vector2 corner, int cells)
    {
        var piece = new Draft();
        for (int z = 0; z <= cells; z++)
            for (int x = 0; x <= cells; x++)
            {
                var p = corner + new Vector2(x, z) * Piece / cells;
                piece.Add(new(p.X, Height(p), p.Y), Slope(p), Color.White);
                if (x == cells || z == cells) continue;
                int i = z * (cells + 1) + x;
                piece.Quad(i, i + 1, i + cells + 2, i + cells + 1);
            }
        piece.Orient();
        return piece;
    }

    Vector3 Slope(Vector2 p)
    {
        const float step = 0.2f;
        Vector2 x = new(step, 0), z = new(0, step);
        return Vector3.Normalize(new(Height(p - x) - Height(p + x), 2 * step, Height(p - z) - Height(p + z)));
    }
}
