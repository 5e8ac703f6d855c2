namespace Figwick.Modes;

/// <summary>
/// Runs the scene "Tournament". Whoever opens one sets <see cref="initDefinition"/> and loads it. Every battle leaves the scene and
/// comes back to a fresh one, which learns from the <see cref="TournamentTracker"/> how things stand. Ladder, battle rounds, tofu
/// and victory have a file each.
/// </summary>
public sealed partial class TournamentController : SceneController
{
    const string Sounds = "Audio/SFX/sfx_tournament_", FanfareId = "tournamentFanfare";
    const float PopTime = 0.35f;

    static readonly Living<TournamentController> _instance = new();
    static readonly WorldValue<TournamentDefinition?> _initDefinition = new();
    static readonly WorldValue<bool> _isDebugTournament = new();

    bool _isLeaving;

    public InterfaceItem exitButton;
    public InterfaceItem nextButton;
    public TournamentHeader header;
    public MySquad mySquad;
    public AudioSource backgroundMusic;
    /// <summary>Draws the talks.</summary>
    public Camera dialogueCamera;

    public static TournamentController? instance => _instance.Value;
    /// <summary>The tournament to be played when the scene starts.</summary>
    public static TournamentDefinition? initDefinition { get => _initDefinition.Value; set => _initDefinition.Value = value; }
    /// <summary>For developers: winning the tournament advances no mission and leaves no record.</summary>
    public static bool isDebugTournament { get => _isDebugTournament.Value; set => _isDebugTournament.Value = value; }

    public TournamentDefinition definition { get; private set; }
    public override bool isLeaving => _isLeaving;

    static Player Player => Player.instance;

    public void Init(TournamentDefinition definition)
    {
        this.definition = definition;
        header.Show(definition);
        BuildLadder();
        AllowChoice(false);
        StartRoutine(TournamentTracker.isTournamentStarted ? ReturnFromBattle() : PlayIntro());
    }

    public void HandleOnExitClick()
    {
        if (!_isLeaving && !AwaitsAnswer.Any) StartRoutine(AskBeforeLeaving());
    }

    protected override void OnCreated()
    {
        _instance.Value = this;
        foreach (Component part in (ReadOnlySpan<Component>)[nextButton, exitButton, header, figureReveal]) part.Object.SetActive(false);
        figureRevealCamera.Enabled = false;
    }

    protected override void OnStart() => StartRoutine(Open());

    protected override void OnLateStep() => PlaceLadder();

    protected override void OnDisabled() => StopSounds();

    IEnumerator<Wait> Open()
    {
        yield return Wait.Until(() => LoadingScreenCover.allowInit);
        mySquad.Object.SetActive(true);
        mySquad.Init(Player, isTournament: true);
        JumpToEnd(mySquad.animator, "MySquad_outro_big");
        if (LoadingScreenCover.lastScene is null && initDefinition is null) OfferTrial();
        if (initDefinition is null) yield break;
        if (TournamentTracker.activeTournament is null) TournamentTracker.TrackTournament(initDefinition);
        Init(TournamentTracker.activeTournament!);
    }

    /// <summary>Opens the first tournament, for a scene that was started by itself to be looked at.</summary>
    static void OfferTrial()
    {
        initDefinition = TournamentDefinition.LoadAllInOrder().FirstOrDefault();
        isDebugTournament = true;
    }

    IEnumerator<Wait> PlayIntro()
    {
        Player.HealActiveParty();
        TournamentTracker.StartTournament();
        playerPortrait.Object.SetActive(false);
        enemyPortraits.ForEach(portrait => portrait.Object.SetActive(false));
        yield return Wait.Seconds(0.5f);

        StartRoutine(PlayFanfare("intro"));
        header.Object.SetActive(true);
        yield return Wait.ForState(header.animator, "Intro");
        yield return StartRoutine(Talk(definition.preConversation));
        yield return StartRoutine(ShowLadder());
        ActivateNextRound();
    }

    void ActivateNextRound() =>
        StartRoutine(TournamentTracker.currentRound.type == TournamentRoundType.Tofu ? ActivateTofu() : ActivateBattle());

    /// <summary>Plays a fanfare, for which the music makes way.</summary>
    IEnumerator<Wait> PlayFanfare(string name)
    {
        backgroundMusic.Stop();
        WXAudioManager? sounds = WXAudioManager.instance;
        sounds?.PlayClipFromResources(Sounds + name, WXAudioManager.SFX_GROUP, FanfareId);
        AudioSource? fanfare = sounds?.GetAudioSourceById(FanfareId);
        yield return Wait.Until(() => !fanfare || !fanfare.IsPlaying);
        sounds?.StopById(FanfareId);
        backgroundMusic.Play();
    }

    /// <summary>Plays a talk. Without one it is over at once.</summary>
    IEnumerator<Wait> Talk(Conversation? conversation)
    {
        if (conversation is null) yield break;
        DialogueTree screen = DialogueTree.Borrow(GUICamera.instance!.anchorMiddleCenter, z: -400);
        screen.Init(dialogueCamera, conversation, null, null, showExitButton: false, skipEntrance: false);
        yield return Wait.ForInactive(screen.Object);
    }

    IEnumerator<Wait> AskBeforeLeaving()
    {
        PopupDialog dialog = PopupDialog.Show(Texts.Get("TOURNYEXITWARNING"), Layer.UI2);
        yield return Wait.ForInactive(dialog.Object);
        if (dialog.isConfirmed) LeaveForCity();
        ObjectPool.PoolObject(dialog.Object);
    }

    void LeaveForCity()
    {
        PutAway();
        LoadingScreenCover.LoadScene(CityController.previousCityScene);
    }

    /// <summary>Ends the tournament, and with it whatever of it is still being shown.</summary>
    protected override void PutAway()
    {
        _isLeaving = true;
        StopAllRoutines();
        StopSounds();
        TournamentTracker.FinishTournament();
    }

    static void StopSounds()
    {
        WXAudioManager.instance?.StopById(RouletteId);
        WXAudioManager.instance?.StopById(FanfareId);
    }

    static Tween PopUp(SceneObject shown)
    {
        Vector3 size = shown.LocalScale;
        shown.SetActive(true);
        shown.LocalScale = new(0.2f, 0.2f, 1);
        return shown.ScaleTo(size, PopTime).Ease(Ease.OutBack);
    }

    static void JumpToEnd(Animator animator, string state)
    {
        animator.Play(state, 1);
        animator.Apply();
    }
}
