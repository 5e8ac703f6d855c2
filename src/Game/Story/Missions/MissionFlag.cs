/*
 * Turns the player's mission events into a banner. The two mission handlers ask the mission for
 * its progress, LayOut fills the labels and icon, and Wave or Cheer plays the animation for a step
 * or for completion. LayOut has to come first, because it resets what the handlers then adjust,
 * such as whether the count is visible. Purchases wait in a queue that ends in the same LayOut,
 * Wave and Cheer, so the handlers skip Buy missions, except for updates of daily ones.
 */
namespace Figwick.Story;

/// <summary>Where there is no communicator, a banner tells how a mission goes. Outside a battle it collects the story's missions.</summary>
public sealed partial class MissionFlag : Component
{
    const string ProgressState = "MissionFlag_Trigger";
    const string CompleteState = "MissionFlag_Trigger_Complete";
    const string IconPrefix = "gui_communicator_missions_icon_";
    const float BumpDelay = 0.8f;

    public SceneObject missionFlagGroup;
    public Animator animator;
    public SpriteRenderer icon;
    public MissionOpponent portrait;
    public Label descriptionText;
    /// <summary>The kind of mission, its portrait and what is left: for missions whose description doesn't take their place.</summary>
    public SceneObject battle;
    public Label shortTypeText;
    public Label numberNeeded;
    public Label numberCompleted;

    Routine? _bump;
    int _lastCheerFrame = -1;

    static Player Player => Player.instance;

    /// <summary>
    /// Each handler added here is taken off again in OnDisabled. One left behind would run twice
    /// per event after the next enabling.
    /// </summary>
    protected override void OnEnabled()
    {
        Player.CharacterAdded += HandleCharacterAdded;
        Player.MissionUpdated += HandleMissionUpdatedEvent;
        Player.MissionCompleted += HandleMissionCompletedEvent;
    }

    protected override void OnDisabled()
    {
        Player.CharacterAdded -= HandleCharacterAdded;
        Player.MissionUpdated -= HandleMissionUpdatedEvent;
        Player.MissionCompleted -= HandleMissionCompletedEvent;
    }

    static Mission? Find(int missionUID) => GameManager.instance.communicatorDatabase.GetMission(missionUID);

    /// <summary>
    /// Nothing is paid or queued for later where canCollectHere is false.
    /// </summary>
    static void CollectMission(Mission mission)
    {
        if (CommunicatorManager.canCollectHere) CommunicatorManager.instance.PayAndCollect(mission.uid, notify: false);
    }

    void HandleMissionUpdatedEvent(int missionUID)
    {
        // The event also comes after a mission was collected or withdrawn, when its record has gone.
        if (Find(missionUID) is not { } mission || Player.GetMissionData(missionUID) is not { } record) return;
        if (mission.sideType is MissionSideType.UnlockCity or MissionSideType.Mailbox) return;
        // AddToBuyMission has already counted and announced these purchases, and a layout here
        // would overwrite the banner that its queue is showing. A Collect mission that isn't daily
        // gets its banner only on completion.
        if (mission is { sideType: MissionSideType.Buy or MissionSideType.Collect, isDaily: false }) return;
        (int done, int needed) = mission.Progress(record);
        LayOut(mission, done, needed);
        // Has to follow LayOut, which shows the count whenever needed is above 0 and would stop a
        // bump started before it.
        if (mission.sideType == MissionSideType.Tournament && mission.descriptionOverrides) numberCompleted.Visible = false;
        else if (mission.descriptionOverrides && IsGathering(mission)) _bump = StartRoutine(DelayNumberBump(done, needed));
        // Comes before the return below, so that a story mission without a banner is still
        // collected.
        if (done >= needed && mission.type == MissionType.Story) CollectMission(mission);
        if (mission is { skipMissionBanner: true, sideType: not (MissionSideType.Battle or MissionSideType.Tournament) }) return;
        if (done < needed) Wave();
        else Cheer();
    }

    void HandleMissionCompletedEvent(int missionUID)
    {
        // A purchase has a banner of its own, in its turn.
        if (Find(missionUID) is not { sideType: not MissionSideType.Buy } mission) return;
        // Its record has gone if it was collected at once.
        (int done, int needed) = mission.Progress(Player.GetMissionData(missionUID) ?? new());
        // The full count is passed, such as 3 of 3, whatever the record says. The done from the
        // record is kept for the collecting test below.
        LayOut(mission, needed, needed);
        numberCompleted.Visible = !descriptionText.Visible;
        if (mission is { sideType: MissionSideType.Battle, type: MissionType.Story } && done >= needed) CollectMission(mission);
        Cheer();
    }

    static bool IsGathering(Mission mission) => mission.sideType is MissionSideType.Find or MissionSideType.ViewFigureWiki
        or MissionSideType.MissionChecklist or MissionSideType.DailyMissionCount or MissionSideType.NPCScavengerHunt;

    void LayOut(Mission mission, int done, int needed)
    {
        // A bump still waiting from the previous layout would write its old count over the new
        // one.
        _bump?.Stop();
        // For a mission that skips its banner the texts are still set, but the group stays as it
        // was.
        if (!mission.skipMissionBanner) missionFlagGroup.SetActive(true);
        figureGrids.Hide();
        bool showsDescription = mission.descriptionOverrides || mission.isDaily
            || mission.sideType is MissionSideType.TellCharacter or MissionSideType.Investigate or MissionSideType.TravelTo;
        // With 3 of 5 done, 2 are left. With 7 of 5 it is 0 and not -2, though the count below
        // still reads "7/5".
        int left = Math.Max(0, needed - done);
        descriptionText.Visible = showsDescription;
        descriptionText.Text = mission.Description(left);
        battle.SetActive(!showsDescription);
        if (!showsDescription) ShowKind(mission, left);
        numberCompleted.Visible = needed > 0;
        numberCompleted.Text = $"{done}/{needed}";
        icon.SpriteName = IconOf(mission);
    }

    static string IconOf(Mission mission)
    {
        if (mission.sideType == MissionSideType.Battle) return IconPrefix + "battle";
        if (mission.sideType == MissionSideType.Buy) return IconPrefix + "shop";
        // A name without the prefix, an empty one included, falls back to the mainmission icon.
        // Case matters in the comparison.
        bool hasOwn = mission.iconSpriteName.StartsWith(IconPrefix, StringComparison.Ordinal);
        return hasOwn ? mission.iconSpriteName : IconPrefix + "mainmission";
    }

    void ShowKind(Mission mission, int left)
    {
        shortTypeText.Text = LocalizedString.Translate(mission.shortTypeNameKey, "");
        numberNeeded.Text = $"{left}";
        portrait.Show(mission);
    }

    void Wave() => animator.Play(ProgressState, 0);

    void Cheer()
    {
        // The count and the completion are told in the same frame, and one sound does for both.
        if (_lastCheerFrame != Time.Frame) WXAudioManager.PlaySound("Audio/SFX/sfx_gui_missioncompletebanner");
        _lastCheerFrame = Time.Frame;
        animator.Play(CompleteState, 0);
    }

    /// <summary>
    /// For 3 of 5 the label first reads "2/5", then after 0.8 seconds it is punched in size and
    /// reads "3/5". With nothing done it stays at "0/5".
    /// </summary>
    IEnumerator<Wait> DelayNumberBump(int done, int needed)
    {
        numberCompleted.Text = $"{Math.Max(0, done - 1)}/{needed}";
        yield return Wait.RealSeconds(BumpDelay);
        yield return numberCompleted.Object.PunchScale(new(2), 0.1f).RealTime();
        numberCompleted.Text = $"{done}/{needed}";
    }
}
