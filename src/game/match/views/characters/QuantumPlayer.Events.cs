using Velmora.Lockstep;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Characters;

// What it hears of its own character.
public sealed partial class QuantumPlayer
{
    bool hasSpeedBoost;

    void Hear(bool join)
    {
        Hear<EventPlayFootstepSound>(join, OnPlayFootstepSound);
        Hear<EventQuickTurn>(join, OnQuickTurn);
        Hear<EventCharacterRanIntoObstacle>(join, OnCharacterRanIntoObstacle);
        Hear<EventCharacterRanIntoStatic>(join, OnCharacterRanIntoStatic);
        Hear<EventCharacterStunned>(join, OnCharacterStunned);
        Hear<EventCharacterIFrame>(join, OnCharacterIFrame);
        Hear<EventPredatorCaughtPrey>(join, OnPredatorCaughtPrey);
        Hear<EventPreySavedPrey>(join, OnPreySavedPrey);
        Hear<EventPreyFeeding>(join, OnPreyFeeding);
        Hear<EventBoostToggle>(join, OnBoostToggle);
        Hear<EventCurrencyPickedUp>(join, OnCurrencyPickedUp);
        Hear<EventPlayerTurnToZombie>(join, OnPlayerTurnToZombie);
        Hear<EventPlayerGotInfected>(join, OnPlayerGotInfected);
        Hear<EventPlayerGotCured>(join, OnPlayerGotCured);
    }

    static void Hear<T>(bool join, Action<T> handler) where T : SimEvent<T>, new()
    {
        if (join) SimEvent<T>.OnRaised += handler;
        else SimEvent<T>.OnRaised -= handler;
    }

    bool IsMine(EntityRef told) => told == entity.EntityRef;

    void OnPlayFootstepSound(EventPlayFootstepSound e) { if (IsMine(e.PlayerEntityRef) && hasCharacter) Footstep(); }
    void OnQuickTurn(EventQuickTurn e) { if (IsMine(e.Player)) particleFX.PlayDustAnimation(e.turnRate.ToFloat()); }
    void OnCharacterRanIntoObstacle(EventCharacterRanIntoObstacle e) { if (IsMine(e.PlayerEntityRef)) Crash(); }
    void OnCharacterRanIntoStatic(EventCharacterRanIntoStatic e) { if (IsMine(e.PlayerEntityRef)) Crash(); }
    void OnCharacterStunned(EventCharacterStunned e) { if (IsMine(e.PlayerEntityRef)) particleFX.stunnedEffect.ToggleStunEffect(e.IsStunned); }
    void OnCharacterIFrame(EventCharacterIFrame e) { if (IsMine(e.PlayerEntityRef)) particleFX.ToggleInvulShield(e.IsInvulnerable); }

    void OnBoostToggle(EventBoostToggle e)
    {
        if (!IsMine(e.PlayerEntityRef)) return;
        if (e.PickupType is not (PickupType.Speed or PickupType.Stamina)) return;
        if (e is { EnableBoost: true, DisplayMessage: true }) commonCanvas.pickupTextEffect.PickupAnimation(e.PickupType, 0);
        if (e.PickupType == PickupType.Speed) particleFX.DisplaySpeedEffect(hasSpeedBoost = e.EnableBoost);
        else particleFX.DisplayStaminaEffect(staminaBar.isStaminaBoosted = e.EnableBoost);
    }

    void OnCurrencyPickedUp(EventCurrencyPickedUp e) { if (IsMine(e.PlayerEntityRef)) commonCanvas.pickupTextEffect.PickupAnimation(e.PickupType, e.CurrencyValue.ToInt()); }
}
