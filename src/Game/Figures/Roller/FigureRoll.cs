/*
 * Rolls a figure's stats and rewards by playing through its level-ups in order. A CharacterRoller
 * method creates the roll with its limits and weights, calls RiseTo once, and takes the result
 * with ToCharacterData or WriteTo. At each level, Rise draws choices through LevelUpChoices, with
 * NextUpgrade supplying the stat upgrades; Pick settles on one, and Take applies it to _stats,
 * _tiers and _latest, which shape what the next level can offer.
 */
namespace Figwick.Figures;

/// <summary>A figure that rises level by level, with rewards that the dice pick.</summary>
sealed class FigureRoll(CharacterDefinition kind)
{
    readonly LevelTable _table = kind.levelTable;
    /// <summary>
    /// Indexed by the enum's number, as _tiers is, so CharacterStatType has to count from 0 without
    /// gaps.
    /// </summary>
    readonly int[] _stats = [.. Enum.GetValues<CharacterStatType>().Select(kind.GetBaseStatByType)];
    readonly int[] _tiers = new int[Enum.GetValues<CharacterStatType>().Length];
    readonly List<int> _selectedRewards = [];
    CharacterStatType? _latest;

    /// <summary>Stats rise as far as there are upgrades for them.</summary>
    internal bool IsUnlimited { get; init; }
    /// <summary>Offers no more health from there on.</summary>
    internal int MostHitPoints { get; init; } = kind.GetStatCeiling(CharacterStatType.HitPoints);
    /// <summary>Which stats are more likely to be offered.</summary>
    internal Func<List<CharacterStatType>, int>? DrawStat { get; init; }
    /// <summary>Which of the stats on offer are more likely to be picked.</summary>
    internal StatWeights? PickWeights { get; init; }

    internal FigureRoll RiseTo(int level)
    {
        // Level 1 means base stats and no reward, so a level of 1 or less changes nothing. A
        // second call would start at 2 again.
        for (int next = 2; next <= level; next++) Rise(next);
        return this;
    }

    /// <summary>
    /// The level is stored as given, even where RiseTo went by another number. The record gets the
    /// roll's own list of rewards, not a copy.
    /// </summary>
    internal CharacterData ToCharacterData(int uid, int characterUID, int level) => new()
    {
        uid = uid,
        characterUID = characterUID,
        level = level,
        lastRewardLevel = level,
        selectedRewards = _selectedRewards,
        hitPoints = _stats[(int)CharacterStatType.HitPoints],
        attack = _stats[(int)CharacterStatType.Attack],
        speed = _stats[(int)CharacterStatType.Speed],
        luck = _stats[(int)CharacterStatType.Luck],
        dodge = _stats[(int)CharacterStatType.Dodge],
        hitPointsTier = _tiers[(int)CharacterStatType.HitPoints],
        attackTier = _tiers[(int)CharacterStatType.Attack],
        speedTier = _tiers[(int)CharacterStatType.Speed],
        luckTier = _tiers[(int)CharacterStatType.Luck],
        dodgeTier = _tiers[(int)CharacterStatType.Dodge],
    };

    internal void WriteTo(TournamentRoundFigureData figureData)
    {
        figureData.selectedRewards = _selectedRewards;
        figureData.abilityUIDs = [];
        figureData.hitPoints = _stats[(int)CharacterStatType.HitPoints];
        figureData.attack = _stats[(int)CharacterStatType.Attack];
        figureData.speed = _stats[(int)CharacterStatType.Speed];
        figureData.luck = _stats[(int)CharacterStatType.Luck];
        figureData.dodge = _stats[(int)CharacterStatType.Dodge];
    }

    void Rise(int level)
    {
        // Levels above the highest reuse its row: with a maximum of 10 and a target of 13, levels
        // 11 to 13 draw from row 10.
        LevelData row = _table.GetDataForLevel(Math.Min(level, _table.maxLevel))!;
        List<CharacterStatType> stats = LevelUpChoices.StatsExcept(IsUnlimited ? null : _latest);
        List<LevelUpReward> choices = LevelUpChoices.Draw(row, stats, NextUpgrade, DrawStat);
        if (choices.Count == 0) Log.Info($"No rewards add for Level {level}");
        else Take(Pick(choices, row));
    }

    LevelUpReward? NextUpgrade(CharacterStatType stat)
    {
        List<LevelUpReward> upgrades = _table.GetUpgradeRewards(stat);
        int tier = _tiers[(int)stat];
        // The tier counts the upgrades taken and is also the index of the next: after two,
        // upgrades[2] is due. Null means that the stat has nothing to offer.
        if (stat == _latest || tier >= upgrades.Count) return null;
        int ceiling = stat == CharacterStatType.HitPoints ? MostHitPoints : kind.GetStatCeiling(stat);
        return IsUnlimited || _stats[(int)stat] < ceiling ? upgrades[tier] : null;
    }

    LevelUpReward Pick(List<LevelUpReward> choices, LevelData row)
    {
        // Weights count when the choices are all stat upgrades, on a row with fillWithStats.
        // Otherwise, or if PickByWeight finds none, GetRandomItem decides.
        if (PickWeights is not { } weights || !row.fillWithStats || choices.Exists(one => one.type != LevelUpRewardType.StatUpgrade))
            return choices.GetRandomItem()!;
        return choices.PickByWeight(one => weights.GetWeight(one.statType)) ?? choices.GetRandomItem()!;
    }

    void Take(LevelUpReward reward)
    {
        _selectedRewards.Add(reward.uid);
        if (reward.type != LevelUpRewardType.StatUpgrade) return;
        int stat = (int)reward.statType;
        _stats[stat] += reward.statValueInt;
        // An upgrade may overshoot: 9 plus 3 under a ceiling of 10 ends at 10, and the tier still
        // goes up by one.
        if (!IsUnlimited) _stats[stat] = Math.Min(_stats[stat], kind.GetStatCeiling(reward.statType));
        _tiers[stat]++;
        _latest = reward.statType;
    }
}
