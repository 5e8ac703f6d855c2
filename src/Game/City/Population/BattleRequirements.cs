namespace Figwick.City;

public sealed class BattleRequirements
{
    public bool useRequirements, extendIntoBattle;
    public List<NPCBattleCondition> conditions = [];
}
