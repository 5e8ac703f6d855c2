namespace Figwick.Tutorial;

// The first glint, on the player's first way through the park; and then the device's dial, which tells when night falls.
public sealed partial class CoreGameTutorial
{
    const int GlintMission = 7, MissionAfterGlint = 43;
    const string GlintKey = "GAME_PLAYED_GLINT_TUTORIAL";
    const float BarsTime = 1, SlowFollowing = 2;
    static readonly Vector3 _aboveGlint = new(0, 0.25f, 0), _aboveHand = new(0, 46, 0);

    public SceneObject? tutorialGlintObject;
    public List<PathNode> enterParkPathNodes = [];
    /// <summary>From where the hero looks at the glint.</summary>
    public PathNode? tutorialGlintMoveToNode;

    /// <summary>The lesson has been given, so <see cref="NotifyReachedNode"/> needn't be called any more.</summary>
    public static bool ignoreNotifyReachedNode => SaveUtility.GetInt(GlintKey) == 1;

    public bool playedGlintTutorial { get; private set; }
    /// <summary>The glint has been clicked, and the rest of its lesson is about to come.</summary>
    static bool IsGlintLessonDue => !ignoreNotifyReachedNode && Player.HasMissionCompleted(GlintMission);

    /// <summary>What lies in the street and is to be clicked now. Nothing else there answers while a lesson has the city.</summary>
    public SceneObject? wantedFind { get; private set; }

    /// <summary>Told of each node that the hero comes to.</summary>
    public void NotifyReachedNode(PathNode node)
    {
        if (!enterParkPathNodes.Contains(node) || ignoreNotifyReachedNode || playedGlintTutorial || isActive || City.isTalking) return;
        if (Player.GetMissionData(GlintMission) is not { completed: false }
            || tutorialGlintObject?.GetComponent<CityGlint>() is not { isShown: true }) return;
        playedGlintTutorial = true;
        StartRoutine(GlintTutorial(tutorialGlintObject));
    }

    /// <summary>The last lessons come by themselves, even to whoever quit in the middle of one or clicked the glint from afar.</summary>
    IEnumerator<Wait> FinishTutorials()
    {
        yield return Wait.Until(static () => City.IsStreetFree());
        StartCommunicatorTutorial();
        if (ignoreNotifyReachedNode) yield break;
        yield return Wait.Until(() => playedGlintTutorial || Player.HasMissionCompleted(GlintMission) && City.IsStreetFree());
        if (playedGlintTutorial) yield break;
        using Loan loan = new("rest of the glint's lesson");
        yield return loan.Run(this, DayNightTutorial());
    }

    IEnumerator<Wait> GlintTutorial(SceneObject glint)
    {
        using (Loan loan = new("glint"))
        {
            LockCity(loan);
            yield return Wait.EndOfFrame;
            Hud.HideAll(animate: true);
            Hud.HideAllLandmarksBut(null);
            loan.OnEnd(ShowStreet);
            Hud.ShowCinemaBars(BarsTime);
            loan.OnEnd(static () =>
            {
                if (GameUI.instance is { IsActiveAndEnabled: true } hud) hud.HideCinemaBars(BarsTime);
            });
            CameraFollow camera = City.pinchZoomer.cameraFollow;
            loan.Set(() => camera.approachFactor, factor => camera.approachFactor = factor, SlowFollowing);
            loan.Set(() => camera.follow, target => camera.follow = target, glint);
            PathNode? place = tutorialGlintMoveToNode;
            if (place)
            {
                loan.Set(() => place.forceStop, on => place.forceStop = on, true);
                Hero.MoveToNode(place);
            }
            yield return Wait.Seconds(2 * BarsTime);
            yield return Wait.Until(static () => !Hero.IsMoving);

            using (Loan pointing = new("glint's hand"))
            {
                pointing.Set(() => wantedFind, find => wantedFind = find, glint);
                TapInStreet(pointing, glint, _aboveGlint);
                Say(pointing, "TUTORIAL_GLINT_1", glint, _aboveHand);
                yield return Wait.Until(static () => City.isTalking);
            }
            yield return Wait.Until(static () => !City.isTalking);
        }
        yield return StartRoutine(DayNightTutorial());
    }

    IEnumerator<Wait> DayNightTutorial()
    {
        if (Player.GetMissionData(MissionAfterGlint) is { pinned: false }) Player.PinMission(MissionAfterGlint);
        // The list of missions opens first, and "Show me" may lead from there to the map.
        yield return Wait.Frame;
        yield return Wait.Until(static () => IsPlayerFree);
        using (Loan loan = new("day and night"))
        {
            LockCity(loan);
            loan.Hide(Hud.vorlanTowerButton);
            if (Device.isDayTime)
            {
                LeaveScreen(loan, Device.dayNight);
                yield return loan.Run(this, AskForView(loan, "TUTORIAL_COMM_5", Device.dayNight));
                yield return loan.Run(this, Explain("TUTORIAL_COMM_6", Device.dayNight, _aboveView));
            }
        }
        SaveUtility.SetInt(GlintKey, 1);
    }
}
