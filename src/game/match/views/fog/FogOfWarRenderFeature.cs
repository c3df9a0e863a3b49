namespace Velmora.Game.Match.Views.Fog;

/// <summary>The fog's switch among a camera's features. The dusk itself is painted by the shaders of the world, which costs no extra pass.</summary>
public sealed class FogOfWarRenderFeature() : Feature("FogOfWarRenderFeature", Stage.Transparent)
{
    public override bool Repaints => false;
    protected override void Draw(View view) { }
}
