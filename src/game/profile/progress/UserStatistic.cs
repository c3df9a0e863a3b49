namespace Velmora.Game.Profile.Progress;

/// <summary>What the account counts over a player's whole life.</summary>
public sealed record UserStatistic(string Value)
{
    public static readonly UserStatistic
        RankPoints = new("rank_points"), Wins = new("wins"), TeamWins = new("teamWins"), PreyWins = new("preyWins"), PredatorWins = new("predatorWins"),
        ZombieTag1Finishes = new("zombieTag1Finishes"), AnimalsUnlocked = new("animalsUnlocked"), SkinsUnlocked = new("skinsUnlocked"),
        MissionsCompleted = new("missionsCompleted"), GrassEaten = new("grassEaten"), SecondsHidden = new("secondsHidden"),
        KilometersRan = new("kilometersRan"), Rescues = new("rescues");

    public override string ToString() => Value;
}
