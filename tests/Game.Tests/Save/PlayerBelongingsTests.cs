/*
 * Checks the rules by which the player's items, coins, accessories and free repaints grow and
 * shrink. Each test works on the Player of its base class, registers definitions of its own where
 * it needs them, and compares both the holdings and the events that were raised.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;

namespace Figwick.Game.Tests.Save;

public sealed class PlayerBelongingsTests : PlayerTest
{
    static IEnumerable<int> Stacks => Player.inventory.Select(stack => stack.count);

    [Fact]
    public void Stacks_fill_up_and_empty_from_the_first()
    {
        // With five to a stack, 12 make 5, 5 and 2. Four more fill the last to 5 and leave 1 for a
        // new stack. Taking 7 uses up the first stack and 2 of the second, so 3, 5 and 1 remain, 9
        // in all.
        ItemDefinition item = AddItem(new ItemDefinition { uid = 9000, stackSize = 5 });
        Player.AddItem(item, 12);
        Assert.Equal([5, 5, 2], Stacks);
        Player.AddItem(9000, 4);
        Assert.Equal([5, 5, 5, 1], Stacks);
        Player.RemoveItem(9000, 7);
        Assert.Equal([3, 5, 1], Stacks);
        Assert.Equal(9, Player.GetItemCount(9000));
    }

    [Fact]
    public void Nothing_is_taken_where_too_little_is_held()
    {
        // The removals below log errors on purpose, which would otherwise fail the test.
        Game.FailsOnErrors = false;
        ModChipDefinition chip = AddItem(new ModChipDefinition { uid = 9000 });
        int changes = 0;
        Player.AddItem(chip, 3);
        Player.InventoryChanged += () => changes++;

        Player.RemoveItem(chip, 4);
        Player.RemoveItem(AddItem(new ItemDefinition { uid = 9001 }));
        Player.RemoveItem(uid: 9002, count: 1);
        Assert.Equal([1, 1, 1], Stacks);
        Assert.Equal(0, changes);
        // Three removals are refused, but only two of them log an error.
        Assert.Equal(2, Log.Lines.Count(line => line.Level == LogLevel.Error));
        // Chips are held and yet no ItemDefinition is found, so the type asked for must be the
        // item's own.
        Assert.True(Player.HasItemOfType<ModChipDefinition>() && !Player.HasItemOfType<ItemDefinition>());
    }

    [Fact]
    public void Each_kind_of_item_is_found_by_itself_and_an_accessory_can_be_lost()
    {
        ItemDefinition trinket = AddItem(new AccessoryItemDefinition { uid = 9000 }), key = AddItem(new QuestItemDefinition { uid = 9001 });
        Player.AddItem(trinket);
        Player.AddItem(key);
        // Single also proves that neither list holds the other kind.
        Assert.Equal((trinket, key), (Player.accessoryItems.Single().item, Player.questItems.Single().item));

        Player.AddAccessory(9000);
        Player.RemoveAccessory(9000);
        Assert.False(Player.HasAcquiredAccessory(9000));
    }

    [Fact]
    public void A_purse_empties_at_most_and_tells_so()
    {
        List<string> told = [];
        Player.CurrencyUpdated += coins => told.Add($"{coins}");
        Player.CurrencyUpdatedType += (type, balance) => told.Add($"{type} {balance}");
        // Leaves exactly 100 coins, whatever the player started with; what this tells is cleared
        // away.
        Player.RemoveCurrency(Player.currency - 100);
        told.Clear();

        Player.RemoveCurrency(CurrencyType.Coins, 30);
        Player.RemoveCurrency(150);
        // These 5 coins arrive untold, and the unknown currency 7 changes and tells nothing. That
        // is why the list ends at 0 although 5 are held.
        Player.AddCurrencyNoEvent(5);
        Player.AddCurrency((CurrencyType)7, 5);
        Assert.Equal(["70", "Coins 70", "0", "Coins 0"], told);
        Assert.True(Player.HasCurrency(CurrencyType.Coins, 5) && !Player.HasCurrency(CurrencyType.Coins, 6));
        Assert.False(Player.HasCurrency((CurrencyType)7, 0));
    }

    [Fact]
    public void Six_accessories_are_worn()
    {
        int changes = 0;
        Player.EquippedAccessoriesChanged += () => changes++;
        // An accessory that isn't owned can't be worn, so this neither sets the trigger nor counts
        // as a change.
        Player.AddToEquippedAccessories(1);
        Assert.False(Player.HasTriggered("ActivateAccessoryTutorial"));

        for (int uid = 1; uid <= 7; uid++)
        {
            Player.AddAccessory(uid);
            Player.AddToEquippedAccessories(uid);
        }
        // The seventh finds no place and raises no event. Taking all off then tells once for each
        // of the six, which makes 12.
        Assert.Equal([1, 2, 3, 4, 5, 6], Player.activeAccessories);
        Assert.Equal(6, changes);
        Player.UnequipAllAccessories();
        Assert.Empty(Player.activeAccessories);
        Assert.Equal(12, changes);
    }

    [Fact]
    public void A_free_repaint_is_spent_but_its_colour_stays_known()
    {
        Player.AddFreeRepaintSlot(7);
        Player.AddFreeRepaintSlot(7);
        Player.SpendFreeRepaintSlot(7);
        Assert.True(Player.HasFreeRepaint(7));
        Player.SpendFreeRepaintSlot(7);
        // Two were given, so this third spending finds nothing left and must do no harm.
        Player.SpendFreeRepaintSlot(7);
        Assert.Empty(Player.freeRepaintSlots);
        Assert.True(Player.HasAcquiredRepaintSlot(7));
    }
}
