namespace Figwick.Economy;

/// <summary>
/// A sparkle in the street that gives something when it is tapped. Once collected it stays away for the day, or for ever.
/// This file decides when it shows.
/// </summary>
public sealed partial class CityGlint : DaylightFind
{
    /// <summary>The save key of the day on which it was collected.</summary>
    [Needed] public string guid = "";
    [Needed] public GlintType type;
    public bool onlyOnce;
    /// <summary>What is seen of it.</summary>
    public SceneObject glintObject;

    public TimeOfDay spawnDayNight;
    /// <summary>The chance, from 0 to 1, that it appears each time that it decides. Once it is there it stays.</summary>
    public float spawnChance;
    public int spawnMinDays;

    /// <summary>If it is off, the three missions below are ignored.</summary>
    public bool activatedByMission;
    /// <summary>The player must have this mission, and not yet have collected its reward.</summary>
    [NameOf(Named.Mission)] public int activatedByMissionUID = -1;
    [NameOf(Named.Mission)] public int activeAfterCompletedMissionUID = -1;
    [NameOf(Named.Mission)] public int invalidAfterCompletedMissionUID = -1;

    public bool activatedByMail;
    /// <summary>The mail that the player must have read.</summary>
    [NameOf(Named.Mail)] public int activatedByMailUID = -1;

    /// <summary>
    /// Replaces the chance: it appears once the event's day is saved, and <see cref="eventNameRequiredMinDays"/> have passed since.
    /// </summary>
    public bool eventNameRequiredToEnable;
    public string eventNameToEnable = "";
    public int eventNameRequiredMinDays;

    FlashSaleController? _flashSale;

    public bool isShown => glintObject.IsActive;

    bool IsCollected => Player.instance.HasCollectedGlintGUID(guid);

    public void CheckShouldEnable()
    {
        Player player = Player.instance;
        if (!onlyOnce && IsCollected && player.GetCollectedGlintGUIDDay(guid) != player.currentDay) player.ClearCollectedGlintGUID(guid);

        if (!IsPossible(player)) SetShown(false);
        else if (eventNameRequiredToEnable) SetShown(IsEventLongEnoughAgo(player));
        else if (type == GlintType.CommunicatorEvent || spawnChance >= 1 || Random.Value < spawnChance) SetShown(true);
    }

    protected override void Decide() => CheckShouldEnable();

    protected override void OnCreated()
    {
        GetComponent<InterfaceItem>()!.Clicked += _ => HandleOnClick();
        SetShown(false);
    }

    protected override void Listen()
    {
        // Whoever left the game in the middle of the glint's talk needs the glint again.
        if (conversation is { completesMissionUID: var mission } && Player.instance.GetMissionData(mission) is { completed: false })
            Player.instance.ClearCollectedGlintGUID(guid);
        GetComponent<TransformLink>()?.LinkTo = CityController.instance!.cameraHolder;
        Player.instance.MissionAdded += HandleMissionAdded;
        Player.instance.MissionCompleted += HandleProgress;
        // Missions that are completed by counting tell of it only when they are collected.
        Player.instance.MissionCollected += HandleMissionCollected;
        if (activatedByMail) Player.instance.MailViewed += HandleProgress;
        if (type == GlintType.RequiresCharacter) Player.instance.CharacterCollectionChanged += CheckShouldEnable;
        _flashSale = FlashSaleController.instance;
        _flashSale?.FlashSaleStarted += CheckShouldEnable;
    }

    protected override void StopListening()
    {
        Player.instance.MissionAdded -= HandleMissionAdded;
        Player.instance.MissionCompleted -= HandleProgress;
        Player.instance.MissionCollected -= HandleMissionCollected;
        Player.instance.MailViewed -= HandleProgress;
        Player.instance.CharacterCollectionChanged -= CheckShouldEnable;
        _flashSale?.FlashSaleStarted -= CheckShouldEnable;
    }

    void HandleMissionAdded(int missionUID, bool dialogueMission) => CheckShouldEnable();
    void HandleProgress(int uid) => CheckShouldEnable();

    void HandleMissionCollected(int uid)
    {
        if (uid == activatedByMissionUID || uid == activeAfterCompletedMissionUID || uid == invalidAfterCompletedMissionUID)
            CheckShouldEnable();
    }

    bool IsPossible(Player player) =>
        !FlashSaleController.IsOn
        && (type != GlintType.ModChip || modchipUID >= 0)
        && !IsCollected
        && Communicator.Today >= spawnMinDays
        && (!activatedByMission || DoMissionsAllow(player))
        && (!activatedByMail || player.GetMailData(activatedByMailUID) is { viewed: true })
        && (type != GlintType.RequiresCharacter || activatedByCharacterUID < 0 || player.HasCharacter(activatedByCharacterUID))
        && IsTimeFor(spawnDayNight);

    bool DoMissionsAllow(Player player) =>
        (activatedByMissionUID < 0 || player.GetMissionData(activatedByMissionUID) is { collected: false })
        && (activeAfterCompletedMissionUID < 0 || player.HasMissionCompleted(activeAfterCompletedMissionUID))
        && (invalidAfterCompletedMissionUID < 0 || !player.HasMissionCompleted(invalidAfterCompletedMissionUID));

    bool IsEventLongEnoughAgo(Player player) =>
        SaveUtility.GetInt(eventNameToEnable, -1) is >= 0 and var day && player.currentDay >= day + eventNameRequiredMinDays;

    void SetShown(bool shown)
    {
        GetComponent<Collider>()!.Enabled = shown;
        glintObject.SetActive(shown);
    }
}
