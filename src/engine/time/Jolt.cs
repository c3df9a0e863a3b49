namespace Velmora.Engine;

/// <summary>What shakes and punches add to a node's pose while they last. Nothing else has to know of them.</summary>
sealed class Jolt
{
    readonly List<Swing> swings = [];

    public Vector3 Move => Sum(Part.Place);
    public Quaternion Turn { get { var angles = Sum(Part.Turn); return Quaternion.CreateFromYawPitchRoll(angles.Y, angles.X, angles.Z); } }
    public Vector3 Grow => Vector3.One + Sum(Part.Size);

    public enum Part { Place, Turn, Size }

    /// <summary>One movement that swings and fades out. It counts until its tween ends, however it ends.</summary>
    sealed class Swing(Part part)
    {
        public readonly Part Part = part;
        public Vector3 Now;
        public Tween? Tween;
    }

    public Tween Add(Tweens tweens, Node node, Part part, float seconds, Func<float, Vector3> swing)
    {
        swings.RemoveAll(s => s.Tween!.Done);
        var added = new Swing(part);
        swings.Add(added);
        return added.Tween = tweens.Add(node, "swing", default, seconds, t => added.Now = swing(t) * (1 - t));
    }

    Vector3 Sum(Part part)
    {
        var sum = Vector3.Zero;
        foreach (var swing in swings) if (swing.Part == part && !swing.Tween!.Done) sum += swing.Now;
        return sum;
    }
}
