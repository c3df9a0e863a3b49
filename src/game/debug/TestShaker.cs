namespace Velmora.Game.Debug;

/// <summary>Tries out how things punch and shake.</summary>
public sealed class TestShaker(Node target) : Component
{
    public bool shakeRotation { get; init; } = true;
    public bool shakeScale { get; init; } = true;
    public bool shakePosition { get; init; } = true;
    public float duration { get; init; } = 0.5f;
    public float strength { get; init; } = 10;
    public int vibrato { get; init; } = 10;
    public float punch { get; init; } = 0.5f;

    public void Punch() => target.Punch(punch, duration);

    public void Shake()
    {
        if (shakeScale) target.Punch(strength / 100, duration, vibrato);
        if (shakeRotation) target.ShakeTurn(strength, duration, vibrato);
        if (shakePosition) target.Shake(strength, duration, vibrato);
    }
}
