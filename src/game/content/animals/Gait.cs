namespace Velmora.Game.Content.Animals;

/// <summary>
/// How legs take turns. A foot on the ground moves back exactly as fast as the body moves on, so it stays where it is.
/// </summary>
/// <param name="Down">The part of a stride that a foot spends on the ground.</param>
/// <param name="Reach">How far it reaches before and behind the hip, as a share of the leg.</param>
sealed record Gait(float Down, float Reach, (Bone, float)[] Turns)
{
    public static readonly Gait
        Walk = new(0.62f, 0.46f, [(Bone.FrontLeftUp, 0), (Bone.BackRightUp, 0.08f), (Bone.FrontRightUp, 0.5f), (Bone.BackLeftUp, 0.58f)]),
        Trot = new(0.45f, 0.6f, [(Bone.FrontLeftUp, 0), (Bone.BackRightUp, 0.03f), (Bone.FrontRightUp, 0.5f), (Bone.BackLeftUp, 0.53f)]),
        Gallop = new(0.36f, 0.8f, [(Bone.FrontLeftUp, 0), (Bone.FrontRightUp, 0.1f), (Bone.BackLeftUp, 0.45f), (Bone.BackRightUp, 0.55f)]);

    /// <summary>Low animals trot at every speed: their legs are too short to gallop.</summary>
    public ReadOnlySpan<(Bone Leg, float Late)> Legs(bool low) => low ? Walk.Turns : Turns;

    /// <summary>How far the body moves on in one stride.</summary>
    public float Length(float leg) => 2 * Reach * leg / Down;

    /// <summary>The leg's swing at the hip and its bend at the knee.</summary>
    public (float Swing, float Fold) Leg(float stride)
    {
        float t = stride - MathF.Floor(stride);
        if (t < Down) return (-MathF.Atan(Reach * (1 - 2 * t / Down)), 0);
        float back = (t - Down) / (1 - Down);
        return (MathF.Atan(Reach * MathF.Cos(back * MathF.PI)), MathF.Sin(back * MathF.PI) * Reach);
    }
}
