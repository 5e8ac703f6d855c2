namespace Figwick.Battle;

public sealed class AbilityDatabase : Resource
{
    public List<AbilityData> abilities { get; init; } = [];

    public AbilityData? GetAbility(int uid) => abilities.Find(ability => ability.uid == uid);

    /// <summary>One for each uid, in their order; none where nothing has the uid.</summary>
    public List<AbilityData?> GetAbilities(List<int> uids) => uids.ConvertAll(GetAbility);
}
