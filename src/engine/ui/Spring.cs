namespace Velmora.Engine;

/// <summary>A number that swings to where it is wanted and a little beyond, as things do that are pushed.</summary>
struct Spring
{
    const float Pull = 900, Drag = 34;
    float speed;
    bool moves;

    /// <summary>Starts away from where it will be wanted. Otherwise it starts there.</summary>
    public Spring(float at) => (At, moves) = (at, true);

    public float At { get; private set; }

    public void Follow(float wanted, float seconds)
    {
        if (!moves) (At, moves) = (wanted, true);
        for (float left = MathF.Min(seconds, 0.1f); left > 0; left -= 0.008f) // small steps, or it would explode at low frame rates
        {
            float step = MathF.Min(left, 0.008f);
            speed += ((wanted - At) * Pull - speed * Drag) * step;
            At += speed * step;
        }
        if (MathF.Abs(wanted - At) < 0.001f && MathF.Abs(speed) < 0.01f) (At, speed) = (wanted, 0);
    }
}
