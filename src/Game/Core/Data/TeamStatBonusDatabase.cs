namespace Figwick.Core;

public sealed class TeamStatBonusDatabase : Resource
{
    public List<TeamStatBonusDefinition> items { get; init; } = [];

    public TeamStatBonusDefinition? GetItem(int uid) => items.Find(item => item.uid == uid);

    /// <summary>One for each uid, in their order; none where nothing has the uid.</summary>
    public List<TeamStatBonusDefinition?> GetItems(List<int> uids) => uids.ConvertAll(GetItem);

    /// <summary>
    /// The one bonus that a team earns: that of most figures, then that of a complete pair, then that of the highest priority.
    /// </summary>
    public BonusResult GetBonusResult(List<Character> team)
    {
        TeamStatBonusDefinition? best = null;
        int bestCount = 1;
        foreach (TeamStatBonusDefinition bonus in items)
        {
            int count = bonus.characterUIDS.Count(uid => team.Exists(character => character.characterDefinition.uid == uid));
            bool isPair = count == 2 && bonus.characterUIDS.Count == 2;
            if (count < bestCount || count == bestCount && !isPair && !(bonus.priority > best?.priority)) continue;
            (best, bestCount) = (bonus, count);
        }
        if (best is null) return new();
        return new()
        {
            definition = best,
            statType = best.statType,
            bonusAmount = bestCount == 2 ? best.statBonus1 : best.statBonus2,
            characters = [.. best.characterUIDS.SelectMany(uid => team.Where(character => character.characterDefinition.uid == uid))],
        };
    }

    public sealed class BonusResult
    {
        public TeamStatBonusDefinition? definition;
        public CharacterStatType statType;
        public int bonusAmount;
        /// <summary>Those who earn the bonus, and get it.</summary>
        public List<Character> characters = [];

        public bool IsBonus => characters.Count > 1;
    }
}
