namespace Figwick.City;

/// <summary>One of the things that a Find mission asks for. Each mission that wants its item can find it once.</summary>
public sealed class CityQuestItem : Component
{
    const float FlightScale = 200, PopScale = 300;

    /// <summary>Under this name a mission remembers that it has been found.</summary>
    [Needed] public string guid = "";
    [Needed, NameOf(Named.Item)] public int itemUID = -1;
    public CityQuestItemModel itemModel;
    /// <summary>Once found it is gone for good, for later missions too.</summary>
    public bool isUnique;
    /// <summary>It lies there even while it can't be taken.</summary>
    public bool isAlwaysVisible;

    public bool canCollect { get; private set; }

    MissionData? Hunt => Player.instance.GetMissionDatasByType(MissionSideType.Find)
        .Find(record => GameManager.instance.communicatorDatabase.GetMission(record.uid)!.itemToCollectUID == itemUID);

    public void Refresh()
    {
        MissionData? record = Hunt;
        bool isGone = isUnique && Player.instance.HasCollectedGlintGUID(guid);
        bool isStillOut = !isGone && record is not null && !record.collectedGUIDs.Contains(guid);
        canCollect = isStillOut && !record!.completed;
        itemModel.SetCollectable(canCollect);
        itemModel.Object.SetActive(isStillOut || isAlwaysVisible && !isGone);
    }

    public void Collect()
    {
        if (!canCollect || Hunt is not { } record) return;
        CityController.instance?.cityCharacter.StopMove();
        itemModel.SetCollectable(false);
        FlightToFlag.Start(itemModel.Object, FlightScale, PopScale);
        WXAudioManager.PlaySound("Audio/SFX/sfx_bean_collect");
        record.collectedGUIDs.Add(guid);
        if (isUnique) Player.instance.CollectGlint(guid, Communicator.Today);
        Refresh();
        CommunicatorManager.instance.UpdateMission(record, 1);
    }

    protected override void OnCreated() => itemModel.uiItem.Clicked += HandleOnClick;

    protected override void OnEnabled()
    {
        Player.instance.MissionAdded += HandleMissionAdded;
        Player.instance.MissionCompleted += HandleMission;
        Player.instance.MissionUpdated += HandleMission;
    }

    protected override void OnStart() => Refresh();

    protected override void OnDisabled()
    {
        Player.instance.MissionAdded -= HandleMissionAdded;
        Player.instance.MissionCompleted -= HandleMission;
        Player.instance.MissionUpdated -= HandleMission;
    }

    void HandleMissionAdded(int missionUID, bool isFromTalk) => Refresh();
    void HandleMission(int missionUID) => Refresh();

    void HandleOnClick(InterfaceItem _)
    {
        if (Enabled && CityController.instance?.MayPickUp(Object) == true && !FlashSaleController.IsOnOrNear) Collect();
    }
}
