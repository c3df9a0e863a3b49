namespace Velmora.Game.Match.Views.Characters.Effects;

/// <summary>Sounds whenever its foot, a trigger, comes down on something tagged as ground. For animals that no match moves.</summary>
public sealed class FootstepFromCollision(Collider foot, SoundSource footAudioSource) : Component
{
    public const string Ground = "Ground";

    /// <summary>It begins standing, so the first contact is silent.</summary>
    public bool isCollided { get; private set; } = true;

    protected override void OnActivate()
    {
        Hear(foot.Entered, OnEntered);
        Hear(foot.Left, OnLeft);
    }

    void OnEntered(Collider other)
    {
        if (other.Node.Tag != Ground || isCollided) return;
        isCollided = true;
        if (footAudioSource.IsPlaying) return;
        (footAudioSource.Volume, footAudioSource.Pitch) = (0.8f + 0.2f * Random.Shared.NextSingle(), 0.9f + 0.2f * Random.Shared.NextSingle());
        footAudioSource.Play();
    }

    void OnLeft(Collider other) { if (other.Node.Tag == Ground) isCollided = false; }
}
