namespace Velmora.Game.Content.Animals;

/// <summary>What is drawn on a coat.</summary>
public enum Pattern
{
    None, ZebraStripes, TigerStripes, Patches, Spots, BigSpots, FlankBand, Saddle, ShoulderBars, Scales, Panda,
    Cowhide, Shards, Pixels, Segments, Piglet, Rising, Bolt, Heart, Scars, Mask, Bones,
}

/// <summary>
/// The colours of one skin. Three make it: coat, belly and dark; the others follow from them unless they are given. Silhouette and eyes
/// are the species' and stay.
/// </summary>
/// <param name="Name">The last part of its code: "albino" for "skin_zebra_albino".</param>
public sealed record Skin(string Name, string Coat, string Belly, string Dark)
{
    /// <summary>The species' own when it is not given.</summary>
    public Pattern? Pattern { get; init; }

    /// <summary>The pattern's colour, and how much it shines by itself.</summary>
    public string Mark { get => field ?? Dark; init; }
    public float Glow { get; init; }

    public string Muzzle { get => field ?? Belly; init; }
    public string Mane { get => field ?? Dark; init; }
    public string Foot { get => field ?? Dark; init; }
    public string Ear { get; init; } = "#FFD0B8";
    public string Nose { get; init; } = "#3A2B30";
    public string Horn { get; init; } = "#F3E7CF";

    /// <summary>Bright in hunters; prey look through large dark eyes.</summary>
    public string Iris { get; init; } = "#22161F";
}
