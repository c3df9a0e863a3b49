namespace Velmora.Game.Profile.Achievements;

/// <summary>Something a player can be proud of, as the account service describes it.</summary>
public sealed class Achievement
{
    public string achievementId { get; set; } = "";
    public string title { get; set; } = "";
    public string description { get; set; } = "";
    public string status { get; set; } = "";
    /// <summary>In steps.</summary>
    public int currentProgress { get; set; }
    public int targetProgress { get; set; }

    public bool IsAwarded() => status == "AWARDED";
}
