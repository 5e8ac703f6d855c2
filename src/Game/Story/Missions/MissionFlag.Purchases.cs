using Figwick.Tutorial;

namespace Figwick.Story;

// In a shop the flag does the counting. Each purchase that a mission asks for gets a banner, one after the other.
public sealed partial class MissionFlag
{
    public FigureGrids figureGrids;

    /// <summary>Banners that wait for their turn, each with how far its mission was when it was added.</summary>
    readonly Queue<(Mission Mission, MissionData Progress)> _banners = [];
    Routine? _showing;

    /// <summary>
    /// So it is in the first shopping mission. The shop must not report the figures that the player keeps then, or they would count twice.
    /// </summary>
    public bool countsEveryNewFigure => ShopController.instance && Player.HasActiveMission(CoreGameTutorial.FirstShoppingMission);

    /// <summary>The purchase counts at once, and is saved with what was paid for it: only its banner waits for its turn.</summary>
    public void AddToBuyMission(PurchaseOrder order)
    {
        (Mission mission, MissionData record, int index) = order;
        record.counts[index]++;
        if (!mission.skipMissionBanner) Announce(mission, new() { uid = mission.uid, counts = [.. record.counts] });
        if (IsDone(mission, record))
        {
            Player.CompleteMission(mission.uid, autoCollect: false);
            if (mission.type == MissionType.Story || mission.autoCollect) CollectMission(mission);
        }
        else Player.Save();
    }

    static bool IsDone(Mission mission, MissionData progress) => mission.HasMetBuyConfigs(progress) && !mission.EndsWithDelivery();

    void HandleCharacterAdded(Character figure)
    {
        if (countsEveryNewFigure && PurchaseOrder.GetOpen().FirstOrDefault(IsFilled) is { } order) AddToBuyMission(order);

        bool IsFilled(PurchaseOrder order) => !order.isForUnopened && order.WantsFigure(figure.characterDefinition.uid, figure.level);
    }

    void Announce(Mission mission, MissionData progress)
    {
        _banners.Enqueue((mission, progress));
        if (IsActiveAndEnabled && _showing is not { IsRunning: true }) _showing = StartRoutine(MissionFlagQueue());
    }

    IEnumerator<Wait> MissionFlagQueue()
    {
        yield return Wait.EndOfFrame;
        while (_banners.TryDequeue(out var banner))
        {
            ShowPurchase(banner.Mission, banner.Progress);
            animator.Apply();
            yield return Wait.Until(() => animator.NormalizedTime >= 0.99f);
        }
    }

    void ShowPurchase(Mission mission, MissionData progress)
    {
        (int done, int needed) = mission.Progress(progress);
        LayOut(mission, done, needed);
        if (!descriptionText.Visible && mission.buyConfigs![0].toyType == ToyType.Figure)
        {
            battle.SetActive(false);
            figureGrids.ShowPurchases(mission, progress);
        }
        if (mission.type == MissionType.Story && needed <= 1) numberCompleted.Visible = false;
        if (IsDone(mission, progress)) Cheer();
        else Wave();
    }
}
