namespace Figwick.Story;

public sealed class AchievementsDatabase : Resource
{
    static readonly WorldValue<HashSet<string>> _reportedAchievements = new(() => []);

    public List<AchievementData> achievements { get; init; } = [];

    public AchievementData? AchievementDataForId(string achievementId) =>
        achievements.Find(row => row.id.Equals(achievementId, StringComparison.OrdinalIgnoreCase));

    /// <param name="amount">Counts towards an achievement that takes many steps; 0 for one that takes a single one.</param>
    public static void UnlockAchievementId(string achievementId, int amount, float bannerDelay)
    {
        if (GameManager.instance.achievementsDatabase?.AchievementDataForId(achievementId) is not { } row) return;
        bool isReported = _reportedAchievements.Value.Contains(achievementId);
        if (row.reportProgress)
        {
            int progress = SaveUtility.GetInt(achievementId + "_PROGRESS") + amount;
            SaveUtility.SetInt(achievementId + "_PROGRESS", progress);
            if (progress < row.amountNeeded) return;
        }
        if (isReported) return;
        SaveUtility.SetInt(achievementId, 1);
        _reportedAchievements.Value.Add(achievementId);
        Log.Info($"UNLOCK ACHIEVEMENT: {row.title}");
    }
}

public sealed class AchievementData
{
    public string id { get; init; } = "";
    public string title { get; init; } = "";
    /// <summary>Takes many steps, which are counted.</summary>
    public bool reportProgress { get; init; } = true;
    public int amountNeeded { get; init; }
}
