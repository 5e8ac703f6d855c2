namespace Figwick.Figures;

/// <summary>Another form that a figure can take until the battle ends.</summary>
public sealed class CharacterTransformation
{
    public string id { get; init; } = "";
    public string name { get; init; } = "";
    public string portraitSprite { get; init; } = "";
    public int actionMeterSpeedRating { get; set; } = 5;
    public List<AbilitySlot> abilitySlots { get; init; } = [];
    public BattleCharacterOffsets battleOffsets { get; init; } = new();
    public string battleCharacterPath { get; init; } = "";
    /// <summary>On the second player's side; empty when the same model serves both.</summary>
    public string battleCharacterPathP2 { get; init; } = "";

    readonly List<AbilitySlot> _orderedSlots = [];

    /// <inheritdoc cref="CharacterDefinition.orderedSlots"/>
    public List<AbilitySlot> orderedSlots => AbilitySlot.Order(abilitySlots, _orderedSlots);
}
