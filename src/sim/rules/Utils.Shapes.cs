namespace Velmora.Sim;

/// <summary>How far characters see and feel. Sums keep the exact raw values that matches were balanced with.</summary>
public static partial class Utils
{
    /// <summary>What a player of this skill could have on the screen.</summary>
    public static readonly Shape2D EasyVisibilityBoxShape = Shape2D.Box(12, 33 + Fix.Half);
    public static readonly Shape2D NormalVisibilityBoxShape = Shape2D.Box(12 + Fix.Half, 34 + Fix.Half);
    public static readonly Shape2D HardVisibilityBoxShape = Shape2D.Box(Fix.Ratio(71, 4), Fix.Ratio(71, 4));
    public static readonly Shape2D EasyCircleVisibilityShape = Shape2D.Circle(9);
    public static readonly Shape2D NormalCircleVisibilityShape = Shape2D.Circle(9 + Fix.Half);
    public static readonly Shape2D HardCircleVisibilityShape = Shape2D.Circle(10);
    public static readonly Shape2D GrassShape = Shape2D.Box(Fix.Ratio(3, 100) + Fix.Ratio(3, 4), Fix.Ratio(1, 10) + Fix.Half + Fix.Ratio(1, 20));
    public static readonly Shape2D HeadColliderShape = Shape2D.Circle(Fix.Ratio(1, 4));
    public static readonly Shape2D TailColliderShape = Shape2D.Circle(Fix.Ratio(1, 20) + Fix.Ratio(1, 10));

    public const uint PlayerLayerMask = 1u << Layers.Player;
    public const uint GrassLayerMask = 1u << Layers.Grass;
    public const uint HeadColliderLayerMask = 1u << Layers.Sensor;
    public const Skip SkipStaticAndNormal = Skip.Static | Skip.Normal;
    public const Skip SkipStaticAndDynamic = Skip.Static | Skip.Dynamic;
    public const Skip SkipNormalAndDynamic = Skip.Normal | Skip.Dynamic;
}
