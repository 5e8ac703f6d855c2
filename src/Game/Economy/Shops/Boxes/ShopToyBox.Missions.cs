namespace Figwick.Economy;

// What the running missions want bought.
public sealed partial class ShopToyBox
{
    public static bool CheckIsMissionFigure(int charUID, int level) => OpenOrders().Any(order => WantsFigure(order, charUID, level));

    /// <summary>The first order that it would fill. None for a blind box, which might hold anything, or after its reveal.</summary>
    public MissionTypeConfigBuy? GetMissionBuyConfig() => blindBox || alreadyRevealed ? null : OpenOrders().FirstOrDefault(Fills);

    bool Fills(MissionTypeConfigBuy order) => toyType switch
    {
        ToyType.Figure => WantsFigure(order, figureData.characterUID, figureData.level),
        ToyType.ModChip => modChip is not null && order.WantsChip(modChip),
        _ => false,
    };

    static bool WantsFigure(MissionTypeConfigBuy order, int kindUID, int level) =>
        order.toyType == ToyType.Figure && order.figureConfig?.IsCharacterValid(kindUID, level) == true;

    static IEnumerable<MissionTypeConfigBuy> OpenOrders()
    {
        foreach (MissionData record in Player.instance.activeMissions)
        {
            Mission? mission = GameManager.instance.communicatorDatabase.GetMission(record.uid);
            if (record.completed || mission is not { sideType: MissionSideType.Buy, buyConfigs: { } orders }) continue;
            for (int i = 0; i < orders.Length; i++)
                if (record.counts[i] < orders[i].count) yield return orders[i];
        }
    }
}
