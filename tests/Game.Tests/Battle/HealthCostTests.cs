using Figwick.Battle;

namespace Figwick.Game.Tests.Battle;

public sealed class HealthCostTests
{
    /// <summary>The ability costs three points of health, and its user takes half as much damage again: 4.5 points.</summary>
    [Theory]
    [InlineData(5, 5), InlineData(6, 1)]
    public void Nobody_pays_with_the_last_of_their_health(int health, int left)
    {
        using var duel = new Duel(1, new AbilityData
        {
            uid = 9500, type = AbilityType.ActionMeter, actionMeterEffect = ActionMeterEffect.Fill, healthCost = 3,
        });
        StatusEffectManager.instance.AddActionMeterStatusEffect(duel.Meter, new AmplifyDamage(duel.Meter, 60, 1.5f, "", "", null));
        duel.Figure.hitPoints = health;
        duel.Press(1);
        duel.FinishAbility();
        Assert.Equal(left, duel.Figure.hitPoints);
    }

    [Fact]
    public void Who_is_hurt_between_the_press_and_the_payment_keeps_a_point()
    {
        using var duel = new Duel(1, new AbilityData
        {
            uid = 9500, type = AbilityType.ActionMeter, actionMeterEffect = ActionMeterEffect.Fill, healthCost = 30,
        });
        StatusEffectManager.instance.AddActionMeterStatusEffect(duel.Meter, new AmplifyDamage(duel.Meter, 60, 1.5f, "", "", null));
        duel.Press(1);
        duel.Figure.hitPoints = 10;
        duel.FinishAbility();
        Assert.Equal(1, duel.Figure.hitPoints);
    }

    [Fact]
    public void The_opponent_is_not_paid_back_for_it()
    {
        using var duel = new Duel(1, new AbilityData
        {
            uid = 9500, type = AbilityType.ActionMeter, actionMeterEffect = ActionMeterEffect.Fill, healthCost = 30,
        });
        StatusEffectManager.instance.AddActionMeterStatusEffect(duel.Meter, new Cuteness(duel.Meter, 60, stunDuration: 0, null));
        duel.Press(1);
        duel.FinishAbility();
        duel.Game.Run(3);
        Assert.Equal((70, 100), (duel.Figure.hitPoints, duel.Enemy.hitPoints));
    }
}
