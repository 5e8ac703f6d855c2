namespace Figwick.Figures;

public sealed partial class Character
{
    /// <summary>In their order on the action bar.</summary>
    public List<AbilityData> abilities { get; private set; } = [];
    /// <summary>The order that the player chose; empty for the kind's own.</summary>
    public List<int> abilityUIDs { get; private set; } = [];
    public CharacterTransformation? activeTransformation { get; private set; }

    public List<AbilitySlot> abilitySlots => activeTransformation?.abilitySlots ?? characterDefinition.abilitySlots;

    public void SetNewAbilityOrder(List<AbilityData> newOrder) => throw new NotSupportedException("comes with the abilities of figures");
    public void Transform(string id) => throw new NotSupportedException("comes with the abilities of figures");
    public void ResetTransformation() => throw new NotSupportedException("comes with the abilities of figures");

    public bool IsAbilityShiny(AbilityData ability) => throw new NotSupportedException("comes with the abilities of figures");
    public AbilitySlot? GetAbilitySlot(AbilityData ability) => throw new NotSupportedException("comes with the abilities of figures");
    /// <summary>Of its place in the figure's order, in percent of the bar; -1 for an ability that it lacks.</summary>
    public int GetAbilityPosition(AbilityData ability) => throw new NotSupportedException("comes with the abilities of figures");
}
