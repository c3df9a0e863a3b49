namespace Velmora.Game.Content.Tableaus;

/// <summary>How a result feels: the sky, and the light on the animals from the sun, the sky and the ground.</summary>
public sealed record Mood(SkyColors Sky, Color Light, Color Shade, Color Ground)
{
    public static readonly Mood
        Victory = new(SkyColors.Evening, Color.Hex("#FFE2A8"), Color.Hex("#C8A6F0"), Color.Hex("#F2A070")),
        Defeat = new(SkyColors.Night, Color.Hex("#D8E4FF"), Color.Hex("#8C98E0"), Color.Hex("#6C80C0")),
        Zombies = new(SkyColors.Haunted, Color.Hex("#F0FFC8"), Color.Hex("#C490E0"), Color.Hex("#E07868")),
        Survivors = new(SkyColors.Dawn, Color.Hex("#FFF6CC"), Color.Hex("#A8D8D8"), Color.Hex("#A8D080"));
}
