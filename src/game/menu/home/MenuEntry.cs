namespace Velmora.Game.Menu.Home;

/// <summary>Where the main screen's buttons lead.</summary>
public enum MenuEntry
{
    Play, Mode, Profile, Region, Settings, Music, Events, Achievements, Store, Animals, Missions, Friends, Rankings, Invite, Join, Leave, Share,
}
