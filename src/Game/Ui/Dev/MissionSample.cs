namespace Figwick.Ui;

/// <summary>For the test scene of missions in pictures. Its button does one thing that the first open one asks for.</summary>
public sealed class MissionSample : Component
{
    /// <summary>Made-up missions have uids from here on.</summary>
    const int FirstUID = 9000;

    [NameOf(Named.Mission)] public List<int> given = [];
    /// <summary>More missions, written as in content/Story.</summary>
    public List<string> story = [];
    public MissionFlag flag;

    static CommunicatorDatabase Communications => GameManager.instance.communicatorDatabase;

    public void Advance()
    {
        if (Player.instance.activeMissions.Find(one => !one.completed && given.Contains(one.uid)) is not { } record) return;
        Mission mission = Communications.GetMission(record.uid)!;
        if (mission.sideType == MissionSideType.Buy)
        {
            flag.AddToBuyMission(PurchaseOrder.GetOpen().First(order => order.Mission == mission));
            // Shops, which have no ticker, leave this out.
            Player.instance.UpdateMission(mission.uid);
            return;
        }
        if (mission.sideType == MissionSideType.Battle) record.configBattleCounts[0]++;
        else record.collectedUIDs.Add(mission.collectUIDS[record.collectedUIDs.Count]);
        if (mission.Progress(record).Remaining == 0) Player.instance.CompleteMission(mission.uid, autoCollect: false);
        else Player.instance.UpdateMission(mission.uid);
    }

    protected override void OnCreated()
    {
        StoryBook.instance.AddFixture(string.Join('\n', story));
        given.AddRange(Communications.missions.Select(mission => mission.uid).Where(uid => uid >= FirstUID));
        foreach (int uid in given) Player.instance.AddMission(uid);
    }
}
