/*
 * Fills one row from two sources that are both looked up by uid at each use: the mission's
 * definition in the database and the player's own record of it. UpdateWithMissionUID sets the row
 * up for a mission, while ShowWordsOnly strips it down to a heading and a sentence and sets uid to
 * -1. Pinning and collecting go through the player or the manager, and a change of pin comes back
 * as the MissionPinned event, which the row hears only while it is enabled.
 */
namespace Figwick.Story;

/// <summary>A row of the list of missions: what to do, how far the player is, what it pays, and a button that shows where.</summary>
public sealed partial class CommunicatorMission : Component
{
    const string Icons = "communicator/gui_communicator_missions_";

    /// <summary>On the part of the row that flies in.</summary>
    public Animator animator;
    public bool storyMission;
    public Label title, description, numberCompleted;
    public SpriteRenderer icon, pinbox;
    public SceneObject completeCheckMark, newBanner, collectButton, hintButton, debugButton;
    /// <summary>The line with the reward and the city.</summary>
    public SceneObject rewardMoney;
    public Label rewardMoneyAmnt, rewardCityAll;
    public SpriteRenderer rewardCitySprite, rewardSprite;
    /// <summary>Takes the place of a battle's description: it shows the opponent, and how often they must be beaten.</summary>
    public SceneObject versus;
    public MissionOpponent portrait;
    public Label numberNeeded, versusText;
    public FigureGrids grids;
    /// <summary>Only on the row of the day's mission.</summary>
    public Label? timerText;

    /// <summary>-1 while it shows no mission.</summary>
    public int uid { get; private set; } = -1;
    public bool isDaily => Mission is { isDaily: true };

    MissionData? Record => Player.instance.GetMissionData(uid);
    Mission? Mission => GameManager.instance.communicatorDatabase.GetMission(uid);

    public void UpdateWithMissionUID(int missionUID)
    {
        // Both lookups come before anything is written, so an id without a definition or a record
        // leaves the row, uid included, as it was.
        if (GameManager.instance.communicatorDatabase.GetMission(missionUID) is not { } shown) return;
        if (Player.instance.GetMissionData(missionUID) is not { } state) return;
        // Record and Mission read through uid, so it has to change before HandleMissionPinned
        // draws the pin below.
        uid = missionUID;
        bool isReady = state.awaitsCollection;
        title.Text = shown.Title();
        // ShowWordsOnly switches the pin box off, so a row that goes from words to a mission must
        // switch it on again.
        pinbox.Object.SetActive(true);
        HandleMissionPinned(uid);
        // PlayIntroAnimation marks the mission as viewed but leaves this banner alone, so it goes
        // only when the row is filled again.
        newBanner.SetActive(!isReady && !state.viewed);
        rewardMoney.SetActive(!isReady);
        timerText?.Object.SetActive(!isReady);
        collectButton.SetActive(isReady);
        completeCheckMark.SetActive(isReady);
        debugButton.SetActive(!isReady && World.Current.Settings.AllowsCheats);
        ShowHintButton(shown);
        ShowReward(shown);
        ShowTask(shown, state);
    }

    public void UpdateWithEndGameDescription() => ShowWordsOnly("ENDGAMEMISSIONLABEL_PV2");

    /// <summary>For the story's row, between two of its missions.</summary>
    public void UpdateWithoutMission() => ShowWordsOnly("MISSION_NONE");

    /// <summary>A mission flies in the first time it is seen.</summary>
    public void PlayIntroAnimation()
    {
        if (Record is not { viewed: false } unseen) return;
        // Marked before the animation starts, so a second call finds nothing unseen and plays
        // nothing.
        unseen.viewed = true;
        animator.Play(storyMission ? "MissionPopup_New_StoryMission" : "MissionPopup_New_SideMission", from: 0);
        animator.Apply();
        WXAudioManager.PlaySound("Audio/SFX/sfx_communicator_missions_newmission");
    }

    /// <summary>Pins it, and closes the list.</summary>
    public void ClickedMission()
    {
        // A row that shows only words ignores the click, and the list stays open.
        if (uid < 0) return;
        Pin();
        Communicator.instance?.OnClickCloseMissions();
    }

    /// <summary>The manager does it: collecting makes the list anew, and this row goes with the old one.</summary>
    public void ClickedCollect() => CommunicatorManager.instance.AutoCollect(uid);

    /// <summary>For developers: completes the mission without paying.</summary>
    public void ClickedDebugComplete()
    {
        if (!World.Current.Settings.AllowsCheats || Record is not { } state || Mission is not { } shown) return;
        // Both marks are set before UpdateMission, so that whatever it sets off finds the mission
        // completed.
        state.debugCollected = state.completed = true;
        Player.instance.UpdateMission(shown.uid);
        // Story missions and those with autoCollect are collected right here; the other kinds are
        // only marked as completed.
        if (shown.type == MissionType.Story || shown.autoCollect) Player.instance.CollectMission(shown.uid, notify: true);
    }

    protected override void OnEnabled()
    {
        Player.instance.MissionPinned += HandleMissionPinned;
        // Switching an object off ends its routines, so the countdown is started at each enabling.
        if (timerText) StartRoutine(UpdateRemainingTimeRoutine(timerText));
    }

    protected override void OnDisabled() => Player.instance.MissionPinned -= HandleMissionPinned;

    /// <summary>
    /// The id passed in is ignored and the row's own record is read instead. When the pin moves
    /// from one mission to another, the row that lost it is thereby redrawn as well as the one that
    /// gained it.
    /// </summary>
    void HandleMissionPinned(int missionUID) => pinbox.SpriteName = Icons + (Record is { pinned: true } ? "pin" : "pinbox");

    void Pin()
    {
        // A mission that already holds the pin is left alone, without a sound.
        if (Player.instance.GetPinnedMission()?.uid == uid) return;
        // PinMission would unpin a mission that is marked as pinned, and a finished mission keeps that mark when the next one is pinned.
        Record?.pinned = false;
        Player.instance.PinMission(uid);
        WXAudioManager.PlaySound("Audio/SFX/sfx_communicator_pinbutton");
    }

    void ShowWordsOnly(string key)
    {
        uid = -1;
        SceneObject[] parts =
        [
            pinbox.Object, hintButton, rewardMoney, newBanner, collectButton, completeCheckMark, debugButton, versus,
            numberCompleted.Object,
        ];
        foreach (SceneObject part in parts) part.SetActive(false);
        grids.Hide();
        title.Key = "MISSIONS_STORY";
        description.Key = key;
        icon.SpriteName = Icons + "icon_mainmission";
    }

    void ShowReward(Mission shown)
    {
        // There is room for one currency, and rainbow coins win: 5 of them beside 100 coins show
        // only the 5. With neither, the text is empty.
        rewardMoneyAmnt.Text = shown.rainbowCoinReward > 0
            ? $"{CurrencyGUI.IconOf(CurrencyType.RainbowCoins)}{shown.rainbowCoinReward}"
            : shown.coinReward > 0 ? $"{CurrencyGUI.IconOf(CurrencyType.Coins)}{shown.coinReward}" : "";
        bool givesFigure = shown.characterRewards.Count > 0;
        // A modChipReward of 0 counts as a reward here, and only a negative one means none. A
        // figure takes the picture if both are given.
        rewardSprite.Object.SetActive(givesFigure || shown.modChipReward >= 0);
        rewardSprite.SpriteName = Icons + (givesFigure ? "rewards_figure" : "rewards_modchip");

        bool isAnywhere = shown.missionLocationCity == CityName.Any;
        rewardCityAll.Object.SetActive(isAnywhere);
        rewardCityAll.Key = shown.isDaily ? "QUESTION_MARK" : "CITYMENU_ANY";
        rewardCitySprite.Object.SetActive(!isAnywhere);
        if (!isAnywhere) rewardCitySprite.SpriteName = MissionsScrollerController.EmblemOf(shown.missionLocationCity);
    }

    void ShowTask(Mission shown, MissionData state)
    {
        MissionSideType kind = shown.sideType;
        (int done, int total) = shown.Progress(state);
        // Only purchases are capped at the total: 5 done of 3 reads 3/3 for Buy, but 5/3 for
        // another kind that shows its count.
        numberCompleted.Text = $"{(kind == MissionSideType.Buy ? Math.Min(done, total) : done)}/{total}";
        // A battle to be won once shows no count; from two wins on it does. Kinds that aren't
        // named here show theirs.
        numberCompleted.Object.SetActive(kind switch
        {
            MissionSideType.Battle => total >= 2,
            MissionSideType.Investigate or MissionSideType.TellCharacter or MissionSideType.TravelTo or MissionSideType.Mailbox
                or MissionSideType.Tournament or MissionSideType.UnlockCity => false,
            _ => true,
        });
        ShowIcon(shown);

        // && binds more tightly than ||, so descriptionOverrides brings back the text for Buy,
        // while Collect shows its figures regardless.
        bool showsFigures = kind == MissionSideType.Collect || kind == MissionSideType.Buy && !shown.descriptionOverrides;
        versus.SetActive(kind == MissionSideType.Battle && !shown.descriptionOverrides);
        description.Text = showsFigures || versus.IsActive ? "" : shown.Description(state);
        // Clears the figures of the mission shown before, since neither branch below may run.
        grids.Hide();
        if (showsFigures && shown.buyConfigs is { Length: > 0 }) grids.ShowPurchases(shown, state);
        else if (showsFigures) grids.ShowCollected(shown, state);
        if (!versus.IsActive) return;
        versusText.Text = LocalizedString.Translate(shown.shortTypeNameKey, "");
        // Counts the wins still missing and stops at 0: 2 of 5 gives 3, and 6 of 5 gives 0.
        numberNeeded.Text = Math.Max(0, total - done).ToString();
        portrait.Show(shown);
    }

    /// <summary>
    /// The first match wins, so a battle, purchase or collection shows its kind's icon even if the
    /// mission names one of its own. An investigation that isn't daily falls through to its own
    /// icon, or to the main one if that name is empty.
    /// </summary>
    void ShowIcon(Mission shown) => icon.SpriteName = shown switch
    {
        { sideType: MissionSideType.Battle } => Icons + "icon_battle",
        { sideType: MissionSideType.Buy or MissionSideType.Collect } => Icons + "icon_shop",
        { sideType: MissionSideType.Investigate, isDaily: true } => Icons + "icon_find",
        { iconSpriteName: "" } => Icons + "icon_mainmission",
        _ => shown.iconSpriteName,
    };

    static IEnumerator<Wait> UpdateRemainingTimeRoutine(Label timer)
    {
        while (true)
        {
            // Asked anew at each turn, so a new daily mission is picked up within about a second.
            // Having none counts as no time left and reads as expired.
            TimeSpan left = Player.instance.currentDailyMission?.GetTimeSpanRemaining() ?? TimeSpan.Zero;
            timer.Text = left.TotalSeconds < 1 ? Texts.Get("EXPIRED") : TimeLeft.InHours(left);
            yield return Wait.RealSeconds(1);
        }
    }
}
