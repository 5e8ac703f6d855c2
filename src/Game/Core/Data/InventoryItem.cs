namespace Figwick.Core;

/// <summary>A stack in the player's inventory.</summary>
public sealed class InventoryItem
{
    public ItemDefinition item;
    public int count;

    public InventoryItem(ItemDefinition item, int count = 1)
    {
        this.item = item;
        this.count = count;
    }

    public InventoryItem(InventoryItemData data) => Init(data);

    /// <summary>The item must be one that this version of the game knows.</summary>
    public void Init(InventoryItemData data)
    {
        item = GameManager.instance.itemDatabase.GetItem(data.itemID)!;
        count = data.count;
    }

    public InventoryItemData GetInventoryItemData() => new(item.uid, count);
}
