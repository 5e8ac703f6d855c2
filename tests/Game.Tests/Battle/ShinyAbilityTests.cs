/*
 * Checks what an ability gains from its shinyEffect, mostly by playing a short duel and then
 * reading health, meters or pickups. The gain in battle depends on the caster's shinyRank, so the
 * rank is set after the duel is built and before the button is pressed. Each test assigns _duel
 * once, directly or through Strike, because Dispose closes whatever duel it holds.
 */
using Figwick.Battle;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>A blow of 10 that makes its target vulnerable, by a factor of 1.5, and what it gains from its shine.</summary>
public sealed class ShinyAbilityTests : IDisposable
{
    Duel _duel;

    public void Dispose() => _duel.Dispose();

    /// <summary>
    /// The blow cannot be dodged and its range is 10 to 10, so the health left can be checked
    /// exactly.
    /// </summary>
    void Strike(AbilityShinyEffect shine, int shinyRank = 1)
    {
        _duel = new(1, new AbilityData
        {
            uid = 9400, targetCount = TargetCount.Single, targetType = TargetType.Enemy, isDodgeable = false, rangedIntValue1 = new(10, 10),
            secondaryStatusEffect = StatusEffectName.AmplifyDamage,
            secondaryStatusEffectData = new() { floatValue2 = 1.5f, rangedFloatValue1 = new(60, 60) }, shinyEffect = shine,
        });
        _duel.Figure.shinyRank = shinyRank;
        _duel.Press(1, progress: 0.8f);
        _duel.FinishAbility();
    }

    /// <summary>
    /// From 100 health the shiny 20 takes the place of the 10 and leaves 80; adding both would
    /// leave 70. At rank 0 the plain 10 leaves 90, so the factor of 1.5 does not count for the blow
    /// that brings it.
    /// </summary>
    [Theory]
    [InlineData(1, 80), InlineData(0, 90)]
    public void Only_what_shines_has_other_values(int shinyRank, int healthLeft)
    {
        Strike(new() { effectType = AbilityShinyEffectType.ModifyAbilityValues, rangedIntValue1 = new(20, 20) }, shinyRank);
        Assert.Equal(healthLeft, _duel.Enemy.hitPoints);
    }

    [Fact]
    public void Its_text_promises_the_gain_of_the_place_where_it_stands_now()
    {
        AbilityData other = new() { uid = 9401 }, blow = new()
        {
            uid = 9400, rangedIntValue1 = new(10, 10), shinyEffectDescriptionKey = "{0} more",
            shinyEffect = new() { effectType = AbilityShinyEffectType.ModifyAbilityValues, rangedIntValue1 = new(10, 110) },
        };
        // The blow stands second here and first only after a reorder would be wrong to assume: it
        // starts in the first place, and moving it to the second raises the promise from 30 to 50.
        _duel = new(1, blow, other);
        Assert.Equal("30 more", VYGParseHelper.GetShinyEffectDescription(blow, _duel.Figure));
        _duel.Figure.SetNewAbilityOrder([other, blow]);
        Assert.Equal("50 more", VYGParseHelper.GetShinyEffectDescription(blow, _duel.Figure));
    }

    [Fact]
    public void Its_second_effect_may_be_another_one()
    {
        Strike(new() { effectType = AbilityShinyEffectType.ModifySecondaryStatusEffect, floatValue2 = 3, rangedFloatValue1 = new(60, 60) });
        Assert.Equal(3, _duel.Battle.enemyActionMeter.GetStatusEffect<AmplifyDamage>()!.DamageMultiplier);
    }

    /// <summary>
    /// Friendly means the caster's own meter. With a probability of 0 neither meter may hold the
    /// effect.
    /// </summary>
    [Theory]
    [InlineData(TargetType.Friendly, 1, true, false), InlineData(TargetType.Enemy, 1, false, true)]
    [InlineData(TargetType.Friendly, 0, false, false)]
    public void A_third_effect_goes_to_either_side_or_nobody(TargetType side, float probability, bool isOnPlayer, bool isOnEnemy)
    {
        Strike(new()
        {
            effectType = AbilityShinyEffectType.AddStatusEffect, targetType = side, probability = probability,
            statusEffect = StatusEffectName.ActionMeterSpeedModifier,
            statusEffectData = new() { intValue1 = 2, rangedFloatValue1 = new(60, 60) },
        });
        bool Holds(ActionMeter meter) => meter.HasStatusEffect<ActionMeterSpeedModifier>();
        Assert.Equal((isOnPlayer, isOnEnemy), (Holds(_duel.Meter), Holds(_duel.Battle.enemyActionMeter)));
    }

    [Fact]
    public void A_steady_cast_outlasts_a_hit_but_not_its_caster()
    {
        _duel = new(2, new AbilityData
        {
            uid = 9400, targetCount = TargetCount.Single, targetType = TargetType.Enemy, castTime = 5,
            shinyEffect = new() { effectType = AbilityShinyEffectType.IgnoreInterrupt },
        });
        _duel.Figure.shinyRank = 1;
        _duel.Press(1);
        // The hit of 1 leaves the caster alive and still casting a second later, within the cast
        // time of 5. The later 100 kills it, and as the team has two, the battle goes on.
        _duel.Figure.DoDamage(new(1, ImpactType.Normal, isKillingBlow: true));
        _duel.Game.Run(1);
        Assert.True(_duel.Meter.isCasting);

        _duel.Figure.DoDamage(new(100, ImpactType.Normal, isKillingBlow: true));
        _duel.Game.RunUntil(() => !_duel.Battle.waiting);
        Assert.Equal((false, true, 100), (_duel.Meter.isCasting, _duel.Battle.playerPortraits.isEnabled, _duel.Enemy.hitPoints));
    }

    [Fact]
    public void A_battery_on_it_adds_a_gift_of_its_own()
    {
        _duel = new(1, new AbilityData
        {
            uid = 9400, targetCount = TargetCount.Single, targetType = TargetType.Enemy, rangedIntValue1 = new(10, 10), shinyEffect = new(),
        });
        _duel.Figure.shinyRank = 1;
        // Replaces the whole list, so this is the one effect a battery can bring. The battery must
        // be added before the press; its value of 20 becomes a healPercent of 0.2.
        _duel.Battle.batteryGUI.abilityBatteryEffects =
        [
            new() { abilityType = AbilityType.Attack, effect = new() { effectType = AbilityShinyEffectType.DropBuff, rangedIntValue1 = new(20, 20) } },
        ];
        BatteryGUI.AddBatteryToCharacterAbility(_duel.Meter, _duel.Meter.abilityButtons[0]);
        _duel.Press(1);
        _duel.FinishAbility();
        Assert.Equal(0.2f, Assert.Single(BattleObjectManager.instance.GetAllObjects<HeartPickup>()).healPercent);
    }

    [Fact]
    public void It_may_cost_nothing()
    {
        Strike(new() { effectType = AbilityShinyEffectType.NoBarCost });
        // Not an exact comparison, as the bar may have filled further since the press at 0.8.
        Assert.True(_duel.Meter.progress >= 0.8f);
    }
}
