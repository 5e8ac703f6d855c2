namespace Figwick.Figures;

/// <summary>What a level offers a figure. Its player picks one, and for all other figures the <see cref="CharacterRoller"/> does.</summary>
static class LevelUpChoices
{
    const int Most = 3;

    /// <summary>The stats that a level can offer to raise: never speed, and no stat twice in a row.</summary>
    internal static List<CharacterStatType> StatsExcept(CharacterStatType? latest)
    {
        List<CharacterStatType> stats =
            [CharacterStatType.HitPoints, CharacterStatType.Attack, CharacterStatType.Luck, CharacterStatType.Dodge];
        stats.RemoveAll(stat => stat == latest);
        return stats;
    }

    /// <param name="nextUpgrade">None for a stat that can't rise any more.</param>
    /// <param name="drawStat">Gives an index; without it all stats are equally likely.</param>
    internal static List<LevelUpReward> Draw(
        LevelData row, List<CharacterStatType> stats, Func<CharacterStatType, LevelUpReward?> nextUpgrade,
        Func<List<CharacterStatType>, int>? drawStat = null)
    {
        List<LevelUpReward> choices = row.rewards.FindAll(reward => reward.isForced);
        if (choices.Count > 0 || !row.fillWithStats) return choices;
        while (choices.Count < Most && stats.Count > 0)
        {
            int index = drawStat?.Invoke(stats) ?? Random.Range(0, stats.Count);
            if (nextUpgrade(stats[index]) is { } upgrade) choices.Add(upgrade);
            stats.RemoveAt(index);
        }
        return choices;
    }
}
