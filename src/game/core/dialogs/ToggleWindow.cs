namespace Velmora.Game.Core.Dialogs;

/// <summary>Tells a listener when its window is switched on or off.</summary>
public sealed class ToggleWindow : Component
{
    public ToggleWindowListener? listener { get; set; }

    protected override void OnActivate() => listener?.OnToggleWindow(true);
    protected override void OnDeactivate() => listener?.OnToggleWindow(false);
}
