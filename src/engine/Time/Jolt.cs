namespace Velmora.Engine;

/// <summary>What shakes and punches add to a node's pose. They add up, and nothing else has to know of them.</summary>
sealed class Jolt
{
    readonly Vector3[] all = new Vector3[3];

    public Vector3 Move => all[(int)Part.Place];
    public Quaternion Turn => Quaternion.CreateFromYawPitchRoll(all[(int)Part.Turn].Y, all[(int)Part.Turn].X, all[(int)Part.Turn].Z);
    public Vector3 Grow => Vector3.One + all[(int)Part.Size];

    public enum Part { Place, Turn, Size }

    /// <summary>A movement that swings and fades out; when it is over it has left nothing behind.</summary>
    public Action<float> Swing(Part part, Func<float, Vector3> swing)
    {
        var given = Vector3.Zero;
        return t =>
        {
            var next = t < 1 ? swing(t) * (1 - t) : Vector3.Zero;
            all[(int)part] += next - given;
            given = next;
        };
    }
}
