namespace Velmora.Sim;

/// <summary>How a character gets a bot for a driver.</summary>
public sealed unsafe partial class PlayerCharacterSystem
{
    /// <param name="replaceExisting">Gives a bot a new mind for its new role; otherwise only a player's character is taken over.</param>
    public static void ReplaceWithBot(Frame f, PlayerCharacter* character, bool replaceExisting)
    {
        if (character->Bot.IsBot && !replaceExisting) return;
        int slot = character->Fields.PlayerId.Index;
        character->Fields.TimeNotPresent = 0;
        f.Global->GameData.IsPlayerBot[slot] = true;
        if (GetRuntimePlayerOrBotFromIndex(f, slot) is { } player) InitializeBot(f, character, player);
        if (replaceExisting) return;
        f.Signals.ChangeGameState(GameState.Running);
        f.Events.BotHasTakenOver(ShouldForceStart: true);
    }

    private static void InitializeBot(Frame f, PlayerCharacter* character, RuntimePlayer player)
    {
        ref var bot = ref character->Bot;
        bot.IsBot = true;
        bot.BotData.Difficulty = player.Difficulty;
        bot.DecisionTimeCounter = bot.RecheckTimeCounter = bot.EscapeCheckTimeCounter = 0;
        bot.DecisionUpdateRatio = bot.RecheckUpdateRatio = bot.EscapeCheckUpdateRatio = DecisionUpdateRatio;
        string role = Utils.IsPredator(character) || Utils.IsZombie(character) ? "Predator" : "Prey";
        character->Machine = new() { Graph = f.RefOf($"{role}HFSM"), Config = f.RefOf($"{role}AIConfig") };
    }
}
