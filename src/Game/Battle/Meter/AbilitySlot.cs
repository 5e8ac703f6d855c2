namespace Figwick.Battle;

/// <summary>An ability and its place on the action bar.</summary>
public sealed class AbilitySlot
{
    /// <summary>In percent of the bar.</summary>
    public int position { get; init; }
    [NameOf(Named.Ability)] public int abilityId { get; init; } = -1;

    /// <summary>Fills a list that its owner keeps with the same slots, the lowest place first.</summary>
    internal static List<AbilitySlot> Order(List<AbilitySlot> slots, List<AbilitySlot> ordered)
    {
        ordered.Clear();
        ordered.AddRange(slots);
        ordered.Sort((a, b) => a.position.CompareTo(b.position));
        return ordered;
    }
}
