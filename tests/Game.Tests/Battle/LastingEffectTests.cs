using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>What holds the player's side for a while.</summary>
public sealed class LastingEffectTests : IDisposable
{
    readonly Duel _duel = new(teamSize: 2, new AbilityData { uid = 9300, castTime = 2, animName = "cast" });
    readonly BattleController _battle;
    readonly ActionMeter _meter;
    readonly Character _figure;

    public LastingEffectTests() => (_battle, _meter, _figure) = (_duel.Battle, _duel.Meter, _duel.Figure);

    public void Dispose() => _duel.Dispose();

    [Theory]
    [InlineData(typeof(ActionMeterDisabler)), InlineData(typeof(ActionMeterSpeedModifier)), InlineData(typeof(ActionMeterBlocker))]
    [InlineData(typeof(HealBuffBlocker)), InlineData(typeof(AmplifyDamage)), InlineData(typeof(HealOverTime)), InlineData(typeof(Poison))]
    public void It_holds_still_while_the_battle_waits_and_leaves_nothing_behind(Type kind)
    {
        _figure.hitPoints = 50;
        object before = Look();
        StatusEffect effect = Add(Make(kind, duration: 1));
        _battle.ForceStartWaiting(useDisabledVisuals: false);
        _duel.Game.Run(3);
        _battle.ForceEndWaiting();
        // A heal is seen by its numbers alone.
        if (effect is not HealOverTime) Assert.NotEqual(before, Look());
        Assert.Equal((50, false), (_figure.hitPoints, effect.isRemoved));
        _duel.Game.Run(0.9f);
        Assert.False(effect.isRemoved);
        _duel.Game.Run(0.2f);
        Assert.True(effect.isRemoved);

        _duel.Game.Run(4);
        Assert.Equal(before, Look());
    }

    StatusEffect Make(Type kind, float duration) => kind.Name switch
    {
        nameof(ActionMeterDisabler) => new ActionMeterDisabler(_meter, _battle.playerPortraits, duration, null),
        nameof(ActionMeterSpeedModifier) => new ActionMeterSpeedModifier(_meter, -3f, duration, null),
        nameof(ActionMeterBlocker) => new ActionMeterBlocker(_meter, 0.3f, duration, null),
        nameof(HealBuffBlocker) => new HealBuffBlocker(_meter, duration, null),
        nameof(AmplifyDamage) => new AmplifyDamage(_meter, duration, 1.5f, "", "", null),
        nameof(HealOverTime) => new HealOverTime(_figure, _meter, 5, 0.4f, duration, null),
        _ => new Poison(_battle.enemyCharacter.TakeBeside<PoisonPellet>("Prefabs/FX/PoisonPellet"), _meter, _duel.Enemy, duration, 4, 0.4f, null),
    };

    /// <summary>All that the effects change, and whatever stands in the arena or hangs on the bar because of them.</summary>
    object Look() => (
        (_meter.fillSpeedBonus, _meter.fillSpeedModifier, _meter.maxScaleFactor, _meter.isPaused, _battle.playerPortraits.isEnabled),
        (_meter.fillSprite.SpriteName, _meter.backSprite.SpriteName, _meter.Object.Children.Count),
        (_battle.playerCharacter.dizzyWeight, _battle.playerCharacter.dancingWeight, _battle.playerCharacter.animator.GetFloat("idleSpeed")),
        SceneObject.FindComponents<ParticleSystem>().Count(particles => particles.Object.ActiveInHierarchy && particles.Loop));

    T Add<T>(T effect) where T : StatusEffect
    {
        if (effect is HealOverTime) StatusEffectManager.instance.AddCharacterStatusEffect(_figure, effect);
        else StatusEffectManager.instance.AddActionMeterStatusEffect(_meter, effect);
        return effect;
    }

    ActionMeterDisabler Stun(float duration) => Add(new ActionMeterDisabler(_meter, _battle.playerPortraits, duration, null));

    void SwapIn(int member)
    {
        _battle.playerPortraits.SelectCharacter(_battle.playerParty[member]);
        _duel.Game.RunUntil(() => _duel.Figure == _battle.playerParty[member] && !_battle.waiting);
    }

    [Fact]
    public void A_stun_breaks_a_cast_and_ends_with_the_next_blow_that_nobody_can_dodge()
    {
        _duel.Press(1);
        Assert.True(_meter.isCasting);
        Stun(1);
        _duel.Game.Run(0.5f);
        Assert.False(_meter.isCasting);

        ActionMeterDisabler second = Stun(1);
        _duel.Game.Run(0.9f);
        Assert.True(_meter.isPaused);
        _figure.DoDamage(new(_duel.Enemy, _figure) { damage = 5, isDodged = true });
        Assert.Equal((95, true, false), (_figure.hitPoints, second.isRemoved, _meter.isPaused));
        Assert.True(_battle.playerPortraits.isEnabled);
    }

    [Fact]
    public void A_new_speed_takes_the_place_of_the_old_one_and_goes_with_the_bar()
    {
        Add(new ActionMeterSpeedModifier(_meter, 2, 60, null));
        Add(new ActionMeterSpeedModifier(_meter, 3, 60, null));
        Assert.Equal(3, _meter.fillSpeedBonus);
        SwapIn(1);
        _duel.Game.Run(0.3f);
        Assert.Equal(1, _battle.playerCharacter.dancingWeight);
    }

    [Fact]
    public void The_dance_tune_stops_the_theme_until_the_last_speed_has_gone()
    {
        AudioSource theme = _battle.battleTheme!;
        // Only arenas without music of their own play the dance tune.
        typeof(BattleArenaData).GetProperty(nameof(BattleArenaData.battleThemePath))!.SetValue(_battle.arenaData, "");
        var dance = Add(new ActionMeterSpeedModifier(_meter, 2, 60, null));
        var curse = new ActionMeterSpeedModifier(_battle.enemyActionMeter, -2, 60, null);
        StatusEffectManager.instance.AddActionMeterStatusEffect(_battle.enemyActionMeter, curse);

        dance.Remove();
        Assert.Equal((true, true), (theme.IsPaused, WXAudioManager.instance!.IsPlaying("danceloop")));
        curse.Remove();
        Assert.Equal((false, false), (theme.IsPaused, WXAudioManager.instance.IsPlaying("danceloop")));
    }

    [Fact]
    public void A_waffle_cuts_the_bar_short()
    {
        _meter.progress = 0.9f;
        Add(new ActionMeterBlocker(_meter, 0.3f, 2, null));
        _duel.Game.Run(1.9f);
        Assert.Equal(0.7f, _meter.progress, 3);
        _duel.Game.Run(0.5f);
        Assert.True(_meter.progress > 0.71f);
    }

    [Fact]
    public void Who_is_blocked_loses_buffs_and_gets_neither_new_ones_nor_healing()
    {
        _figure.hitPoints = 50;
        var hardened = Add(new AmplifyDamage(_meter, 60, 0.5f, "", "", null));
        var healing = Add(new HealOverTime(_figure, _meter, 5, 1, 60, null));
        Add(new HealBuffBlocker(_meter, 60, null));
        Assert.True(hardened.isRemoved && healing.isRemoved);

        _figure.DoHeal(new(30));
        Assert.Equal(50, _figure.hitPoints);
        Assert.True(Add(new HealOverTime(_figure, _meter, 5, 1, 60, null)) is { isRemoved: true, isInitialized: false });
        var slow = Add(new ActionMeterSpeedModifier(_meter, -2, 60, null));

        // What comes with an ability lasts as long as that.
        _battle.ForceStartWaiting(useDisabledVisuals: false);
        var fast = Add(new TeamStatBuff(_meter, CharacterStatType.Attack, 3, 0, removeOnlyOnDurationElapsed: false, -1, null));
        Assert.False(fast.isRemoved);
        _battle.ForceEndWaiting();
        Assert.Equal((true, false), (fast.isRemoved, slow.isRemoved));

        SwapIn(1);
        _duel.Figure.hitPoints = 50;
        _duel.Figure.DoHeal(new(30));
        Assert.Equal(50, _duel.Figure.hitPoints);
    }

    [Fact]
    public void Slow_healing_is_good_for_every_turn_of_its_time_and_ends_with_a_swap()
    {
        _figure.hitPoints = 50;
        Add(new HealOverTime(_figure, _meter, 5, 1, 3, null));
        _duel.Game.Run(4);
        Assert.Equal(65, _figure.hitPoints);

        HealOverTime endless = Add(new HealOverTime(_figure, _meter, 5, 1, -1, null));
        _duel.Game.Run(2.1f);
        Assert.Equal(75, _figure.hitPoints);
        SwapIn(1);
        Assert.True(endless.isRemoved);
    }

    [Theory]
    [InlineData(1.5f, 7, 11), InlineData(0.5f, 3, 2), InlineData(0.5f, 1, 1)]
    public void Damage_is_scaled_for_the_whole_team_but_luck_is_not(float multiplier, int damage, int scaled)
    {
        Add(new AmplifyDamage(_meter, 60, multiplier, "", "", null));
        foreach (Character member in _battle.playerParty)
        {
            member.DoDamage(new(_duel.Enemy, member) { damage = damage, luckBonusDamage = 3 });
            Assert.Equal(100 - scaled - 3, member.hitPoints);
        }
    }

    [Theory]
    [InlineData(90, 9, 3, 10), InlineData(10, 5, 2, 90), InlineData(50, 3, 0.3f, 50), InlineData(6, 1.5f, 2, 94)]
    public void Poison_deals_its_damage_in_equal_parts_and_one_at_least(int damage, float duration, float interval, int left)
    {
        Add(new Poison(null, _meter, _duel.Enemy, duration, damage, interval, null));
        _duel.Game.Run(duration + 1);
        Assert.Equal(left, _figure.hitPoints);
        Assert.Empty(_meter.statusEffects);
    }

    [Fact]
    public void Poisons_add_up_and_hurt_whoever_stands_there()
    {
        for (int i = 0; i < 2; i++) Add(new Poison(null, _meter, _duel.Enemy, 40, 40, 2, null));
        _duel.Game.Run(2.1f);
        Assert.Equal(96, _figure.hitPoints);
        SwapIn(1);
        _duel.Game.Run(2.1f);
        Assert.Equal((96, 96), (_figure.hitPoints, _duel.Figure.hitPoints));
    }
}
