using FigureConfig = Figwick.Story.MissionTypeConfigBuy.FigureConfig;

namespace Figwick.Story;

// In a shop the flag does the counting: each purchase that a mission asks for gets a banner, one after the other.
public sealed partial class MissionFlag
{
    /// <summary>The story's first mission counts figures that the shop doesn't report.</summary>
    const int FirstPurchaseMission = 4;

    /// <summary>The first has one row, the second two, and so on.</summary>
    public List<SceneObject> collectGroups = [];

    readonly Queue<(int MissionUID, Predicate<MissionTypeConfigBuy> Suits)> _purchases = [];
    Routine? _counting;

    public void CheckCharacterAdded(Character character) =>
        Offer(wanted => wanted.toyType == ToyType.Figure && wanted.figureConfig?.IsCharacterValid(character) == true);

    public void CheckModChipAdded(ModChipDefinition modChip) =>
        Offer(wanted => wanted.toyType == ToyType.ModChip && (!wanted.boolValue1 || wanted.intValue1 == modChip.uid));

    // What was bought counts even if the player leaves before its banner.
    protected override void OnDestroyed()
    {
        while (_purchases.TryDequeue(out var purchase)) AddToBuyMission(purchase.MissionUID, purchase.Suits);
    }

    void HandleCharacterAdded(Character figure)
    {
        if (ShopController.instance && player.HasActiveMission(FirstPurchaseMission)) CheckCharacterAdded(figure);
    }

    void Offer(Predicate<MissionTypeConfigBuy> suits)
    {
        if (player.activeMissions.Find(record => IndexOfUnmet(record, suits) >= 0) is not { } first) return;
        _purchases.Enqueue((first.uid, suits));
        if (_counting is not { IsRunning: true }) _counting = StartRoutine(MissionFlagQueue());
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
            yield return Wait.Frame;
            yield return Wait.Until(() => animator.NormalizedTime >= 0.99f);
        }
    }

    /// <returns>None when the mission has no use for it any more.</returns>
    Mission? AddToBuyMission(int missionUID, Predicate<MissionTypeConfigBuy> suits)
    {
        if (player.GetMissionData(missionUID) is not { } record || IndexOfUnmet(record, suits) is not (>= 0 and var index)) return null;
        Mission mission = Find(missionUID)!;
        record.counts[index]++;
        int done = record.counts.Sum(), needed = mission.buyConfigs!.Sum(wanted => wanted.count);
        LayOut(mission, done, needed);
        if (!descriptionText.Visible && mission.buyConfigs![0].toyType == ToyType.Figure) ShowRows(mission.buyConfigs, record.counts);
        if (done < needed || !string.IsNullOrEmpty(mission.deliveryNPC))
        {
            if (!mission.skipMissionBanner) Wave();
            return mission;
        }
        if (mission.type == MissionType.Story && needed <= 1) numberCompleted.Visible = false;
        player.CompleteMission(missionUID, autoCollect: false);
        if (mission.type == MissionType.Story || mission.autoCollect) CollectMission(mission);
        return mission;
    }

    void ShowRows(MissionTypeConfigBuy[] wanted, int[] counts)
    {
        battle.SetActive(false);
        SceneObject group = collectGroups[wanted.Length <= collectGroups.Count ? wanted.Length - 1 : 0];
        group.SetActive(true);
        List<MissionCollect> rows = group.GetComponentsBelow<MissionCollect>();
        for (int i = 0; i < rows.Count; i++) Fill(rows[i], wanted[i], counts[i], isAlone: rows.Count == 1);
    }

    static void Fill(MissionCollect row, MissionTypeConfigBuy wanted, int count, bool isAlone)
    {
        FigureConfig? figures = wanted.figureConfig;
        CharacterDefinition? kind = figures is { type: FigureConfig.Type.Name, validUids: [var uid, ..] }
            ? GameManager.instance.characterDatabase.GetCharacter(uid)
            : null;
        bool isClass = figures is { type: FigureConfig.Type.Class, validUids.Length: > 0 };
        row.iconSprite.SpriteName = isClass ? ((CharacterClass)figures!.validUids![0]).iconSprite : kind?.portraitSprite ?? "gui/gift";
        row.iconSprite.Scale = kind is null ? Vector3.One : new(0.5f, 0.5f, 1);
        row.nameText.Text = kind is null ? "" : Texts.Get(kind.characterNameKey, Sheets.Names);
        row.figsText?.Visible = isClass && isAlone;
        row.checkmark.SetActive(count >= wanted.count);
        row.countText?.Text = count < wanted.count ? $"{wanted.count - count}" : "";
    }
}
