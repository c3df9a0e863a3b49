namespace Velmora.Game.Core.Furniture;

/// <summary>A quality of an animal in seven steps.</summary>
sealed class PointsRow(string name, Style fill) : Element(name)
{
    const int Most = 7;

    public int Points { get; set; }

    protected override void Draw(Painter paint)
    {
        paint.Text(Name, new(0, 0, 144, Area.Y), Theme.Small.At(34), Align.Left);
        float step = (Area.X - 150) / Most, height = Area.Y - 12;
        for (int i = 0; i < Most; i++)
        {
            var cell = new Box(150 + i * step, 6, step - 10, height);
            paint.Round(cell.Grow(4), 13, Theme.Ink);
            paint.Round(cell, 9, i < Points ? fill.Top : Theme.Well.Top, i < Points ? fill.Bottom : Theme.Well.Bottom);
        }
    }
}
