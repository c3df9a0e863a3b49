namespace Velmora.Sim;

/// <summary>One step of the match's tick. A system answers signals by implementing their interfaces and keeps no match state.</summary>
public abstract class MatchSystem : SystemBase, ISignal
{
    public sealed override void Initialise(FrameBase f) => Initialise((Frame)f);
    public sealed override void Update(FrameBase f) => Update((Frame)f);
    /// <summary>Called once, on the first frame of a fresh match.</summary>
    public virtual void Initialise(Frame f) { }
    public virtual void Update(Frame f) { }
}

/// <summary>Base of the signals: calls from one system to others within a tick.</summary>
public interface ISignal
{
    /// <summary>The system's place in the list, which is its bit in the frame's set of enabled systems.</summary>
    int RuntimeIndex { get; }
}
