namespace Figwick.Story;

/// <summary>
/// The screen on which two people talk. Its owner makes it, opens it in one of three ways (somebody's action menu, one talk, or as a
/// part of another screen), and waits while it is active.
/// </summary>
public sealed partial class DialogueTree : Component
{
    const string Intro = "Intro", Outro = "Outro";
    /// <summary>Seconds from the start of the intro to the first line.</summary>
    const float FirstLineDelay = 1;
    const float BoothHeight = 78;

    static readonly Living<DialogueTree> _instance = new();
    static readonly string[] _talksWithVillain =
        ["CONVO_Grevane_afterpetstore", "CONVO_VESK_AFTER2NDTOURNY1", "CONVO_VESK_AFTER3RDTOURNY", "CONVO_VESK_AFTERJAIL", "CONVO_GAMEEND"];

    public Animator animator;
    public SceneObject blackFade;
    /// <summary>The booth in which the two stand.</summary>
    public SceneObject backing;
    /// <summary>Carries the two, their booth and their bubbles.</summary>
    public Anchor stage;
    public SceneObject backingNormal, backingVelocaro;
    public InterfaceItem exitButton;
    public CurrencyGUI currencyGUI;

    CityEntityNPC? _npcEntity;
    CityEntityStateNPC? _npcState;

    /// <summary>With the missions that the battle counts for: first one of the story or a side mission, then the daily one.</summary>
    public event Action<CityEntityNPC?, CityEntityStateNPC?, Mission?, Mission?>? BeginBattle;

    public static DialogueTree? instance => _instance.Value;

    static Player Player => Player.instance;

    /// <summary>Without it the two stand at the lower edge, and leave room for what they look at.</summary>
    [NotContent]
    public bool hasBooth
    {
        get => backing.IsActive;
        set
        {
            backing.SetActive(value);
            stage.Offset = new(0, value ? 0 : -BoothHeight);
        }
    }

    NPCDefinition? npcDefinition => _npcEntity?.npcDefinition;

    /// <summary>A screen from the pool, shown at that depth below its parent, and ready for a talk.</summary>
    public static DialogueTree Borrow(SceneObject parent, float z)
    {
        DialogueTree screen = ObjectPool.GetObjectFromResource<DialogueTree>("Prefabs/GUI/DialogueSystem", isActive: false)!;
        screen.Object.SetParent(parent);
        screen.Object.LocalPosition = new(0, 0, z);
        screen.Object.SetActive(true);
        return screen;
    }

    /// <summary>Opens somebody's action menu, which stays until the player leaves.</summary>
    public void Init(Camera camera, CityEntityNPC npcEntity, CityEntityStateNPC npcState)
    {
        Open(camera, npcEntity, npcState);
        AssignInitialSprites(npcState.greetingConversation ?? npcState.mainConversation);
        // The greeting counts as playing from now on, or a button could start a second talk beside it.
        isConverstationPlaying = npcState.greetingConversation is not null;
        StartRoutine(Greet(npcState.greetingConversation));
        RefreshButtonsForNPC(npcDefinition);
        bool isTaxi = npcDefinition?.characterType == CharacterName.Velocaro;
        backingNormal.SetActive(!isTaxi);
        backingVelocaro.SetActive(isTaxi);
    }

    /// <summary>Plays one talk and closes. One that gives or completes a mission can't be left.</summary>
    public void Init(
        Camera camera, Conversation conversation, CityEntityNPC? npcEntity, CityEntityStateNPC? npcState,
        bool showExitButton, bool skipEntrance)
    {
        Open(camera, npcEntity, npcState);
        exitButton.Object.SetActive(showExitButton && conversation is { missionUID: < 0, completesMissionUID: < 0 });
        leftButton.Object.SetActive(false);
        rightButton.Object.SetActive(false);
        blackFade.SetActive(conversation.tintScreen);
        AssignInitialSprites(conversation);
        StartRoutine(ChatAndClose(conversation, skipEntrance));
    }

    /// <summary>For an owner who plays talks on it and keeps it: see <see cref="ExitSequenceDoNotDestroy"/>.</summary>
    public IEnumerator<Wait> BringInCharacters(Conversation conversation, Camera camera)
    {
        _npcEntity = null;
        _npcState = null;
        exitButton.Object.SetActive(false);
        AnchorTo(camera);
        AssignInitialSprites(conversation);
        yield return StartRoutine(EntranceSequence(conversation, isLineDue: true));
        isConverstationPlaying = false;
    }

    public void ResetObject()
    {
        leftCharacter.Object.SetActive(true);
        rightCharacter.Object.SetActive(true);
        hasBooth = true;
    }

    protected override void OnCreated() => currencyGUI.Init(Player);

    protected override void OnDisabled()
    {
        StopPlayback();
        leftCharacter.ReturnHome();
        rightCharacter.ReturnHome();
    }

    // The talk has been heard to its end, so its mission is the player's even if the outro was cut off.
    protected override void OnDestroyed() => GivePromisedMission();

    void Open(Camera camera, CityEntityNPC? npcEntity, CityEntityStateNPC? npcState)
    {
        _instance.Value = this;
        _npcEntity = npcEntity;
        _npcState = npcState;
        AnchorTo(camera);
        CityController.instance?.StopAllCityVO();
    }

    void AnchorTo(Camera camera)
    {
        foreach (Anchor anchor in Object.GetComponentsBelow<Anchor>(inactiveToo: true)) anchor.Camera = camera;
    }

    IEnumerator<Wait> Greet(Conversation? greeting)
    {
        yield return StartRoutine(EntranceSequence(null, isLineDue: greeting is not null));
        if (!_conversationExiting) Play(greeting);
    }

    IEnumerator<Wait> ChatAndClose(Conversation talk, bool skipEntrance)
    {
        if (!skipEntrance) yield return StartRoutine(EntranceSequence(talk, isLineDue: true));
        if (!_conversationExiting) yield return Play(talk);
        if (!_conversationExiting) yield return Play(_tempExitConvo);
        if (!_conversationExiting) yield return StartRoutine(ExitSequence());
    }

    IEnumerator<Wait> EntranceSequence(Conversation? talk, bool isLineDue)
    {
        exitButton.Enabled = false;
        animator.Play(Outro, 1);
        animator.Apply();
        yield return Wait.Until(() => !LoadingScreenCover.isLoading && LoadingScreenCover.allowInit);
        yield return StartRoutine(ExtraWaitTimeForConvo(talk));
        if (_conversationExiting) yield break;
        Wait intro = Wait.ForState(animator, Intro);
        yield return isLineDue ? Wait.Seconds(FirstLineDelay) : intro;
        exitButton.Enabled = !_conversationExiting;
    }

    /// <summary>Some talks of the story let something happen in the street first.</summary>
    IEnumerator<Wait> ExtraWaitTimeForConvo(Conversation? talk)
    {
        if (talk?.Name == "CONVO_CLAM_TIDEMARREVEAL") yield return Wait.Seconds(1.2f);
        if (talk is not null && _talksWithVillain.Contains(talk.Name) && CityController.instance is { } city)
            yield return StartRoutine(city.StartCreateGrevaneRoutine(talk.Name));
        yield return Wait.EndOfFrame;
    }
}
