using Velmora.Game.Content.Effects;
using Velmora.Game.Content.Maps;
using Velmora.Game.Core;

namespace Velmora.Game.Match.Views;

/// <summary>Snow over a map, in the versions that came out for it.</summary>
public sealed class MapSnowEffects(MapScenery map) : Component
{
    protected override void OnStart()
    {
        if (StringUtils.DoesVersionHaveSnow()) Node.Add(new Node("Snow") { new Air(Fall.Snow, Color.White, map) });
    }
}
