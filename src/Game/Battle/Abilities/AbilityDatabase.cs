namespace Figwick.Battle;

public sealed class AbilityDatabase : Resource
{
    public List<AbilityData> abilities { get; init; } = [];

    public AbilityData? GetAbility(int uid) => abilities.Find(ability => ability.uid == uid);

    /// <summary>The abilities with these uids, in the same order, and null in the place of each uid that no ability has.</summary>
    public List<AbilityData?> GetAbilities(List<int> uids) => uids.ConvertAll(GetAbility);
}
