/*
 * Draws a map as SVG text, in map units that only the outer width and height turn into pixels.
 * Later elements cover earlier ones, so the order runs from the ground through water, grass and
 * solids to links, jumps and marks. The local functions turn shapes, lines and places into
 * elements, and Add writes them all to one builder. SVG counts Y downwards and the map upwards, so
 * each Y of the map is negated on the way.
 */
using System.Text;

namespace Velmora.Maps;

/// <summary>A map from above, with everything that only the rules see.</summary>
public static class MapPicture
{
    const int Scale = 16, Margin = 3;

    public static string Draw(MapFile map)
    {
        var svg = new StringBuilder();
        // The margin is added on both sides: a map 40 wide becomes 46 units, or 736 pixels. The
        // view lies evenly around (0, 0), so its corner needs no negated Y.
        Point whole = map.Size + new Point(2 * Margin, 2 * Margin), corner = whole * -0.5;
        var ground = new Ground(map);
        Add($"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{whole.X * Scale}" height="{whole.Y * Scale}" viewBox="{corner.X} {corner.Y} {whole.X} {whole.Y}">
            <rect x="-99" y="-99" width="198" height="198" fill="#4d6b3a"/>
            """);
        Shape(new(map.Border.Outline), "#e2cf94");
        foreach (var water in map.Water) Shape(new(water.Outline), "#8fc3d4");
        foreach (var grass in map.Grass)
        {
            string green = grass.Type switch { GrassType.Weak => "#b5c65a", GrassType.Normal => "#7da43c", _ => "#4f8a4a" };
            Shape(Box(grass.At, Utils.GrassShape), green, grass.HideInZombieTag ? "#fff" : "none");
        }
        // Taken from Ground, so the picture shows the same solids that the checks measure.
        foreach (var solid in ground.Solids) Shape(solid.Shape, solid.Low ? "#a7b7a0" : "#6e5f4e");

        // Links are meant to be mutual, so drawing only those to a higher number draws each once.
        foreach (var (i, escape) in map.EscapePoints.Index())
            foreach (int to in escape.Links.Where(to => to > i)) Line(escape.At, map.EscapePoints[to].At, "#38b6c8", 0.06);
        foreach (var jump in map.Jumps) Line(jump.Trigger.At, jump.Target.At, "#f2761c", 0.25);
        Mark(map.PreySpawns, "#2f8f3e", "P");
        Mark(map.PredatorSpawns, "#cc2f2f", "H");
        Mark(map.GeneralSpawns, "#666", "G");
        Mark(map.SearchPoints, "#2f55c8", "?");
        Mark(map.Pickups.Select(p => p.At), "#e6a400", "$");
        return svg.AppendLine("</svg>").ToString();

        void Shape(Polygon shape, string fill, string edge = "none")
        {
            // Formatted here, because Add gets the corners as finished text and could no longer
            // change a decimal comma.
            string corners = string.Join(' ', shape.Corners.Select(c => FormattableString.Invariant($"{c.X},{-c.Y}")));
            Add($"""<polygon points="{corners}" fill="{fill}" stroke="{edge}" stroke-width="0.1"/>""");
        }
        void Line(Point a, Point b, string colour, double width) =>
            Add($"""<line x1="{a.X}" y1="{-a.Y}" x2="{b.X}" y2="{-b.Y}" stroke="{colour}" stroke-width="{width}"/>""");
        void Mark(IEnumerable<Fix2> places, string colour, string letter)
        {
            foreach (Point at in places)
            {
                Add($"""<circle cx="{at.X}" cy="{-at.Y}" r="0.55" fill="{colour}"/>""");
                // Text stands on its Y, so 0.28 further down brings the letter to the middle of
                // the circle.
                Add($"""<text x="{at.X}" y="{-at.Y + 0.28}" font-size="0.8" text-anchor="middle" fill="#fff">{letter}</text>""");
            }
        }
        // Taking a FormattableString leaves the numbers unformatted until here, where they get a
        // decimal point whatever the culture.
        void Add(FormattableString element) => svg.AppendLine(FormattableString.Invariant(element));
    }

    /// <summary>
    /// A and B are half the width and height; the corners run counter-clockwise from the lowest X
    /// and Y.
    /// </summary>
    static Polygon Box(Point at, Shape2D shape)
    {
        double w = shape.A.ToFloat(), h = shape.B.ToFloat();
        return new([at + new Point(-w, -h), at + new Point(w, -h), at + new Point(w, h), at + new Point(-w, h)]);
    }
}
