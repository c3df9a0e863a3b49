namespace Velmora.Sim;

/// <summary>An opponent made up to suit a player. It is no part of a match; whoever fills a seat with it copies what the seat needs.</summary>
[OutsideSimulation]
public sealed record BotPlayer(
    string Name, int Rank, int AvatarIcon, AnimalType SelectedPrey, AnimalType SelectedPredator, BotDifficulty BotDifficulty, Team Team,
    IReadOnlyList<Emote> PreyEmotes, IReadOnlyList<Emote> PredatorEmotes)
{
    static readonly AnimalType[] Prey =
        [AnimalType.Warthog, AnimalType.Gazelle, AnimalType.Zebra, AnimalType.Wildebeest, AnimalType.Giraffe, AnimalType.Hippo, AnimalType.Elephant];
    // The hyena stands in the lion's place as well: lions are left to the players.
    static readonly AnimalType[] Predators = [AnimalType.Hyena, AnimalType.Cheetah, AnimalType.Hyena, AnimalType.Crocodile, AnimalType.Tiger, AnimalType.Wolf];
    static readonly Emote[] Emotes = [Emote.Cry, Emote.Laugh, Emote.Taunt];

    /// <param name="rankPoints">The player's, like the win rate in percent.</param>
    public static BotPlayer GenerateRandomBot(string name, int rankPoints, Fix winRate) => new(
        name, (int)(rankPoints / 2 + Random.Shared.NextDouble() * (rankPoints * 1.5 - rankPoints / 2)), Random.Shared.Next(0, 11),
        GetRandomAnimal(isPrey: true), GetRandomAnimal(isPrey: false), RuntimePlayer.GetBotDifficulty(rankPoints, winRate), default, Emotes, Emotes);

    /// <summary>Each has the same chance, but for what the last gains by rounding.</summary>
    public static AnimalType GetRandomAnimal(bool isPrey)
    {
        var animals = isPrey ? Prey : Predators;
        int share = 100 / animals.Length, drawn = Random.Shared.Next(0, 100);
        return animals[Math.Clamp((drawn - 1) / share, 0, animals.Length - 1)];
    }
}
