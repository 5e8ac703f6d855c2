namespace Figwick.City;

/// <summary>Each name is also the message by which missions count such finds.</summary>
public enum QuestItemType { None, CanOfBeans, HotDog, SecurityCamera, DumpsterDive, Waffle, DailyMission }

/// <summary>
/// Something to find in the street while certain missions ask for it. It can be found only once in the whole game. Its first child is what
/// the player sees.
/// </summary>
public sealed class QuestItem : Component
{
    const float FlightScale = 125, PopScale = 175;

    /// <summary>Under this key the save remembers that it was found.</summary>
    [Needed] public string guid = "";
    public QuestItemType type;
    [NameOf(Named.Mission)] public int activatedByMissionUID = -1;
    public bool activatedByMultipleMissions;
    [NameOf(Named.Mission)] public int activatedBySecondMissionUID = -1;
    /// <summary>It can be found from the end of this mission on.</summary>
    [NameOf(Named.Mission)] public int activatedByCompletedMissionUID = -1;
    /// <summary>It stands there even while nobody asks for it.</summary>
    public bool alwaysDisplay;
    public SceneObject? glintObject;

    /// <summary>An animator on it answers the tap with its state "City_dumpster_tap".</summary>
    public SceneObject groupObject => Object.Children[0];
    public bool canCollect { get; private set; }

    bool IsWanted => IsRunning(activatedByMissionUID) || activatedByMultipleMissions && IsRunning(activatedBySecondMissionUID)
        || Player.instance.HasMissionCompleted(activatedByCompletedMissionUID);

    public void CheckShouldEnable()
    {
        bool isFound = Player.instance.HasCollectedGlintGUID(guid);
        canCollect = !isFound && IsWanted;
        GetComponent<Collider>()!.Enabled = canCollect;
        groupObject.SetActive(canCollect || alwaysDisplay && !isFound);
        glintObject?.SetActive(canCollect);
    }

    public void HandleQuestItemClicked()
    {
        if (!canCollect || FlashSaleController.IsOnOrNear) return;
        CityController.instance?.cityCharacter.StopMove();
        glintObject?.SetActive(false);
        if (FlightToFlag.Start(groupObject, FlightScale, PopScale)?.GetComponent<Animator>() is { } animator)
        {
            animator.Play("City_dumpster_tap", 0);
            WXAudioManager.PlaySound("Audio/SFX/sfx_rpx_boing");
        }
        WXAudioManager.PlaySound("Audio/SFX/sfx_bean_collect");
        // The find is noted before the mission counts it, since the count saves the game: the save has both, or neither.
        Player.instance.CollectGlint(guid, Communicator.Today);
        CheckShouldEnable();
        CommunicatorManager.instance.UpdateMissionWithTargetMessage(type.ToString(), 1);
    }

    protected override void OnCreated() => GetComponent<InterfaceItem>()!.Clicked += HandleOnClick;

    protected override void OnStart()
    {
        Player.instance.MissionAdded += HandleMissionAdded;
        Player.instance.MissionCompleted += HandleMission;
        Player.instance.MissionUpdated += HandleMission;
        CheckShouldEnable();
    }

    protected override void OnDestroyed()
    {
        Player.instance.MissionAdded -= HandleMissionAdded;
        Player.instance.MissionCompleted -= HandleMission;
        Player.instance.MissionUpdated -= HandleMission;
    }

    static bool IsRunning(int missionUID) => Player.instance.GetMissionData(missionUID) is { completed: false };

    void HandleMissionAdded(int missionUID, bool isFromTalk) => CheckShouldEnable();
    void HandleMission(int missionUID) => CheckShouldEnable();

    void HandleOnClick(InterfaceItem _)
    {
        if (CityController.instance?.MayPickUp(Object) == true) HandleQuestItemClicked();
    }
}
