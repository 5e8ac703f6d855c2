/*
 * Shows how many boxes are filled and, on request, ticks the newest one and hands its prizes to a
 * reveal screen. Show starts ShowSequence, which waits for a free screen, sets up the boxes and
 * plays the intro. Hide plays the outro, and the animation event "Closed" at last turns the screen
 * off and raises Closed. While the track is closed, OnStep looks for prizes in the manager's lists
 * and opens it unasked. Opened by itself the track locks the city; opened from the daily pop-up it
 * leaves that to the pop-up.
 */
namespace Figwick.Story;

/// <summary>
/// The track of five boxes. It opens from the daily pop-up, and by itself to reveal what a box has paid: see
/// <see cref="DailyMissionManager.unseenPrizes"/>.
/// </summary>
public sealed partial class DailyMissionProgressMenu : Component
{
    /// <summary>
    /// These must match the animator's states. Hide and HandleDailyMissionGenerated also tell by
    /// the intro's name whether the track is up.
    /// </summary>
    const string Intro = "DailyMissionProgress_Intro", Outro = "DailyMissionProgress_Outro";
    const float BackdropFade = 0.1625f, BackdropLinger = 0.55f, RewardDelay = 0.5f;

    static readonly Living<DailyMissionProgressMenu> _instance = new();

    DailyMissionManager _manager;
    /// <summary>
    /// True while the track itself holds the city. Hide gives the city back just in that case, so a
    /// pop-up beneath keeps its own hold.
    /// </summary>
    bool _locksCity;

    public event Action? Closed;

    public Animator animator;
    public AnimatorEventListener animatorEventListener;
    /// <summary>All that is seen; off while the track is closed.</summary>
    public SceneObject screen;
    public SpriteRenderer backdrop;
    public SimpleSpriteButton exitButton;
    /// <summary>
    /// In the order of the days. The length also caps how many boxes can count as filled.
    /// </summary>
    public DailyMissionBox[] dailyMissionBoxes = [];
    public string openSFX = "", closeSFX = "", checkmarkSFX = "", rewardSFX = "";

    public static DailyMissionProgressMenu? instance => _instance.Value;

    /// <summary>From the call that shows it to the end of its outro.</summary>
    public bool isOpen { get; private set; }

    /// <summary>
    /// A communicator or GameUI that doesn't exist counts as not in the way.
    /// </summary>
    static bool IsScreenTaken =>
        CityView.IsTitleShown || CityView.IsTalkShown || MissionRewards.areShown || Communicator.instance?.MissionScrollerActive() == true
        || GameUI.instance is { pauseScreen.Object.IsActive: true } or { showingCinemaBars: true };

    /// <summary>The scene's one, which is made when it is first asked for.</summary>
    public static DailyMissionProgressMenu Provide() =>
        instance ?? DailyMissionGUI.TakeScreen<DailyMissionProgressMenu>("Prefabs/GUI/DailyMissionProgressGUI", depth: -150);

    /// <param name="openAsSubmenu">The track opens from the daily pop-up, which holds the city already.</param>
    /// <param name="revealLatest">Ticks the newest box, and shows what it has paid.</param>
    public void Show(bool openAsSubmenu, bool revealLatest)
    {
        // Set before the sequence has waited for the screen, so that OnStep doesn't call Show
        // again at each step meanwhile.
        isOpen = true;
        if (!openAsSubmenu) LockCity(true);
        // An older sequence would otherwise run on beside the new one, and both would play sounds
        // and set the boxes.
        StopAllRoutines();
        StartRoutine(ShowSequence(revealLatest));
    }

    public void Hide()
    {
        // Lets a call through only while the animator is in the intro's state, so a second press
        // during the outro does nothing.
        if (!animator.IsName(Intro)) return;
        Log.Info("Hide Progress Menu");
        animator.Play(Outro, 0);
        WXAudioManager.PlaySound(closeSFX);
        Tween.Kill(backdrop);
        // The backdrop stays for 0.55 seconds and then fades for 0.1625, so it is gone about 0.71
        // seconds after the call.
        backdrop.FadeTo(0, BackdropFade).Delay(BackdropLinger);
        if (_locksCity) LockCity(false);
    }

    protected override void OnCreated()
    {
        _instance.Value = this;
        _manager = DailyMissionManager.instance;
        _manager.DailyMissionGenerated += HandleDailyMissionGenerated;
        animatorEventListener.EventTriggered += HandleAnimationEvent;
        debugButtons.SetActive(World.Current.Settings.AllowsCheats);
    }

    protected override void OnStep()
    {
        if (isOpen) return;
        if (Keys.Held(Key.RightShift) && Keys.CheatPressed(Key.Keypad0)) _manager.OpenBox(CountFilled(isRevealing: true));
        if (_manager.unseenPrizes.Count + _manager.unseenReturns.Count == 0) return;
        // Here the track comes unasked, so it waits for a free screen.
        if (CityController.instance?.IsStreetFree() != true || IsScreenTaken) return;
        // Returned prizes go first and are shown without the track. The others wait for a step
        // that finds no returns.
        if (_manager.unseenReturns.Count > 0) ShowPrizes(_manager.unseenReturns.ShiftAll());
        else Show(openAsSubmenu: false, revealLatest: true);
    }

    protected override void OnDestroyed()
    {
        _manager.DailyMissionGenerated -= HandleDailyMissionGenerated;
        // Frees the holds without LockCity(false), which would also bring back the communicator
        // and the city's buttons.
        LetGoOfCity();
    }

    IEnumerator<Wait> ShowSequence(bool revealLatest)
    {
        Log.Info("Show Progress Menu, 1");
        yield return Wait.Until(() => !IsScreenTaken);
        Log.Info("Show Progress Menu, 2");
        screen.SetActive(true);
        WXAudioManager.PlaySound(openSFX);
        Tween.Kill(backdrop);
        backdrop.Color = Color.White.WithAlpha(0);
        backdrop.FadeTo(1, BackdropFade).Ease(Ease.Linear);

        // The cap keeps the index of the newest box inside the array.
        int filled = Math.Min(CountFilled(revealLatest), dailyMissionBoxes.Length);
        // With no box filled there is no newest one, and its index below would be -1.
        bool reveals = revealLatest && filled > 0;
        // With three filled, a reveal starts with two ticked and plays the third's activation
        // below. Without a reveal all three are ticked at once.
        ShowBoxes(ticked: reveals ? filled - 1 : filled);
        // The exit stays shut until the prizes have been handed over. HandleDailyMissionGenerated
        // reads the same flag to keep from disturbing a reveal.
        exitButton.isEnabled = !reveals;
        yield return Wait.ForState(animator, Intro);
        if (!reveals) yield break;

        DailyMissionBox newest = dailyMissionBoxes[filled - 1];
        WXAudioManager.PlaySound(checkmarkSFX);
        yield return Wait.ForState(newest.animator, newest.activateAnimation);
        yield return Wait.Seconds(RewardDelay);
        WXAudioManager.PlaySound(rewardSFX);
        // The prizes are taken this late on purpose of order: a sequence stopped earlier leaves
        // them in the list, where OnStep finds them once the track is closed.
        ShowPrizes(_manager.unseenPrizes.ShiftAll());
        exitButton.isEnabled = true;
    }

    static void ShowPrizes(List<Prize> prizes)
    {
        // Matches a list of exactly one prize that is an egg. An egg among other prizes goes to
        // the city's reveal with them, and an empty list shows nothing.
        if (prizes is [EggPrize egg]) RiddleEggReveal.Show(egg);
        else if (prizes.Count > 0) CityRewardReveal.Show(prizes);
    }

    /// <summary>
    /// Boxes with an index below the given number are ticked: 2 ticks days 1 and 2. A box without
    /// an entry in the rewards shows 0.
    /// </summary>
    void ShowBoxes(int ticked)
    {
        DailyMissionRewards.DailyMissionReward[] rewards = GameManager.instance.dailyMissionRewards.rewards;
        foreach ((int index, DailyMissionBox box) in dailyMissionBoxes.Index())
        {
            box.animator.Play(index < ticked ? box.completeAnimation : box.incompleteAnimation, 0);
            box.costTextMesh?.Text = $"{rewards.ElementAtOrDefault(index)?.rewardAmount ?? 0}";
            box.dayTextMesh.Text = Texts.Get("DAILY_MISSION_DAY", Texts.InterfaceSheets, index + 1);
        }
    }

    void LockCity(bool isLocked)
    {
        _locksCity = isLocked;
        CityController? city = CityController.instance;
        if (isLocked)
        {
            PauseManager.instance?.Hold(this);
            city?.cityCharacter.HoldInput(this);
            // Otherwise the hero would walk on behind the track, and into a lesson or through a door.
            city?.cityCharacter.StopMove();
            Communicator.instance?.HoldClock(this);
            // An open party's bar would lie over the communicator when that comes back.
            GameUI.instance?.mySquad.HideNow();
        }
        else LetGoOfCity();
        Communicator.instance?.SetCommunicatorShown(!isLocked, animate: true);
        GameUI.instance?.mySquad.SetInteractive(!isLocked);
        city?.SetMagnifyingGlassActive(!isLocked);
        city?.SetVorlanTowerBtnActive(!isLocked);
    }

    /// <summary>
    /// The holds were taken in the name of this component, so they must be released with the same
    /// one. OnDestroyed calls this whether or not the city is locked.
    /// </summary>
    void LetGoOfCity()
    {
        PauseManager.instance?.Release(this);
        CityController.instance?.cityCharacter.ReleaseInput(this);
        Communicator.instance?.ReleaseClock(this);
    }

    void HandleAnimationEvent(AnimationEvent evt)
    {
        if (evt.Text != "Closed") return;
        screen.SetActive(false);
        // Cleared before the event is raised, so that a listener finds the track closed and can
        // show it again.
        isOpen = false;
        Closed?.Invoke();
    }

    void HandleDailyMissionGenerated()
    {
        // Redraws the boxes only when the track is fully in and no reveal is running. It bypasses
        // Show, so the hold on the city stays as it is.
        if (!animator.IsName(Intro) || animator.NormalizedTime < 1 || !exitButton.isEnabled) return;
        Log.Info("Show the Daily Mission Progress Menu");
        StartRoutine(ShowSequence(revealLatest: false));
    }

    /// <summary>
    /// One box with its own animator. ShowBoxes puts it in one of the first two states, and
    /// ShowSequence uses the third for the newest box.
    /// </summary>
    public sealed class DailyMissionBox
    {
        public Animator animator;
        /// <summary>How much is in it.</summary>
        public Label? costTextMesh;
        public Label dayTextMesh;
        public string incompleteAnimation = "Incomplete", completeAnimation = "Complete", activateAnimation = "Activate";
    }
}
