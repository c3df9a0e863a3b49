using Velmora.Game.Match.Play;
using Velmora.Sim;

namespace Velmora.Game.Match.Controller;

// How far the player has run, for its missions.
public sealed partial class GameController
{
    const float trackingTimeUpdateRatio = 0.5f; // seconds
    float trackingTimeCounter, previousGroundCovered;

    void TrackGroundCovered()
    {
        if (trackingTimeCounter == 0) LocalPlayerGroundCoveredCheck();
        trackingTimeCounter += Clock.StepLength;
        if (trackingTimeCounter >= trackingTimeUpdateRatio) trackingTimeCounter = 0;
    }

    unsafe void LocalPlayerGroundCoveredCheck()
    {
        if (match.localQuantumPlayer is not { } local || QuantumHelpers.GetVerifiedFrame() is not { } f) return;
        var character = f.Get<PlayerCharacter>(local.GetPlayerEntityRef());
        if (character == null || character->Bot.IsBot || character->Movement.MovementType == MovementType.Idle
            || character->Fields.IsCaught || character->Fields.StunTime > 0)
            return;
        float current = character->Fields.GroundCovered.ToFloat();
        if (current > previousGroundCovered) Missions?.CoverGround(current - previousGroundCovered, isAddProgress: true);
        previousGroundCovered = current;
    }
}
