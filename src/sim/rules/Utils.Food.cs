namespace Velmora.Sim;

public static unsafe partial class Utils
{
    public static Fix GetRoundFoodTarget(Frame f) => f.Global->RoundData.RoundFoodTarget[f.Global->RoundData.CurrentFoodTarget];

    public static Fix GetPreyCompletionRate(Frame f)
    {
        var target = GetRoundFoodTarget(f);
        return f.Global->RoundData.TotalFoodEaten / (target > Fix.Zero ? target : Fix.One);
    }

    /// <summary>Seconds over which a bot's own target grows to the full one.</summary>
    public static int GetMaxRoundTargetDuration(Frame f, PlayerCharacter* character) => character->Bot switch
    {
        { IsBot: true, BotData.Difficulty: BotDifficulty.Normal } => 30,
        { IsBot: true, BotData.Difficulty: BotDifficulty.Easy } => 40,
        _ => 20,
    };

    /// <summary>How much a bot wants the prey to have eaten by now: ten equal steps towards the round's target.</summary>
    public static Fix GetMaxFoodTargetForRoundDuration(Frame f, PlayerCharacter* character)
    {
        Fix target = GetRoundFoodTarget(f), duration = GetMaxRoundTargetDuration(f, character), played = f.Global->RoundData.RoundDuration;
        if (!character->Bot.IsBot || played >= duration) return target;
        return target / 10 * Math.Clamp((played / (duration / 10)).ToInt(), 1, 10);
    }
}
