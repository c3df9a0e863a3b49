using Velmora.Game.Profile.Players;
using Velmora.Game.Social.Lists;

namespace Velmora.Game.Debug;

/// <summary>A long list of friends who do not exist.</summary>
public static class TestDynamicScroll
{
    const int requests = 4, friends = 50;

    public static Element Build()
    {
        var panel = new FriendPanelV2();
        panel.OnEntitiesRetrieved(Some("Player ", friends), Some("Stranger ", requests));
        return panel.Build();

        static Friend[] Some(string name, int count) => [.. Enumerable.Range(0, count)
            .Select(i => new Friend { playerId = $"{i}", displayName = $"{name} {i}", avatarIcon = i % 18, isOnline = i % 3 == 0 })];
    }
}
