/*
 * Drives a two-a-side duel to check how the action meter fills, pays for abilities, carries casts
 * and counts charges. xUnit builds a new object for each test, so the constructor starts a fresh
 * duel and Dispose ends it. A typical test sets the bar and presses a button, lets game time pass
 * through the duel, and then reads the meter, the battle's waiting flag and the enemy's hit
 * points.
 */
using Figwick.Battle;
using Figwick.Core;

namespace Figwick.Game.Tests.Battle;

public sealed class ActionMeterTests : IDisposable
{
    const int Damage = 10;

    /// <summary>
    /// Press counts the buttons from 1 in this order, but abilityButtons counts from 0: Press(2)
    /// and abilityButtons[1] both start the two-second cast.
    /// </summary>
    readonly Duel _duel = new(teamSize: 2,
        Blow(1), Blow(2, castTime: 2), Blow(3, charges: 3));
    readonly ActionMeter _meter;

    public ActionMeterTests() => _meter = _duel.Meter;

    public void Dispose() => _duel.Dispose();

    /// <summary>
    /// The range runs from Damage to Damage, and dodging and diminishing returns are off, so a hit
    /// takes exactly 10.
    /// </summary>
    static AbilityData Blow(int number, float castTime = 0, int charges = 0) => new()
    {
        uid = 9000 + number, animName = "attack", targetCount = TargetCount.Single, targetType = TargetType.Enemy, isDodgeable = false,
        rangedIntValue1 = new(Damage, Damage), castTime = castTime, numChargesRequired = charges, useDiminishingReturns = false,
    };

    /// <summary>
    /// With sizes on, speeds 5 and 13 both need 10 seconds, and the bonus makes the difference.
    /// With sizes off, speed counts too, and speed 13 and a bonus of 30 both end at 1.34 seconds.
    /// </summary>
    [Theory]
    [InlineData(true, 5, 0, 10), InlineData(true, 13, 0, 10), InlineData(true, 5, 5, 3.9), InlineData(true, 5, 9, 0.24)]
    [InlineData(false, 5, 0, 11.1), InlineData(false, 13, 0, 1.34), InlineData(false, 5, 30, 1.34), InlineData(false, 5, -9, 16)]
    public void A_bar_fills_in_its_time(bool haveSizes, int speed, int bonus, float seconds)
    {
        typeof(GameSettings).GetProperty(nameof(GameSettings.actionMeterSizeEnabled))!.SetValue(GameManager.instance.gameSettings, haveSizes);
        _duel.Figure.baseSpeed = speed;
        _meter.fillSpeedBonus = bonus;
        // Shorter than the shortest time in the table, so the bar isn't full yet: that row expects
        // 0.2 / 0.24 = 0.833, the first one 0.02.
        _duel.Game.Run(0.2f);
        Assert.Equal(0.2f / seconds, _meter.progress, 3);
    }

    [Fact]
    public void A_press_spends_the_buttons_share()
    {
        _duel.Press(1, progress: 0.8f);
        Assert.True(_duel.Battle.waiting);
        // Button 1 costs 0.3 of the bar. The same value after the ability shows that the share was
        // taken once.
        Assert.Equal(0.5f, _meter.progress, 3);
        // While the ability plays, a second press does nothing.
        _meter.abilityButtons[0].Press();
        _duel.FinishAbility();
        Assert.Equal(100 - Damage, _duel.Enemy.hitPoints);
        Assert.Equal(0.5f, _meter.progress, 3);
    }

    [Fact]
    public void A_cast_grows_steadily_and_then_takes_effect()
    {
        _duel.Press(2, progress: 0.8f);
        Assert.False(_duel.Battle.playerPortraits.isEnabled);
        float before = _meter.fillCastSprite.Width;
        _duel.Game.Run(1);
        // One of the cast's two seconds adds 51 units of width. The bar stands still meanwhile,
        // and its share of 0.5 goes when the ability takes effect.
        Assert.Equal(51, _meter.fillCastSprite.Width - before, 2);
        Assert.Equal(0.8f, _meter.progress, 3);

        // An ability of the other side holds the cast up, but doesn't end it.
        _duel.Battle.ForceStartWaiting(useDisabledVisuals: true);
        // The cast has one second left, so it would be over by now if it ran on during the wait.
        _duel.Game.Run(3);
        _duel.Battle.ForceEndWaiting();
        Assert.True(_meter.isCasting);
        _duel.FinishAbility();
        Assert.Equal(100 - Damage, _duel.Enemy.hitPoints);
        Assert.Equal(0.3f, _meter.progress, 3);
    }

    /// <summary>
    /// Two casts can be full at once: in a network battle, when both have waited for the answer of an opponent who has left.
    /// </summary>
    [Fact]
    public void Of_two_full_casts_the_second_waits_for_the_firsts_ability()
    {
        ActionMeter other = _duel.Battle.enemyActionMeter;
        _meter.progress = other.progress = 0.8f;
        _duel.Game.Step();
        foreach (ActionMeter meter in (ActionMeter[])[_meter, other])
        {
            meter.abilityButtons[1].Press();
            Assert.True(meter.isCasting);
            // Fills the cast without running its two seconds, so that both are due in the same
            // frame.
            meter.fillCastSprite.Width = meter.maxWidth;
        }
        _duel.Game.Step();
        Assert.Equal((true, false, true), (_duel.Battle.waiting, _meter.isCasting, other.isCasting));
    }

    [Theory]
    [InlineData(0.8f, 0.3f), InlineData(0.2f, 0)]
    public void A_broken_cast_loses_its_share(float progress, float left)
    {
        _duel.Press(2, progress: 0.8f);
        // The share of 0.5 comes out of what the bar holds when the cast breaks: 0.8 leaves 0.3,
        // and 0.2 leaves 0 rather than -0.3.
        _meter.progress = progress;
        _duel.Figure.DoDamage(new(_duel.Enemy, _duel.Figure) { damage = 1 });
        _duel.Game.Step();
        Assert.False(_meter.isCasting);
        Assert.True(_duel.Battle.playerPortraits.isEnabled);
        Assert.Equal(left, _meter.progress, 2);
        // Longer than the cast, so a blow that was still pending would land.
        _duel.Game.Run(3);
        Assert.Equal(100, _duel.Enemy.hitPoints);
    }

    [Fact]
    public void Charges_add_up_until_the_ability_fires()
    {
        List<int> charges = [], health = [];
        _meter.AbilityChargeUpdated += (_, _, count) => charges.Add(count);
        for (int i = 0; i < 3; i++)
        {
            _duel.Press(3);
            _duel.FinishAbility();
            _duel.Game.Run(1);
            health.Add(_duel.Enemy.hitPoints);
        }
        // The third press reports 3 and then 0, because firing uses the charges up.
        Assert.Equal([1, 2, 3, 0], charges);
        Assert.Equal([100, 100, 100 - Damage], health);
    }

    [Fact]
    public void What_the_ability_draws_is_taken_back()
    {
        ulong before = 0, after = 0;
        _meter.AbilityUsed += (_, _, _) => before = Random.State;
        _meter.AbilityFinished += (_, _, _) => after = Random.State;
        _duel.Press(1);
        _duel.FinishAbility();
        Assert.Equal(before, after);
    }

    /// <summary>
    /// Each ability must begin with other dice than the last one. Hardly anything else in a battle rolls them, so otherwise one lucky blow
    /// would follow another.
    /// </summary>
    [Fact]
    public void Each_ability_draws_for_itself()
    {
        List<ulong> dice = [];
        // Read as the blow arrives. Since an ability puts back what it draws, the state has to
        // move on between abilities for these three to differ.
        _duel.Enemy.IncomingDamage += _ => dice.Add(Random.State);
        for (int i = 0; i < 3; i++)
        {
            _duel.Press(1);
            _duel.FinishAbility();
            _duel.Game.Run(2);
        }
        Assert.Equal(3, dice.Distinct().Count());
    }

    [Theory]
    [InlineData(1), InlineData(2)]
    public void What_nobody_can_confirm_ends_without_a_trace(int button)
    {
        BattleController.battleDefinition!.playerAIType = PlayerAIType.Network;
        _duel.Press(button, progress: 0.8f);
        Assert.False(_duel.Battle.waiting || _meter.isCasting || _meter.isPaused);
        // The bar has gone on filling for a frame.
        Assert.Equal(0.8f, _meter.progress, 0.005);
    }

    [Fact]
    public void A_scene_may_end_in_the_middle_of_a_cast()
    {
        // Nothing is asserted: the test passes if loading over a running cast throws nothing.
        _duel.Press(2);
        _duel.Game.Load("Test/Empty");
    }
}
