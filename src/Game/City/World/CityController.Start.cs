namespace Figwick.City;

// From the scene's first frame to its last.
public sealed partial class CityController
{
    public const string OpeningPlayedKey = "PLAYED_PV2_INTRO";
    public const string OpeningTalk = "CONVO_TUTORIAL_GAMESTART";
    public const string FirstCity = "City_MaravelNew";
    const string PauseHold = "pause";
    const float DistrictCheckInterval = 0.03f;

    /// <summary>In the order of their names in <see cref="CityName"/>.</summary>
    public static readonly string[] CityScenes = [FirstCity, "City_Duskeron", "City_Solandria"];

    bool _cameFromOtherCity, _hasPaidWhatWasDue;
    double _lastDistrictCheck;

    void WatchDistrict()
    {
        if (!initialized || Time.Now - _lastDistrictCheck < DistrictCheckInterval) return;
        _lastDistrictCheck = Time.Now;
        UpdateCityLocation();
        if (!CityView.IsTalkShown) GameUI.instance?.dialogueWalletGUI.Object.SetActive(false);
    }

    void ListenToBus(bool listens)
    {
        Listen<StartConversationEvent>(HandleStartConversationEvent);
        Listen<NPCEntityInteractEvent>(HandleNPCEntityInteractEvent);
        Listen<BuildingEntityInteractEvent>(HandleBuildingEntityInteractEvent);
        Listen<EventEntityInteractEvent>(HandleEventEntityInteractEvent);
        Listen<EnterShopEvent>(HandleEnterShopEvent);
        Listen<ExitCityEvent>(HandleExitCityEvent);
        Listen<StartTournamentEvent>(HandleStartTournamentEvent);
        Listen<TeleportEvent>(HandleTeleportEvent);
        Listen<DailyMissionExpiredEvent>(HandleDailyMissionExpiredEvent);

        void Listen<T>(EventMessenger.EventDelegate<T> handler) where T : GameEvent
        {
            if (listens) EventMessenger.Instance.AddListener(handler);
            else EventMessenger.Instance.RemoveListener(handler);
        }
    }

    /// <summary>Puts the hero where he arrives in this city. He then steps onto the nearest node by himself.</summary>
    void PlaceHero()
    {
        Vector3? arrival = TakeArrivalPlace();
        if (grevaneEncounters?.CheckForUnplayedGrevaneConvo() is { } meeting)
        {
            cityCharacter.Object.Position = meeting.Dovrel.Position;
            startFacingRight = meeting.Dovrel.LocalScale.X < 0;
        }
        else if (arrival is { } place) cityCharacter.Object.Position = place;
        else PlaceHeroAtStart();
        cameraHolder.Position = cityCharacter.Object.Position;
    }

    static Vector3? TakeArrivalPlace()
    {
        (string named, startFromNodeNamed) = (startFromNodeNamed, "");
        if (named != "") return SceneObject.Find(named)?.Position;
        string saved = SaveUtility.GetString(PositionKey) ?? "";
        bool isOfThisScene = SaveUtility.GetString(SceneKey) is not { Length: > 0 } scene || scene == Scenes.ActiveName;
        return saved != "" && isOfThisScene ? Vector3FromString(saved) : null;
    }

    void PlaceHeroAtStart()
    {
        cityCharacter.Object.Position = cityStartPathNode.Object.Position;
        cityCharacter.UpdateCurrentNode(cityStartPathNode);
        startFacingRight = cityStartFacingRight;
    }

    void SetUpHud()
    {
        if (GameUI.instance is not { } hud) return;
        hud.mySquad.Init(Player.instance, isCity: true);
        hud.rainbowWalletGUI.Init(Player.instance);
        hud.pauseScreen.ShowPauseDebugButtons(showDebugButtonsAtStart && World.Current.Settings.AllowsCheats);
        SetMagnifyingGlassActive(true);
        SetVorlanTowerBtnActive(true);
    }

    IEnumerator<Wait> Open()
    {
        // The game began in this city, without the title, which otherwise does it.
        if (Time.Frame <= 1) PV2NetChat.Reconnect();
        yield return Wait.Until(() => LoadingScreenCover.allowInit && cityCharacter.animator);
        FreeHeroIfCutOff();
        // Whatever is saved from now on, such as a reward for coming here, belongs to this city.
        RecordPosition();
        cityCharacter.animator!.isFlipped = startFacingRight;
        startFacingRight = false;
        UpdateCityLocation();
        if (_cameFromOtherCity) cityCharacter.PlayCityLocationVO(currentLocation);
        if (isInterior) pinchZoomer.allowInteraction = false;
        yield return Wait.EndOfFrame;

        ListenToClockAndButtons();
        PlayCurrentLocationMusic(crossFade: false);
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;

        TakeWayPointIcon();
        if (fromChallengeScene) CommunicatorManager.instance.UpdateMissionWithTargetMessage("VISITED_KVMX", 1);
        fromChallengeScene = false;
        yield return Wait.Until(() => !CityView.IsTitleShown);

        if (SaveUtility.GetInt(OpeningPlayedKey) == 0) StartRoutine(PlayOpening());
        Player.instance.CheckIfAllSideMissionsComplete();
        Player.instance.CheckRadicalFigureAchievement();
        initialized = true;
        yield return Wait.Until(() => !LoadingScreenCover.isActive);

        CommunicatorManager.instance.CollectWhatIsDue();
        _hasPaidWhatWasDue = true;
    }

    /// <summary>
    /// Takes the hero back to the city's start if no way leads there. The story may have closed the streets behind him since the save was
    /// made, or he may be in jail without an arrest.
    /// </summary>
    void FreeHeroIfCutOff()
    {
        if (!IsHeroCutOff())
        {
            Log.Info("Character is NOT stuck");
            return;
        }
        Log.Info("Character is stuck, resetting position...");
        PlaceHeroAtStart();
        cameraHolder.Position = cityCharacter.Object.Position;
    }

    bool IsHeroCutOff()
    {
        if (Scenes.ActiveName != FirstCity || cityCharacter.CurrentNode == cityStartPathNode) return false;
        if (cityCharacter.CanReachNode(cityStartPathNode)) return false;
        // Only from the jail does no street lead there, not even a barred one.
        bool isInJail = !cityCharacter.CanReachNode(cityStartPathNode, allowInactiveNodes: true);
        return !isInJail || !Player.instance.HasTriggered(JailArea.ArrestTrigger);
    }

    // Nothing unsubscribes: the clock and the buttons end with the scene, as the controller does.
    void ListenToClockAndButtons()
    {
        Communicator.instance?.StartDayTime += HandleTimeChange;
        Communicator.instance?.StartNightTime += HandleTimeChange;
        Communicator.instance?.StartDayTime += ReconsiderWay;
        Communicator.instance?.StartNightTime += ReconsiderWay;
        CityButtonEventHelper.instance?.KitUIItemOnDown += HandleKitUIItemOnDown;
        CityButtonEventHelper.instance?.KitUIItemOnRelease += HandleKitUIItemOnRelease;
    }

    /// <summary>Whoever closes the game in the middle of it hears it again.</summary>
    IEnumerator<Wait> PlayOpening()
    {
        yield return StartRoutine(PlayPV2Dialogue(OpeningTalk));
        SaveUtility.SetInt(OpeningPlayedKey, 1);
        Player.instance.Save();
    }

    void HandlePaused(bool paused)
    {
        if (paused)
        {
            if (!isLeaving) RecordWhereabouts();
            Time.Hold(PauseHold);
        }
        else Time.Release(PauseHold);
        GameUI.instance?.pauseScreen.Object.SetActive(paused);
        RefreshMusicVolume();
        // A film has sounds of its own, and some of them go on until it ends them.
        WXAudioManager.instance?.isDucked = paused;
        if (!isInterior) pinchZoomer.allowInteraction = !paused;
    }

    void HandleQuitting()
    {
        if (!initialized) return;
        // If the hero is leaving, the place that he comes back to has been noted already. But he may have picked something up since, which
        // must be saved.
        if (isLeaving) Player.instance.Save();
        else RecordWhereabouts();
    }
}
