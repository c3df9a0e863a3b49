using Velmora.Game.Content.Maps;
using Velmora.Game.Content.Sound;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Meadow;

// What one hears of somebody in the grass: a chance for both sides.
public sealed unsafe partial class GrassViews
{
    readonly SoundSource rustling = new() { Priority = 50, Nearest = 3, Farthest = 14 };
    readonly IReadOnlyList<Cue> clips = Cues.Variants(CueKind.Scene, "grassRustleSounds");
    float speedRate;

    /// <param name="character">Who goes there; unknown, it sounds like the last one.</param>
    void Rustle(int patch, PlayerCharacter* character)
    {
        if (character != null) speedRate = Loudness(character);
        if (speedRate <= 0) return;
        var at = scenery.Map.Grass[patch].At.Flat();
        rustling.Node.Position = new(at.X, 0, at.Y);
        rustling.Pitch = 0.9f + 0.2f * Random.Shared.NextSingle();
        rustling.PlayOnce(clips[Random.Shared.Next(clips.Count)].Clip, (0.5f + 0.3f * Random.Shared.NextSingle()) * speedRate);
    }

    /// <summary>Runners and heavy animals are loud; who hides is nearly silent, and who leaps touches no blade.</summary>
    static float Loudness(PlayerCharacter* character)
    {
        if (character->Jump.IsJumping) return 0;
        if (character->Fields.IsHidden) return 0.1f;
        float speed = Math.Clamp((character->Movement.Speed.ToFloat() - 3) / 7, 0, 1);
        return character->Fields.AnimalType is AnimalType.Lion or AnimalType.Wildebeest or AnimalType.Hippo or AnimalType.Tiger ? speed + 0.2f : speed;
    }
}
