namespace Figwick.Core;

public sealed class TeamStatBonusDatabase : Resource
{
    public List<TeamStatBonusDefinition> items { get; init; } = [];

    public TeamStatBonusDefinition? GetItem(int uid) => items.Find(item => item.uid == uid);

    /// <summary>One for each uid, in their order; none where nothing has the uid.</summary>
    public List<TeamStatBonusDefinition?> GetItems(List<int> uids) => uids.ConvertAll(GetItem);

    /// <summary>
    /// The one bonus that a team gets: the one that most of its figures earn. If as many earn a bonus further down the table, that one wins
    /// if it is for a pair or has a higher priority.
    /// </summary>
    public BonusResult GetBonusResult(List<Character> team)
    {
        TeamStatBonusDefinition? best = null;
        int bestCount = 0;
        foreach (TeamStatBonusDefinition bonus in items)
        {
            int count = bonus.characterUIDS.Count(uid => team.Exists(character => character.characterDefinition.uid == uid));
            if (count < 2) continue;
            bool isCompletePair = bonus.characterUIDS.Count == 2;
            bool isPreferred = isCompletePair || bonus.priority > best?.priority;
            if (count > bestCount || count == bestCount && isPreferred) (best, bestCount) = (bonus, count);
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
