using Velmora.Game.Core;

namespace Velmora.Game.Profile.Achievements;

/// <summary>Hears from the account how far the player's achievements are.</summary>
public sealed class AchievementsManager : SingletonComponent<AchievementsManager>
{
    Achievement[]? _lastAchievements;

    /// <summary>Comes after a won round, a purchase and at the end of a match.</summary>
    public void HandleAchievementsProgress(Achievement[] achievements)
    {
        foreach (var achievement in achievements)
            if (IsNewlyAwarded(achievement)) Logger.LogWarning($"## CheckNewlyAwardedAchievements - {achievement.achievementId} newly awarded");
        _lastAchievements = achievements;
    }

    /// <summary>It was not when the account last told.</summary>
    public bool IsNewlyAwarded(Achievement achievement) =>
        achievement.IsAwarded() && _lastAchievements is { } last && Array.Find(last, a => a.achievementId == achievement.achievementId) is { } before && !before.IsAwarded();
}
