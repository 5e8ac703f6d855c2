namespace Figwick.Story;

// Beside the device, the ticker says what the pinned mission asks for, for as long as the missions' view is shown.
public sealed partial class Communicator
{
    const string TickerIntro = "Communicator_MissionTicker_Intro";
    const string TickerOutro = "Communicator_MissionTicker_Outro";

    public SceneObject missionTicker;
    public Animator missionTickerAnimator;
    public Label missionTickerHeader, missionTickerType, missionTickerNumber, missionTickerDescText;
    /// <summary>Holds the opponent and the number of battles.</summary>
    public SceneObject missionTickerVersus;
    public MissionOpponent missionTickerOpponent;
    public FigureGrids missionTickerGrids;

    public void CheckForPinnedMission()
    {
        StopRoutine(nameof(ShowMissionTicker));
        if (missions.ActiveInHierarchy) StartRoutine(ShowMissionTicker(), nameof(ShowMissionTicker));
    }

    /// <summary>Takes the ticker away at once.</summary>
    public void HideMissionTicker() => missionTickerAnimator.Play(TickerOutro, from: 1);

    public void LowerMissionTicker()
    {
        // The ticker may have been told to come up in this very frame, which its state shows only after this.
        missionTickerAnimator.Apply();
        if (missionTickerAnimator.IsName(TickerIntro)) missionTickerAnimator.Play(TickerOutro);
    }

    void HandleMissionPinned(int missionUID)
    {
        cityController?.ReconsiderWay();
        if (Player.activeMissions.Count == 0) HideMissionTicker();
        else CheckForPinnedMission();
    }

    /// <summary>It goes away with its old words before it comes with the new.</summary>
    IEnumerator<Wait> ShowMissionTicker()
    {
        yield return Wait.EndOfFrame;
        missionTicker.SetActive(Player.activeMissions.Count > 0);
        if (missionTickerAnimator.IsName(TickerIntro))
        {
            missionTickerAnimator.Play(TickerOutro, from: missionTickerAnimator.NormalizedTime > 0.95f ? 0 : 0.91f);
            yield return Wait.EndOfFrame;
        }
        yield return Wait.Until(() => missionTickerAnimator.NormalizedTime > 0.9f);
        if (!isShown || !missions.IsActive) yield break;
        if (Player.GetPinnedMission() is not { } pinned) yield break;
        FillMissionTicker(pinned);
        missionTickerAnimator.Play(TickerIntro);
    }

    void FillMissionTicker(MissionData record)
    {
        if (Communications.GetMission(record.uid) is not { } mission) return;
        bool usesWords = mission.descriptionOverrides;
        missionTickerHeader.Text = mission.Title();
        missionTickerDescText.Text = usesWords ? mission.Description(record) : "";
        missionTickerType.Text = "";
        missionTickerVersus.SetActive(!usesWords && mission.sideType == MissionSideType.Battle);
        missionTickerGrids.Hide();
        if (usesWords) return;
        switch (mission.sideType)
        {
            case MissionSideType.Battle:
                missionTickerOpponent.Show(mission);
                missionTickerNumber.Text = mission.Progress(record).Remaining.ToString();
                missionTickerType.Text = LocalizedString.Translate(mission.shortTypeNameKey, "");
                break;
            case MissionSideType.Buy:
                missionTickerType.Text = Texts.Get("BUY");
                missionTickerGrids.ShowPurchases(mission, record);
                break;
            case MissionSideType.Collect:
                missionTickerGrids.ShowCollected(mission, record);
                break;
        }
    }
}
