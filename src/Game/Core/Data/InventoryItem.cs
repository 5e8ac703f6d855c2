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

    public void Init(InventoryItemData data) => throw new NotSupportedException("comes with the items");

    public InventoryItemData GetInventoryItemData() => throw new NotSupportedException("comes with the items");
}
