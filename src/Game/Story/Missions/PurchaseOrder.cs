namespace Figwick.Story;

/// <summary>Something that a running mission still wants bought.</summary>
/// <param name="Index">The place of the thing and of its counter in the mission's lists.</param>
public sealed record PurchaseOrder(Mission Mission, MissionData Record, int Index)
{
    /// <summary>The toy is handed over at the till, in its box. All others are opened, and the player keeps them.</summary>
    public bool isForUnopened => Wanted.mintInBox;

    MissionTypeConfigBuy Wanted => Mission.buyConfigs![Index];

    /// <summary>In the order of their missions.</summary>
    public static IEnumerable<PurchaseOrder> GetOpen()
    {
        foreach (MissionData record in Player.instance.activeMissions)
        {
            Mission? mission = GameManager.instance.communicatorDatabase.GetMission(record.uid);
            if (record.completed || mission is not { sideType: MissionSideType.Buy, buyConfigs: { } wanted }) continue;
            for (int i = 0; i < wanted.Length; i++)
                if (record.counts[i] < wanted[i].count) yield return new(mission, record, i);
        }
    }

    public bool WantsFigure(int kindUID, int level) =>
        Wanted.toyType == ToyType.Figure && Wanted.figureConfig?.IsCharacterValid(kindUID, level) == true;

    public bool WantsChip(ModChipDefinition chip) => Wanted.WantsChip(chip);
}
