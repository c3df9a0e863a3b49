using Velmora.Game.Content.Icons;

namespace Velmora.Game.Core.Furniture;

/// <summary>Somebody walks by while the player waits.</summary>
public sealed class Footsteps() : Element("Footsteps")
{
    const int paws = 5;
    static readonly Sprite light = Icon.Paw(Color.White.Fade(0.95f)), faint = Icon.Paw(Color.White.Fade(0.35f));

    protected override void Draw(Painter paint)
    {
        int step = (int)((App?.Clock.Real ?? 0) * 4) % (paws + 1);
        float room = Area.X / paws, size = room * 0.76f;
        for (int i = 0; i < paws; i++) (i < step ? light : faint)(paint, new(i * room + (room - size) / 2, i % 2 == 0 ? 0 : Area.Y - size, size, size));
    }
}
