namespace Velmora.Game.Profile.Store;

/// <summary>Hears which section the player wants to see.</summary>
public interface StoreTabListener
{
    void OnTabChanged(StoreTabType tab);
}
