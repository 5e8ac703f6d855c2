/*
 * Checks the toys that ShopFigureModel hands out: that the chip on show follows the figure, and
 * that nothing of one use is left when a toy has gone back to its pool and comes out again. A toy
 * is taken with Take, tied to a figure with Init and given back with Return. The last test feeds
 * the content checks with small made-up definitions, one of them built from a real kind.
 */
using Figwick.Battle;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Save;

namespace Figwick.Game.Tests.Figures;

public sealed class ToyTests : PlayerTest
{
    const int GumloUid = 9;

    static CharacterDefinition Gumlo => GameManager.instance.characterDatabase.GetCharacter(GumloUid)!;
    /// <summary>
    /// The list is new at each call, but its chips have to be the same objects each time, as
    /// Assert.Same below relies on it.
    /// </summary>
    static List<ModChipDefinition> Chips => [.. GameManager.instance.itemDatabase.items.OfType<ModChipDefinition>()];
    static Character FigureWithRoomForAChip() => new(CharacterRoller.RollCharacterData(Gumlo, -1, GumloUid, 5));

    public ToyTests() => Game.Load("Test/Empty");

    [Fact]
    public void A_toy_shows_under_its_stand_the_chip_that_its_figure_wears_now()
    {
        Character figure = FigureWithRoomForAChip();
        ShopFigureModel toy = ShopFigureModel.Take(Gumlo, new SceneObject("Holder") { Layer = Layer.UI })!;
        toy.Init(figure);
        Assert.Null(toy.modChipModel);

        // No new Init comes after this: the toy has to follow the figure by itself, and the second
        // chip has to replace the first.
        figure.EquipModChip(Chips[0]);
        figure.EquipModChip(Chips[1]);
        ModChipSelectPortrait shown = Assert.Single(toy.Object.GetComponentsBelow<ModChipSelectPortrait>());
        Assert.Same(Chips[1], shown.modChip);
        Assert.Equal(Layer.UI, shown.faceRenderer.Object.Layer);
        Assert.True(shown.Object.Forward.Y > 0.99f, "its face looks down");

        toy.Init(null);
        // The toy has let go of the figure, so this chip mustn't appear, not even as a hidden
        // object.
        figure.EquipModChip(Chips[2]);
        Assert.Empty(toy.Object.GetComponentsBelow<ModChipSelectPortrait>(inactiveToo: true));
    }

    [Fact]
    public void A_toy_from_the_pool_has_nothing_left_of_its_last_use()
    {
        Character figure = FigureWithRoomForAChip();
        figure.EquipModChip(Chips[0]);
        var holder = new SceneObject("Holder");
        ShopFigureModel toy = ShopFigureModel.Take(Gumlo, holder)!;
        List<Model> parts = toy.Object.GetComponentsBelow<Model>();
        toy.Init(figure);
        toy.Paint(Gumlo.repaintSlots[0]);
        // Body and globe, but not the stand.
        Assert.Equal([true, true, false], parts.Select(part => part.Material.MainTexture != part.SharedMaterial.MainTexture));
        toy.ShowAsSilhouette();
        toy.figureBase.SetActive(false);
        toy.Return();

        Assert.Same(toy, ShopFigureModel.Take(Gumlo, holder));
        Assert.Null(toy.character);
        Assert.Equal(parts, toy.Object.GetComponentsBelow<Model>());
        // A painted part has a material that differs from the shared one; back from the pool it
        // must use the shared one again.
        Assert.All(parts, part => Assert.Same(part.SharedMaterial, part.Material));
        Assert.True(toy.Object.FindDescendant("Eyes")!.IsActive);
    }

    [Fact]
    public void The_content_check_refuses_a_level_without_a_price_and_a_restriction_without_a_text()
    {
        var kind = new CharacterDefinition
        {
            levelTable = Gumlo.levelTable, libraryDescriptionKey = "TALE", shopRevealNameSoundPath = "name",
            shopFigureCosts = Gumlo.shopFigureCosts[..^1], shopFigureTicketCosts = Gumlo.shopFigureTicketCosts,
        };
        // The costs are one entry short and the ticket costs are complete, so just this mistake
        // may come up.
        Assert.StartsWith("shopFigureCosts", Assert.Single(KindCheck.FindMistakes(kind)));
        Assert.True(ChipCheck.ExplainsItsRestrictions(new() { abilityTypeRestriction = AbilityType.Heal }));
        Assert.False(ChipCheck.ExplainsItsRestrictions(new() { abilityTypeRestriction = AbilityType.Attack }));
    }
}
