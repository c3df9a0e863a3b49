namespace Velmora.Game.Net.Ui;

/// <summary>Hears which region the player wants to play in.</summary>
public interface IRegionSelectionPanelListener
{
    /// <param name="cloudRegionCode"><see cref="Realtime.Regions.None"/> for the best one.</param>
    void GUIOnRegionButtonTap(byte cloudRegionCode);
}
