namespace Figwick.Figures;

/// <summary>A kind of figure, of which players may own many. What a single figure has of its own is in <see cref="Character"/>.</summary>
public sealed class CharacterDefinition : Resource
{
    [Key] public int uid { get; init; } = -1;
    /// <summary>For logs, and for conditions that name a figure. What the player reads is <see cref="displayName"/>.</summary>
    [Needed, Key] public string characterName { get; init; } = "";
    [Needed] public string characterNameKey { get; init; } = "";
    public string displayName => characterNameKey == "" ? characterName : Texts.Get(characterNameKey, Sheets.Names);
    [Needed] public CharacterClass characterClass { get; init; } = CharacterClass.None;
    public CharacterRarity characterRarity { get; init; }
    public CharacterFaction characterFaction { get; init; }

    public int baseHitPoints { get; init; } = 20;
    public int baseAttack { get; init; } = 5;
    public int baseLuck { get; init; }
    public int baseDodge { get; init; }
    // Ceilings of what is shown, which is a figure's own value plus the offset below.
    public int maxHitPoints { get; init; } = 50;
    public int maxAttack { get; init; } = 20;
    public int maxSpeed { get; init; } = 50;
    public int maxLuck { get; init; } = 30;
    public int maxDodge { get; init; } = 30;
    public int baseHitPointsOffset { get; init; }
    public int baseAttackOffset { get; init; }
    public int baseSpeedOffset { get; init; }
    public int baseLuckOffset { get; init; }
    public int baseDodgeOffset { get; init; }
    public int baseSpeed { get; init; } = 5;

    /// <summary>Counts for completing the collection, and comes up in random picks and rewards.</summary>
    public bool isActive { get; init; } = true;
    public bool canUseInBattle { get; init; }
    /// <summary>Counts for a player only once they own one.</summary>
    public bool isSecret { get; init; }
    public LevelTable levelTable { get; init; }

    [Needed, Key] public int libraryNumber { get; init; }
    [Needed] public string libraryDescriptionKey { get; init; } = "";
    [TagName] public List<string> tags { get; init; } = [];

    public int actionMeterSpeedRating { get; set; } = 5;
    public List<AbilitySlot> abilitySlots { get; init; } = [];

    [Needed] public string portraitSprite { get; init; } = "";

    public Vector3 playerCameraOffsetPosition { get; set; }
    public Vector3 playerCameraOffsetRotation { get; set; }
    public Vector3 playerCameraOffsetPositionZoomedOut { get; set; }
    public Vector3 playerCameraOffsetRotationZoomedOut { get; set; }
    public Vector3 playerFlightCameraOffsetPosition { get; set; }
    public Vector3 playerFlightCameraOffsetRotation { get; set; }
    public Vector3 playerFlightCameraOffsetPositionZoomedOut { get; set; }
    public Vector3 playerFlightCameraOffsetRotationZoomedOut { get; set; }
    public Vector3 enemyCameraOffsetPosition { get; set; }
    public Vector3 enemyCameraOffsetRotation { get; set; }
    public Vector3 enemyCameraOffsetPositionZoomedOut { get; set; }
    public Vector3 enemyCameraOffsetRotationZoomedOut { get; set; }
    public Vector3 enemyFlightCameraOffsetPosition { get; set; }
    public Vector3 enemyFlightCameraOffsetRotation { get; set; }
    public Vector3 enemyFlightCameraOffsetPositionZoomedOut { get; set; }
    public Vector3 enemyFlightCameraOffsetRotationZoomedOut { get; set; }
    public Vector3 topRightPortraitOffset { get; init; }
    public Vector3 bottomLeftPortraitOffset { get; init; }
    public Vector3 tofuBubbleOffsetPosition { get; init; }

    public string battleCharacterPath { get; init; } = "";
    /// <summary>On the second player's side; empty when the same model serves both.</summary>
    public string battleCharacterPathP2 { get; init; } = "";

    [Needed] public string shopFigurePath { get; init; } = "";
    public Vector3 shopFigureScale { get; init; } = Vector3.One;
    public Vector3 shopFigureOffset { get; init; }
    public Vector3 shopFigureRotationOffset { get; init; }
    /// <summary>By level, the first for level 1.</summary>
    public int[] shopFigureCosts { get; init; } = [];
    public int[] shopFigureTicketCosts { get; init; } = [];
    public Color shopStripeColor { get; init; } = Color.White;
    public Color shopTextFaceColor { get; init; } = Color.White;
    public Color shopTextOutlineColor { get; init; } = Color.Black;
    [Needed] public string shopRevealNameSoundPath { get; init; } = "";

    public List<CharacterTransformation> transformations { get; init; } = [];
    public bool is80sFigure { get; set; }
    public bool isVillainFigure { get; set; }
    [Needed] public BattleCharacterSounds? sounds { get; init; }
    public List<RepaintColorSlot> repaintSlots { get; set; } = [];

    readonly List<AbilitySlot> _orderedSlots = [];

    /// <summary>From the lowest place on the action bar to the highest. The same list each time, sorted anew.</summary>
    public List<AbilitySlot> orderedSlots => AbilitySlot.Order(abilitySlots, _orderedSlots);

    public int GetBaseStatByType(CharacterStatType type) => type switch
    {
        CharacterStatType.HitPoints => baseHitPoints,
        CharacterStatType.Attack => baseAttack,
        CharacterStatType.Speed => baseSpeed,
        CharacterStatType.Dodge => baseDodge,
        _ => baseLuck,
    };

    public int GetBaseStatOffsetByType(CharacterStatType type) => type switch
    {
        CharacterStatType.HitPoints => baseHitPointsOffset,
        CharacterStatType.Attack => baseAttackOffset,
        CharacterStatType.Speed => baseSpeedOffset,
        CharacterStatType.Dodge => baseDodgeOffset,
        _ => baseLuckOffset,
    };

    public int GetMaxStatByType(CharacterStatType type) => type switch
    {
        CharacterStatType.HitPoints => maxHitPoints,
        CharacterStatType.Attack => maxAttack,
        CharacterStatType.Speed => maxSpeed,
        CharacterStatType.Dodge => maxDodge,
        _ => maxLuck,
    };

    /// <summary>How far upgrades can raise a figure's own value. What is shown has the offset on top.</summary>
    public int GetStatCeiling(CharacterStatType type) => GetMaxStatByType(type) - GetBaseStatOffsetByType(type);

    public CharacterTransformation? GetCharacterTransformationById(string id) => transformations.Find(form => form.id == id);

    public RepaintColorSlot? GetRepaintColorSlotForID(int id) => repaintSlots.Find(slot => slot.id == id);

    public RepaintColorSlot? GetRandomRepaintSlot(bool rareOnly) => repaintSlots.FindAll(slot => slot.rare || !rareOnly).GetRandomItem();
}
