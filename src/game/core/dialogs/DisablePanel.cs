namespace Velmora.Game.Core.Dialogs;

/// <summary>Lets a button close the panel it belongs to.</summary>
public sealed class DisablePanel : Component
{
    public void ClosePanel() => Node.Active = false;
}
