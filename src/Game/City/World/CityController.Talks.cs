namespace Figwick.City;

// Talks are held one after the other. Each runs on the controller, so that the street gets its interface back whatever becomes of
// the one who asked for it.
public sealed partial class CityController
{
    public const string PlayedPrefix = "GAME_PLAYED_";
    const int DeliveryTalks = 4;
    static readonly Vector3 _talkPlace = new(0, 0, -400);

    readonly Dictionary<Conversation, Routine> _completionTalks = [];
    int _talksAskedFor;
    bool _isTalkOpen;

    /// <summary>Loaded with the city, so that the large pictures of people are ready when the first of them speaks.</summary>
    public SceneObject dialoguePrefab;

    /// <summary>A talk that was shown by <see cref="ShowDialogue"/> has ended.</summary>
    public event Action? FinishedDialogue;

    /// <summary>A talk is on the screen or waits for its turn.</summary>
    public bool isTalking => _talksAskedFor > 0;
    // Both hold for the talk that ends next.
    [NotContent] public bool preventShowingCommunicatorAfterDialogue { get; set; }
    [NotContent] public bool preventShowingGUIAfterDialogue { get; set; }

    public void HandleShowDialogue(
        Conversation? conversation, bool showExitButton = false, CityEntityNPC? npcEntity = null, CityEntityStateNPC? npcState = null,
        bool trackCompletion = false, float delay = 0) =>
        StartRoutine(ShowDialogue(conversation, showExitButton, npcEntity, npcState, trackCompletion, delay));

    public IEnumerator<Wait> ShowDialogue(
        Conversation? conversation, bool showExitButton = false, CityEntityNPC? npcEntity = null, CityEntityStateNPC? npcState = null,
        bool trackCompletion = false, float delay = 0, bool showBooth = true, bool isOfFilm = false)
    {
        if (conversation is null)
        {
            Log.Error("Convo is null");
            yield break;
        }
        yield return StartRoutine(HoldTalk(Begin, End, delay, isOfFilm));

        void Begin(DialogueTree screen, Camera camera)
        {
            screen.Init(camera, conversation, npcEntity, npcState, showExitButton, skipEntrance: false);
            screen.hasBooth = showBooth;
        }

        void End()
        {
            if (trackCompletion) SaveUtility.SetInt(PlayedPrefix + conversation.Name, 1);
            FinishedDialogue?.Invoke();
        }
    }

    public IEnumerator<Wait> PlayConvo(Conversation? conversation) => ShowDialogue(conversation);

    public IEnumerator<Wait> PlayPV2Dialogue(string name)
    {
        if (Resources.Load<Conversation>(StoryBook.MainFolder + name) is { } talk) yield return StartRoutine(PlayConvo(talk));
    }

    /// <summary>
    /// Both the collecting of a mission and the communicator's list ask for its talk. It is held once, and both wait for its end.
    /// </summary>
    public IEnumerator<Wait> PlayCompletionConvo(Mission mission, float delay = 0)
    {
        if (mission.completionConvo is not { } talk) yield break;
        if (!_completionTalks.TryGetValue(talk, out Routine? playing))
        {
            if (Player.instance.IsConversationPlayed(talk)) yield break;
            playing = _completionTalks[talk] = StartRoutine(ShowDialogue(talk, trackCompletion: true, delay: delay));
        }
        yield return playing;
    }

    /// <summary>Opens the menu with what this person has to offer. If one of their talks can't wait, it begins at once instead.</summary>
    public IEnumerator<Wait> ShowNPCDialogueSystem(CityEntityNPC npcEntity, bool showExitButton = true, Conversation? overrideConvo = null)
    {
        if (npcEntity.activeState is not CityEntityStateNPC state) yield break;
        Conversation? urgent = Array.Find([overrideConvo, state.mainConversation], talk => talk is { triggersImmediately: true });
        yield return StartRoutine(HoldTalk((screen, camera) =>
        {
            if (urgent is null) screen.Init(camera, npcEntity, state);
            else screen.Init(camera, urgent, npcEntity, state, showExitButton, skipEntrance: false);
        }));
    }

    void HandleStartConversationEvent(StartConversationEvent evt) => StartRoutine(PlayConvo(evt.conversation));

    IEnumerator<Wait> DeliverGoodsForMission(MissionData missionData, CityEntityNPC npcEntity)
    {
        Mission mission = GameManager.instance.communicatorDatabase.GetMission(missionData.uid)!;
        string name = $"CONVO_ANY_DAILYFIGGIVEN_0{Random.Range(1, DeliveryTalks + 1)}";
        Conversation thanks = Resources.Load<Conversation>(StoryBook.MainFolder + name)!;
        var state = npcEntity.activeState as CityEntityStateNPC;
        return HoldTalk(
            (screen, camera) => screen.Init(camera, thanks, npcEntity, state, showExitButton: false, skipEntrance: false),
            () => CommunicatorManager.instance.CompleteAndPay(mission.uid, mission.autoCollect));
    }

    /// <param name="isOfFilm">The talk belongs to the running film. All others wait for the film's end.</param>
    IEnumerator<Wait> HoldTalk(Action<DialogueTree, Camera> begin, Action? end = null, float delay = 0, bool isOfFilm = false)
    {
        _talksAskedFor++;
        if (delay > 0) yield return Wait.Seconds(delay);
        yield return Wait.Until(() =>
            !_isTalkOpen && !isLeaving && !isTraveling && !LoadingScreenCover.isLoading && IsFreeForTalk() && CityFilm.isShown == isOfFilm);
        _isTalkOpen = true;
        // Otherwise the hero would walk on behind the talk, perhaps through a door.
        cityCharacter.StopMove();
        HideStreetInterface();
        WXAudioManager.PlaySound("Audio/SFX/sfx_dialogue_charcloseupsintro");

        GameUI hud = GameUI.instance!;
        DialogueTree screen = ObjectPool.GetObject(dialoguePrefab, isActive: false)!.GetComponent<DialogueTree>()!;
        screen.Object.SetParent(hud.dialogueSystemParent);
        screen.Object.LocalPosition = _talkPlace;
        screen.BeginBattle += HandleBeginBattle;
        screen.Object.SetActive(true);
        begin(screen, hud.guiCamera2);
        yield return Wait.ForInactive(screen.Object);

        screen.BeginBattle -= HandleBeginBattle;
        WXAudioManager.PlaySound("Audio/SFX/sfx_dialogue_charcloseupsoutro");
        end?.Invoke();
        yield return Wait.EndOfFrame;
        ShowStreetInterface();
        _isTalkOpen = false;
        _talksAskedFor--;
    }

    static bool IsFreeForTalk() =>
        !CityView.IsTitleShown && !MissionRewards.areShown && !CityView.IsQuestionShown && !IsPaused
        && !DayNightCard.isShown;

    void HideStreetInterface()
    {
        GameUI.instance?.mySquad.HideNow();
        // Whoever has put the device away, such as a lesson, brings it back.
        preventShowingCommunicatorAfterDialogue |= Communicator.instance is { isShown: false };
        GameUI.instance?.pauseButton.SetActive(false);
        GUICamera.instance?.Object.SetActive(false);
        Communicator.instance?.SetCommunicatorShown(false, animate: true);
        swipeManager.Hold(this);
        pinchZoomer.HoldZoom(this);
    }

    void ShowStreetInterface()
    {
        if (!preventShowingCommunicatorAfterDialogue) Communicator.instance?.SetCommunicatorShown(true, animate: true);
        // Rewards switch this camera on again by themselves when they end.
        if (!preventShowingGUIAfterDialogue && !MissionRewards.areShown && !startingBattle) GUICamera.instance?.Object.SetActive(true);
        preventShowingCommunicatorAfterDialogue = preventShowingGUIAfterDialogue = false;
        GameUI.instance?.pauseButton.SetActive(true);
        swipeManager.Release(this);
        pinchZoomer.ReleaseZoom(this);
    }
}
