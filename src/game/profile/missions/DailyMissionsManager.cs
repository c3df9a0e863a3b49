using Velmora.Game.Backend;
using Velmora.Game.Core;

namespace Velmora.Game.Profile.Missions;

/// <summary>The day's missions. The match tells what the player does; progress goes to the account every few seconds.</summary>
public sealed partial class DailyMissionsManager : Component
{
    static readonly PerApp<DailyMissionsManager> registered = new();

    /// <summary>The first one that was made; there may be none.</summary>
    public static DailyMissionsManager? Instance => registered.Current is { Destroyed: false } first ? first : null;

    /// <summary>In the order in which they are shown.</summary>
    public List<DailyMission> dailyMissions { get; private set; } = [];

    /// <summary>A request is under way.</summary>
    public bool isUpdating { get; set; }
    /// <summary>There is progress that the account does not know.</summary>
    public bool hasUpdates { get; set; }

    protected override void OnCreate()
    {
        if (Instance is not null) { Node.Destroy(); return; }
        registered[App] = this;
        this.SurviveScenes();
    }

    public void SetDailyMissions(List<DailyMission> missions) => dailyMissions = missions;
    public bool DoesMissionExist(DailyMissionType type) => dailyMissions.Exists(m => m.missionType == type);
    public int[] GetDailyMissionIdArray() => [.. dailyMissions.Select(m => m.missionId)];
    public int[] GetDailyMissionProgressArray() => [.. dailyMissions.Select(m => m.progress)];

    public void UpdateDailyMissionProgress(int missionId, int progress)
    {
        isUpdating = true;
        BackendManager.UpdateDailyMissionProgress(missionId, progress, BackendResponseHandler);
    }

    public void UpdateDailyMissionProgressBulk(int[] missionIdArray, int[] missionProgressArray)
    {
        isUpdating = true;
        BackendManager.UpdateDailyMissionProgressBulk(missionIdArray, missionProgressArray, BackendResponseHandler);
    }

    /// <summary>After a failure the progress stays as it is and goes along with the next message.</summary>
    public void BackendResponseHandler(RequestCode requestCode, ResponseCode responseCode, string message, object? response) => isUpdating = false;
}
