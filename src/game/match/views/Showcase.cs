using Velmora.Game.Content.Maps;

namespace Velmora.Game.Match.Views;

static class Showcase
{
    [Exhibit("match/coarse-pixels")]
    internal static Node CoarsePixels()
    {
        var scene = Content.Maps.Showcase.Chase("Grasslands", MapVisualStyle.Normal, 0.4f, 11.6f);
        scene.Find<Camera>()!.Features.Add(new LowRes { Active = true });
        return scene;
    }
}
