namespace Velmora.Game.Profile.Missions;

static class Showcase
{
    [Exhibit("profile/missions")]
    internal static Node Missions()
    {
        var panel = new DailyMissionsPanel();
        panel.Show([new("Eat 15 times from tall grass", 15, 15, 25, false, true, false), new("Rescue 2 teammates in Team Battle", 1, 2, 50, false, false, false), new("Be the last survivor in Zombie Tag", 1, 1, 5, true, false, true)]);
        panel.ShowReset("05:12:44", 5);
        return panel.Build();
    }
}
