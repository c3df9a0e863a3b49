namespace Velmora.Game.Core.Dialogs;

/// <summary>Wants to know when a window appears or goes.</summary>
public interface ToggleWindowListener
{
    void OnToggleWindow(bool active);
}
