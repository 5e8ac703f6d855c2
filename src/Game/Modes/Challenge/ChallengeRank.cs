namespace Figwick.Modes;

/// <summary>A level that the player has completed. Its prizes are the player's already.</summary>
public sealed record RankUp(List<Prize> Prizes, Conversation? Talk);

/// <summary>The standing in the challenges: a level, and the points collected within it. The table says what a level means.</summary>
public static class ChallengeRank
{
    public const string PLAYER_VALDREN_LEVEL = "PLAYER_VALDREN_LEVEL", PLAYER_VALDREN_POINTS = "PLAYER_VALDREN_POINTS";
    const int FirstHardLevel = 5, PointsWithoutRow = 500;

    public static int level
    {
        get => Math.Max(1, SaveUtility.GetInt(PLAYER_VALDREN_LEVEL));
        set => SaveUtility.SetInt(PLAYER_VALDREN_LEVEL, value);
    }

    public static int points { get => SaveUtility.GetInt(PLAYER_VALDREN_POINTS); set => SaveUtility.SetInt(PLAYER_VALDREN_POINTS, value); }

    static List<ValdrenPointsLevelData> Rows => GameManager.instance.valdrenLevels.levels;

    public static bool IsHardModeUnlock(int level) => level >= FirstHardLevel;

    public static int GetRankFullMeter(int level) => RowOf(level)?.amount ?? PointsWithoutRow;

    public static bool isNewRankForLevel(int level) => Rows.Exists(row => row.newRank && row.low == level);

    public static string PlayerRankName(int level) => RankOf(level)?.rankNameKey is { } key ? Texts.Get(key) : "RANK1";

    public static string PlayerRankBadge(int level) => RankOf(level)?.rankBadgeSprite ?? "club/kvt_menu_rank-lilleaguer";

    /// <summary>The box at the end of the bar.</summary>
    public static string NextRewardSprite(int level) =>
        RowOf(level)?.rewards.FindLast(IsBoxedFigure) is { characterReward.goldBox: false }
            ? "club/kvt_menu_bar_questrelbox" : "club/kvt_menu_bar_goldquestrelbox";

    /// <summary>Turns the points into as many levels as they fill, and grants what each of those pays.</summary>
    public static List<RankUp> RiseAsFarAsPointsGo()
    {
        List<RankUp> rankUps = [];
        while (points >= GetRankFullMeter(level))
        {
            ValdrenPointsLevelData? row = RowOf(level);
            points -= GetRankFullMeter(level);
            level++;
            rankUps.Add(new(Prize.Grant(row?.rewards.Select(ToPlayerReward).OfType<PlayerReward>() ?? []), row?.conversation));
        }
        return rankUps;
    }

    /// <summary>The highest row goes on for ever.</summary>
    static ValdrenPointsLevelData? RowOf(int level)
    {
        ValdrenPointsLevelData? highest = Rows.OrderBy(row => row.high).LastOrDefault();
        return Rows.Find(row => row.low <= level && level <= row.high) ?? (level >= highest?.high ? highest : null);
    }

    static ValdrenPointsLevelData? RankOf(int level) => Rows.FindLast(row => row.newRank && row.low <= level);

    static bool IsBoxedFigure(ValdrenPointsLevelReward reward) =>
        reward is { rewardType: ValdrenPointsLevelUpRewardType.Figure, characterReward: { goldBox: true } or { blindBox: true } };

    static PlayerReward? ToPlayerReward(ValdrenPointsLevelReward reward) => reward.rewardType switch
    {
        ValdrenPointsLevelUpRewardType.Coins when reward.coins > 0 => PlayerReward.OfCurrency(CurrencyType.Coins, reward.coins),
        ValdrenPointsLevelUpRewardType.Figure when reward.characterReward.characterUID >= 0 =>
            PlayerReward.OfFigure(reward.characterReward),
        ValdrenPointsLevelUpRewardType.Modchip when reward.modchipUID >= 0 => PlayerReward.OfItem(reward.modchipUID),
        _ => null,
    };
}
