namespace Figwick.Save;

// Money, items, accessories and colours. Nothing is ever taken below 0, and nobody is asked before it is taken.
public sealed partial class Player
{
    public void AddCurrency(int amount) => throw new NotSupportedException("comes with the belongings");
    public void AddCurrency(CurrencyType type, int amount) => throw new NotSupportedException("comes with the belongings");
    /// <summary>For coins that the wallet counts itself as they arrive.</summary>
    public void AddCurrencyNoEvent(int amount) => throw new NotSupportedException("comes with the belongings");
    public void RemoveCurrency(int amount) => throw new NotSupportedException("comes with the belongings");
    public void RemoveCurrency(CurrencyType type, int amount) => throw new NotSupportedException("comes with the belongings");
    public void AddRainbowCurrency(int amount) => throw new NotSupportedException("comes with the belongings");
    /// <inheritdoc cref="AddCurrencyNoEvent"/>
    public void AddRainbowCurrencyNoEvent(int amount) => throw new NotSupportedException("comes with the belongings");
    public void RemoveRainbowCurrency(int amount) => throw new NotSupportedException("comes with the belongings");
    public bool HasCurrency(CurrencyType type, int amount) => throw new NotSupportedException("comes with the belongings");

    public void AddCurrencyTickets(int amount) => throw new NotSupportedException("comes with the belongings");
    public void RemoveCurrencyTickets(int amount) => throw new NotSupportedException("comes with the belongings");
    public void AddBattery() => throw new NotSupportedException("comes with the belongings");
    public void RemoveBatteries(int amount) => throw new NotSupportedException("comes with the belongings");

    public void AddItem(ItemDefinition? item, int count = 1) => throw new NotSupportedException("comes with the belongings");
    public void AddItem(int uid, int count) => throw new NotSupportedException("comes with the belongings");
    public void RemoveItem(ItemDefinition? item, int count = 1) => throw new NotSupportedException("comes with the belongings");
    public void RemoveItem(int uid, int count) => throw new NotSupportedException("comes with the belongings");
    public int GetItemCount(int uid) => throw new NotSupportedException("comes with the belongings");
    public bool HasAcquiredItem(ItemDefinition itemDef) => throw new NotSupportedException("comes with the belongings");
    /// <summary>Of exactly that class.</summary>
    public bool HasItemOfType(Type type) => throw new NotSupportedException("comes with the belongings");
    public bool HasItemOfType<T>() where T : ItemDefinition => HasItemOfType(typeof(T));

    public void AddAccessory(int accessoryUID) => throw new NotSupportedException("comes with the belongings");
    public void RemoveAccessory(int accessoryUID) => throw new NotSupportedException("comes with the belongings");
    public void AddToEquippedAccessories(int accessoryUID) => throw new NotSupportedException("comes with the belongings");
    public void RemoveFromEquippedAccessories(int accessoryUID) => throw new NotSupportedException("comes with the belongings");
    public void UnequipAllAccessories() => throw new NotSupportedException("comes with the belongings");
    public bool HasAcquiredAccessory(int accessoryUID) => throw new NotSupportedException("comes with the belongings");
    public bool IsAccessoryEquipped(int accessoryUID) => throw new NotSupportedException("comes with the belongings");

    public void SetRepaintColorPreference(Character character, int colorID) => throw new NotSupportedException("comes with the belongings");
    /// <param name="characterUID">The figure's own uid.</param>
    public int GetRepaintColorPreferenceForCharacterUID(int characterUID) => throw new NotSupportedException("comes with the belongings");
    public void AddToRepaintColorsPurchased(Character character, int colorID) =>
        throw new NotSupportedException("comes with the belongings");
    public bool HasPurchasedRepaintColor(Character character, int colorID) => throw new NotSupportedException("comes with the belongings");
    public void AcquireRepaintSlot(int colorID) => throw new NotSupportedException("comes with the belongings");
    public bool HasAcquiredRepaintSlot(int colorID) => throw new NotSupportedException("comes with the belongings");
    public void AddFreeRepaintSlot(int colorID) => throw new NotSupportedException("comes with the belongings");
    public void SpendFreeRepaintSlot(int colorID) => throw new NotSupportedException("comes with the belongings");
    public bool HasFreeRepaint(int colorID) => throw new NotSupportedException("comes with the belongings");
}
