namespace Figwick.Story;

// The list of missions: the story's on top, then a row for each side mission of the chosen city, then the day's offer.
public sealed partial class Communicator
{
    /// <summary>Side missions with a lower uid never start a talk when the player enters the city.</summary>
    const int FirstMissionThatTalksOnEntering = 80;
    const float FirstRowY = -68, RowHeight = 102, StoryHeight = 115, StoryAndHeaderHeight = 162, BannerHeight = 58;
    /// <summary>
    /// Seconds in which a list that has opened by itself takes no clicks, since the player may have been about to click what it covers. The
    /// last of these seconds is the first in which the list stands still.
    /// </summary>
    const float UnaskedRest = 1.3f;

    public CommunicatorWindow missionsWindow;
    public CommunicatorMission storyMission;
    public SceneObject sideMissionPrototype, sideMissionDailyPrototype, sideMissionDailyBanner;
    /// <summary>With the button that chooses the city.</summary>
    public SceneObject sideMissionHeader;

    readonly List<CommunicatorMission> _sideMissions = [];
    readonly HashSet<string> _convosPlayed = [];
    MissionsScrollerController _missionsScrollerController;

    public event Action? MissionScrollerWillAppear;

    /// <summary>From top to bottom.</summary>
    public IReadOnlyList<CommunicatorMission> SideMissions => _sideMissions;
    public ScrollArea missionsScroller => missionsWindow.scroller;

    /// <summary>Makes the list anew, and starts the talks that finished missions have left.</summary>
    public void UpdateMissions(CityName cityNameFilter = CityName.Any)
    {
        CheckForCompletedMissions();
        _missionsScrollerController.UpdateCityButton(cityNameFilter);
        ListMissions(cityNameFilter);
        LayOutList();
        foreach (MissionData record in Player.activeMissions.FindAll(record => record.completed)) CheckMissionForConvo(record.uid);
        foreach (MissionCompletedData record in Player.completedMissions.ToArray()) CheckMissionForConvo(record.uid);
        PlayAfterBattleConvo();
        if (Player.HasMissionCompleted(Mission.LastOfStory)) EndStory();
    }

    /// <summary>Opens the list, or closes it.</summary>
    public void OnClickMissions()
    {
        StopHero();
        if (missionsWindow.isOpen) OnClickCloseMissions();
        else OpenMissions(CurrentCity, -1, rest: 0);
    }

    /// <summary>Shows the list to a player who hasn't asked for it.</summary>
    /// <param name="cityName">Any means the city where the player is.</param>
    /// <param name="centerOnMissionUid">Below 0 for the first mission whose reward waits.</param>
    public void ShowMissionsPopup(CityName cityName, int centerOnMissionUid)
    {
        StopHero();
        if (!missionsWindow.isOpen) OpenMissions(cityName, centerOnMissionUid, UnaskedRest);
    }

    public void OnClickCloseMissions()
    {
        AnnounceClosing();
        if (_currentMail.Count == 0) antenna.Hide();
        else Ring(AntennaColor.Green);
        missionsWindow.Close();
    }

    /// <summary>Points out the first side mission that the player hasn't seen.</summary>
    public void CheckForNewMissions() => StartBeyondTitle(PointOut(static record => !record.viewed));

    /// <summary>Starts the talk that follows a finished mission, unless it has been heard.</summary>
    public void CheckMissionForConvo(int missionUID)
    {
        if (cityController is not { } city || Communications.GetMission(missionUID) is not { completionConvo: { } talk } mission) return;
        bool isStory = mission.type == MissionType.Story;
        bool talksOnEntering = missionUID >= FirstMissionThatTalksOnEntering
            && mission is { playCompletionConvoEnteringCity: true, autoCollect: true };
        if (!isStory && !talksOnEntering || Player.IsConversationPlayed(talk) || !_convosPlayed.Add(talk.Name)) return;
        afterBattleConvoName = "";
        city.StartRoutine(city.PlayCompletionConvo(mission, isStory ? 0 : 0.1f));
    }

    /// <summary>The newest of the story. Saves of older versions, and players made up for another city, may have two.</summary>
    static MissionData? StoryRecord =>
        Player.activeMissions.FindLast(record => record is { active: true, collected: false } && TypeOf(record) == MissionType.Story);

    static MissionType? TypeOf(MissionData record) => Communications.GetMission(record.uid)?.type;

    /// <summary>The day's mission first, and those of no particular city last.</summary>
    static int PlaceInList(MissionData record)
    {
        if (record.isDaily) return 0;
        return Communications.GetMission(record.uid)!.missionLocationCity != CityName.Any ? 1 : 2;
    }

    void OpenMissions(CityName cityName, int centerOnMissionUid, float rest)
    {
        MissionScrollerWillAppear?.Invoke();
        UpdateMissions(cityName == CityName.Any ? CurrentCity : cityName);
        missionsWindow.Open(rest);
        antenna.HoldWindow(AntennaColor.Purple);
        AnnounceOpening();
        ScrollTo(centerOnMissionUid < 0 ? FirstRowToCollect() : RowOf(centerOnMissionUid));
    }

    void ListMissions(CityName city)
    {
        StopRoutine(nameof(PlayMissionIntro));
        foreach (CommunicatorMission row in _sideMissions) row.Object.Destroy();
        _sideMissions.Clear();
        if (StoryRecord is { } story) Present(storyMission, story.uid);
        else storyMission.UpdateWithoutMission();
        foreach (MissionData record in ListedIn(city)) AddRow(Communications.GetMission(record.uid)!);
    }

    /// <summary>The side missions that the city's list shows, from top to bottom.</summary>
    static IEnumerable<MissionData> ListedIn(CityName city) => Player.activeMissions
        .Where(record => record is { active: true, collected: false }
            && Communications.GetMission(record.uid) is { type: MissionType.Side, missionLocationCity: var home }
            && (city == CityName.Any || home == CityName.Any || home == city || record.debugCollected))
        .OrderBy(PlaceInList);

    void AddRow(Mission mission)
    {
        SceneObject row = (mission.isDaily ? sideMissionDailyPrototype : sideMissionPrototype).Copy(sideMissionPrototype.Parent);
        row.LocalPosition = sideMissionPrototype.LocalPosition with { Y = FirstRowY - _sideMissions.Count * RowHeight };
        row.SetActive(true);
        _sideMissions.Add(row.GetComponent<CommunicatorMission>()!);
        Present(_sideMissions[^1], mission.uid);
    }

    void Present(CommunicatorMission row, int missionUID)
    {
        row.UpdateWithMissionUID(missionUID);
        StartRoutine(PlayMissionIntro(row), nameof(PlayMissionIntro));
    }

    void LayOutList()
    {
        bool offersDaily = DailyMissionManager.instance.IsDailyMissionAvailable();
        float rows = _sideMissions.Count * RowHeight;
        sideMissionDailyBanner.SetActive(offersDaily);
        float belowRows = FirstRowY - rows + (RowHeight - BannerHeight) / 2;
        sideMissionDailyBanner.LocalPosition = sideMissionDailyBanner.LocalPosition with { Y = belowRows };
        sideMissionHeader.SetActive(offersDaily || ListedIn(CityName.Any).Any());
        float height = StoryHeight;
        if (sideMissionHeader.IsActive) height = StoryAndHeaderHeight + rows;
        if (offersDaily) height += BannerHeight;
        missionsWindow.Fit(height);
    }

    static void PlayAfterBattleConvo()
    {
        string name = afterBattleConvoName;
        afterBattleConvoName = "";
        if (name != "" && Resources.Load<Conversation>(StoryBook.MainFolder + name) is { } talk)
            cityController?.HandleShowDialogue(talk, trackCompletion: true);
    }

    /// <summary>Puts away the story missions that are left. They pay nothing.</summary>
    void EndStory()
    {
        while (Player.activeMissions.Find(record => !record.collected && TypeOf(record) == MissionType.Story) is { } left)
            Player.CollectMission(left.uid, notify: false);
        storyMission.UpdateWithEndGameDescription();
    }

    CommunicatorMission? RowOf(int missionUID) => _sideMissions.Find(row => row.uid == missionUID);
    CommunicatorMission? FirstRowToCollect() => _sideMissions.Find(row => Player.GetMissionData(row.uid) is { awaitsCollection: true });

    /// <summary>Opens the list of the mission's own city, wherever the player is.</summary>
    void ShowInList(int missionUID) =>
        ShowMissionsPopup(Communications.GetMission(missionUID)?.missionLocationCity ?? CityName.Any, missionUID);

    public void ScrollTo(CommunicatorMission? row)
    {
        if (row) missionsScroller.Offset = -row.Object.LocalPosition.Y;
    }

    /// <summary>Points out a reward that was earned in a battle or a shop, when the player is back.</summary>
    IEnumerator<Wait> CheckForUnCollectedMission()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Until(() => !CityView.IsTalkShown);
        yield return Wait.Seconds(1);
        yield return StartRoutine(PointOut(static record => record.awaitsCollection));
    }

    /// <summary>Opens the list on the first such mission, once the player has nothing else to look at.</summary>
    IEnumerator<Wait> PointOut(Func<MissionData, bool> isMeant)
    {
        // What comes while this waits, such as the errand of a new morning, was never meant.
        List<MissionData> meant = [.. ListedIn(CurrentCity).Where(isMeant)];
        if (meant.Count == 0) yield break;
        yield return Wait.Until(() => isShown && (PopUpActive || cityController?.IsStreetFree() != false));
        if (PopUpActive || ListedIn(CurrentCity).Where(isMeant).FirstOrDefault(meant.Contains) is not { } found) yield break;
        ActivateMissions();
        ShowMissionsPopup(CurrentCity, found.uid);
    }

    static IEnumerator<Wait> PlayMissionIntro(CommunicatorMission communicatorMission)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Until(() => communicatorMission.Object.ActiveInHierarchy);
        communicatorMission.PlayIntroAnimation();
    }

    void HandleMissionAdded(int missionUID, bool dialogueMission)
    {
        Mission mission = Communications.GetMission(missionUID)!;
        Ring(AntennaColor.Purple);
        if (dialogueMission)
        {
            ActivateMissions();
            ShowInList(missionUID);
        }
        else
        {
            UpdateMissions();
            if (mission.type == MissionType.Side) CoreGameTutorial.instance?.StartCommunicatorTutorial();
        }
        if (mission.type == MissionType.Story) missionsScroller.Value = 0;
        CheckNewsFlashActivatedByMission(missionUID);
    }

    void HandleDailyMissionGenerated() => UpdateMissions();

    void HandleMissionCompleted(int missionUID)
    {
        HandleMissionUpdated(missionUID);
        UpdateMail(updateDaily: true);
        UpdateNews(updateDaily: true);
        CheckForCompletedMissions();
    }

    void HandleMissionUpdated(int missionUID)
    {
        cityController?.ReconsiderWay();
        UpdateMissions();
        // Else it would go on saying how many were left before.
        if (Player.GetPinnedMission() is { } pinned && pinned.uid == missionUID) FillMissionTicker(pinned);
    }
}
