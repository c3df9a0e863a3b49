using Velmora.Game.Core.Events;
using Velmora.Game.Match.Play;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Characters.Effects;

/// <summary>
/// Lets an animal be heard while prey eat. The news names nobody, so every animal takes it for its own; those
/// with their head out of the grass soon fall silent.
/// </summary>
public sealed class FeedingAnimator(QuantumPlayer player) : Component
{
    protected override void OnStart() => this.Hear<EventPlayerSetEating>(OnPlayerSetEating);

    void OnPlayerSetEating(EventPlayerSetEating e)
    {
        player.isEating = e.isEating;
        if (QuantumHelpers.GetQuantumGameState() == GameState.Running) player.ToggleEatingSfx(e.isEating);
    }
}
