/*
 * Tests the effects of worn chips in a running two-against-two duel, mostly by inserting a made-up
 * chip and causing the event it waits for. Wear and On build the chips and Dodge causes the
 * commonest event. Other events are raised by calling the battle's own methods or by letting game
 * time pass. The tests then read bonuses, hit points and action meters of the owner, who is
 * fighting, the friend on the bench and the enemy.
 */
using Figwick.Battle;
using Figwick.Figures;
using Figwick.Game.Tests.Battle;

namespace Figwick.Game.Tests.Figures;

public sealed class ModChipTests : IDisposable
{
    readonly Duel _duel = new(teamSize: 2);
    readonly BattleController _battle;
    readonly Character _owner, _friend, _enemy;

    public ModChipTests()
    {
        _battle = _duel.Battle;
        (_owner, _friend, _enemy) = (_duel.Figure, _battle.playerParty[1], _duel.Enemy);
    }

    public void Dispose() => _duel.Dispose();

    /// <summary>
    /// Insert replaces whatever is worn, so effects meant to work together must be passed in one
    /// call.
    /// </summary>
    void Wear(params ModChipEffect[] effects) => _owner.modChipSlot.Insert(new() { uid = 50, effects = [.. effects] });

    /// <summary>
    /// A blow from the enemy marked as dodged, which sets off the owner's OnDodge effects without
    /// going through an ability.
    /// </summary>
    void Dodge() => _owner.DoDamage(new(_enemy, _owner) { damage = 5, isDodged = true });

    /// <summary>
    /// Fills in every field the tests need, whatever the effect type: stat effects work on Dodge,
    /// aimed ones on the enemy, and a chance of 1 makes an effect certain.
    /// </summary>
    static ModChipEffect On(
        ModChipEffectTriggerType trigger, ModChipEffectType type, int value = 0, float number = 0, float chance = 1) => new()
    {
        triggerType = trigger, effectType = type, intValue = value, floatValue = number, probability = chance,
        statType = CharacterStatType.Dodge, targetType = TargetType.Enemy, actionMeterEffect = ActionMeterEffect.SpeedBonus,
    };

    [Fact]
    public void A_chip_works_as_long_as_it_is_worn()
    {
        // The chance is 0 and the bonus is still expected, so bonuses on equipping do not depend
        // on chance.
        ModChipEffect bonus = On(ModChipEffectTriggerType.OnEquip, ModChipEffectType.StatBonus, 5, chance: 0);
        var chip = new ModChipDefinition { effects = [bonus] };
        _owner.modChipSlot.Insert(chip);
        // Inserting the same chip again must not add its bonus twice, so dodge stays at 5.
        _owner.modChipSlot.Insert(chip);
        Assert.Equal(5, _owner.dodge);
        // The old chip's 5 goes before the new one's two bonuses come, giving 10 and not 15.
        _owner.modChipSlot.Insert(new() { effects = [bonus, bonus] });
        Assert.Equal(10, _owner.dodge);
        _owner.modChipSlot.Insert(null);
        Assert.Equal((0, false), (_owner.dodge, _owner.modChipSlot.isActivated));
    }

    [Fact]
    public void What_works_at_the_first_entrance_does_not_at_the_second()
    {
        ModChipEffect bonus = On(ModChipEffectTriggerType.OnFirstActive, ModChipEffectType.StatBonus, 5);
        _friend.modChipSlot.Insert(new() { effects = [bonus] });
        // The friend enters, leaves and enters again. The bonus of 5 outlasts its time on the
        // bench and is not given a second time, which would make 10.
        foreach (Character next in (Character[])[_friend, _owner, _friend])
        {
            _battle.playerPortraits.SelectCharacter(next);
            _duel.Game.RunUntil(() => _duel.Figure == next && !_battle.waiting);
            Assert.Equal(5, _friend.dodge);
        }
    }

    [Fact]
    public void Battles_leave_no_trace_on_the_figure()
    {
        // The OnHit bonus of 100 must never show, as every blow here is dodged. The multiplier has
        // an even chance, so either result is accepted below.
        Wear(
            On(ModChipEffectTriggerType.OnDodge, ModChipEffectType.StatBonus, 5),
            On(ModChipEffectTriggerType.OnHit, ModChipEffectType.StatBonus, 100),
            On(ModChipEffectTriggerType.OnActive, ModChipEffectType.StatMultiplier, number: 0.3f, chance: 0.5f),
            On(ModChipEffectTriggerType.OnBattleIntroStarted, ModChipEffectType.CoinDropChance, 7));
        _owner.baseDodge = 10;
        // Twenty rounds on the same figure would let any leftover add up, and make it likely that
        // the multiplier is seen both applied and not.
        for (int i = 0; i < 20; i++)
        {
            _battle.OnBattleIntroStarted();
            // The chip's 7 is a percentage and becomes 0.07.
            Assert.Equal(0.07f, BattleObjectManager.instance.spawnChanceCoinBonus);
            _battle.OnCharacterSwappedIn(_owner);
            float multiplier = _owner.baseDodgeMultiplier;
            Dodge();
            Dodge();
            // Two dodges at 5 each make 10.
            Assert.Equal((10, true), (_owner.dodgeBonus, multiplier is 1 or 1.3f));
            _battle.OnCharacterSwappedOut(_owner);
            // Leaving the field takes back the multiplier, which is tied to being active, but not
            // the dodge bonus, which lasts for the battle.
            Assert.Equal((10, 1f), (_owner.dodgeBonus, _owner.baseDodgeMultiplier));

            // Ends the chip's part in the battle: its bonuses go, only baseDodge is left, and a
            // further dodge has no effect until the chip is prepared again.
            _owner.modChipSlot.UnprepareChipForBattle();
            Assert.Equal((10, 0), (_owner.dodge, BattleObjectManager.instance.spawnChanceCoinBonus));
            Dodge();
            Assert.Equal(10, _owner.dodge);
            _owner.modChipSlot.PrepareChipForBattle(_battle, _battle.playerActionMeter);
        }
    }

    [Fact]
    public void Only_its_own_speed_is_taken_back()
    {
        Wear(On(ModChipEffectTriggerType.OnActive, ModChipEffectType.ActionMeter, 2, 8));
        _battle.OnCharacterSwappedIn(_owner);
        Assert.NotNull(_battle.playerActionMeter.GetStatusEffect<ActionMeterSpeedModifier>());
        // A second speed bonus that does not come from the chip. When the owner leaves, this very
        // object must still be on the meter.
        var fromTofu = new ActionMeterSpeedModifier(_battle.playerActionMeter, 1, 5, null);
        StatusEffectManager.instance.AddActionMeterStatusEffect(_battle.playerActionMeter, fromTofu);

        _battle.OnCharacterSwappedOut(_owner);
        Assert.Same(fromTofu, _battle.playerActionMeter.GetStatusEffect<ActionMeterSpeedModifier>());
    }

    [Fact]
    public void Each_effect_of_a_moment_costs_one_draw()
    {
        Wear(
            On(ModChipEffectTriggerType.OnDodge, ModChipEffectType.StatBonus, 1, chance: 0.001f),
            On(ModChipEffectTriggerType.OnDodge, ModChipEffectType.StatBonus, 1),
            On(ModChipEffectTriggerType.OnDodge, ModChipEffectType.StatBonus, 1, chance: 0),
            On(ModChipEffectTriggerType.OnDefeated, ModChipEffectType.StatBonus, 1));
        // Seeding twice with 5 replays the same numbers. The draw after Dodge must equal the third
        // of a fresh sequence, so Dodge itself used up two. The OnDefeated effect belongs to
        // another moment and takes no part.
        Random.Seed(5);
        Dodge();
        float next = Random.Value;
        Random.Seed(5);
        _ = (Random.Value, Random.Value);
        Assert.Equal(Random.Value, next);

        // With another player both machines draw from the common seed, and go on as if nothing had been.
        BattleController.battleDefinition = new(BattleType.Pvp) { playerAIType = PlayerAIType.Network };
        // In a network battle the state of the generator must be the same before and after, or the
        // two machines would drift apart in their later draws.
        ulong state = Random.State;
        Dodge();
        Assert.Equal(state, Random.State);
        // The definition is static and would otherwise carry over into later tests.
        BattleController.battleDefinition = null;
    }

    [Fact]
    public void Hits_that_fall_due_during_a_wait_count_as_one()
    {
        Wear(On(ModChipEffectTriggerType.OnDodge, ModChipEffectType.DoDamage, 4));
        var hits = new List<DamageResult>();
        _enemy.DamageReceived += hits.Add;
        // While the battle waits, the chip's counterblows are held back and gathered: two of 4
        // arrive as one of 8 when the wait ends. The dodge after that strikes at once with 4.
        _battle.ForceStartWaiting(useDisabledVisuals: false);
        Dodge();
        Dodge();
        Assert.Empty(hits);
        _battle.ForceEndWaiting();
        Dodge();
        Assert.Equal([8, 4], hits.Select(hit => hit.totalDamage));
        Assert.All(hits, hit => Assert.True(hit.isCounter));
    }

    [Fact]
    public void A_figure_on_the_bench_helps_its_own_side()
    {
        _friend.modChipSlot.Insert(new()
        {
            effects = [new() { triggerType = ModChipEffectTriggerType.OnBattleIntroStarted, effectType = ModChipEffectType.DoHeal, intValue = 6 }],
        });
        // Both start low enough to be healed, so the enemy's unchanged 10 shows that the heal kept
        // to the chip's own side.
        _owner.hitPoints = _enemy.hitPoints = 10;
        _battle.OnBattleIntroStarted();
        Assert.Equal((16, 10), (_owner.hitPoints, _enemy.hitPoints));
    }

    [Fact]
    public void A_heal_or_an_interrupt_is_changed_before_it_lands()
    {
        // The flat 2 is added before the factor: (10 + 2) * 1.5 = 18, and 5 + 18 = 23. The other
        // order would give 17 and end at 22.
        Wear(
            On(ModChipEffectTriggerType.OnOutgoingHeal, ModChipEffectType.ModifyHealResult, 2, 1.5f),
            On(ModChipEffectTriggerType.OnIncomingInterrupt, ModChipEffectType.CancelInterrupt));
        _friend.hitPoints = 5;
        _friend.DoHeal(new(_owner, _friend, 10));
        Assert.Equal(23, _friend.hitPoints);

        // The chip changes the result object it is handed, so the test keeps a reference and reads
        // it afterwards.
        var interrupt = new InterruptResult(isInterrupted: true, isCausedByDamage: false);
        _owner.DoInterrupt(interrupt);
        Assert.False(interrupt.isInterrupted);
    }

    [Fact]
    public void A_figure_dances_while_its_side_is_fast_and_nobody_waits()
    {
        Wear(On(ModChipEffectTriggerType.OnDanceTick, ModChipEffectType.StatBonus, 1));
        // Without a speed bonus no dance begins, even after more than three seconds.
        _duel.Game.Run(3.1f);
        Assert.Equal(0, _owner.dodgeBonus);

        StatusEffectManager.instance.AddActionMeterStatusEffect(
            _battle.playerActionMeter, new ActionMeterSpeedModifier(_battle.playerActionMeter, 1, 60, null));
        _duel.Game.Run(3);
        Assert.Equal(1, _owner.dodgeBonus);
        // Six seconds of waiting bring no dance. Afterwards 2.7 seconds are still too short and
        // 3.2 are enough, so the time spent waiting does not count towards the next one.
        _battle.ForceStartWaiting(useDisabledVisuals: false);
        _duel.Game.Run(6);
        _battle.ForceEndWaiting();
        _duel.Game.Run(2.7f);
        Assert.Equal(1, _owner.dodgeBonus);
        _duel.Game.Run(0.5f);
        Assert.Equal(2, _owner.dodgeBonus);
    }

    /// <summary>
    /// A resistance of 1.01 lies above every possible chance, so the result does not hang on a
    /// draw.
    /// </summary>
    [Theory]
    [InlineData(0, true), InlineData(1.01f, false)]
    public void A_stun_can_be_resisted(float resistance, bool isStunned)
    {
        Wear(new ModChipEffect
        {
            triggerType = ModChipEffectTriggerType.OnDodge, effectType = ModChipEffectType.StatusEffect, targetType = TargetType.Enemy,
            statusEffect = StatusEffectName.ActionMeterDisabler, floatValue = 2,
        });
        _enemy.stunResistanceChance = resistance;
        Dodge();
        Assert.Equal(isStunned, _battle.enemyActionMeter.GetStatusEffect<ActionMeterDisabler>() is not null);
    }

    [Fact]
    public void A_fallen_figure_knocks_the_opponent_out_and_leaves_its_team_a_kitten()
    {
        Wear(
            new() { triggerType = ModChipEffectTriggerType.OnDeathComplete, effectType = ModChipEffectType.StatusEffect,
                statusEffect = StatusEffectName.KnockedOut, targetType = TargetType.Enemy, floatValue = 8 },
            new() { triggerType = ModChipEffectTriggerType.OnDeathComplete, effectType = ModChipEffectType.StatusEffect,
                statusEffect = StatusEffectName.Cuteness, targetType = TargetType.Friendly, statusEffectData = new() { floatValue1 = 10 } });
        // More than enough damage to fell the owner, which sets off both OnDeathComplete effects
        // before the friend takes its place.
        _owner.DoDamage(new(_enemy, _owner) { damage = 1000 });
        _duel.Game.RunUntil(() => _duel.Figure == _friend && !_battle.waiting, 20);
        Assert.True(_enemy.isKnockedOut);

        _friend.DoDamage(new(_enemy, _friend) { damage = 20 });
        // The kitten answers the blow against the friend, and the enemy must lose exactly 10. The
        // condition compares for equality, so any other loss runs into the time limit.
        _duel.Game.RunUntil(() => _enemy.hitPoints == _enemy.maxHitPoints - 10, 10);
        _duel.Game.RunUntil(() => !_enemy.isKnockedOut, 10);
        // Only an ability's end would have sent it to the bench.
        Assert.Equal(_enemy, _duel.Enemy);
    }

    [Fact]
    public void Chips_that_answer_each_other_come_to_an_end()
    {
        var revenge = new ModChipDefinition
        {
            effects =
            [
                new()
                {
                    triggerType = ModChipEffectTriggerType.OnIncomingInterrupt, effectType = ModChipEffectType.StatusEffect,
                    targetType = TargetType.Enemy, statusEffect = StatusEffectName.ActionMeterDisabler, floatValue = 2,
                },
            ],
        };
        // Both sides wear the same definition, each answering an interrupt by disabling the
        // other's meter.
        _owner.modChipSlot.Insert(revenge);
        _enemy.modChipSlot.Insert(revenge);
        _owner.DoInterrupt(new(isInterrupted: true, isCausedByDamage: false));
        // The owner's chip disables the enemy's meter, and only the enemy's answer can have
        // disabled the owner's. Reaching this line at all shows that the exchange stops instead of
        // calling itself without end.
        Assert.All([_battle.playerActionMeter, _battle.enemyActionMeter], meter => Assert.NotNull(meter.GetStatusEffect<ActionMeterDisabler>()));
    }
}
