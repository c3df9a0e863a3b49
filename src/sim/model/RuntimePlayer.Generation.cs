/*
 * Builds RuntimePlayer objects from a bot's description or from loose values. The GeneratePlayer
 * overloads build on each other: the shortest sets name, points and animals, the next adds avatar,
 * emotes, bot type and difficulty, and the longest puts the caller's avatar and emotes in place of
 * the defaults. Bots draw from Random.Shared, so equal arguments can give different players.
 */
namespace Velmora.Sim;

/// <summary>Players made up by one client before a match: bots that fill a room, and people as the room describes them.</summary>
public sealed partial class RuntimePlayer
{
    static readonly AnimalType[] BotPrey =
        [AnimalType.Gazelle, AnimalType.Warthog, AnimalType.Zebra, AnimalType.Wildebeest, AnimalType.Hippo, AnimalType.Giraffe, AnimalType.Elephant];
    static readonly AnimalType[] BotPredators =
        [AnimalType.Lion, AnimalType.Cheetah, AnimalType.Hyena, AnimalType.Crocodile, AnimalType.Tiger, AnimalType.Wolf, AnimalType.Bear];

    /// <summary>Up to which rank points a row counts, at which win rate a player meets easy bots, and above which hard ones.</summary>
    static readonly (int RankPoints, int Easy, int Hard)[] Difficulties =
        [(300, 40, 100), (750, 30, 75), (1500, 20, 60), (3000, 10, 50), (int.MaxValue, -1, 30)];

    public static RuntimePlayer FromBotPlayerInfo(BotPlayerInfo info) => new()
    {
        LocalPlayerIndex = info.PlayerIndex, Team = info.Team, BotType = BotType.HFSM, Difficulty = info.Difficulty,
        SelectedPrey = info.SelectedPrey, SelectedPredator = info.SelectedPredator,
    };

    /// <summary>A bot's points lie near the given ones, and its animals are drawn.</summary>
    [OutsideSimulation]
    public static RuntimePlayer GeneratePlayer(string? name, int rankPoints, AnimalType selectedPrey, AnimalType selectedPredator, bool isBot) => new()
    {
        PlayerName = name,
        RankPoints = isBot ? Random.Shared.Next(rankPoints - rankPoints / 2, rankPoints + rankPoints / 2) : rankPoints,
        SelectedPrey = isBot ? GetRandomAnimal(isPrey: true) : selectedPrey,
        SelectedPredator = isBot ? GetRandomAnimal(isPrey: false) : selectedPredator,
    };

    [OutsideSimulation]
    public static RuntimePlayer GeneratePlayer(string? name, int rankPoints, Fix winRate, AnimalType selectedPrey, AnimalType selectedPredator, bool isBot)
    {
        // A bot's points are drawn from half below to half above, without the upper end: 1000
        // gives 500 to 1499. For 0 or 1 both ends meet and the number itself comes back.
        var player = GeneratePlayer(name, rankPoints, selectedPrey, selectedPredator, isBot);
        player.AvatarIcon = Random.Shared.Next(0, 11);
        player.PreyEmotes = DefaultEmotes(canTaunt: selectedPrey is not (AnimalType.Giraffe or AnimalType.Hippo));
        player.PredatorEmotes = DefaultEmotes(canTaunt: selectedPredator is not (AnimalType.Tiger or AnimalType.Wolf));
        player.BotType = isBot ? BotType.HFSM : BotType.None;
        // Rated by the points passed in, not by the scattered ones in player.RankPoints.
        player.Difficulty = GetBotDifficulty(rankPoints, winRate);
        return player;
    }

    [OutsideSimulation]
    public static RuntimePlayer GeneratePlayer(string? playerId, string? name, int rankPoints, Fix winRate, AnimalType selectedPrey,
        AnimalType selectedPredator, int avatarIcon, List<Emote>? preyEmotes, List<Emote>? predatorEmotes, bool isBot)
    {
        // Has to run first, because the assignment after it overwrites the defaults, even with
        // null lists.
        var player = GeneratePlayer(name, rankPoints, winRate, selectedPrey, selectedPredator, isBot);
        (player.PlayerID, player.AvatarIcon, player.PreyEmotes, player.PredatorEmotes) = (playerId, avatarIcon, preyEmotes, predatorEmotes);
        return player;
    }

    /// <param name="winRate">Percent.</param>
    public static BotDifficulty GetBotDifficulty(int rankPoints, Fix winRate)
    {
        // The first row that fits wins, so rows must stay in rising order. The int.MaxValue row
        // catches the rest; without a match Find would return a row of zeros.
        var row = Array.Find(Difficulties, d => rankPoints <= d.RankPoints);
        // With 500 points the 750 row counts: 30 percent gives Easy, 75 still Normal, 76 Hard. The
        // 100 in the first row rules out Hard for a percentage, the -1 in the last rules out Easy.
        return winRate <= row.Easy ? BotDifficulty.Easy : winRate > row.Hard ? BotDifficulty.Hard : BotDifficulty.Normal;
    }

    [OutsideSimulation]
    public static AnimalType GetRandomAnimal(bool isPrey) => Random.Shared.GetItems(isPrey ? BotPrey : BotPredators, 1)[0];

    static List<Emote> DefaultEmotes(bool canTaunt) => canTaunt ? [Emote.Cry, Emote.Laugh, Emote.Taunt] : [Emote.Cry, Emote.Laugh];
}
