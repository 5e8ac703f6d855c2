/*
 * Turns experience into levels and levels into rewards. AddXP raises the level, and
 * lastRewardLevel trails behind it until each level's reward is dealt with. DrawRewardChoices
 * finds the next one due; SelectReward records the choice and applies it through ProcessReward.
 * ReplayRewards applies recorded rewards to a figure that is being rebuilt, and _processedRewards
 * keeps one reward from working twice on the same object.
 */
namespace Figwick.Figures;

public sealed partial class Character
{
    /// <summary>Rewards whose effects this object has already.</summary>
    readonly HashSet<int> _processedRewards = [];

    /// <summary>
    /// Setting it raises no event and leaves xp alone; AddXP is what announces a level.
    /// </summary>
    public int level { get; set; }
    /// <summary>Counted from the very start.</summary>
    public int xp { get; set; }

    /// <summary>The level whose reward was chosen last.</summary>
    public int lastRewardLevel { get; private set; } = 1;
    /// <summary>
    /// In the order of choice, which LatestUpgradedStat relies on.
    /// </summary>
    public List<int> selectedRewards { get; private set; } = [];

    // How many upgrades of each stat it has taken.
    public int hitPointsTier { get; private set; }
    public int attackTier { get; private set; }
    public int speedTier { get; private set; }
    public int luckTier { get; private set; }
    public int dodgeTier { get; private set; }

    public bool modChipUnlocked { get; private set; }
    public bool abilityCustomizationUnlocked { get; private set; }

    public bool isMaxLevel => level >= levelTable.maxLevel;
    /// <summary>
    /// A level beyond the table reads the table's last row.
    /// </summary>
    public LevelData currentLevelData => levelTable.GetDataForLevel(Math.Min(level, levelTable.maxLevel))!;

    /// <summary>From 0 to 1; at the highest level it is 1.</summary>
    public float currentLevelProgress
    {
        get
        {
            if (isMaxLevel) return 1;
            LevelData row = currentLevelData;
            // Both bounds count from the very start, as xp does. With a level from 100 to 300, 150
            // xp gives 50 / 200 = 0.25.
            return Math.Clamp((xp - row.xpStart) / (float)(row.xpToNextLevel - row.xpStart), 0, 1);
        }
    }

    public void AddXP(int amount)
    {
        // At the highest level the amount is dropped and GainedXP isn't raised.
        if (isMaxLevel) return;
        xp += amount;
        GainedXP?.Invoke();
        // One gain may cross several levels, so the row is read anew on each pass. If level 1 ends
        // at 100 and level 2 at 250, going from 0 to 300 passes both and raises Leveled twice.
        while (!isMaxLevel && xp >= currentLevelData.xpToNextLevel)
        {
            level++;
            Player.instance.SetLevelTriggers(level);
            Leveled?.Invoke();
        }
    }

    /// <summary>
    /// What the player may choose between for the next level that is due. Levels that have nothing new to give count as taken;
    /// when all are, there is no choice.
    /// </summary>
    public List<LevelUpReward> DrawRewardChoices()
    {
        // Moves lastRewardLevel itself, so levels passed over stay passed. At level 3 with
        // lastRewardLevel 1, row 2 is tried first, then row 3. When there is a choice the counter
        // stays, and asking again concerns the same level.
        for (; lastRewardLevel < level; lastRewardLevel++)
        {
            if (levelTable.GetDataForLevel(lastRewardLevel + 1) is not { } row) continue;
            List<LevelUpReward> choices = LevelUpChoices.Draw(row, LevelUpChoices.StatsExcept(LatestUpgradedStat()), NextUpgrade);
            // SelectReward ignores a reward already taken and wouldn't move the counter, so none
            // may be offered.
            choices.RemoveAll(reward => selectedRewards.Contains(reward.uid));
            if (choices.Count > 0) return choices;
        }
        return [];
    }

    /// <summary>The player's choice, for good.</summary>
    public void SelectReward(LevelUpReward reward)
    {
        if (selectedRewards.Contains(reward.uid)) return;
        selectedRewards.Add(reward.uid);
        ProcessReward(reward);
        // Counted here and not in ProcessReward, because Init loads the tiers from the record and
        // then replays the rewards, which would count them twice.
        if (reward.type == LevelUpRewardType.StatUpgrade) CountTier(reward.statType);
        lastRewardLevel++;
        Log.Info($"lastRewardLevel is now {lastRewardLevel}");
        OnUpdated();
    }

    /// <summary>
    /// Goes from the newest choice back. Rewards that the table doesn't know are passed over, and
    /// null means no upgrade was taken.
    /// </summary>
    CharacterStatType? LatestUpgradedStat()
    {
        for (int i = selectedRewards.Count - 1; i >= 0; i--)
            if (levelTable.GetRewardById(selectedRewards[i]) is { type: LevelUpRewardType.StatUpgrade } upgrade) return upgrade.statType;
        return null;
    }

    LevelUpReward? NextUpgrade(CharacterStatType stat)
    {
        List<LevelUpReward> upgrades = levelTable.GetUpgradeRewards(stat);
        int tier = GetTier(stat);
        // The tier is the index of the next upgrade: after two, upgrades[2] is the third. There is
        // none when the list is used up or the base stat has reached its ceiling.
        return tier < upgrades.Count && GetBaseStatByType(stat) < characterDefinition.GetStatCeiling(stat) ? upgrades[tier] : null;
    }

    /// <summary>
    /// Gives this object the effects of rewards that the figure took earlier. Those that the table no longer knows are passed over.
    /// </summary>
    void ReplayRewards(List<int> rewards)
    {
        // Init can run again on the same object. BecomeNew has then reset the base stats, and
        // without clearing, the rewards would be skipped and their effects lost.
        _processedRewards.Clear();
        foreach (int reward in rewards)
            if (levelTable.GetRewardById(reward) is { } known) ProcessReward(known);
    }

    void ProcessReward(LevelUpReward reward)
    {
        if (!_processedRewards.Add(reward.uid)) return;
        switch (reward.type)
        {
            case LevelUpRewardType.StatUpgrade:
                RaiseBaseStat(reward.statType, reward.statValueInt);
                break;
            case LevelUpRewardType.AbilityUnlock:
                AddLastAbility();
                break;
            case LevelUpRewardType.ModChipUnlock:
                modChipUnlocked = true;
                break;
            case LevelUpRewardType.CustomizationUnlock:
                abilityCustomizationUnlocked = true;
                break;
        }
    }

    void RaiseBaseStat(CharacterStatType type, int amount)
    {
        // The ceiling cuts the gain short: 48 and 5 with a ceiling of 50 gives 50.
        int raised = Math.Min(GetBaseStatByType(type) + amount, characterDefinition.GetStatCeiling(type));
        switch (type)
        {
            case CharacterStatType.HitPoints: baseHitPoints = raised; break;
            case CharacterStatType.Attack: baseAttack = raised; break;
            case CharacterStatType.Speed: baseSpeed = raised; break;
            case CharacterStatType.Luck: baseLuck = raised; break;
            case CharacterStatType.Dodge: baseDodge = raised; break;
        }
    }

    void CountTier(CharacterStatType type)
    {
        switch (type)
        {
            case CharacterStatType.HitPoints: hitPointsTier++; break;
            case CharacterStatType.Attack: attackTier++; break;
            case CharacterStatType.Speed: speedTier++; break;
            case CharacterStatType.Luck: luckTier++; break;
            case CharacterStatType.Dodge: dodgeTier++; break;
            // Leaves before the log line, as no tier was raised.
            default: return;
        }
        Log.Info($"Increased {type} tier level");
    }

    int GetTier(CharacterStatType type) => type switch
    {
        CharacterStatType.HitPoints => hitPointsTier,
        CharacterStatType.Attack => attackTier,
        CharacterStatType.Speed => speedTier,
        CharacterStatType.Luck => luckTier,
        _ => dodgeTier,
    };
}
