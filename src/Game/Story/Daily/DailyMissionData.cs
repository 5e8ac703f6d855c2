/*
 * Holds what was drawn for a day, the task in one or two of the config fields and the rewards in
 * their own, together with the clock by which it runs out. The time left is worked out from the
 * start date at each call, so nothing has to tick.
 */
namespace Figwick.Story;

/// <summary>The mission of one day. Saved: the fields in this order, under these names.</summary>
public sealed partial class DailyMissionData
{
    public int uid;
    public DailyMissionType type;
    public string missionLocationNPC = "";
    public MissionTypeConfigBattle? battleConfig;
    public MissionTypeConfigBuy? buyConfig;
    public BattleCondition? battleCondition;
    public TournamentRoundFigureData[]? figureOverrides;
    public int coinReward;
    public int rainbowCoinReward;
    /// <summary>
    /// -1 stands for no chip.
    /// </summary>
    public int modChipReward = -1;
    public List<CharacterRewardData> characterRewards = [];
    public int difficulty = 1;
    DateTime _startDateTime = DailyMissionManager.shiftedNow;
    DateTime _completedDateTime;

    public DateTime startDateTime => _startDateTime;
    public DateTime completedDataTime => _completedDateTime;

    /// <summary>It ends with the day it began on.</summary>
    public bool isExpired => GetSecondsLeft() < 1;

    /// <summary>
    /// Counts to the last tick of the starting day, whatever the hour it began, and turns negative
    /// after that.
    /// </summary>
    public TimeSpan GetTimeSpanRemaining() => _startDateTime.Date.AddDays(1).AddTicks(-1) - DailyMissionManager.shiftedNow;

    /// <summary>
    /// The cast drops the fraction: with 0.6 seconds left this is 0, and isExpired is already true.
    /// </summary>
    public int GetSecondsLeft() => (int)GetTimeSpanRemaining().TotalSeconds;

    public void RecordCompletedTime() => _completedDateTime = Time.LocalNow;

    /// <summary>
    /// Both times are carried over, as a new object would otherwise start its day now. A null
    /// reward list becomes an empty one.
    /// </summary>
    public DailyMissionData Copy() => new()
    {
        uid = uid,
        type = type,
        missionLocationNPC = missionLocationNPC,
        battleConfig = battleConfig?.Copy(),
        buyConfig = buyConfig?.Copy(),
        battleCondition = battleCondition?.Copy(),
        figureOverrides = figureOverrides is null ? null : Array.ConvertAll(figureOverrides, figure => figure.Copy()),
        coinReward = coinReward,
        rainbowCoinReward = rainbowCoinReward,
        modChipReward = modChipReward,
        characterRewards = characterRewards?.ConvertAll(reward => reward.Copy()) ?? [],
        difficulty = difficulty,
        _startDateTime = _startDateTime,
        _completedDateTime = _completedDateTime,
    };
}
