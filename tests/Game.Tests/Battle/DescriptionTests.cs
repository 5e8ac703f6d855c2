/*
 * Feeds hand-made definitions to VYGParseHelper and compares the finished sentences. The
 * description keys are themselves the templates, and each effect names the placeholder its value
 * fills through its effectOrder fields. So the order in the sentence can differ from the order of
 * the effects.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>The numbers in the texts of abilities, chips and accessories.</summary>
public sealed class DescriptionTests : IDisposable
{
    readonly GameDriver _game = new(typeof(Character).Assembly);

    public void Dispose() => _game.Dispose();

    // A key that no sheet has is its own text.
    [Theory]
    [InlineData(ModChipEffectType.StatMultiplier, 0.15f, false, "15%")]
    [InlineData(ModChipEffectType.AccessoryChargeTimeMultiplier, -0.3f, false, "30%")]
    [InlineData(ModChipEffectType.ActionMeter, 2.5f, false, "2.5")]
    [InlineData(ModChipEffectType.DoHeal, 9, true, "35%")]
    public void A_chip_tells_factors_and_chances_in_percent(ModChipEffectType type, float value, bool tellsChance, string expected)
    {
        var chip = new ModChipDefinition { itemDescriptionKey = "{0} after {1}" };
        // This effect is added first but fills {1}, which shows that the placeholder follows the
        // order value and not the place in the list.
        chip.effects.Add(new() { intValue = 7, effectOrderIntVal = 1 });
        // With useProbabilityInDescription the chance takes the value's place, so 0.35 appears as
        // 35% and the 9 does not. Factors become percent without their sign, -0.3 giving 30%,
        // while a plain amount such as 2.5 stays as it is.
        chip.effects.Add(new()
        {
            effectType = type, floatValue = value, effectOrderFloatVal = 0, probability = 0.35f, useProbabilityInDescription = tellsChance,
        });
        Assert.Equal($"{expected} after 7", VYGParseHelper.GetModChipDescription(chip));
    }

    [Fact]
    public void An_accessory_tells_what_a_faction_gets_after_its_own_value()
    {
        var accessory = new AccessoryItemDefinition { itemDescriptionKey = "{0}, or {1}" };
        // The override brings its own order value, so the faction's 5 fills {1} beside the general
        // 2.
        accessory.effects.Add(new()
        {
            intValue = 2, effectOrderIntVal = 0, factionOverrides = [new() { intValue = 5, effectOrderIntVal = 1 }],
        });
        Assert.Equal("2, or 5", VYGParseHelper.GetAccessoryDescription(accessory));
    }

    [Fact]
    public void A_shiny_heal_tells_what_it_adds()
    {
        var heal = new AbilityData
        {
            type = AbilityType.Heal, rangedIntValue1 = new(20, 20), shinyEffectDescriptionKey = "{0} more",
            shinyEffect = new() { effectType = AbilityShinyEffectType.ModifyAbilityValues, rangedIntValue1 = new(26, 26) },
        };
        var figure = new Character(1, GameManager.instance.characterDatabase.characters[0]);
        // The shiny effect holds the new total and not the gain, so the text needs the difference:
        // 26 - 20 = 6.
        Assert.Equal("6 more", VYGParseHelper.GetShinyEffectDescription(heal, figure));
    }
}
