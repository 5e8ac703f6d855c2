namespace Figwick.City;

/// <summary>The ship of the last tournament, and what becomes of the villain after it.</summary>
public sealed class FinalTournament : SetPiece
{
    /// <summary>The trigger that is set as soon as the ship lies there. Its crew goes ashore only then.</summary>
    public const string Trigger = "FinalShipHasCome";
    public const string Confession = "CONVO_VELTRANE_AFTERTOURNEY2";
    public const int UnmaskingMission = 39;

    const string ShipPath = "Prefabs/City/finalTournyShip";
    const string UnlockedKey = "FinalTournamnentUnlocked";
    const string OrganiserSetup = "Mr. Tobbin After Game End";
    const string VillainTalk = "CONVO_GAMEEND";
    const string MaskPath = "Prefabs/City/SetPieces/FallenMask";
    const int WallBreak = 38;
    const float EntranceRadius = 0.5f, EntranceZoomFactor = 4, BarsTime = 0.8f;
    /// <summary>Seconds from the first "ah" to the "choo", and from there until the mask lies still.</summary>
    const float WindUp = 1.5f, MaskFall = 3.6f;
    /// <summary>The camera's field of view at the unmasking, in degrees, and how long it takes to get there.</summary>
    const float CloseUp = 4.5f, CloseUpTime = 0.4f;

    static readonly Vector3 _entranceOffset = new(1, 0, -6);
    static readonly Living<FinalTournament> _instance = new();

    bool _isFramed;
    SceneObject? _mrTobbin;

    public SceneObject cameraTarget;
    public PathNode entranceNode;
    public AudioClip confessionMusic;
    /// <summary>The camera's zoom factor away from the entrance.</summary>
    public float originalZoomFactor = 9;

    /// <summary>None in other cities.</summary>
    public static FinalTournament? instance => _instance.Value;

    /// <summary>The ship; none until it has been loaded.</summary>
    public SceneObject? finalTournamentGroup { get; private set; }

    public override string eventName => "RevealGrevane";
    protected override string saveKey => "GameHasRevealedGrevane";
    protected override int missionUID => UnmaskingMission;
    protected override int? nextMissionUID => Mission.LastOfStory;
    protected override bool isSeen => hasHappened && SaveUtility.GetInt(Confession) == 1;

    static CityController City => CityController.instance!;

    Animator ShipAnimator => finalTournamentGroup!.GetComponentBelow<Animator>(inactiveToo: true)!;

    bool IsHeroAtEntrance => City.cityCharacter.CurrentNode is var node && node
        && (node == entranceNode || Vector3.Distance(node.Object.Position, entranceNode.Object.Position) < EntranceRadius);

    /// <summary>The ship stays out of sight until it is called in.</summary>
    public void LoadFinalTournamentGroup()
    {
        if (finalTournamentGroup) return;
        finalTournamentGroup = Resources.Load<SceneObject>(ShipPath)!.Copy(Object);
        finalTournamentGroup.LocalRotation = Quaternion.Identity;
        finalTournamentGroup.SetActive(false);
    }

    public void FireFinalTournamnentIntro()
    {
        SaveUtility.SetInt(UnlockedKey, 1);
        ShowShip("finalTourny_intro");
    }

    public void ShowFinalTournament()
    {
        ShowShip("finalTourny_idle");
        LetCrewAshore();
    }

    public void LetCrewAshore()
    {
        if (!Player.instance.HasTriggered(Trigger)) Player.instance.SetTrigger(Trigger);
    }

    /// <summary>Puts the organiser where the villain stood. Returns null if he is there already.</summary>
    public CityNPC? SpawnMrTobbinFinal()
    {
        if (_mrTobbin) return null;
        NPCDefinition person = GameManager.instance.npcDatabase.GetNPCDefByType(CharacterName.MrTobbin)!;
        if (person.spawnSetups.FirstOrDefault(static setup => setup.name == OrganiserSetup) is not { } setup) return null;
        _mrTobbin = new SceneObject(person.name) { Position = City.grevaneEncounters!.finalTournament!.Grevane.Position };
        return CityNPC.Create(_mrTobbin, CharacterName.MrTobbin, setup.npcData);
    }

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnStart()
    {
        bool hasCome = SaveUtility.GetInt(UnlockedKey) == 1 || Player.instance.HasMissionCompleted(WallBreak);
        // Whoever has yet to see the wall burst sees the ship come after it.
        if (hasCome && SceneObject.FindComponent<JailArea>() is not { isDue: true }) ShowFinalTournament();
        base.OnStart();
    }

    protected override void OnStep()
    {
        // The map has settings of its own, and he may still be walking behind it.
        if (City.pinchZoomer.isZoomedOut || finalTournamentGroup is not { IsActive: true } || IsHeroAtEntrance == _isFramed) return;
        _isFramed = !_isFramed;
        City.pinchZoomer.targetOffset = _isFramed ? _entranceOffset : Vector3.Zero;
        City.pinchZoomer.zoomFactor = _isFramed ? EntranceZoomFactor : originalZoomFactor;
    }

    protected override void ShowEnd()
    {
        SpawnMrTobbinFinal();
        DropMask("mask_lies");
    }

    protected override IEnumerator<Wait> Play()
    {
        using var film = new CityFilm();
        yield return film.Begin();
        GameUI.instance?.ShowCinemaBars(BarsTime);
        yield return Wait.Seconds(0.1f);
        film.Watch(City.grevaneEncounters!.finalTournament!.Grevane, approach: 3);
        if (!hasHappened) yield return StartRoutine(Unmask(film));
        City.PlayMusic(confessionMusic, crossFade: true);
        yield return film.Talk(Confession);
        yield return Wait.Seconds(2);

        // It looks like the end, but isn't: behind the title the hero stands before the organiser, and the next mission is pinned.
        City.RecordPosition();
        if (Player.instance.GetPinnedMission()?.uid != nextMissionUID) Player.instance.PinMission(nextMissionUID!.Value);
        Player.instance.Save();
        TitleScreenController.instance?.ShowTitleScreen(setRandomCameraPos: false);
        // When the film ends, it gives the interface back. A frame later the title has put that away, so that it doesn't flash up.
        yield return Wait.EndOfFrame;
    }

    /// <summary>A last sneeze blows the mask off.</summary>
    IEnumerator<Wait> Unmask(CityFilm film)
    {
        // The villain is missing if the game was closed between his talk and this.
        if (!City.grevaneCity) yield return StartRoutine(City.StartCreateGrevaneRoutine(VillainTalk));
        City.FadeOutMusic(CloseUpTime);
        film.SetFieldOfView(CloseUp, CloseUpTime);
        City.grevaneCity?.GetComponentBelow<LayeredControllerKit>(inactiveToo: true)?.Play("transition", clearQueue: true);
        WXAudioManager.PlaySound("Audio/SFX/sfx_tiddly_choo");
        yield return Wait.Seconds(WindUp);

        film.Shake(0.03f, vibrato: 20, seconds: 0.5f);
        City.DismissGrevane();
        DropMask("mask_flies");
        SpawnMrTobbinFinal()?.AnimController?.PlayOnce("sneeze");
        Remember();
        Player.instance.Save();
        yield return Wait.Seconds(MaskFall);
        film.ResetFieldOfView(CloseUpTime);
    }

    static void DropMask(string state)
    {
        SceneObject place = City.grevaneEncounters!.finalTournament!.Grevane;
        Resources.Load<SceneObject>(MaskPath)!.Copy(place).GetComponent<Animator>()!.Play(state);
    }

    void ShowShip(string state)
    {
        LoadFinalTournamentGroup();
        finalTournamentGroup!.SetActive(true);
        ShipAnimator.Play(state, from: 0);
    }
}
