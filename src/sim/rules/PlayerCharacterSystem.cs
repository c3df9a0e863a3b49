namespace Velmora.Sim;

/// <summary>Moves the characters of a match and everything that happens to them.</summary>
public sealed unsafe partial class PlayerCharacterSystem : MatchSystem
{
    public override void Update(Frame f)
    {
        foreach (var c in f.GetAllPlayerCharacters())
        {
            var input = FollowedInput(f, c);
            if (Utils.IsGameRunning(f))
            {
                UpdateRunning(f, c, input);
                HandleStamina(f, c);
                HandleMovementDifference(f, c);
            }
            else if (c->Bot.IsBot) Utils.StopMoving(f, c);
            else StopMovement(c);
            HandleAnimation(f, c, input);
            if (c->Bot.IsBot && !Utils.IsGameRunning(f)) Utils.StopMoving(f, c); // its own bite or catch may have ended the round
        }
    }

    /// <summary>A bot's own wishes, or what its player sent for this tick.</summary>
    static Input* FollowedInput(Frame f, PlayerCharacter* c) =>
        c->Bot.IsBot ? &c->Bot.BotData.BotInput : f.GetPlayerInput(c->Fields.PlayerId.Index);

    static void UpdateRunning(Frame f, PlayerCharacter* c, Input* input)
    {
        HandleInvulTimeUpdate(f, c);
        HandlePreyAccelerationBoostUpdate(f, c);
        HandleStunTimeUpdate(f, c);
        if (c->Bot.IsBot) UpdateBot(f, c, input);
        else HandleMovement(f, c, input);
        if (c->Fields.IsCaught)
        {
            // solid again, so that teammates can touch it, but nothing pushes it about
            c->Body.Enabled = true;
            c->Body.Velocity = default;
        }
        HandleCheckOpponentsUpdate(f, c);
    }
}
