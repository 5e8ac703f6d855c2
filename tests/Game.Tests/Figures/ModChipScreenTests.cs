/*
 * Drags and taps chips on the tower's chip page and checks the figure, the player's stock, the
 * dialogs and the visible effects. OpenWith prepares a saved player with one figure and some chips
 * and opens the page, after which Drop does the dragging. Restart shows what was really saved.
 * Page, Chips and EffectsInSight read the live scene on each use, so they must be asked again
 * after every step.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Collection;
using Figwick.Tutorial;

namespace Figwick.Game.Tests.Figures;

public sealed class ModChipScreenTests : FigurePageTest
{
    const int SixMoreHealth = 1, SugarRush = 2, ForTechAndSuper = 6, ForHealers = 12, ForCasters = 13;

    static ModChipScreen Page => Tower.modChipScreen;
    static List<ModChipSelectPortrait> Chips => Shown(Page.modChipSelector.pages);
    /// <summary>
    /// Lists the parents of running effects, not the particle systems themselves, so an effect made
    /// of several systems appears once.
    /// </summary>
    static List<string> EffectsInSight => [.. SceneObject.FindComponents<ParticleSystem>()
        .Where(part => part.IsActiveAndEnabled && part.Object.Parent!.Name.StartsWith("ModChip_"))
        .Select(part => part.Object.Parent!.Name).Distinct()];

    static ModChipDefinition Chip(int uid) => (ModChipDefinition)GameManager.instance.itemDatabase.GetItem(uid)!;

    /// <summary>
    /// Figure and chips are added and saved before the page is opened, so that it has them to show.
    /// Repeating a uid gives the player several chips of that kind.
    /// </summary>
    Character OpenWith(CharacterDefinition kind, params int[] chips)
    {
        Character figure = AddRolled(kind, 5);
        foreach (int chip in chips) Player.AddItem(Chip(chip), 1);
        Player.Save();
        OpenBehindFigure("ModChip");
        return figure;
    }

    /// <summary>
    /// Without a place the chip lands on the page's drop target. The chip must be in sight, as
    /// First throws otherwise.
    /// </summary>
    void Drop(int chip, Vector2? place = null) =>
        Game.Drag(PointOf(Chips.First(shown => shown.modChip!.uid == chip)), place ?? PointOf(Page.dropTarget));

    [Fact]
    public void A_dropped_chip_shakes_the_toy_sits_in_its_stand_and_acts_in_the_next_battle()
    {
        Character figure = OpenWith(Kinds[0], SixMoreHealth, SixMoreHealth);
        (int health, Vector3 place) = (figure.maxHitPoints, Tower.modelViewer.Object.Position);
        // Let go away from the target, the chip goes back: nothing is worn and both remain.
        Drop(SixMoreHealth, new(150, 250));
        Assert.Equal((null, 2), (figure.modChip, Chips.Count));

        Drop(SixMoreHealth);
        // A tenth of a second in, the toy is shaking and sparks fly. After another second and a
        // half it must be back in its exact place with no effect left.
        Game.Run(0.1f);
        Assert.NotEqual(place, Tower.modelViewer.Object.Position);
        Assert.Equal(["ModChip_Spark", "ModChip_techlines_fx"], EffectsInSight.Order());
        Game.Run(1.5f);
        Assert.Equal(place, Tower.modelViewer.Object.Position);
        Assert.Empty(EffectsInSight);
        Assert.Equal(Chip(SixMoreHealth), Tower.modelViewer.toy!.Object.GetComponentBelow<ModChipSelectPortrait>()!.modChip);
        Assert.Equal((1, true), (Chips.Count, Player.HasTriggered("firstModChipEquipped")));

        CityController.previousCityScene = "Test/Empty";
        for (int i = 0; i < 4; i++) Exit();
        Restart();
        // The health was read before the chip was fitted, so 6 more in a battle after a restart
        // shows that the chip was saved and takes effect there.
        Assert.Equal(health + 6, StartBattle().playerCharacter.character!.hitPoints);
        Assert.Equal(1, Player.GetItemCount(SixMoreHealth));
    }

    [Fact]
    public void A_second_chip_asks_first_and_destroys_the_old_one()
    {
        Character figure = OpenWith(Kinds[0], SixMoreHealth, SugarRush);
        int health = figure.maxHitPoints;
        Drop(SixMoreHealth);
        Drop(SugarRush);
        Assert.Equal(Texts.Get("MODCHIPDESTROYED"), Dialog!.descriptionText.Text);
        Answer("Cancel");
        // Cancel leaves the old chip on the figure and the new one in stock.
        Assert.Equal((SixMoreHealth, 1), (figure.modChip!.uid, Chips.Count));

        Drop(SugarRush);
        Answer("Confirm");
        // Confirm uses up the new chip and does not return the old one, so the stock is empty. The
        // maximum health is the one from before the first chip.
        Assert.Equal((SugarRush, health, 0), (figure.modChip!.uid, figure.maxHitPoints, Player.modChipItems.Count));

        // Left in the middle of the sparks, the toy takes none of them along.
        Exit();
        Game.Step();
        Assert.Empty(EffectsInSight);
    }

    [Fact]
    public void A_second_chip_of_the_same_kind_stays_and_asks_nothing()
    {
        Character figure = OpenWith(Kinds[0], SixMoreHealth, SixMoreHealth);
        Drop(SixMoreHealth);
        Game.Run(1.5f);
        Drop(SixMoreHealth);
        Game.Run(1);
        // No dialog appears and the spare is not used up, because swapping a chip for its like
        // would only waste one.
        Assert.Equal((null, SixMoreHealth, 1), (Dialog, figure.modChip!.uid, Player.GetItemCount(SixMoreHealth)));
    }

    [Theory]
    [InlineData(ForTechAndSuper, "RESTRICT_TECH")]
    [InlineData(ForHealers, "RESTRICT_HEALING")]
    [InlineData(ForCasters, "RESTRICT_CHARGE_UP")]
    public void A_chip_that_does_not_fit_says_why_and_stays(int chip, string reason)
    {
        // One kind of figure serves all three cases, as it meets none of the chips' demands.
        Character figure = OpenWith(Kinds.Find(FitsNone)!, chip);
        Drop(chip);
        Assert.Equal(Texts.Get(reason), Dialog!.descriptionText.Text);
        Answer("Confirm");
        Assert.Equal((null, 1), (figure.modChip, Chips.Count));

        // Accepts a kind that is neither Tech nor Super and whose abilities all have no cast time
        // and do not heal. A slot whose ability is not found fails the pattern too, so such a kind
        // is passed over.
        static bool FitsNone(CharacterDefinition kind) =>
            kind.characterClass is not (CharacterClass.Tech or CharacterClass.Super) && kind.orderedSlots
            .All(slot => GameManager.instance.abilityDatabase.GetAbility(slot.abilityId) is { castTime: 0, type: not AbilityType.Heal });
    }

    [Fact]
    public void A_tap_explains_a_chip_and_a_second_one_puts_the_note_away()
    {
        OpenWith(Kinds[0], SixMoreHealth, SugarRush);
        Game.Tap(PointOf(Chips[0]));
        // Tapping another chip moves the note and the selection to it. Only a second tap on the
        // same chip, further down, closes the note.
        Game.Tap(PointOf(Chips[1]));
        Assert.Equal(VYGParseHelper.GetModChipDescription(Chip(SugarRush)), Page.leftDescriptionBox.descriptionText.Text);
        // The animators get one step to reach their new states before these are read.
        Game.Step();
        Assert.Equal(["Idle", "Selected"], Chips.Select(chip => chip.animator.CurrentState));
        // Until one is worn, a hand shows how.
        Assert.Single(HandsInSight());
        Game.Tap(PointOf(Chips[1]));
        Game.Step();
        Assert.False(Page.leftDescriptionBox.Object.IsActive || HandsInSight().Count > 0);

        static List<TutorialHands> HandsInSight() => SceneObject.FindComponents<TutorialHands>().FindAll(hands => hands.IsActiveAndEnabled);
    }

    [Fact]
    public void Quitting_after_a_fitting_keeps_exactly_one_chip()
    {
        OpenWith(Kinds[0], SixMoreHealth);
        Drop(SixMoreHealth);
        Restart();
        // The game restarts right after the drop, with the effects still running. The chip may be
        // in stock or on the figure, but the sum must be 1: neither lost nor doubled.
        Assert.Equal(1, Player.GetItemCount(SixMoreHealth) + Player.characters.Count(figure => figure.modChip is not null));
    }
}
