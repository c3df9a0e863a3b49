namespace Velmora.Sim;

/// <summary>A bot's activity and the pace of its thoughts.</summary>
public static unsafe partial class Utils
{
    public static BotState GetBotState(PlayerCharacter* character) => character->Bot.BotData.BotState;
    public static bool IsBotState(PlayerCharacter* character, BotState state) => character->Bot.IsBot && GetBotState(character) == state;
    public static bool IsBotDifficulty(PlayerCharacter* character, BotDifficulty difficulty) =>
        character->Bot.IsBot && character->Bot.BotData.Difficulty == difficulty;

    /// <summary>Setting a state again restarts its clock.</summary>
    public static void SetBotState(Frame f, PlayerCharacter* character, BotState state)
    {
        if (character == null) return;
        character->Bot.BotData.BotState = state;
        if (state == BotState.Chasing) character->Bot.CloseChaseTimeLeft = f.Rng.Next((Fix)3, 8);
        if (state == BotState.Reacting) character->Bot.ReactionTimeLeft = GetBotReactionTime(f, character);
    }

    /// <summary>Lets a bot decide about four times a second. All decisions of one tick get the same answer.</summary>
    public static bool CanDecide(Frame f, PlayerCharacter* character)
    {
        ref var bot = ref character->Bot;
        if (!bot.IsBot) return false;
        if (bot.DecisionTimeFrame != f.Number)
        {
            bot.DecisionTimeFrame = f.Number;
            bot.DecisionTimeCounter += f.DeltaTime;
            if (bot.DecisionTimeCounter >= bot.DecisionUpdateRatio) bot.DecisionTimeCounter = 0;
        }
        return bot.DecisionTimeCounter == Fix.Zero;
    }
}
