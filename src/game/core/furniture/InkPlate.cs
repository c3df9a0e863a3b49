namespace Velmora.Game.Core.Furniture;

/// <summary>A see-through dark plate that makes light text readable over the world.</summary>
public sealed class InkPlate(string name = "Plate", float radius = 30, float opacity = 0.62f) : Element(name)
{
    protected override void Draw(Painter paint) => paint.Round(new(0, 0, Area.X, Area.Y), radius, Theme.Veil(opacity));
}
