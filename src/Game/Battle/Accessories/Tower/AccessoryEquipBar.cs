/*
 * Mirrors the player's equipped accessories in a row of slots and reports a clicked one through
 * AccessorySelected. Init subscribes FillSlots to the player's changes and also calls it once, so
 * the slots are right before the first change.
 */
namespace Figwick.Battle;

/// <summary>The accessories that the player takes to battles, at the foot of the tower's pages about them.</summary>
public sealed class AccessoryEquipBar : Component
{
    Player? _player;

    public List<AccessorySlot> accessorySlots = [];
    public SpriteRenderer backgroundSprite;

    public event Action<AccessoryItemDefinition>? AccessorySelected;

    public void Init(Player player)
    {
        _player?.EquippedAccessoriesChanged -= FillSlots;
        _player = player;
        player.EquippedAccessoriesChanged += FillSlots;
        FillSlots();
    }

    public void SetGrayedOut(bool grayedOut)
    {
        backgroundSprite.Color = VYGColors.OfControl(!grayedOut);
        foreach (AccessorySlot slot in accessorySlots) slot.SetGrayedOut(grayedOut);
    }

    protected override void OnCreated()
    {
        foreach (AccessorySlot slot in accessorySlots) slot.uiItem.Clicked += _ => HandleSlotClicked(slot);
    }

    protected override void OnDestroyed() => _player?.EquippedAccessoriesChanged -= FillSlots;

    void HandleSlotClicked(AccessorySlot slot)
    {
        // A click on an empty slot raises nothing, nor does one whose pointer has strayed.
        if (slot.accessoryItemDefinition is { } accessory && !Pointer.HasStrayed) AccessorySelected?.Invoke(accessory);
    }

    void FillSlots()
    {
        List<ItemDefinition?> equipped = GameManager.instance.itemDatabase.GetItems(_player!.activeAccessories);
        // Slots beyond the equipped accessories get null: with two items and three slots, the slot
        // at index 2 is given none.
        for (int i = 0; i < accessorySlots.Count; i++) accessorySlots[i].Init(equipped.ElementAtOrDefault(i) as AccessoryItemDefinition);
    }
}
