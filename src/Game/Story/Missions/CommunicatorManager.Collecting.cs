namespace Figwick.Story;

// All code that collects a mission for its rewards does it here, so that all of them are paid, and paid only once.
public sealed partial class CommunicatorManager
{
    readonly HashSet<int> _beingCollected = [];

    /// <summary>
    /// False where a reward would cover something. What is done in a battle is collected back in the city. A till collects after the last
    /// box: a click on the reward would also tear open the box behind it.
    /// </summary>
    public static bool canCollectHere => !BattleController.instance && ShopUI.instance is not { isCheckingOut: true };

    /// <summary>Collects what is complete and pays by itself, even if it was completed just before the game was closed.</summary>
    public void CollectWhatIsDue()
    {
        foreach (MissionData record in Player.activeMissions.FindAll(record => record.completed))
        {
            if (Find(record.uid) is { } mission && (mission.autoCollect || mission.type == MissionType.Story)) AutoCollect(record.uid);
        }
    }

    public void AutoCollect(int missionUID)
    {
        if (!Player.HasActiveMission(missionUID) || !canCollectHere) return;
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_communicator_missions_collect");
        StartRoutine(TalkAndCollect(missionUID));
    }

    /// <summary>
    /// Collects a mission, with its talk if the player is in a city. That goes on even if the routine that waits for it is stopped.
    /// </summary>
    public static IEnumerator<Wait> CollectReward(int missionUID)
    {
        yield return instance.StartRoutine(instance.TalkAndCollect(missionUID));
    }

    /// <summary>For what is done in one go, like a bribe or a delivery.</summary>
    /// <param name="collect">Without waiting for the player to ask for the reward.</param>
    public void CompleteAndPay(int missionUID, bool collect)
    {
        if (!Player.HasActiveMission(missionUID)) return;
        bool paysNow = collect && !_beingCollected.Contains(missionUID);
        if (paysNow && Find(missionUID) is { } mission) MissionRewards.Pay(mission);
        Player.CompleteMission(missionUID, autoCollect: paysNow);
    }

    /// <summary>The rewards and the record of it reach the save together.</summary>
    public void PayAndCollect(int missionUID, bool notify) => PayAndCollect(missionUID, notify, MissionRewards.Pay);

    /// <summary>Collects a mission, and leaves it to the caller to show the rewards.</summary>
    public List<Prize> CollectUnseen(int missionUID)
    {
        List<Prize> prizes = [];
        PayAndCollect(missionUID, notify: true, mission => prizes = MissionRewards.Grant(mission.uid));
        return prizes;
    }

    void PayAndCollect(int missionUID, bool notify, Action<Mission> pay)
    {
        if (Player.GetMissionData(missionUID) is not { collected: false } record || Find(missionUID) is not { } mission) return;
        // Set first: paying makes the city look at the missions again, which may lead back here.
        record.completed = record.collected = true;
        pay(mission);
        Player.CollectMission(missionUID, notify);
    }

    IEnumerator<Wait> TalkAndCollect(int missionUID)
    {
        if (!Player.HasActiveMission(missionUID) || Find(missionUID) is not { } mission || !_beingCollected.Add(missionUID)) yield break;
        if (CityController.instance is { } city && mission.completionConvo is not null)
            yield return city.StartRoutine(city.PlayCompletionConvo(mission));
        _beingCollected.Remove(missionUID);
        PayAndCollect(missionUID, notify: true);
    }
}
