using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Collection;
using Figwick.Save;

namespace Figwick.Game.Tests.Battle;

public sealed class AbilityOrderTests : FigurePageTest
{
    const int Price = 500;

    readonly Character _figure;
    /// <summary>The kind's own order.</summary>
    readonly List<AbilityData> _own;

    public AbilityOrderTests()
    {
        _figure = AddRolled(Kinds.Single(kind => kind.characterName == "Dashimir"), level: 10);
        _own = [.. _figure.abilities];
        Player.RemoveCurrency(Player.currency);
        Player.AddCurrency(Price);
    }

    static AbilityCustomizationGUI Page => Tower.abilityCustomization;
    static bool CanBuy => Page.buyButton.isEnabled;

    /// <summary>Each slot's ability by its place in the kind's own order, like "3-1".</summary>
    string Laid => string.Concat(Page.dropSlots.Select(slot => slot.button is { } tile ? $"{_own.IndexOf(tile.abilityData!) + 1}" : "-"));

    static Vector2 Tile(int number) => PointOf(Page.abilityButtons[number - 1]);
    static Vector2 Slot(int number) => PointOf(Page.dropSlots[number - 1]);

    [Fact]
    public void A_bought_order_is_on_the_bar_of_the_next_battle_after_a_restart()
    {
        OpenBehindFigure("Customize");
        Lay("312");
        Game.DoubleTap(Game.Find("BuyOrder"));
        Assert.Equal((0, "---", 1), (Player.currency, Laid, SaveUtility.GetInt("PV2_PIMBLETINKERING_PROGRESS")));
        Assert.Equal([_own[2], _own[0], _own[1]], Page.abilityButtons.Select(tile => tile.abilityData));

        Game.DoubleTap(Game.Find("CloseOrder"));
        Assert.Equal(VorlanTowerController.CHARACTER_VIEW, Tower.CurPage);
        Game.Run(0.5f);
        CityController.previousCityScene = "Test/Empty";
        while (!Tower.startedExitToCity) Exit();
        Restart();
        ActionMeter bar = StartBattle().playerActionMeter;
        Assert.Equal([55, 90, 25], _own.Select(ability => bar.GetAbilityButton(ability.uid)!.position));
    }

    [Fact]
    public void An_ability_behind_a_locked_slot_is_explained_at_the_place_that_it_has_in_battle()
    {
        _figure.SetNewAbilityOrder([_own[0], _own[2]]);
        ActionMeter bar = StartBattle().playerActionMeter;
        Assert.Equal((90, 90), (bar.GetAbilityButton(_own[2].uid)!.position, _figure.GetAbilityPosition(_own[2])));
    }

    [Theory]
    [InlineData("213", Price, true)]
    [InlineData("213", Price - 1, false)]
    [InlineData("123", Price, false)]
    [InlineData("21-", Price, false)]
    public void Buying_needs_every_slot_filled_another_order_and_the_coins(string order, int coins, bool canBuy)
    {
        Player.RemoveCurrency(Price - coins);
        OpenBehindFigure("Customize");
        Lay(order);
        Assert.Equal((order, canBuy), (Laid, CanBuy));
    }

    [Fact]
    public void A_place_that_is_not_unlocked_takes_no_tile_and_need_not_be_filled()
    {
        _figure.SetNewAbilityOrder([_own[0], _own[2]]);
        OpenBehindFigure("Customize");
        Game.Drag(Tile(3), Slot(2));
        Assert.Equal("---", Laid);
        Game.Drag(Tile(3), Slot(1));
        Hover(Tile(1), Slot(1) + new Vector2(-10, 0), 0.7f);
        Assert.Equal("1-3", Laid);
        Game.Tap(Slot(1));
        Game.Tap(Slot(3));
        Lay("3-1");
        Assert.True(CanBuy);
    }

    [Fact]
    public void A_tap_explains_a_tile_and_holding_or_half_an_inch_lifts_it()
    {
        OpenBehindFigure("Customize");
        int lifts = 0;
        Page.DragStarted += _ => lifts++;
        foreach ((int tapped, AbilityData? explained) in new[] { (1, _own[0]), (2, _own[1]), (2, null), (3, _own[2]) })
        {
            Game.Tap(Tile(tapped));
            Assert.Equal(explained, Page.infoBox?.abilityData);
        }
        Game.Drag(Tile(1), Tile(1) + new Vector2(0, 0.45f * Inch));
        Assert.Equal((0, null), (lifts, Page.infoBox));
        Game.Drag(Tile(1), Tile(1) + new Vector2(0, 0.55f * Inch));
        Assert.Equal(1, lifts);

        Game.Press(Tile(1));
        Game.Run(0.4f);
        Assert.Equal(1, lifts);
        Game.Run(0.15f);
        Assert.Equal((2, false), (lifts, Page.abilityButtons[0].isEnabled));
        Game.MoveTo(Slot(1));
        Game.Minimize();
        Game.Release();
        Assert.Equal(("---", true), (Laid, Page.abilityButtons[0].isEnabled));
    }

    [Theory]
    [InlineData("-12", 3, 10, 0.7f, "123")]
    [InlineData("12-", 1, -10, 0.7f, "312")]
    [InlineData("-12", 3, -10, 0.7f, "-13")]
    [InlineData("-12", 3, 10, 0.3f, "-13")]
    public void Hovering_makes_room_on_the_other_side_or_else_the_drop_sends_a_tile_back(
        string before, int slot, float offset, float seconds, string after)
    {
        OpenBehindFigure("Customize");
        Lay(before);
        Hover(Tile(3), Slot(slot) + new Vector2(offset, 0), seconds);
        Assert.Equal(after, Laid);
        Assert.Equal(!after.Contains('2'), Page.abilityButtons[1].isEnabled);
        Assert.All(Page.dropSlots.Where(one => one.button), one => Assert.Equal(one.TilePlace, one.button!.Object.LocalPosition));
    }

    [Fact]
    public void The_factory_order_is_laid_out_for_sale_and_nothing_laid_outlasts_the_page()
    {
        _figure.SetNewAbilityOrder([_own[1], _own[2], _own[0]]);
        OpenBehindFigure("Customize");
        Game.Drag(Tile(1), Slot(1));
        Game.Tap("FactoryOrder");
        Assert.Equal(("123", true), (Laid, CanBuy));
        Game.Drag(Slot(3), Slot(1));
        Assert.Equal(("32-", false), (Laid, CanBuy));

        Game.Tap("CloseOrder");
        Game.Tap("Customize");
        Assert.Equal(("---", 3), (Laid, Page.Object.GetComponentsBelow<AbilityCustomizationAbilityButton>().Count(tile => tile.isEnabled)));
    }

    [Fact]
    public void A_moved_tile_shows_what_it_gains_or_loses()
    {
        OpenBehindFigure("Customize");
        Page.SetCharacter(Kinds.Select(kind => AddRolled(kind, level: 10)).First(figure =>
            figure.abilities[1] is { type: AbilityType.Attack, secondaryStatusEffect: StatusEffectName.ActionMeterDisabler }));
        (Color gain, Color loss) = (AbilityCustomizationDropSlot.fontColorPositive, AbilityCustomizationDropSlot.fontColorNegative);
        foreach ((int slot, Color? color, string arrow) in new (int, Color?, string)[] { (3, gain, "up"), (1, loss, "down"), (2, null, "") })
        {
            Game.Drag(Tile(2), Slot(slot));
            AbilityCustomizationDropSlot place = Page.dropSlots[slot - 1];
            Assert.Equal(slot.CompareTo(2), NumberOn(place.button!).CompareTo(NumberOn(Page.abilityButtons[1])));
            Assert.Equal(color is null ? [] : [($"{Texts.Get("STUN")} <sprite name=\"arrow-{arrow}\" tint=1>", color.Value)],
                place.textLines.Where(line => line.Object.IsActive).Select(line => (line.Text, line.Color)));
            Game.Tap(Slot(slot));
        }

        static int NumberOn(AbilityCustomizationAbilityButton tile) => int.Parse(tile.abilityButtonNumber.mainNumberText.Text);
    }

    [Theory]
    [InlineData("Pep Talk", "BUFF"), InlineData("Wet Noodle", "DEBUFF"), InlineData("Fancy Footwork", "DURATION")]
    [InlineData("Top Shelf", "DURATION"), InlineData("Little Brother", "DAMAGE"), InlineData("Loose Thread", "AMOUNT")]
    [InlineData("Extension Cord", null), InlineData("Power Nap", null), InlineData("Soup of the Day", null)]
    public void A_move_promises_only_what_it_changes(string name, string? change)
    {
        AbilityData ability = GameManager.instance.abilityDatabase.abilities.Find(ability => ability.abilityName == name)!;
        Assert.Equal(change is null ? [] : [change], AbilityCustomizationDropSlot.ChangesOf(ability));
    }

    [Fact]
    public void Every_ability_has_words_for_its_changes_and_no_tile_reads_zero()
    {
        OpenBehindFigure("Customize");
        foreach (CharacterDefinition kind in Kinds)
        {
            Page.SetCharacter(AddRolled(kind, level: 10));
            foreach (AbilityCustomizationAbilityButton tile in Page.abilityButtons)
            {
                Assert.All(AbilityCustomizationDropSlot.ChangesOf(tile.abilityData!), key => Assert.NotEqual(key, Texts.Get(key)));
                if (tile.abilityButtonNumber.Object.IsActive) Assert.NotEqual("0", tile.abilityButtonNumber.mainNumberText.Text);
            }
        }
    }

    void Lay(string order)
    {
        for (int i = 0; i < order.Length; i++)
            if (order[i] != '-') Game.Drag(Tile(order[i] - '0'), Slot(i + 1));
    }

    void Hover(Vector2 from, Vector2 to, float seconds)
    {
        Game.Press(from);
        Game.MoveTo(to);
        Game.Run(seconds);
        Game.Release();
        Game.Run(0.2f);
    }
}
