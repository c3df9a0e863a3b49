using Velmora.Game.Profile.Missions;
using Velmora.Tests;

namespace Velmora.Game.Tests.Journeys;

[Collection(RealTime.Name)]
public class NextDaysTests
{
    const string journey = "next days";

    /// <summary>Each day the game is started anew.</summary>
    [Fact]
    public void Every_day_brings_missions_and_in_winter_a_present_until_the_season_is_over()
    {
        using var house = new Household(new(2026, 12, 23, 20, 0, 0, default));
        var missions = new List<string>();
        foreach (int day in (int[])[23, 24, 25, 26])
        {
            house.Time = new(2026, 12, day, 20, 0, 0, default);
            using var evening = house.Start();
            if (day == 23) evening.Begin("Nala");
            evening.Until(() => DailyMissionsManager.Instance is { nextDayTime: > 0, dailyMissions.Count: 3 }, "there are no missions");
            evening.Rest();
            if (day == 23 && !evening.Robot.Texts.Contains("WINTER LAND")) evening.Press("Main buttons/Events"); // a newcomer has other things to look at first
            bool isSeason = day < 26;
            if (isSeason) evening.See("WINTER LAND");
            Assert.Equal(isSeason, evening.Robot.Texts.Contains("WINTER LAND"));
            evening.Picture(journey, $"{day} December");
            missions.Add(evening.Do(DailyMissionsManager.Instance!.GetMissionIdsString));
            if (!isSeason) continue;
            evening.Press("Board/Claim", "Words/CONTINUE");
            evening.Picture(journey, $"{day} December, present");
        }
        Assert.Equal(4, missions.Distinct().Count());
    }
}
