namespace Velmora.Game.Core;

/// <summary>Moves single edges of an element that hangs between anchors. Distances count inwards.</summary>
public static class RectTransformExtensions
{
    extension(Element element)
    {
        public void SetLeft(float left) => Move(element, left: left);
        public void SetRight(float right) => Move(element, right: right);
        public void SetTop(float top) => Move(element, top: top);
        public void SetBottom(float bottom) => Move(element, bottom: bottom);

        public void SetLeftRight(float left, float right) => Move(element, left: left, right: right);
    }

    static void Move(Element e, float? left = null, float? top = null, float? right = null, float? bottom = null)
    {
        var low = new Vector2(e.Position.X, e.Position.Y) - e.Size * e.Pivot;
        var high = low + e.Size;
        low = new(left ?? low.X, bottom ?? low.Y);
        high = new(-right ?? high.X, -top ?? high.Y);
        e.Size = high - low;
        var at = low + e.Size * e.Pivot;
        e.Position = new(at.X, at.Y, e.Position.Z);
    }
}
