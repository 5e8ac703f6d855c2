namespace Figwick.Economy;

/// <summary>
/// The reward sequence of the cities and of the challenge scene. Each call grants its rewards at once and lines them up behind
/// those that are still to be seen.
/// </summary>
public sealed partial class CityReward : Component
{
    static readonly Living<CityReward> _instance = new();

    /// <summary>Holds the camera, and all that it sees.</summary>
    public SceneObject stage;
    public RewardDisplay display;
    public SceneObject newFigureRevealScreenParent;
    public SceneObject towerButton;
    /// <summary>On in the challenge scene, which has no city's interface to put away.</summary>
    public bool isChallengeReward;

    /// <summary>None in scenes without one.</summary>
    public static CityReward? instance => _instance.Value;

    /// <summary>Talks, glints and the hero hold back meanwhile.</summary>
    public bool showingRewards { get; private set; }

    /// <summary>The first one is on the screen.</summary>
    public List<Prize> rewardsQueue { get; } = [];

    /// <summary>The caller collects the mission: see <see cref="MissionRewards.Pay"/>.</summary>
    public void ShowRewardForMission(int missionUID) => Show(MissionRewards.Grant(missionUID));

    public void ShowFigureReward(List<CharacterRewardData> characterRewards) =>
        ShowPlayerRewards(characterRewards.Select(PlayerReward.OfFigure));
    public void ShowModChipReward(int modchipUID) => ShowPlayerRewards([PlayerReward.OfItem(modchipUID)]);
    public void ShowAccessoryReward(int accessoryUID) => ShowPlayerRewards([PlayerReward.OfItem(accessoryUID)]);
    public void ShowRepaintReward(int characterUID, int repaintUID) =>
        ShowPlayerRewards([PlayerReward.OfRepaint(characterUID, repaintUID)]);
    public void ShowPlayerRewards(IEnumerable<PlayerReward> rewards) => Show(Prize.Grant(rewards));

    /// <summary>Ends when a figure or an item has been seen, and at once for currency. Eggs and repaints give nothing here.</summary>
    public IEnumerator<Wait> ShowPlayerReward(PlayerReward reward)
    {
        if (reward.type is PlayerRewardType.RiddleEgg or PlayerRewardType.Repaint) yield break;
        ShowPlayerRewards([reward]);
        if (reward.type != PlayerRewardType.Currency) yield return Wait.Until(() => rewardsQueue.Count == 0);
    }

    /// <summary>For what has been granted already.</summary>
    public void Show(IEnumerable<Prize> prizes)
    {
        rewardsQueue.AddRange(prizes);
        if (showingRewards || rewardsQueue.Count == 0) return;
        showingRewards = true;
        WXAudioManager.PlaySound("Audio/SFX/sfx_achievement");
        StartRoutine(StartRewardsQueue());
    }

    protected override void OnCreated()
    {
        _instance.Value = this;
        World.Current.Restored += HandleRestored;
    }

    protected override void OnDestroyed() => World.Current.Restored -= HandleRestored;

    // A figure half out of its box shouldn't wait behind the pause that minimising has begun.
    void HandleRestored()
    {
        if (_revealScreen && _revealScreen.Object.IsActive) PauseManager.instance?.Resume();
    }
}
