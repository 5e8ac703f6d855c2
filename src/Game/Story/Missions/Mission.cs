namespace Figwick.Story;

public sealed class Mission : Resource
{
    public int uid { get; set; } = -1;
    public MissionType type { get; set; }
    public MissionSideType sideType { get; set; }
    /// <summary>The count at which it is complete.</summary>
    public int amountNeeded { get; set; }
    /// <summary>Given to the player when this one is collected; below 0 for none.</summary>
    public int activatesMission { get; init; } = -1;
    /// <summary>What there is to collect: kinds of figures, or missions.</summary>
    public List<int> collectUIDS { get; set; } = [];
    public MissionTypeConfigBuy[]? buyConfigs { get; set; }
    public MissionTypeConfigBattle[]? battleConfigs { get; set; }
}
