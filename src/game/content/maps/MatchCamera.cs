namespace Velmora.Game.Content.Maps;

/// <summary>How a match is looked at: from above the player's shoulder, without perspective, twenty metres high on the screen.</summary>
public static class MatchCamera
{
    const float Pitch = 48 * MathF.PI / 180;

    /// <summary>From what the camera looks at to the camera.</summary>
    public static readonly Vector3 Offset = new Vector3(0, MathF.Sin(Pitch), -MathF.Cos(Pitch)) * 45;

    /// <summary>A camera over a place of the ground. Move its node to follow somebody: place + <see cref="Offset"/>.</summary>
    public static Node Over(Vector3 place, Camera camera) =>
        new Node("Match camera") { camera }.With(n => (n.Position, n.Rotation) = (place + Offset, Quaternion.CreateFromAxisAngle(Vector3.UnitX, Pitch)));

    public static Camera New() => new(size: 10);
}
