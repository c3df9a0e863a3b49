namespace Velmora.Game.Match.Views.Fog;

/// <summary>
/// The fog's switch among a camera's features. In a match the shaders of the world paint the dusk, which costs no extra pass; another look
/// is painted over the finished picture.
/// </summary>
public sealed class FogOfWarRenderFeature(Material? look = null) : Feature("FogOfWarRenderFeature", Stage.Transparent)
{
    public override bool Repaints => look is not null;

    protected override void Draw(View view)
    {
        if (look is null) return;
        var (low, high) = view.Camera.Floor;
        view.Repaint(look.Set("floorArea", new Vector4(low.X, low.Z, high.X - low.X, high.Z - low.Z)));
    }
}
