/*
 * Slides a tab and a shelf of emote buttons in and out, and counts what the player sends. A tap on
 * a button goes through Send to the inherited Emote, which shows the bubble and calls OnShown, and
 * from there the emote goes out over the network. UpdateTab works out whether the tab takes taps
 * from the shelf's state, the battle's waiting and the count of recent emotes, so a change to one
 * of these needs a call to it. OnStart must note the resting places before anything slides.
 */
namespace Figwick.Versus;

/// <summary>
/// The player's emotes: a tab at the edge of the screen gives way to a shelf, and a tap there sends one. After a few in a row the tab
/// stays shut for a while.
/// </summary>
public sealed class EmoteUI : EmotePanel
{
    const float SlideSeconds = 0.25f;

    static readonly Color _grey = new(0.5f, 0.5f, 0.5f);

    public InterfaceItem tabBtn;
    public SpriteRenderer tabSprite;
    /// <summary>Covers the tab, and shrinks while it is shut.</summary>
    public ClippedSprite tabCooldownSprite;
    public SceneObject emoteShelf;
    public SpriteRenderer[] shelfSprites;
    public float tabBtnOnscreenLocalXPos, shelfOpenLocalXPos;
    public SceneObject buttonParent;
    public EmoteButton prototypeButton;
    public float buttonSpacing = 30;

    readonly List<EmoteButton> _emoteButtons = [];
    float _tabOffscreenX, _shelfOffscreenX, _spamTimer;
    int _consecutiveUses;
    /// <summary>
    /// The mode is set as soon as the tab is tapped, the other only once the shelf has arrived, so
    /// a release during the slide doesn't close it.
    /// </summary>
    bool _isShelfPanelOpen, _inShelfMode;

    static bool IsWaiting => Battle is { waiting: true };
    bool IsSilenced => _consecutiveUses >= emoteDatabase.maxSpamUses;

    protected override void OnStart()
    {
        base.OnStart();
        MakeButtons();
        _tabOffscreenX = tabBtn.Object.LocalPosition.X;
        _shelfOffscreenX = emoteShelf.LocalPosition.X;
        tabCooldownSprite.Color = tabCooldownSprite.Color.WithAlpha(0);
        tabBtn.Clicked += _ => OpenShelf();
        Battle?.BattleStarted += ShowTab;
        Battle?.BattleEnded += HideTab;
        Battle?.WaitingEnded += HandleWaitingEnded;
        // A battle that is already under way won't raise BattleStarted again for this panel.
        if (Battle is { battleStarted: true }) ShowTab();
        TutorialManager.instance?.ActiveTutorialChanged += HideBehindLesson;
        HideBehindLesson(TutorialManager.instance?.activeTutorial);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Battle?.BattleStarted -= ShowTab;
        Battle?.BattleEnded -= HideTab;
        Battle?.WaitingEnded -= HandleWaitingEnded;
        TutorialManager.instance?.ActiveTutorialChanged -= HideBehindLesson;
    }

    protected override void OnStep()
    {
        if (_consecutiveUses > 0) Forgive();
        // Goes round Send, so it doesn't count towards the silence, yet it still reaches the
        // network through OnShown.
        if (Keys.CheatPressed(Key.Keypad1)) Emote(EmoteType.Angry);
    }

    // Any tap closes the shelf. One on an emote sends it all the same, since that happens earlier in the frame.
    protected override void OnLateStep()
    {
        if (_isShelfPanelOpen && Pointer.Released && !IsWaiting) CloseShelf();
    }

    protected override void OnShown(EmoteType type) => PV2NetManager.SendEmoteSent(type);

    void MakeButtons()
    {
        for (int i = 0; i < emoteDatabase.emoteDefinitions.Count; i++)
        {
            EmoteButton button = i == 0 ? prototypeButton : prototypeButton.Object.Copy(buttonParent).GetComponent<EmoteButton>()!;
            button.Object.LocalPosition = prototypeButton.Object.LocalPosition - new Vector3(0, buttonSpacing * i, 0);
            // Buttons are laid from the top down, but the database starts with the lowest: of ten
            // definitions, i = 0 takes index 9 and i = 9 takes index 0.
            EmoteDefinition definition = emoteDatabase.emoteDefinitions[^(i + 1)];
            button.Init(definition.emote, definition.spriteName);
            button.uiItem.Enabled = false;
            button.uiItem.Clicked += _ => Send(button.currentEmoteType);
            _emoteButtons.Add(button);
        }
    }

    void ShowTab()
    {
        if (isActive) tabBtn.Object.MoveLocalXTo(tabBtnOnscreenLocalXPos, SlideSeconds);
    }

    void HideTab()
    {
        if (isActive) tabBtn.Object.MoveLocalXTo(_tabOffscreenX, SlideSeconds);
    }

    void OpenShelf()
    {
        _inShelfMode = true;
        HideTab();
        UpdateTab();
        emoteShelf.MoveLocalXTo(shelfOpenLocalXPos, SlideSeconds).Ease(Ease.OutBack).OnDone(() =>
        {
            _isShelfPanelOpen = true;
            SetButtonsEnabled(!IsWaiting);
        });
    }

    void CloseShelf()
    {
        _isShelfPanelOpen = _inShelfMode = false;
        SetButtonsEnabled(false);
        emoteShelf.MoveLocalXTo(_shelfOffscreenX, SlideSeconds).Ease(Ease.InBack);
        // After the battle's end the tab stays away.
        if (Battle is { isBattleRunning: true }) tabBtn.Object.MoveLocalXTo(tabBtnOnscreenLocalXPos, SlideSeconds).OnDone(UpdateTab);
    }

    void Send(EmoteType type)
    {
        if (!isActive) return;
        _consecutiveUses++;
        _spamTimer = emoteDatabase.spamDelay;
        UpdateTab();
        Emote(type);
    }

    /// <summary>
    /// Forgives one emote per spamDelay, not all at once. With 4 uses and 5 seconds, the fourth
    /// emote shuts the tab; 5 seconds later the count is 3 and the tab opens, but one more emote
    /// shuts it again.
    /// </summary>
    void Forgive()
    {
        _spamTimer -= Time.Delta;
        if (_spamTimer <= 0)
        {
            _consecutiveUses--;
            _spamTimer = emoteDatabase.spamDelay;
            UpdateTab();
        }
        // With 2 of 5 seconds left this gives 0.4.
        tabCooldownSprite.Clip = new(0, 0, 1, Math.Clamp(_spamTimer / emoteDatabase.spamDelay, 0, 1));
    }

    void UpdateTab()
    {
        tabBtn.Enabled = !_inShelfMode && !IsWaiting && !IsSilenced;
        tabSprite.Color = IsWaiting ? _grey : Color.White;
        tabCooldownSprite.Color = tabCooldownSprite.Color.WithAlpha(IsSilenced ? 1 : 0);
    }

    void SetButtonsEnabled(bool enabled)
    {
        foreach (EmoteButton button in _emoteButtons) button.uiItem.Enabled = enabled;
    }

    protected override void HandleWaitingStarted()
    {
        base.HandleWaitingStarted();
        FollowWaiting(_grey);
    }

    void HandleWaitingEnded() => FollowWaiting(Color.White);

    void FollowWaiting(Color color)
    {
        if (!isActive) return;
        UpdateTab();
        // A shelf that is open when the waiting starts stays open, since OnLateStep doesn't close
        // it then; only its buttons go dead meanwhile.
        SetButtonsEnabled(_isShelfPanelOpen && !IsWaiting);
        foreach (SpriteRenderer sprite in shelfSprites) sprite.Color = color;
        foreach (EmoteButton button in _emoteButtons) button.emoteSprite.Color = color;
    }

    void HideBehindLesson(Tutorial.Tutorial? lesson)
    {
        // Without the check, the end of a lesson would switch on a panel that SetActive had put
        // away.
        if (isActive) Object.SetActive(lesson is null);
    }
}
