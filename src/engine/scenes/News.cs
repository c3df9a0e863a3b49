using System.Collections.Immutable;

namespace Velmora.Engine;

/// <summary>Something that others may want to know. A component listens with <see cref="Component.Hear"/> and need not say when it stops.</summary>
/// <typeparam name="T">What a listener is called with.</typeparam>
public sealed class News<T> where T : Delegate
{
    T? tell;

    /// <summary>Everybody who listens now, to be called together; null when nobody does.</summary>
    public T? Tell => tell;

    /// <summary>Any thread may do this, and nobody else gets lost.</summary>
    public void Add(T listener) => ImmutableInterlocked.Update(ref tell, (all, one) => (T?)Delegate.Combine(all, one), listener);
    /// <inheritdoc cref="Add"/>
    public void Remove(T listener) => ImmutableInterlocked.Update(ref tell, (all, one) => (T?)Delegate.Remove(all, one), listener);
}
