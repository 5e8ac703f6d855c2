/*
 * Fills the pop-up from the manager's current mission. Refresh reads the mission and the city,
 * then sets pictures, tints, words and the timer in turn; RefreshRemainingTime can also run alone,
 * as the countdown does each second. The screen comes from a pool and keeps its last look, so
 * whatever one state changes, such as a cleared colour or a hidden part, the other states have to
 * set back.
 */
namespace Figwick.Story;

// What the pop-up shows. Each city has pictures and colours of its own.
public sealed partial class DailyMissionGUI
{
    /// <summary>
    /// Start of the picture names built in SetSprites, so renaming a picture means changing the
    /// pattern there as well.
    /// </summary>
    const string Sprites = "menu_dailymission_";

    public SpriteRenderer headerIcon, missionTypeIcon, arrowSpriteLeft, arrowSpriteRight, bottomSprite;
    public SpriteRenderer bottomBGSprite, bgSprite, bgTextureSprite, separatorSprite, missionBackingSprite, rewardBackingSprite;
    public SpriteRenderer difficultyStar1, difficultyStar2, difficultyStar3;
    public Label headerText, missionTypeText, missionOrdersText, rewardText, labelDiffText, labelRewardText, comeBackText, timerText;
    public ColorSettings maravelColors = new(), duskeronColors = new(), solandriaColors = new();

    SpriteRenderer[] Stars => [difficultyStar1, difficultyStar2, difficultyStar3];

    public void Refresh()
    {
        Log.Info("Refresh Mission GUI...");
        missionData = DailyMissionManager.instance.currentDailyMission;
        // Without a mission the two icons are made transparent and the words emptied, or a reused
        // screen would still show the previous mission. SetSprites and SetColors give both icons
        // their colours back.
        if (missionData is null)
        {
            headerIcon.Color = missionTypeIcon.Color = Color.Clear;
            missionTypeText.Text = missionOrdersText.Text = rewardText.Text = timerText.Text = "";
            return;
        }
        // Where no city is loaded, the look of Maravel is used. In the colours below, a city other
        // than Maravel and Solandria falls to duskeronColors.
        CityName city = CityController.instance?.cityName ?? CityName.Maravel;
        SetSprites(city, missionData.type);
        SetColors(city switch { CityName.Maravel => maravelColors, CityName.Solandria => solandriaColors, _ => duskeronColors });
        ShowMission(missionData, isCollected: DailyMissionManager.instance.IsDailyMissionComplete());
        RefreshRemainingTime();
    }

    public void RefreshRemainingTime()
    {
        if (DailyMissionManager.instance.currentDailyMission is not { } daily) return;
        // The seconds left go below zero between midnight and the moment the manager replaces the
        // mission, so they are held at 0.
        TimeSpan left = TimeSpan.FromSeconds(Math.Max(0, daily.GetSecondsLeft()));
        timerText.Text = $"{Texts.Get("DAILY_MISSION_TIME_REMAINING")} {TimeLeft.InHours(left)}";
    }

    /// <summary>
    /// Once the mission is collected, its words, icon, labels and stars give way to comeBackText.
    /// The active state is set both ways, since the same screen may show an open mission next time.
    /// </summary>
    void ShowMission(DailyMissionData daily, bool isCollected)
    {
        missionTypeText.Text = isCollected ? "" : Texts.Get($"DAILY_MISSION_{daily.type.ToString().ToUpperInvariant()}");
        missionOrdersText.Text = isCollected ? "" : daily.description;
        rewardText.Text = isCollected ? "" : DescribeReward(daily);
        comeBackText.Object.SetActive(isCollected);
        // Asks the manager separately, because a mission that is not yet collected need not be
        // open to acceptance.
        confirmButton.Object.SetActive(DailyMissionManager.instance.IsDailyMissionAvailable());
        foreach (Component part in (Component[])[missionTypeIcon, labelDiffText, labelRewardText, rewardBackingSprite])
            part.Object.SetActive(!isCollected);
        // A difficulty of 2 shows the stars at index 0 and 1. The lower bound of 1 keeps one star
        // lit even for a difficulty of 0.
        foreach ((int index, SpriteRenderer star) in Stars.Index())
            star.Object.SetActive(!isCollected && index < Math.Max(1, daily.difficulty));
    }

    /// <summary>Names the first reward only: there is no room for more.</summary>
    static string DescribeReward(DailyMissionData daily)
    {
        // The order of these checks decides what is named: with 50 coins and a figure, only the
        // coins appear.
        if (daily.coinReward > 0) return $"{daily.coinReward}{CurrencyGUI.IconOf(CurrencyType.Coins)}";
        if (daily.rainbowCoinReward > 0) return $"{daily.rainbowCoinReward}{CurrencyGUI.IconOf(CurrencyType.RainbowCoins)}";
        if (GameManager.instance.itemDatabase.GetItem(daily.modChipReward) is { } chip) return chip.displayName;
        return daily.characterRewards is [var figure, ..] ? DailyMissionData.NameOfKind(figure.characterUID) : "";
    }

    /// <summary>
    /// For a shop mission in Solandria the type icon becomes
    /// menu_dailymission_missionicon_shop_solandria, and in Maravel
    /// menu_dailymission_missionicon_shop. The header icon is the exception, as it carries the
    /// city's name in Maravel too.
    /// </summary>
    void SetSprites(CityName city, DailyMissionType type)
    {
        // The names of the first city's pictures have no ending, and its pop-up has no strip at the bottom.
        bool isFirstCity = city == CityName.Maravel;
        string cityName = city.ToString().ToLowerInvariant(), ending = isFirstCity ? "" : $"_{cityName}";
        bool isBattle = type is DailyMissionType.DefeatNPC or DailyMissionType.DefeatNPCType;

        headerIcon.SpriteName = Sprites + cityName;
        // Undoes the transparency that Refresh sets when there is no mission.
        headerIcon.Color = Color.White;
        bgSprite.SpriteName = $"{Sprites}bg{ending}";
        bgTextureSprite.SpriteName = $"{Sprites}bg_texture{ending}";
        separatorSprite.SpriteName = $"{Sprites}line{ending}";
        arrowSpriteLeft.SpriteName = arrowSpriteRight.SpriteName = $"{Sprites}arrow{ending}";
        missionBackingSprite.SpriteName = rewardBackingSprite.SpriteName = $"{Sprites}textbg{ending}";
        missionTypeIcon.SpriteName = $"{Sprites}missionicon_{(isBattle ? "vs" : "shop")}{ending}";
        bottomSprite.SpriteName = Sprites + (isFirstCity ? "tabs" : $"bottom{ending}");
        // Maravel's strip still gets a picture but is made transparent; white shows it again when
        // the pooled screen is used in another city.
        bottomSprite.Color = isFirstCity ? Color.Clear : Color.White;
        bottomBGSprite.SpriteName = Sprites + (isFirstCity ? "tabs" : $"bg{ending}");
        foreach (SpriteRenderer star in Stars) star.SpriteName = $"{Sprites}star{ending}";
    }

    /// <summary>
    /// Tints multiply nothing in SetSprites, but must come after it in Refresh only in so far as
    /// both run: this one alone restores the colour of missionTypeIcon.
    /// </summary>
    void SetColors(ColorSettings colors)
    {
        missionBackingSprite.Color = colors.descriptionBGTintColor;
        rewardBackingSprite.Color = colors.rewardBGTintColor;
        missionTypeIcon.Color = colors.missionIconTintColor;
        foreach (SpriteRenderer star in Stars) star.Color = colors.difficultyStarTintColor;
        foreach (Label flat in (Label[])[headerText, labelDiffText, labelRewardText]) flat.OwnStyle.FaceColor = colors.flatTextFaceColor;
        foreach (Label words in (Label[])[missionOrdersText, rewardText])
        {
            words.OwnStyle.FaceColor = colors.descriptionTextFaceColor;
            words.OwnStyle.OutlineColor = colors.descriptionTextOutlineColor;
        }
    }

    /// <summary>
    /// Backings, icon and stars start out white, as does the face of the orders; the flat text and
    /// the outline have no such start and need a value for each city.
    /// </summary>
    public sealed class ColorSettings
    {
        public Color flatTextFaceColor { get; init; }
        public Color descriptionTextFaceColor { get; init; } = Color.White;
        public Color descriptionTextOutlineColor { get; init; }
        public Color descriptionBGTintColor { get; init; } = Color.White;
        public Color rewardBGTintColor { get; init; } = Color.White;
        public Color missionIconTintColor { get; init; } = Color.White;
        public Color difficultyStarTintColor { get; init; } = Color.White;
    }
}
