namespace Figwick.Core;

public sealed class ItemDatabase : Resource
{
    public List<ItemDefinition> items { get; init; } = [];

    public List<ModChipDefinition> modChips => [.. items.OfType<ModChipDefinition>()];
    public IEnumerable<AccessoryItemDefinition> accessories => items.OfType<AccessoryItemDefinition>();

    public ItemDefinition? GetItem(int uid) => items.Find(item => item.uid == uid);

    /// <summary>One for each uid, in their order; none where nothing has the uid.</summary>
    public List<ItemDefinition?> GetItems(List<int> uids) => uids.ConvertAll(GetItem);

    /// <summary>Only items of exactly that class.</summary>
    public List<T> GetAllItems<T>() where T : ItemDefinition => [.. items.Where(item => item.GetType() == typeof(T)).Cast<T>()];
}
