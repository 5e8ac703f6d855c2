namespace Figwick.Core;

/// <summary>Something that fits into the player's inventory: the base of chips, accessories and quest items.</summary>
public class ItemDefinition : Resource
{
    /// <summary>Unique among all items, whatever their class.</summary>
    [Key] public int uid { get; init; } = -1;
    [Needed, Key] public string itemName { get; init; } = "";
    [Needed] public string itemNameKey { get; init; } = "";
    public string displayName => Texts.Get(itemNameKey, Sheets.Abilities);
    [Needed] public string itemDescriptionKey { get; init; } = "";
    /// <summary>The most that one stack of the inventory holds.</summary>
    public int stackSize { get; init; } = 1;
    public string iconSprite { get; init; } = "";
}
