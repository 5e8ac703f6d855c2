namespace Figwick.Story;

// Midnight ends the mission, and costs nobody anything: what was earned is paid, and what was handed over for nothing comes back.
public sealed partial class DailyMissionManager
{
    /// <summary>The save key of the figures that have been handed over for today's mission.</summary>
    const string HandedOverKey = "DailyMissionHandedOver";

    /// <summary>The figures that have come back, until the player has been shown them.</summary>
    public List<Prize> unseenReturns { get; } = [];

    static List<CharacterData> HandedOver
    {
        get => SaveUtility.LoadData<List<CharacterData>>(HandedOverKey) ?? [];
        set => SaveUtility.SaveData(HandedOverKey, value);
    }

    public void NoteHandedOver(Character figure) => HandedOver = [.. HandedOver, figure.GetCharacterData()];

    /// <summary>For a game that was closed over midnight, or whose machine's clock has been set back to an earlier day.</summary>
    public void EndOutdatedMission()
    {
        if (currentDailyMission is { } daily && (daily.isExpired || daily.startDateTime > Time.LocalNow)) EndMission(daily);
    }

    IEnumerator<Wait> WatchForMidnight()
    {
        while (true)
        {
            // Not at 0: the last instant still belongs to the old day, and would draw the same mission again.
            bool isOver = isInitialized && currentDailyMission is { } today && today.GetTimeSpanRemaining() < TimeSpan.Zero;
            if (isOver) EndMission(currentDailyMission!);
            yield return Wait.Seconds(1);
        }
    }

    void EndMission(DailyMissionData daily) => Player.SaveAsOne(() =>
    {
        OnDailyMissionExpired(daily);
        EventMessenger.Instance.Raise(new DailyMissionExpiredEvent(daily));
        MissionData? record = Player.GetMissionData(daily.uid);
        if (record is { completed: true }) unseenPrizes.AddRange(CommunicatorManager.instance.CollectUnseen(daily.uid));
        else if (record is not null) GiveBack(HandedOver);
        Player.SetCurrentDailyMission(null);
        Communications.RemoveDailyMission(daily.uid);
        GenerateMission();
    });

    void GiveBack(List<CharacterData> figures)
    {
        foreach (CharacterData data in figures)
        {
            if (GameManager.instance.characterDatabase.GetCharacter(data.characterUID) is null) continue;
            Player.AddCharacter(data);
            Character figure = Player.characters[^1];
            Player.AddToParty(figure);
            unseenReturns.Add(new FigurePrize(figure.characterDefinition, figure.level) { Figure = figure });
        }
    }
}
