/*
 * Spins a wheel of rule icons and applies the rule it ends on. ActivateChallengeRoulette fills the
 * wheel through OfferRules and starts Spin, which waits for a tap, stops the wheel and passes the
 * rule to Choose. Choose hands the rule to ChallengeModeManager, sets the battle's rewards and
 * records the pick. The saved wheel count links the two ends: OfferRules advances it and Choose
 * stores it with the rule, so the offer must be made first.
 */
namespace Figwick.Modes;

/// <summary>The wheel that picks the rule of a battle. It remembers its picks in the save, so that no rule comes twice running.</summary>
public sealed class ChallengeRoulette : Component
{
    const string CountKey = "CHALLENGE_ROULETTE_COUNT", ChosenAtKey = "CHALLENGE_ROULETTE_ID_", LoopId = "roulette";
    const int HighestCount = int.MaxValue - 10;
    const float LeastSpinTime = 1, ShortestRunOut = 0.1f, LongestRunOut = 0.3f, SettleTime = 0.1f;

    /// <summary>These come only when they are forced.</summary>
    static readonly ChallengeModeType[] ignoreTypes = [ChallengeModeType.KeepItClassy];

    public ChallengeModePreBattle challengeModePreBattle;
    public ToolkitSpriteRoulette rouletteSprite;
    public Label challengeNameHeader;
    public Label challengeDescription;

    public bool isSpinning { get; private set; }

    static ChallengeModeDatabase Database => GameManager.instance.challengeModeDatabase;

    /// <summary>Counts one more wheel, and tells which rules it may stop on.</summary>
    public static List<ChallengeModeDefinition> OfferRules(ChallengeModeDatabase database)
    {
        // Restarts at 0 once the limit is reached, so adding 1 can't overflow.
        int last = SaveUtility.GetInt(CountKey), count = last >= HighestCount ? 0 : last + 1;
        SaveUtility.SetInt(CountKey, count);
        List<ChallengeModeDefinition> available =
            database.items.FindAll(rule => rule.isAvailable && !ignoreTypes.Contains(rule.challengeModeType));
        List<ChallengeModeDefinition> rested = available.FindAll(rule => HasRested(rule, count));
        // If every available rule is still resting, all of them are offered rather than an empty
        // wheel.
        return rested.Count > 0 ? rested : available;
    }

    /// <summary>
    /// The wheel knows only sprite names, so the icon's name serves as the key; of rules sharing
    /// one, the first in the list is returned.
    /// </summary>
    public static ChallengeModeDefinition? GetChallengeModeDefinition(string spriteName) =>
        Database.items.Find(rule => rule.icon.Name == spriteName);

    public void ActivateChallengeRoulette()
    {
        challengeNameHeader.Text = challengeDescription.Text = "";
        BuildRouletteSprites();
        if (PreBattleController.battleDefinition is not null) StartRoutine(Spin());
    }

    protected override void OnDisabled()
    {
        if (isSpinning) WXAudioManager.instance?.StopById(LoopId);
    }

    /// <summary>
    /// With a gap of 1, a rule picked at count 7 is refused at 8 (1 &gt; 1 fails) and allowed at 9.
    /// A gap of 0 lets it return on the next wheel. When the count restarts at 0, the difference to
    /// a pick stored under a higher count is negative, so the last condition admits rules with a
    /// gap below 2.
    /// </summary>
    static bool HasRested(ChallengeModeDefinition rule, int count) =>
        !SaveUtility.HasKey(ChosenAtKey + rule.uid)
        || count - SaveUtility.GetInt(ChosenAtKey + rule.uid) > rule.minChallengesBetween
        || count == 0 && rule.minChallengesBetween < 2;

    void BuildRouletteSprites() => rouletteSprite.spriteNames = OfferRules(Database).ConvertAll(rule => rule.icon.Name);

    IEnumerator<Wait> Spin()
    {
        // May change testMode, so it has to run before the forced rule is looked up below.
        RedrawRuleOfRound();
        isSpinning = true;
        rouletteSprite.StartRoulette();
        yield return Wait.Seconds(LeastSpinTime);
        WXAudioManager.instance?.PlayClipFromResources(
            "Audio/SFX/sfx_battle_tofu_rouletteloop", WXAudioManager.SFX_GROUP, LoopId, loop: true);
        // WaitForTap forgets earlier taps, so one made during the first second doesn't stop the
        // wheel.
        yield return challengeModePreBattle.WaitForTap();
        yield return Wait.Seconds(Random.Range(ShortestRunOut, LongestRunOut));

        rouletteSprite.StopRoulette();
        WXAudioManager.instance?.StopById(LoopId);
        // The player may have been called away meanwhile.
        if (PreBattleController.battleDefinition is not { } battle) yield break;
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_tofu_roulettestop");
        // In test mode the rule found for testMode wins over the icon on which the wheel stopped.
        ChallengeModeDefinition? forced = ChallengeModeManager.useTestMode ? Database.GetItem(ChallengeModeManager.testMode) : null;
        Choose(forced ?? GetChallengeModeDefinition(rouletteSprite.sprite!.SpriteName)!, battle);
        yield return Wait.Seconds(SettleTime);
        isSpinning = false;
    }

    /// <summary>A round of a tournament that lists several rules ends on one of them, whatever the wheel shows.</summary>
    static void RedrawRuleOfRound()
    {
        bool isForcedRound =
            ChallengeModeManager.useTestMode && ChallengeModeManager.isNonKVChallenge && TournamentTracker.isTournamentActive;
        // A missing list, or one with fewer than two rules, leaves testMode as it is.
        if (!isForcedRound || TournamentTracker.currentRound.challengesIncluded is not { Count: > 1 } uids) return;
        if (Database.GetItems(uids).GetRandomItem() is { } rule) ChallengeModeManager.testMode = rule.challengeModeType;
    }

    void Choose(ChallengeModeDefinition rule, BattleDefinition battle)
    {
        // Comes first, because the values read next belong to the manager's current rule.
        ChallengeModeManager.ChooseRule(rule);
        ChallengeModeValues values = ChallengeModeManager.currentModeValues!;
        battle.coinReward = values.battleCoinReward;
        battle.xpReward = values.xpReward;
        // The count is still the one OfferRules set for this wheel; HasRested measures the gap
        // from it.
        SaveUtility.SetInt(ChosenAtKey + rule.uid, SaveUtility.GetInt(CountKey));
        // A forced rule may differ from the icon the wheel stopped on, so the icon is replaced.
        rouletteSprite.sprite!.Sprite = rule.icon;
        challengeNameHeader.Key = rule.challengeModeNameKey;
        challengeDescription.Key = rule.challengeModeDescriptionKey;
        challengeModePreBattle.ShowChosenRule(rule, battle);
    }
}
