/*
 * Checks the status effects that sit on an action meter or on one figure's ability: ice, fillers,
 * shocks, drains, hacks, waffles, chills and batteries. Effects are handed to the
 * StatusEffectManager, which puts them on the bar or the figure. The tests then run game time and
 * compare the bar's progress, its pauses and the buttons that can't be activated. Several of them
 * swap figures or start a cast first, to see whom an effect follows and what it breaks off.
 */
using Figwick.Battle;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

public sealed class BarEffectTests : IDisposable
{
    readonly Duel _duel = new(teamSize: 2, Blow(901), Blow(902, castTime: 2), Blow(903));

    ActionMeter Meter => _duel.Meter;
    /// <summary>
    /// The frost is a flash colour on the bar's back, so an alpha above zero means that some of it
    /// still shows.
    /// </summary>
    bool IsFrosted => Meter.backSprite.Flash.A > 0;
    /// <summary>
    /// A new list in button order at each read, so it shows the state of that moment.
    /// </summary>
    List<AbilityButton> Held => Meter.abilityButtons.FindAll(button => !button.canActivate);

    public void Dispose() => _duel.Dispose();

    [Fact]
    public void Ice_takes_its_part_of_the_bar_and_holds_the_rest_until_it_bursts()
    {
        // A full bar can't fill any further, so the later 0.75 is simply 1 - 0.25.
        Meter.progress = 1;
        Add(new ActionMeterFreeze(Meter, freezeDuration: 2, barAmount: 0.25f, null));
        // The hold outlasts the freezeDuration of 2, as the ice also takes time to form and to
        // burst. It ends between 3.5 and 3.7 seconds, and the colour is gone by 4.
        _duel.Game.Run(3.5f);
        Assert.Equal((0.75f, true, true), (Meter.progress, Meter.isPaused, IsFrosted));
        _duel.Game.Run(0.2f);
        Assert.False(Meter.isPaused);
        _duel.Game.Run(0.3f);
        Assert.False(IsFrosted);
    }

    [Fact]
    public void Ice_that_is_cleansed_before_it_has_formed_takes_nothing_and_leaves_no_colour()
    {
        Meter.progress = 1;
        Add(new ActionMeterFreeze(Meter, freezeDuration: 2, barAmount: 0.25f, null));
        // After half a second the quarter hasn't been taken yet. The two seconds after the cleanse
        // would reveal a loss, a pause or a colour that came late.
        _duel.Game.Run(0.5f);
        Meter.RemoveAllStatusEffectsByType(StatusEffectType.Debuff, isCleanse: true);
        _duel.Game.Run(2);
        Assert.Equal((1, false, false), (Meter.progress, Meter.isPaused, IsFrosted));
    }

    /// <summary>
    /// The bar starts at 0.3. Adding 0.5 gives 0.8, or 0.7 where the cap is lower, and taking 0.5
    /// stops at 0 instead of -0.2.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1, 0.8f)]
    [InlineData(0.5f, 0.7f, 0.7f)]
    [InlineData(-0.5f, 1, 0)]
    public void A_filler_stays_within_the_bar(float amount, float cap, float expected)
    {
        (Meter.maxScaleFactor, Meter.progress) = (cap, 0.3f);
        Add(new ActionMeterFiller(Meter, amount, null));
        // The sparks tell where the fill really ends: its picture can't be narrower than nothing.
        Assert.Equal(expected * Meter.maxWidth, Meter.spriteFlicker.Object.LocalPosition.X, 0.01);
        // No frame has run since the filler was added, so it must do its work and leave within
        // that call.
        Assert.Empty(Meter.statusEffects);
    }

    [Fact]
    public void A_shock_holds_the_bar_at_once_and_after_each_run()
    {
        List<double> holds = [];
        double start = Time.Now;
        Meter.Paused += () => holds.Add(Time.Now - start);
        Add(new ActionMeterElectrify(Meter, duration: 5, tickRate: 1, meterPauseDuration: 0.5f, null));
        _duel.Game.Run(7);
        // Half a second of pause and one second of running make a cycle of 1.5 seconds. The next
        // hold would come at 6, after the duration of 5. The comparer allows a tenth of a second
        // for frames.
        Assert.Equal([0, 1.5, 3, 4.5], holds, (one, other) => Math.Abs(one - other) < 0.1);
        Assert.False(Meter.isPaused);
    }

    [Fact]
    public void Drains_take_no_more_than_the_bar_holds()
    {
        Meter.progress = 0.6f;
        // The test itself holds the bar, which keeps it from filling, so the drains alone move it.
        Meter.Pause(this, useDisabledVisuals: false);
        Add(new ActionMeterDepleter(Meter, amount: 0.25f, tickRate: 2, numTicks: 3, null));
        // Drains are two seconds apart and the first comes within the first second, so looks after
        // 1, 3 and 5 seconds fall between them. The last one finds 0.1 and wants 0.25, which
        // leaves 0.
        foreach (float left in (float[])[0.35f, 0.1f, 0])
        {
            _duel.Game.Run(1);
            Assert.Equal(left, Meter.progress, 0.001);
            _duel.Game.Run(1);
        }
        Assert.Empty(Meter.statusEffects);
    }

    [Fact]
    public void A_single_drain_does_not_wait_for_the_battle()
    {
        Meter.progress = 0.6f;
        _duel.Battle.ForceStartWaiting(useDisabledVisuals: true);
        // With no tick rate and no ticks the amount is taken once, 0.6 - 0.25 = 0.35, and within
        // three frames although the battle is waiting.
        Add(new ActionMeterDepleter(Meter, amount: 0.25f, tickRate: 0, numTicks: 0, null));
        _duel.Game.Step(3);
        Assert.Equal(0.35f, Meter.progress, 0.001);
    }

    [Fact]
    public void A_hack_swings_the_damage_of_whoever_stands_in_front_and_shows_the_enemys_numbers()
    {
        ActionMeter meter = _duel.Battle.enemyActionMeter;
        Character first = _duel.Enemy;
        SceneObject number = meter.abilityButtons[0].abilityButtonNumber.Object;
        Assert.False(number.IsActive);
        StatusEffectManager.instance.AddActionMeterStatusEffect(meter, new ActionMeterHack(meter, 4, new(0.5f, 1.5f), 3, 5, null));
        _duel.Game.Run(0.25f);
        // Both readings lie on a straight climb from 0.5 by 0.8 a second: 0.5 + 0.25 * 0.8 = 0.7,
        // and 0.5 + 1.25 * 0.8 = 1.5.
        Assert.Equal(0.7f, first.finalDamageMultiplier, 0.01);
        _duel.Game.Run(1);
        Assert.Equal(1.5f, first.finalDamageMultiplier, 0.03);
        Assert.True(number.IsActive);

        // The front changes while the hack runs, so the first figure has to get its multiplier of
        // 1 back as well as the one that took its place.
        _duel.Battle.enemyPortraits.SelectCharacter(_duel.Battle.enemyParty[1]);
        _duel.Game.RunUntil(() => !meter.HasStatusEffect<ActionMeterHack>());
        Assert.All(_duel.Battle.enemyParty, figure => Assert.Equal(1, figure.finalDamageMultiplier));
        // The first of its two blockers lives out its time.
        Assert.Single(meter.abilityButtons, button => button.isIconHacked);
        Assert.False(number.IsActive);
    }

    [Fact]
    public void A_fourth_waffle_relieves_the_one_of_its_own_bar_that_has_least_time_left()
    {
        ActionMeter other = _duel.Battle.enemyActionMeter;
        // With one second this waffle has less time than those of the player's bar. It would be
        // the one to go if the choice looked at both bars.
        AbilityBlocker foreign = Waffle(other, 1);
        AbilityBlocker[] own = [Waffle(Meter, 9), Waffle(Meter, 3), Waffle(Meter, 6)];
        AbilityButton? shortest = own[1].button;
        Assert.Equal(3, Held.Count);

        // The waffle of 8 seconds takes over the button of the one with 3, so three buttons are
        // held as before.
        Assert.Equal(shortest, Waffle(Meter, 8).button);
        Assert.Equal((true, false, 3), (own[1].isRemoved, foreign.isRemoved, Held.Count));
        _duel.Game.Run(9.1f);
        Assert.Empty(Held);
    }

    [Fact]
    public void A_waffle_breaks_off_only_the_cast_that_it_lands_on()
    {
        _duel.Press(2);
        // Waffles take different buttons while one is free, so three are enough to reach the cast.
        // The test doesn't rely on which one does, and compares after each.
        for (int i = 0; i < 3 && Meter.isCasting; i++)
        {
            bool isOnCast = Waffle(Meter, 9).button == Meter.abilityButtons[1];
            _duel.Game.Step(2);
            Assert.Equal(!isOnCast, Meter.isCasting);
        }
        _duel.Game.Run(4);
        Assert.Equal(100, _duel.Enemy.hitPoints);
    }

    [Fact]
    public void A_chilled_ability_is_held_only_while_its_figure_stands_in_front()
    {
        Character chilled = _duel.Figure;
        StatusEffectManager.instance.AddCharacterStatusEffect(
            chilled, new CharacterAbilityBlocker(chilled, Meter, chilled.abilities[2], 3, null));
        // The blocker belongs to the figure, not to the bar: a swap frees the button, and swapping
        // back holds it again as long as time is left.
        Assert.Equal([Meter.abilityButtons[2]], Held);
        _duel.SwapTo(1);
        Assert.Empty(Held);
        _duel.SwapTo(0);
        Assert.Equal([Meter.abilityButtons[2]], Held);
        _duel.Game.Run(3);
        Assert.Empty(Held);
    }

    [Fact]
    public void A_button_stays_blue_when_the_figure_that_comes_in_is_chilled_in_the_same_place()
    {
        // Both figures have the same button chilled, with a duration that outlasts the swaps. As
        // one leaves and the other enters, the release by the first must not wipe the colour that
        // the second needs.
        foreach (Character figure in _duel.Battle.playerParty)
            StatusEffectManager.instance.AddCharacterStatusEffect(
                figure, new CharacterAbilityBlocker(figure, Meter, figure.abilities[2], duration: -1, null));
        foreach (int place in (int[])[1, 0])
        {
            _duel.SwapTo(place);
            Assert.Equal(ActionMeterFreeze.chilledColor, Assert.Single(Held).colorSet.deactivated);
        }
    }

    [Fact]
    public void A_battery_lies_on_one_figures_ability_until_that_is_used()
    {
        AbilityButton button = Meter.abilityButtons[0];
        var extra = new AbilityShinyEffect();
        _duel.Battle.batteryGUI.abilityBatteryEffects = [new() { abilityType = AbilityType.Attack, effect = extra }];
        BatteryGUI.AddBatteryToCharacterAbility(Meter, button);
        // A second battery on the same ability must not pile up: the single use further down
        // leaves no effect behind.
        BatteryGUI.AddBatteryToCharacterAbility(Meter, button);
        _duel.SwapTo(1);
        Assert.False(button.buffBattery.IsActive);
        // The other figure presses the same button. That must not spend the battery, which is tied
        // to the first figure's ability.
        _duel.Press(1);
        _duel.FinishAbility();
        _duel.SwapTo(0);
        Assert.True(button.buffBattery.IsActive);
        Assert.Same(extra, StatusEffectManager.GetCurrentBatteryEffectOnMeterAbility(Meter, button.abilityData!));

        _duel.Press(1);
        _duel.FinishAbility();
        Assert.Empty(Meter.statusEffects);
        Assert.False(button.buffBattery.IsActive);
    }

    static AbilityData Blow(int uid, float castTime = 0) => new()
    {
        uid = uid, iconSprite = "abilities/bonk", animName = "cast", castTime = castTime, rangedIntValue1 = new(10, 10),
        targetCount = TargetCount.Single, targetType = TargetType.Enemy,
    };

    /// <summary>
    /// The waffle has its button as soon as it has been added, so callers can read it from the
    /// result without running a frame.
    /// </summary>
    static AbilityBlocker Waffle(ActionMeter meter, float seconds)
    {
        var waffle = new AbilityBlocker(meter, seconds, AbilityBlocker.VisualType.Waffle, null);
        StatusEffectManager.instance.AddActionMeterStatusEffect(meter, waffle);
        return waffle;
    }

    void Add(StatusEffect effect) => StatusEffectManager.instance.AddActionMeterStatusEffect(Meter, effect);
}
