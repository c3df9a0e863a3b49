namespace Velmora.Game.Match.Views;

/// <summary>Coarse pixels over the world, as on an old machine. It waits among a camera's features to be switched on.</summary>
public sealed class LowRes : Feature
{
    readonly Material raster = new("raster");

    public LowRes() : base("LowRes", Stage.Transparent) => Active = false;

    /// <summary>How many pixels are left from top to bottom.</summary>
    public int Height { get; set; } = 180;

    protected override void Draw(View view)
    {
        var area = view.Camera.Area;
        view.Repaint(raster.Set("raster", new Vector2(MathF.Round(area.Width / area.Height * Height), Height)));
    }
}
