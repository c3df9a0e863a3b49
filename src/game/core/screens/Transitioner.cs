namespace Velmora.Game.Core.Screens;

/// <summary>Asks the menu for another screen. Nobody switches screens otherwise.</summary>
public sealed class Transitioner
{
    Action<Transition>? listeners;

    public void AddListener(Action<Transition> listener) => listeners += listener;
    public void RemoveListener(Action<Transition> listener) => listeners -= listener;

    /// <summary>Everybody hears it in turn, except those whose scene is gone.</summary>
    public void Invoke(Transition transition)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            if (listener.Target is not Item { Destroyed: true }) listener(transition);
    }
}
