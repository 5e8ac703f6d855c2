namespace Figwick.Story;

/// <summary>The goals beside the story. The save holds 1 under the id of each that is reached, and the steps made towards it.</summary>
public sealed class AchievementsDatabase : Resource
{
    /// <summary>In the order in which they are shown.</summary>
    public List<AchievementData> achievements { get; init; } = [];

    public AchievementData? AchievementDataForId(string achievementId) =>
        achievements.Find(row => row.id.Equals(achievementId, StringComparison.OrdinalIgnoreCase));

    public static bool IsAchievementUnlocked(string achievementId) => SaveUtility.GetInt(achievementId) == 1;

    /// <param name="amount">Counts towards an achievement that takes many steps; 0 for one that takes a single one.</param>
    public static void UnlockAchievementId(string achievementId, int amount, float bannerDelay)
    {
        if (GameManager.instance.achievementsDatabase.AchievementDataForId(achievementId) is not { } row) return;
        if (row.reportProgress)
        {
            int progress = SaveUtility.GetInt(ProgressOf(achievementId)) + amount;
            SaveUtility.SetInt(ProgressOf(achievementId), progress);
            if (progress < row.amountNeeded) return;
        }
        if (IsAchievementUnlocked(achievementId)) return;
        SaveUtility.SetInt(achievementId, 1);
        AchievementBanner.instance.DisplayAchievementID(achievementId, bannerDelay);
        Log.Info($"UNLOCK ACHIEVEMENT: {row.title}");
    }

    /// <summary>For developers. An achievement that takes many steps stays locked until enough of them have been counted.</summary>
    public void UnlockAllAchievements()
    {
        foreach (AchievementData row in achievements) UnlockAchievementId(row.id, amount: 0, bannerDelay: 0);
    }

    /// <summary>For developers.</summary>
    public void ResetAchievements()
    {
        foreach (AchievementData row in achievements)
        {
            SaveUtility.SetInt(row.id, 0);
            SaveUtility.SetInt(ProgressOf(row.id), 0);
        }
    }

    static string ProgressOf(string achievementId) => achievementId + "_PROGRESS";
}

public sealed class AchievementData
{
    /// <summary>Also the key of its title; with "_DESC" after it, that of its description.</summary>
    [Needed, Key] public string id { get; init; } = "";
    /// <summary>For the log.</summary>
    public string title { get; init; } = "";
    public Sprite? icon { get; init; }
    /// <summary>Takes many steps, which are counted.</summary>
    public bool reportProgress { get; init; } = true;
    public int amountNeeded { get; init; }
}
