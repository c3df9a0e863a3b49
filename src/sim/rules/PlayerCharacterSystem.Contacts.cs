namespace Velmora.Sim;

/// <summary>What happens when two characters touch.</summary>
public sealed unsafe partial class PlayerCharacterSystem : ISignalOnCollisionDynamicPlayerCharacterPlayerCharacter
{
    /// <summary>Seconds that a caught prey waits when nobody comes.</summary>
    static readonly Fix CaughtTime = 30;

    public void OnCollisionDynamicPlayerCharacterPlayerCharacter(
        Frame f, PlayerCharacter* character1, PlayerCharacter* character2, ref DynamicCollisionInfo info)
    {
        if (!Utils.IsGameRunning(f)) return;
        bool hasOneZombie = Utils.IsZombie(character1) != Utils.IsZombie(character2);
        if (character1->Fields.CharacterType == character2->Fields.CharacterType && !hasOneZombie)
        {
            if (Utils.IsPrey(character1)) HandlePreyToPreyCollision(f, character1, character2, ref info);
            return;
        }
        if (!hasOneZombie && character1->Fields.Team == character2->Fields.Team) return;
        if (Utils.IsZombieTag(f)) HandleZombieTagCollision(f, character1, character2);
        else if (Utils.IsPrey(character1)) HandlePredatorToPreyCollision(f, ref info, character1, character2);
        else HandlePredatorToPreyCollision(f, ref info, character2, character1);
    }

    static void HandlePredatorToPreyCollision(Frame f, ref DynamicCollisionInfo info, PlayerCharacter* prey, PlayerCharacter* predator)
    {
        bool isCatch = !prey->Fields.IsCaught && prey->Fields.InvulTime <= Fix.Zero;
        if (isCatch)
        {
            prey->Fields.IsCaught = true;
            prey->Fields.StunTime = CaughtTime;
            prey->Body.Enabled = false;
            prey->Animation.LoseTriggerFrame = f.Number;
        }
        info.IgnoreCollision |= prey->Fields.IsCaught; // hunters step over the caught, who would bar narrow ways otherwise
        bool areAllCaught = true;
        foreach (var c in f.GetAllPlayerCharacters()) areAllCaught &= Utils.IsPredator(c) || c->Fields.IsCaught;
        byte round = f.Global->GameData.CurrentRound;
        if (isCatch) f.Events.PredatorCaughtPrey(round, predator->EntityRef, prey->EntityRef, DisplayTextUpdate: !areAllCaught, DisplayGUIUpdate: true);

        if (areAllCaught) f.Signals.RoundEnd();
        if (areAllCaught && Utils.IsGameMode(f, GameMode.SoloClassic)) f.Signals.PlayerScore(predator);
        if (areAllCaught && Utils.IsGameMode(f, GameMode.TeamClassic, GameMode.StatsDemo)) f.Signals.TeamScore(predator->Fields.Team, predator);
        if (isCatch && Utils.IsGameMode(f, GameMode.TimedBattle)) f.Signals.TeamScore(predator->Fields.Team, predator);
    }

    /// <summary>The free touch the caught free; two of the caught pass through each other.</summary>
    static void HandlePreyToPreyCollision(Frame f, PlayerCharacter* a, PlayerCharacter* b, ref DynamicCollisionInfo info)
    {
        if (Utils.IsZombieTag(f)) HandleZombieTagPreyToPreyCollision(f, a, b, ref info);
        else if (a->Fields.IsCaught && b->Fields.IsCaught) info.IgnoreCollision |= Utils.IsGameMode(f, GameMode.TeamClassic, GameMode.TimedBattle);
        else if (Utils.IsGameMode(f, GameMode.TeamClassic) && a->Fields.Team == b->Fields.Team)
        {
            if (a->Fields.IsCaught) SetPreyRescued(f, a, b);
            if (b->Fields.IsCaught) SetPreyRescued(f, b, a);
        }
    }

    /// <summary>Ends being caught or stunned. A rescuer lends a burst of speed; whoever gets free alone counts as its own.</summary>
    static void SetPreyRescued(Frame f, PlayerCharacter* rescued, PlayerCharacter* saviour)
    {
        ref var fields = ref rescued->Fields;
        fields.StunTime = 0;
        fields.InvulTime = 1 + Fix.Half;
        rescued->Body.Enabled = true;
        if (fields.IsCaught) f.Events.CharacterIFrame(rescued->EntityRef, IsInvulnerable: true, fields.InvulTime);
        if (saviour != rescued)
        {
            rescued->Movement.Speed = rescued->Stats.MaximumSpeed;
            rescued->Boost.SpeedBoostFactor = 3;
            rescued->Boost.SpeedBoostTimeLeft = 2;
            f.Events.BoostToggle(rescued->EntityRef, PickupEntityRef: default, PickupType.Speed, EnableBoost: true, DisplayMessage: false);
        }
        fields.IsCaught = false;
        rescued->Animation.NeedToPlayGetBackUpAnim = true;
        f.Events.PreySavedPrey(f.Global->GameData.CurrentRound, rescued->EntityRef, saviour->EntityRef);
        f.Events.CharacterStunned(rescued->EntityRef, IsStunned: false, StunTime: 0);
    }
}
