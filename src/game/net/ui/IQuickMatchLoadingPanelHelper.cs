namespace Velmora.Game.Net.Ui;

/// <summary>Hears that the player does not want to wait for a match any longer.</summary>
public interface IQuickMatchLoadingPanelHelper
{
    void GUIOnDismissButtonTap();
}
