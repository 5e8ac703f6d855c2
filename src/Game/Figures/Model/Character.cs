using System.Runtime.Serialization;

namespace Figwick.Figures;

/// <summary>
/// One figure: the player's own, an opponent's, or one sent by another player. Its stats, levels, abilities and life in battle
/// each have a file of their own.
/// </summary>
public sealed partial class Character
{
    internal const int MaxShinyRank = 3;
    // The levels from which on it can become shiny, wear a chip, and have its abilities in another order.
    internal const int EnhancementLevel = 5, ModChipLevel = 5, CustomizationLevel = 10;

    // The level and chip of the figure's record. The tables may not know them any more, and they are saved again as they were.
    int _recordedLevel, _recordedChipUID = -1;

    /// <summary>Its own number, not its kind's.</summary>
    public int uid { get; set; }
    public CharacterDefinition characterDefinition { get; private set; }
    public LevelTable levelTable { get; private set; }

    public bool isFavorite { get; set => Change(ref field, value); }
    /// <summary>Until then it counts as new.</summary>
    public bool isViewed { get; set => Change(ref field, value); }

    /// <summary>0 for the kind's own colours.</summary>
    public int repaintColorID { get; set => Change(ref field, value); }
    public List<int> repaintColorsUnlocked { get; private set; } = [];

    /// <summary>From 0 to 3. Each rank makes one more ability shiny.</summary>
    public int shinyRank
    {
        get;
        set
        {
            field = value;
            OnUpdated();
        }
    }

    public int shinyPoints
    {
        get;
        set
        {
            field = value;
            OnUpdated();
        }
    }

    public ModChipDefinition? modChip { get; private set; }
    public CharacterModChipSlot modChipSlot { get; }

    public Character(int uid)
    {
        this.uid = uid;
        modChipSlot = new(this);
    }

    /// <summary>A figure from its saved record.</summary>
    public Character(CharacterData? data) : this(0)
    {
        if (data is not null) Init(data);
    }

    /// <summary>A new figure, as it leaves its box.</summary>
    public Character(int uid, CharacterDefinition definition) : this(uid)
    {
        BecomeNew(definition);
        SetLevel(1);
        _hitPoints = maxHitPoints;
    }

    /// <summary>A figure that the other player sent.</summary>
    /// <exception cref="SerializationException">There can be no such figure.</exception>
    public Character(int uid, PV2NetFigureData figureData) : this(uid)
    {
        if (!figureData.IsPossible()) throw new SerializationException($"No figure of kind {figureData.uid} can be like the one received");

        BecomeNew(FindKind(figureData.uid));
        level = figureData.level;
        shinyRank = figureData.shinyRank;
        repaintColorID = figureData.repaintUid;
        ReplayRewards(figureData.selectedRewards);
        TakeAbilityOrder(figureData.abilityUIDs);
        if (modChipUnlocked) WearChip(figureData.modChipUid);
        _hitPoints = maxHitPoints;
    }

    /// <summary>An opponent's figure, as authored.</summary>
    public Character(int uid, TournamentRoundFigureData figureData) : this(uid)
    {
        BecomeNew(FindKind(figureData.characterUID));
        SetLevel(figureData.level);
        shinyRank = figureData.shinyRank;
        repaintColorID = figureData.repaintUID;
        // All other rewards are part of its stats already.
        if (figureData.selectedRewards?.Exists(reward => levelTable.GetRewardById(reward)?.type == LevelUpRewardType.AbilityUnlock) == true)
            AddLastAbility();
        TakeAbilityOrder(figureData.abilityUIDs);
        baseHitPoints = figureData.hitPoints;
        baseAttack = figureData.attack;
        baseSpeed = figureData.speed;
        baseLuck = figureData.luck;
        baseDodge = figureData.dodge;
        // Whatever health its chip adds is filled up when the battle begins.
        _hitPoints = maxHitPoints;
        WearChip(figureData.modChipUID);
    }

    public void Init(CharacterData data)
    {
        uid = data.uid;
        BecomeNew(FindKind(data.characterUID));
        SetLevel(data.level);
        _recordedLevel = data.level;
        // A figure whose experience doesn't fit its level begins that level anew.
        LevelData row = currentLevelData;
        if (data.level > levelTable.maxLevel || data.xp >= row.xpStart && data.xp < row.xpToNextLevel) xp = data.xp;
        repaintColorID = data.repaintColorID;
        repaintColorsUnlocked = [.. data.repaintColorsUnlocked ?? []];
        shinyPoints = data.shinyPoints;
        shinyRank = data.shinyRank;
        isFavorite = data.isFavorite;
        isViewed = data.isViewed;

        lastRewardLevel = data.lastRewardLevel;
        selectedRewards = [.. data.selectedRewards ?? []];
        hitPointsTier = data.hitPointsTier;
        attackTier = data.attackTier;
        speedTier = data.speedTier;
        luckTier = data.luckTier;
        dodgeTier = data.dodgeTier;
        ReplayRewards(selectedRewards);
        TakeAbilityOrder(data.abilityUIDs);
        _recordedChipUID = data.modChipUID;
        if (modChipUnlocked) WearChip(data.modChipUID);

        // Speed only ever comes from the rewards.
        if (data.hitPoints >= 0) baseHitPoints = data.hitPoints;
        if (data.attack >= 0) baseAttack = data.attack;
        if (data.luck >= 0) baseLuck = data.luck;
        if (data.dodge >= 0) baseDodge = data.dodge;
        _hitPoints = maxHitPoints;
        _isDefeated = false;
    }

    /// <summary>What a save keeps of it.</summary>
    public CharacterData GetCharacterData() => new()
    {
        uid = uid,
        characterUID = characterDefinition.uid,
        level = isMaxLevel ? Math.Max(level, _recordedLevel) : level,
        xp = xp,
        shinyPoints = shinyPoints,
        shinyRank = shinyRank,
        isFavorite = isFavorite,
        isViewed = isViewed,
        abilityUIDs = [.. abilityUIDs],
        lastRewardLevel = lastRewardLevel,
        selectedRewards = [.. selectedRewards],
        hitPointsTier = hitPointsTier,
        attackTier = attackTier,
        speedTier = speedTier,
        luckTier = luckTier,
        dodgeTier = dodgeTier,
        repaintColorsUnlocked = [.. repaintColorsUnlocked],
        repaintColorID = repaintColorID,
        modChipUID = modChip?.uid ?? _recordedChipUID,
    };

    /// <summary>Does nothing until a level's reward has unlocked chips.</summary>
    public void EquipModChip(ModChipDefinition? modChipDef)
    {
        if (modChipDef is null || !modChipUnlocked) return;
        modChip = modChipDef;
        modChipSlot.Insert(modChipDef);
        OnUpdated();
        ModChipEquipped?.Invoke(modChipDef);
    }

    public void SetRepaintColorID(int id) => repaintColorID = id;

    static CharacterDefinition FindKind(int kindUID) => GameManager.instance.characterDatabase.GetCharacter(kindUID)
        ?? throw new ArgumentException($"There is no kind of figure with the uid {kindUID}");

    void BecomeNew(CharacterDefinition kind)
    {
        characterDefinition = kind;
        levelTable = kind.levelTable;
        abilities = FirstAbilitiesOf(kind);
        baseHitPoints = kind.baseHitPoints;
        baseAttack = kind.baseAttack;
        baseSpeed = kind.baseSpeed;
        baseLuck = kind.baseLuck;
        baseDodge = kind.baseDodge;
    }

    /// <summary>A level that the table doesn't reach plays as its last one.</summary>
    void SetLevel(int newLevel)
    {
        level = Math.Clamp(newLevel, 1, levelTable.maxLevel);
        xp = currentLevelData.xpStart;
    }

    void WearChip(int itemUID)
    {
        modChip = itemUID < 0 ? null : GameManager.instance.itemDatabase.GetItem(itemUID) as ModChipDefinition;
        modChipSlot.Insert(modChip);
    }

    void Change<T>(ref T held, T value)
    {
        if (EqualityComparer<T>.Default.Equals(held, value)) return;
        held = value;
        OnUpdated();
    }
}
