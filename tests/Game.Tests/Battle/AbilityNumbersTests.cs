using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>What buttons show and hits deal, before luck and dodging.</summary>
public sealed class AbilityNumbersTests : IDisposable
{
    readonly FigureWorld _world = new();
    readonly Character _figure;

    public AbilityNumbersTests()
    {
        _figure = _world.NewFigure();
        _figure.baseAttack = 0;
    }

    public void Dispose() => _world.Dispose();

    int Damage(AbilityData ability, int place, int least = 1) => VYGAbilityCalculator.CalculateDamage(
        ability, _figure, place, useAttackStat: true, useAttackModifier: true, useTempBonus: true, useShiny: false,
        useRangedIntValue2: false, least);

    [Theory]
    [InlineData("10..13", 50, 12), InlineData("10..12", 25, 10), InlineData("10..13", 130, 13), InlineData("10..13", -5, 10)]
    [InlineData("0..0", 50, 1)]
    public void Damage_grows_along_the_bar(string range, int place, int damage) =>
        Assert.Equal(damage, Damage(new() { rangedIntValue1 = RangedInt.Parse(range) }, place));

    [Fact]
    public void Strength_buffs_and_channels_come_in()
    {
        // In the middle of the bar attack counts twice. 7 times 1.5 is cut off to 10, and half of 25 is rounded to the even number 12.
        (_figure.baseAttack, _figure.attackModifier, _figure.tempAttackBonus) = (7, 1.5f, 2);
        var blow = new AbilityData { rangedIntValue1 = new(2, 2) };
        Assert.Equal(2 + 21 + 2, Damage(blow, 50));
        _figure.finalDamageMultiplier = 0.5f;
        Assert.Equal(12, Damage(blow, 50));

        var channel = new AbilityData { channelingData = new() { speed = 1, channelingSteps = [new() { valueModifier = 0.5f }] } };
        (_figure.baseAttack, _figure.tempAttackBonus) = (0, 0);
        Assert.Equal(0, Damage(channel, 50));
    }

    [Fact]
    public void A_heal_is_no_blow()
    {
        _world.Game.FailsOnErrors = false;
        Assert.Equal(0, Damage(new() { type = AbilityType.Heal, rangedIntValue1 = new(5, 5) }, 0));
    }

    [Theory]
    [InlineData(CharacterStatType.Attack, "-10..-2", 0, -20), InlineData(CharacterStatType.Attack, "2..10", 100, 70)]
    [InlineData(CharacterStatType.Luck, "-6..-6", 0, 6)]
    public void Team_buffs_of_attack_grow_with_the_caster(CharacterStatType stat, string range, int place, int bonus)
    {
        _figure.baseAttack = 20;
        var buff = new StatusEffectData { intValue2 = (int)stat, rangedIntValue1 = RangedInt.Parse(range) };
        Assert.Equal(bonus, VYGAbilityCalculator.CalculateTeamStatBonus(buff, _figure, place));
    }

    [Theory]
    [InlineData("{0} damage", DamageType.Direct, 80, "18 damage"), InlineData("{0} damage", DamageType.Direct, -1, "15 damage")]
    [InlineData("{0}, and {1} back", DamageType.LifeSteal, 0, "10, and 4 back"), InlineData("Hurts", DamageType.Direct, 0, "Hurts")]
    public void Words_name_the_figures_own_numbers(string words, DamageType type, int place, string expected)
    {
        var blow = new AbilityData
        {
            uid = 'A', effectDescription = words, damageType = type, rangedIntValue1 = new(10, 20), floatValue1 = 0.4f,
        };
        Assert.Equal(expected, VYGParseHelper.GetAbilityEffectText(blow, _figure, place));
    }
}
