namespace Figwick.Core;

public sealed class TeamStatBonusDatabase : Resource
{
    int _nextId = -1;

    public List<TeamStatBonusDefinition> items { get; init; } = [];
    public int nextId => ++_nextId;

    public TeamStatBonusDefinition? GetItem(int uid) => items.Find(item => item.uid == uid);

    /// <summary>One for each uid, in their order; none where nothing has the uid.</summary>
    public List<TeamStatBonusDefinition?> GetItems(List<int> uids) => uids.ConvertAll(GetItem);

    /// <summary>The one bonus that a team earns.</summary>
    public BonusResult GetBonusResult(List<Character> team) => throw new NotSupportedException("comes with the team bonuses");

    public sealed class BonusResult
    {
        public CharacterStatType statType;
        public int bonusAmount;
        /// <summary>Those who earn the bonus, and get it.</summary>
        public List<Character> characters = [];

        public bool IsBonus => characters.Count > 1;
    }
}
