using Velmora.Game.Content.Maps;
using Velmora.Game.Content.Sound;

namespace Velmora.Game.Match.Views;

/// <summary>The air over a map.</summary>
public sealed class Ambience(MapVisualStyle style) : Component
{
    readonly SoundSource air = new() { Loop = true };

    protected override void OnStart()
    {
        Node.Add(air);
        string name = style switch { MapVisualStyle.Halloween => "halloweenAmbientSFX", MapVisualStyle.Winter => "winterAmbientSFX", _ => "normalAmbientSFX" };
        air.FadeTo(Cues.Find(CueKind.Ambience, name)?.Clip, 1);
    }
}
