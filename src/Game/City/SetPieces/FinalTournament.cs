namespace Figwick.City;

/// <summary>The ship of the last tournament, and what becomes of the villain after it.</summary>
public sealed class FinalTournament : SetPiece
{
    /// <summary>The player has it as soon as the ship lies there. Its crew waits for that.</summary>
    public const string Trigger = "FinalShipHasCome";

    const string ShipPath = "Prefabs/City/finalTournyShip";
    const string UnlockedKey = "FinalTournamnentUnlocked";
    const string OrganiserSetup = "Mr. Tobbin After Game End";
    const int WallBreak = 38;
    const float EntranceRadius = 0.5f, EntranceZoomFactor = 4, TransitionTime = 0.6f, BarsTime = 0.8f;
    /// <summary>The camera's field of view at the unmasking, in degrees, and how long it takes to get there.</summary>
    const float CloseUp = 7, CloseUpTime = 0.4f;

    static readonly Vector3 _entranceOffset = new(0.25f, 0.45f, -6);
    static readonly Living<FinalTournament> _instance = new();

    bool _isFramed;
    SceneObject? _mrTobbin;

    public SceneObject cameraTarget;
    public PathNode entranceNode;
    /// <summary>The camera's, away from the entrance.</summary>
    public float originalZoomFactor = 9;

    /// <summary>None in other cities.</summary>
    public static FinalTournament? instance => _instance.Value;

    /// <summary>None until it has come.</summary>
    public SceneObject? finalTournamentGroup { get; private set; }

    public override string eventName => "RevealGrevane";
    protected override string saveKey => "GameHasRevealedGrevane";
    protected override int missionUID => 39;

    static CityController City => CityController.instance!;

    Animator ShipAnimator => finalTournamentGroup!.GetComponentBelow<Animator>(inactiveToo: true)!;

    bool IsHeroAtEntrance => City.cityCharacter.CurrentNode is { } node
        && (node == entranceNode || Vector3.Distance(node.Object.Position, entranceNode.Object.Position) < EntranceRadius);

    /// <summary>It stays out of sight until it is called in.</summary>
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

    /// <summary>The organiser, where the villain stood. There is only one of him.</summary>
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
        if (SaveUtility.GetInt(UnlockedKey) == 1 || Player.instance.HasMissionCompleted(WallBreak)) ShowFinalTournament();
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

    protected override void ShowEnd() => SpawnMrTobbinFinal();

    protected override IEnumerator<Wait> Play()
    {
        // Rewards come between his talk and the film, and need the whole screen.
        GameUI.instance?.HideCinemaBars(BarsTime);
        using var film = new CityFilm();
        yield return film.Begin();
        GameUI.instance?.ShowCinemaBars(BarsTime);
        yield return Wait.Seconds(0.1f);
        yield return StartRoutine(Unmask(film));

        Player.instance.Save();
        yield return film.Talk("CONVO_VELTRANE_AFTERTOURNEY2");
        GameUI.instance?.HideCinemaBars(BarsTime);
        yield return Wait.Seconds(2);

        TitleScreenController.instance?.ShowTitleScreen(setRandomCameraPos: false);
        // By then the title has put the interface away, which would else flash up.
        yield return Wait.EndOfFrame;
    }

    IEnumerator<Wait> Unmask(CityFilm film)
    {
        film.Watch(City.grevaneEncounters!.finalTournament!.Grevane, approach: 3);
        film.SetFieldOfView(CloseUp, CloseUpTime);
        City.EndGrevaneAudio();
        SceneObject? grevane = City.grevaneCity;
        grevane?.GetComponentBelow<LayeredControllerKit>(inactiveToo: true)?.Play("transition", clearQueue: true);
        yield return Wait.Seconds(1);

        CityNPC? villain = grevane?.GetComponentBelow<CityNPC>();
        villain?.Object.MoveTo(villain.Object.Position + new Vector3(0, 0, -0.2f), 0.3f);
        if (SpawnMrTobbinFinal()?.AnimController is { } organiser)
        {
            organiser.PlayFromFrame("transition", 0, clearQueue: true);
            organiser.AddToQueue("animation_0");
        }
        yield return Wait.Seconds(TransitionTime);
        yield return StartRoutine(City.RemoveGrevaneCity(hideCinemaBars: false));

        // There is somebody to recognise.
        yield return Wait.Seconds(1.8f);
        film.ReturnToHero();
        film.ResetFieldOfView(CloseUpTime);
    }

    void ShowShip(string state)
    {
        LoadFinalTournamentGroup();
        finalTournamentGroup!.SetActive(true);
        ShipAnimator.Play(state, from: 0);
    }
}
