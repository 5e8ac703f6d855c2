/*
 * Opens the party's bar in the city and checks when it and its info box appear, change and close.
 * Most tests start with Open, which enters the city and lifts the lid. A tap on a slot then shows
 * or hides the box for that figure, and smaller boxes inside it explain an ability or the class.
 * Taps elsewhere close the innermost thing first, so the order of taps matters. Pauses between
 * taps on the same slot keep them from counting as a double click.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.City;

namespace Figwick.Game.Tests.Collection;

/// <summary>The party's bar in the city, and its info box.</summary>
public sealed class SquadBarTests : CityTest
{
    static MySquad Bar => GameUI.instance!.mySquad;
    static CharacterInfoBox Box => Bar.characterInfoBox!;

    [Fact]
    public void A_double_click_opens_it_and_leaves_it_open()
    {
        Enter();
        Game.Tap("Tab_Button");
        // Stands for the second half of the double click. It comes right after the first tap and
        // must not close the bar again, while a tap 0.3 seconds later does.
        Bar.ToggleShowHide();
        Game.Run(0.3f);
        Assert.True(Bar.isOpen);
        Game.Tap("Tab_Button");
        Assert.False(Bar.isOpen);
    }

    [Fact]
    public void Three_taps_on_a_slot_show_hide_and_show_the_box_and_another_button_closes_all()
    {
        Open();
        foreach (bool isShown in new[] { true, false, true })
        {
            Game.Tap("Party1");
            Assert.Equal(isShown, Box.Object.IsActive);
            // Without a pause the next tap would be the second half of a double click.
            Game.Run(0.5f);
        }
        // The box's left edge, worked out from its centre and half its width, has to lie in this
        // narrow range.
        Assert.InRange(Box.backingSprite.Object.Position.X - Box.backingSprite.Width / 2, -160, -150);
        Game.Tap("MagnifyingGlass_Button");
        Assert.False(Bar.isOpen || Box.Object.IsActive);
    }

    [Fact]
    public void On_the_map_a_click_beside_the_box_closes_it_and_sets_no_mark()
    {
        Enter();
        Game.Tap("MagnifyingGlass_Button");
        Game.Run(2);
        Game.Tap("Tab_Button");
        Game.Run(1);
        Game.Tap("Party1");
        // A tap on the box itself, here on the name, must leave it open. The later tap beside it
        // closes box and bar but must not reach the map, where it would set a mark.
        Game.Tap(Box.nameText.Object.Position.AsVector2());
        Game.Run(0.5f);
        Assert.True(Bar.isOpen && Box.Object.IsActive);
        Game.Tap(new Vector2(0, 150));
        Game.Run(0.5f);
        Assert.False(Bar.isOpen || Box.Object.IsActive);
        Assert.False(CityController.instance!.wayPointIcon!.isSelectedLandmarkWayPoint);
    }

    [Fact]
    public void The_box_explains_one_thing_at_a_time_and_shows_the_chip_that_is_worn_now()
    {
        Open();
        Character figure = AddRolledFigure(Player.activeParty[0].characterDefinition, level: 5);
        // A figure from AddRolledFigure is not in the party yet. Clearing the party first makes it
        // the one behind "Party1".
        Player.activeParty.Clear();
        Player.AddToParty(figure);
        Game.Tap("Party1");
        Assert.Equal(Texts.Get("NOMODCHIP"), Box.modChipSlot.descriptionText.Text);

        Game.Tap("AbilityButton1");
        Assert.True(Box.abilityInfoBox.Object.IsActive && Box.abilityInfoBox.abilityData == figure.abilities[0]);
        Game.Tap("ClassIcon");
        Assert.True(Box.classBonusBox.Object.IsActive && !Box.abilityInfoBox.Object.IsActive);
        // The expected ending comes first: the name of the shown sprite has to be the tail of the
        // longer icon name.
        Assert.EndsWith(Box.classBonusBox.classIconGoodSprite.SpriteName!, AbilityScript.classStrengths[figure.characterClass].iconSprite);
        // One tap beside the boxes closes the explanation and leaves the info box and the bar
        // open.
        Game.Tap(new Vector2(0, 150));
        Assert.True(Bar.isOpen && Box.Object.IsActive && !Box.classBonusBox.Object.IsActive);

        ModChipDefinition chip = GameManager.instance.itemDatabase.items.OfType<ModChipDefinition>().First();
        // The chip is put on while the box is open. The next two taps hide the box and show it
        // again, and then it must have the new chip.
        figure.EquipModChip(chip);
        Game.Tap("Party1");
        Game.Run(0.5f);
        Game.Tap("Party1");
        Assert.Same(chip, Box.modChipSlot.modChipPortrait!.modChip);
    }

    [Fact]
    public void It_follows_the_party_even_to_nobody()
    {
        Open();
        Character newcomer = AddFigure(Player.activeParty[0].characterDefinition);
        Player.AddToParty(newcomer);
        Assert.Contains(Bar.slots, slot => slot.character == newcomer);
        // Loops over a copy, since removing a figure changes the party during the loop.
        foreach (Character figure in Player.activeParty.ToArray()) Player.RemoveFromParty(figure);
        Game.Run(1);
        Assert.All(Bar.slots, slot => Assert.Null(slot.character));
        // An empty party has to give 0 here and not fail on a division by its count.
        Assert.Equal(0, Player.GetAverageLevelInParty());
    }

    /// <summary>
    /// Needs a loaded party for the slots. The 0.3 seconds let the bar finish opening before a slot
    /// is tapped.
    /// </summary>
    void Open()
    {
        Enter();
        Game.Tap("Lid");
        Game.Run(0.3f);
    }
}
