/*
 * Holds one inventory stack at rest; Player.TakeInventory makes an InventoryItem from it when
 * loading.
 */
namespace Figwick.Save;

public sealed class InventoryItemData
{
    [NameOf(Named.Item)] public int itemID = -1;
    public int count = 1;

    public InventoryItemData() { }

    public InventoryItemData(int itemID, int count)
    {
        this.itemID = itemID;
        this.count = count;
    }
}
