namespace Figwick.Story;

// In a shop the flag does the counting: each purchase that a mission asks for gets a banner, one after the other.
public sealed partial class MissionFlag
{
    /// <summary>The story's first mission counts figures that the shop doesn't report.</summary>
    const int FirstPurchaseMission = 4;

    public FigureGrids figureGrids;

    readonly Queue<(int MissionUID, Predicate<MissionTypeConfigBuy> Suits)> _purchases = [];
    Routine? _counting;

    /// <summary>Then the shop must not report the figures that the player keeps, or they would count twice.</summary>
    public bool countsEveryNewFigure => ShopController.instance && player.HasActiveMission(FirstPurchaseMission);

    public void CheckCharacterAdded(Character character) =>
        Offer(wanted => wanted.toyType == ToyType.Figure && wanted.figureConfig?.IsCharacterValid(character) == true);

    public void CheckModChipAdded(ModChipDefinition modChip) => Offer(wanted => wanted.WantsChip(modChip));

    // What was bought counts even if the player leaves before its banner.
    protected override void OnDestroyed()
    {
        while (_purchases.TryDequeue(out var purchase)) AddToBuyMission(purchase.MissionUID, purchase.Suits);
    }

    void HandleCharacterAdded(Character figure)
    {
        if (countsEveryNewFigure) CheckCharacterAdded(figure);
    }

    void Offer(Predicate<MissionTypeConfigBuy> suits)
    {
        if (player.activeMissions.Find(record => IndexOfUnmet(record, suits) >= 0) is not { } first) return;
        _purchases.Enqueue((first.uid, suits));
        if (IsActiveAndEnabled && _counting is not { IsRunning: true }) _counting = StartRoutine(MissionFlagQueue());
    }

    /// <summary>Of the first thing that the mission still lacks and that the purchase suits; -1 for none.</summary>
    static int IndexOfUnmet(MissionData record, Predicate<MissionTypeConfigBuy> suits)
    {
        if (record.completed || Find(record.uid) is not { sideType: MissionSideType.Buy, buyConfigs: { } wanted }) return -1;
        return Enumerable.Range(0, wanted.Length).FirstOrDefault(i => record.counts[i] < wanted[i].count && suits(wanted[i]), -1);
    }

    IEnumerator<Wait> MissionFlagQueue()
    {
        yield return Wait.EndOfFrame;
        while (_purchases.TryDequeue(out var purchase))
        {
            if (AddToBuyMission(purchase.MissionUID, purchase.Suits) is not { skipMissionBanner: false }) continue;
            animator.Apply();
            yield return Wait.Until(() => animator.NormalizedTime >= 0.99f);
        }
    }

    /// <returns>None when the mission has no use for it any more.</returns>
    Mission? AddToBuyMission(int missionUID, Predicate<MissionTypeConfigBuy> suits)
    {
        if (player.GetMissionData(missionUID) is not { } record || IndexOfUnmet(record, suits) is not (>= 0 and var index)) return null;
        Mission mission = Find(missionUID)!;
        record.counts[index]++;
        (int done, int needed) = mission.Progress(record);
        LayOut(mission, done, needed);
        if (!descriptionText.Visible && mission.buyConfigs![0].toyType == ToyType.Figure)
        {
            battle.SetActive(false);
            figureGrids.ShowPurchases(mission, record);
        }
        if (done < needed || !string.IsNullOrEmpty(mission.deliveryNPC))
        {
            if (!mission.skipMissionBanner) Wave();
            player.Save();
            return mission;
        }
        if (mission.type == MissionType.Story && needed <= 1) numberCompleted.Visible = false;
        player.CompleteMission(missionUID, autoCollect: false);
        if (mission.type == MissionType.Story || mission.autoCollect) CollectMission(mission);
        return mission;
    }
}
