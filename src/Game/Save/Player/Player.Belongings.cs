/*
 * Changes the player's balances, item stacks, accessories and repaints, and calls the matching
 * update method or event once the new state is in place. Items lie in stacks of limited size,
 * which AddItem fills and RemoveItem empties, both finding them through StacksOf. Accessories and
 * repaint colours are lists of uids or ids that AddOnce keeps free of duplicates, and an accessory
 * has to be owned before it can be equipped. Free repaints are counted per colour, and an entry
 * exists only while some are left.
 */
namespace Figwick.Save;

// Money, items, accessories and colours. Callers ask first whether there is enough money: taking too much only leaves 0.
public sealed partial class Player
{
    public void AddCurrency(int amount)
    {
        AddCurrencyNoEvent(amount);
        OnCurrencyUpdated();
    }

    /// <summary>
    /// A type that is neither of the two changes nothing, here and in RemoveCurrency; HasCurrency
    /// answers false for it.
    /// </summary>
    public void AddCurrency(CurrencyType type, int amount)
    {
        if (type == CurrencyType.Coins) AddCurrency(amount);
        else if (type == CurrencyType.RainbowCoins) AddRainbowCurrency(amount);
    }

    /// <summary>For coins that the wallet counts itself as they arrive.</summary>
    public void AddCurrencyNoEvent(int amount) => currency += amount;

    public void RemoveCurrency(int amount)
    {
        currency = Math.Max(currency - amount, 0);
        OnCurrencyUpdated();
    }

    public void RemoveCurrency(CurrencyType type, int amount)
    {
        if (type == CurrencyType.Coins) RemoveCurrency(amount);
        else if (type == CurrencyType.RainbowCoins) RemoveRainbowCurrency(amount);
    }

    public void AddRainbowCurrency(int amount)
    {
        AddRainbowCurrencyNoEvent(amount);
        OnRainbowCurrencyUpdated();
    }

    /// <inheritdoc cref="AddCurrencyNoEvent"/>
    public void AddRainbowCurrencyNoEvent(int amount) => rainbowCurrency += amount;

    public void RemoveRainbowCurrency(int amount)
    {
        rainbowCurrency = Math.Max(rainbowCurrency - amount, 0);
        OnRainbowCurrencyUpdated();
    }

    /// <summary>
    /// The exact amount is enough: 50 coins cover a price of 50.
    /// </summary>
    public bool HasCurrency(CurrencyType type, int amount) => type switch
    {
        CurrencyType.Coins => currency >= amount,
        CurrencyType.RainbowCoins => rainbowCurrency >= amount,
        _ => false,
    };

    /// <summary>
    /// Tickets change without any update call, so nothing here announces the new number.
    /// </summary>
    public void AddCurrencyTickets(int amount) => currencyTickets += amount;
    public void RemoveCurrencyTickets(int amount) => currencyTickets = Math.Max(currencyTickets - amount, 0);

    /// <summary>
    /// Listeners get the new total, not the difference; the same holds for RemoveBatteries.
    /// </summary>
    public void AddBattery()
    {
        batteries++;
        BatteriesAdded?.Invoke(batteries);
    }

    public void RemoveBatteries(int amount)
    {
        batteries = Math.Max(batteries - amount, 0);
        BatteriesRemoved?.Invoke(batteries);
    }

    /// <summary>
    /// Tops up existing stacks before opening new ones. With a stackSize of 10 and one stack of 7,
    /// adding 15 puts 3 into that stack and then opens stacks of 10 and 2.
    /// </summary>
    public void AddItem(ItemDefinition? item, int count = 1)
    {
        if (item is null || count < 1) return;
        int left = count;
        foreach (InventoryItem stack in StacksOf(item))
        {
            // The lower bound of 0 keeps a stack that is already over its limit from giving a
            // negative amount, which would shrink it.
            int added = Math.Clamp(item.stackSize - stack.count, 0, left);
            stack.count += added;
            left -= added;
        }
        // Relies on a stackSize of at least 1, since left has to fall with each turn for the loop
        // to end.
        for (; left > 0; left -= item.stackSize) inventory.Add(new(item, Math.Min(left, item.stackSize)));

        if (item is ModChipDefinition) SetTrigger("ModChipRecieved");
        if (item is AccessoryItemDefinition) SetTrigger("ActivateAccessoryTutorial");
        OnInventoryChanged();
    }

    public void AddItem(int uid, int count) => AddItem(GameManager.instance.itemDatabase.GetItem(uid), count);

    /// <summary>
    /// Takes the whole count or nothing: the total over all stacks is checked before the first one
    /// is touched, so a refusal leaves the inventory as it was.
    /// </summary>
    public void RemoveItem(ItemDefinition? item, int count = 1)
    {
        if (item is null || count < 1) return;
        List<InventoryItem> stacks = StacksOf(item);
        if (stacks.Count == 0)
        {
            Log.Error("There are no instances of this item in the player's inventory to remove");
            return;
        }
        if (stacks.Sum(stack => stack.count) < count)
        {
            Log.Error(item.stackSize == 1
                ? "The player doesn't have the sufficient number of items that need to be removed"
                : "The player doesn't have enough to remove");
            return;
        }
        // StacksOf returned a list of its own, so an emptied stack can leave the inventory during
        // the loop. Removing 6 from stacks of 4 and 10 drops the first and leaves 8 in the second.
        foreach (InventoryItem stack in stacks)
        {
            int removed = Math.Min(stack.count, count);
            stack.count -= removed;
            count -= removed;
            if (stack.count == 0) inventory.Remove(stack);
        }
        OnInventoryChanged();
    }

    public void RemoveItem(int uid, int count) => RemoveItem(GameManager.instance.itemDatabase.GetItem(uid), count);
    /// <summary>
    /// Compares uids and adds up all stacks, giving 0 if there are none.
    /// </summary>
    public int GetItemCount(int uid) => inventory.Where(stack => stack.item.uid == uid).Sum(stack => stack.count);
    public bool HasAcquiredItem(ItemDefinition itemDef) => inventory.Exists(stack => stack.item == itemDef);
    /// <summary>Of exactly that class.</summary>
    public bool HasItemOfType(Type type) => inventory.Exists(stack => stack.item.GetType() == type);
    public bool HasItemOfType<T>() where T : ItemDefinition => HasItemOfType(typeof(T));

    List<InventoryItem> StacksOf(ItemDefinition item) => inventory.FindAll(stack => stack.item == item);

    public void AddAccessory(int accessoryUID) => AddOnce(accessories, accessoryUID);
    public void RemoveAccessory(int accessoryUID) => accessories.Remove(accessoryUID);

    public void AddToEquippedAccessories(int accessoryUID)
    {
        if (!HasAcquiredAccessory(accessoryUID) || IsAccessoryEquipped(accessoryUID)) return;
        // Set before the limit is checked, so an owned accessory that finds no free place still
        // sets the trigger.
        SetTrigger("ActivateAccessoryTutorial");
        if (activeAccessories.Count >= MostAccessories) return;
        activeAccessories.Add(accessoryUID);
        OnAccessoriesChanged();
    }

    public void RemoveFromEquippedAccessories(int accessoryUID)
    {
        // Only an accessory that was really equipped leads to an update.
        if (activeAccessories.Remove(accessoryUID)) OnAccessoriesChanged();
    }

    public void UnequipAllAccessories()
    {
        // Walks a copy, because each call removes from activeAccessories, and changing a list
        // while enumerating it throws.
        foreach (int uid in activeAccessories.ToArray()) RemoveFromEquippedAccessories(uid);
    }

    public bool HasAcquiredAccessory(int accessoryUID) => accessories.Contains(accessoryUID);
    public bool IsAccessoryEquipped(int accessoryUID) => activeAccessories.Contains(accessoryUID);

    public void SetRepaintColorPreference(Character character, int colorID) => character.SetRepaintColorID(colorID);
    /// <param name="characterUID">The figure's own uid.</param>
    public int GetRepaintColorPreferenceForCharacterUID(int characterUID) => GetCharacter(characterUID)?.repaintColorID ?? 0;

    /// <summary>
    /// Records the colour twice, for this figure and in the player's own list of acquired slots.
    /// Repeating it adds nothing, which lets UnlockAllRepaints run over colours that are already
    /// there.
    /// </summary>
    public void AddToRepaintColorsPurchased(Character character, int colorID)
    {
        AddOnce(character.repaintColorsUnlocked, colorID);
        AcquireRepaintSlot(colorID);
    }

    /// <summary>For developers.</summary>
    public void UnlockAllRepaints()
    {
        foreach (Character figure in characters)
            foreach (RepaintColorSlot slot in figure.characterDefinition.repaintSlots) AddToRepaintColorsPurchased(figure, slot.id);
    }

    public bool HasPurchasedRepaintColor(Character character, int colorID) => character.repaintColorsUnlocked.Contains(colorID);
    public void AcquireRepaintSlot(int colorID) => AddOnce(repaintSlotsAcquired, colorID);
    public bool HasAcquiredRepaintSlot(int colorID) => repaintSlotsAcquired.Contains(colorID);

    /// <summary>
    /// The colour also counts as acquired, and stays so after the free repaint is spent.
    /// </summary>
    public void AddFreeRepaintSlot(int colorID)
    {
        AcquireRepaintSlot(colorID);
        if (GetFreeRepaintSlot(colorID) is { } slot) slot.count++;
        else freeRepaintSlots.Add(new(colorID, 1));
        FreeRepaintSlotAdded?.Invoke(colorID);
    }

    public void SpendFreeRepaintSlot(int colorID)
    {
        if (GetFreeRepaintSlot(colorID) is not { } slot) return;
        slot.count--;
        // An entry has to go at 0, because HasFreeRepaint asks only whether one exists. After two
        // additions the first spending leaves a count of 1, and the second removes the entry.
        if (slot.count < 1) freeRepaintSlots.Remove(slot);
        FreeRepaintSlotSpent?.Invoke(colorID);
    }

    public bool HasFreeRepaint(int colorID) => GetFreeRepaintSlot(colorID) is not null;

    FreeRepaintSlot? GetFreeRepaintSlot(int colorID) => freeRepaintSlots.Find(slot => slot.repaintID == colorID);

    static void AddOnce<T>(List<T> list, T value)
    {
        if (!list.Contains(value)) list.Add(value);
    }
}
