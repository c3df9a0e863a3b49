namespace Velmora.Sim;

/// <summary>What makes bots of lower difficulty slower and less clever. The order of the draws is part of a match.</summary>
public static unsafe partial class Utils
{
    static readonly Fix Third = Fix.Ratio(33, 100), Fifth = Fix.Ratio(1, 5), Tenth = Fix.Ratio(1, 10), Twentieth = Fix.Ratio(1, 20);

    /// <summary>Seconds until a bot acts on what it has noticed.</summary>
    public static Fix GetBotReactionTime(Frame f, PlayerCharacter* character)
    {
        if (!character->Bot.IsBot) return 0;
        var difficulty = character->Bot.BotData.Difficulty;
        Fix time = difficulty switch
        {
            BotDifficulty.Easy => f.Rng.Next(Fix.Half + Tenth, Fix.One),
            BotDifficulty.Normal => IsCareless(50) ? f.Rng.Next(Fix.Half + Twentieth, Fix.One) : f.Rng.Next(Fifth * 2, Fifth * 4),
            BotDifficulty.Hard => IsCareless(33) ? f.Rng.Next(Third, Third * 2) : f.Rng.Next(Fix.Ratio(1, 4), Fix.Half),
            _ => 1,
        };
        if (IsPrey(character)) time *= difficulty switch
        {
            BotDifficulty.Easy => f.Rng.Next(Third + Fix.Half, Fix.One),
            BotDifficulty.Normal => f.Rng.Next(Fix.Half + Fifth, Fix.One),
            BotDifficulty.Hard => f.Rng.Next(Fix.Half, Fix.One),
            _ => Fix.One,
        };
        return IsZombieTag(f) ? Fix.Clamp(time / 2, Tenth, Fix.Half) : Fix.Clamp(time, Tenth, 1);

        bool IsCareless(int chance) => RNGRoll(f, GetRollChanceWithMistake(f, chance, character, reverse: true, isFlatReduction: true));
    }

    /// <summary>A chance, off by a mistake. Good bots lose little of it, or with <paramref name="reverse"/> gain much; bad ones the other way round.</summary>
    public static int GetRollChanceWithMistake(Frame f, int baseChance, PlayerCharacter* character, bool reverse, bool isFlatReduction)
    {
        Fix small = f.Rng.Next(Fix.Zero, Tenth), middling = f.Rng.Next(Twentieth, Fifth), large = f.Rng.Next(Tenth, Tenth * 3);
        var (low, high, share) = IsBotDifficulty(character, BotDifficulty.Normal) ? (5, 20, middling)
            : IsBotDifficulty(character, BotDifficulty.Hard) == reverse ? (10, 30, large) : (0, 10, small);
        int mistake = isFlatReduction ? f.Rng.Next(low, high) : (baseChance * share).ToInt();
        return Math.Clamp(reverse ? baseChance + mistake : baseChance - mistake, 0, 100);
    }
}
