namespace Velmora.Engine;

public sealed partial class Painter
{
    /// <summary>A text whose top left corner lies at <paramref name="at"/>.</summary>
    /// <param name="visible">How many characters show.</param>
    public void Text(TextBlock text, Vector2 at, int visible = int.MaxValue)
    {
        if (text.Type.Outline is { } rim)
        {
            if (text.Type.Drop > 0) Letters(text, at, visible, rim, text.Type.Drop);
            Letters(text, at, visible, rim, 0);
        }
        Letters(text, at, visible, null, 0);
    }

    void Letters(TextBlock text, Vector2 at, int visible, Color? rim, float drop)
    {
        int shown = Math.Min(visible, text.Glyphs.Length);
        batch.Use(atlas.Id);
        foreach (ref readonly var g in text.Glyphs[..shown])
        {
            if (g.Sprite is { } sprite)
            {
                if (rim is not null) continue;
                sprite(this, new(at.X + g.At.X, at.Y + g.At.Y - g.Size * 0.86f, g.Size, g.Size));
                batch.Use(atlas.Id);
                continue;
            }
            if (g.Code == ' ') continue;
            var place = atlas.Get(g.Face, g.Code, g.Size * scale, rim is not null);
            if (place.From == place.To) continue;
            var stands = Even(at + g.At + new Vector2(0, drop * g.Size));
            batch.Room(4);
            Quad(stands + place.Least * g.Size, stands + place.Most * g.Size, place.From, place.To, rim is { } r ? r.Fade(g.Color.A / 255f) : g.Color);
        }
    }

    /// <summary>Lines of upright text stand on whole pixels: their horizontal strokes stay sharp.</summary>
    Vector2 Even(Vector2 p)
    {
        if (all.M12 != 0 || all.M21 != 0) return p;
        float y = p.Y * all.M22 + all.M32;
        return p with { Y = p.Y + (MathF.Round(y) - y) / all.M22 };
    }

    readonly Dictionary<(string, Lettering, Align, Vector2), TextBlock> written = [];

    /// <summary>Text in a box that it never leaves, centred vertically. For what is drawn anew in every picture; texts of their own are labels.</summary>
    public void Text(string text, Box area, Lettering type, Align align = Align.Centre)
    {
        var size = new Vector2(area.Width, area.Height);
        if (!written.TryGetValue((text, type, align, size), out var block))
        {
            if (written.Count > 500) written.Clear();
            written[(text, type, align, size)] = block = TextBlock.Fit(text, type, size, align);
        }
        Text(block, new(area.X, area.Y + block.Top(area.Height)));
    }
}
