namespace Velmora.Engine;

/// <summary>Something that others may want to know. A component listens with <see cref="Component.Hear"/> and need not say when it stops.</summary>
/// <typeparam name="T">What a listener is called with.</typeparam>
public sealed class News<T> where T : Delegate
{
    /// <summary>Everybody who listens now, to be called together; null when nobody does.</summary>
    public T? Tell { get; private set; }

    public void Add(T listener) => Tell = (T?)Delegate.Combine(Tell, listener);
    public void Remove(T listener) => Tell = (T?)Delegate.Remove(Tell, listener);
}
