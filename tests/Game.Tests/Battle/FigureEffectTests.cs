/*
 * Puts effects on the player's figure in a duel of two against two, lets hits fall, and checks
 * health, answers, looks and what is left behind. Add makes an effect and hands it to the bar or
 * the figure. Hit wounds directly, while Use presses an ability's button and lets the battle
 * settle. WhileWaiting stands for the middle of an ability, when answers are held back. The fields
 * _figure and _enemy remain the two that began, whereas Add, Hit and Model go by whoever is in the
 * arena now, which matters after a swap.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>What lies on the player's figure, and what comes of it when the enemy strikes.</summary>
public sealed class FigureEffectTests : IDisposable
{
    /// <summary>
    /// Own is also the ability that Add names as the source of a stance or a flight, so its button
    /// shows whether it is locked meanwhile.
    /// </summary>
    const int Own = 9400, Blow = 9401, TeamBlow = 9402;

    readonly Duel _duel = new(
        teamSize: 2,
        new AbilityData { uid = Own, type = AbilityType.StatusEffect, statusEffect = StatusEffectName.Counterattack, animName = "simmer" },
        Attack(Blow, TargetCount.Single, "attack"), Attack(TeamBlow, TargetCount.All, "attack spin"));
    readonly BattleController _battle;
    readonly ActionMeter _meter;
    readonly Character _figure, _enemy;
    /// <summary>
    /// Holds the damage that the first enemy takes, from whatever source. What hits its successor
    /// isn't listed.
    /// </summary>
    readonly List<int> _answers = [];

    public FigureEffectTests()
    {
        (_battle, _meter, _figure, _enemy) = (_duel.Battle, _duel.Meter, _duel.Figure, _duel.Enemy);
        _enemy.DamageReceived += hit => _answers.Add(hit.totalDamage);
    }

    public void Dispose() => _duel.Dispose();

    BattleCharacter Model => _battle.playerCharacter;

    [Theory]
    [InlineData(typeof(Counterattack)), InlineData(typeof(Cute)), InlineData(typeof(Cuteness)), InlineData(typeof(ProtectionBubble))]
    [InlineData(typeof(Immunity)), InlineData(typeof(Smokescreen)), InlineData(typeof(KnockedOut)), InlineData(typeof(Flight))]
    [InlineData(typeof(Root))]
    public void It_shows_while_it_lasts_and_leaves_nothing_behind(Type kind)
    {
        object before = Look();
        StatusEffect effect = Add(kind, duration: 1);
        // Two seconds of waiting and 0.9 after them are more than the effect's one second, yet it
        // must still be there: its time stands still while the battle waits.
        WhileWaiting(() => _duel.Game.Run(2));
        _duel.Game.Run(0.9f);
        Assert.False(effect.isRemoved);
        Assert.NotEqual(before, Look());

        _duel.Game.Run(4);
        Assert.True(effect.isRemoved);
        Assert.Equal(before, Look());
    }

    /// <summary>
    /// A stance keeps off 60 percent of a hit but not of its luck bonus, and returns half of the
    /// whole. So 10 with 3 luck costs 4 + 3 = 7 health, and half of 13, 6.5, comes back as 6. Hits
    /// of 12 and 4 cost 5 + 2 and return 8. Cute returns half of the last hit: after 20 and 3 that
    /// is 1.5, rounded to 2. Cuteness returns half of the sum: 5 + 1 + 3 gives 4.5, rounded to 4.
    /// </summary>
    [Theory]
    [InlineData(typeof(Counterattack), 93, 6, new[] { 10 }, 3)]
    [InlineData(typeof(Counterattack), 93, 8, new[] { 12, 4 }, 0)]
    [InlineData(typeof(Counterattack), 100, 0, new[] { 0 }, 0)]
    [InlineData(typeof(Cute), 93, 4, new[] { 5 }, 2)]
    [InlineData(typeof(Cute), 77, 2, new[] { 20, 3 }, 0)]
    [InlineData(typeof(Cuteness), 91, 4, new[] { 5, 1, 3 }, 0)]
    public void The_hits_of_one_ability_get_one_answer_after_it(Type kind, int health, int answer, int[] hits, int luck)
    {
        Add(kind);
        WhileWaiting(() =>
        {
            foreach (int hit in hits) Hit(hit, luck);
            _duel.Game.Run(2);
            // The hits belong to one ability as long as the battle waits, so nothing may come back
            // yet, even after two seconds.
            Assert.Empty(_answers);
        });
        Settle();

        Assert.Equal(health, _figure.hitPoints);
        Assert.Equal(answer > 0 ? [answer] : [], _answers);
    }

    /// <summary>
    /// The team attack of 20 deals 10 to each figure. The one in the stance loses only 4 of them
    /// and returns 5.
    /// </summary>
    [Fact]
    public void A_stance_answers_a_team_attack_and_ends_with_its_strike()
    {
        StatusEffect stance = Add(typeof(Counterattack));
        Use(_battle.enemySide, TeamBlow);

        Assert.Equal([96, 90], _battle.playerParty.Select(figure => figure.hitPoints));
        Assert.Equal([5], _answers);
        Assert.True(stance.isRemoved);
    }

    [Theory]
    [InlineData("stun"), InlineData("knock-out"), InlineData("ability"), InlineData("swap")]
    public void A_stance_that_is_disturbed_is_given_up_without_a_strike(string cause)
    {
        // Add only makes the effect, so the animation that goes with the stance is started here.
        // After a second it has moved on to its hold.
        Model.Play("simmer", isAbilityAnimation: true);
        StatusEffect stance = Add(typeof(Counterattack));
        _duel.Game.Run(1);
        Assert.Equal(("simmer hold", false), (Model.animator.CurrentState, _meter.GetAbilityButton(Own)!.canActivate));

        if (cause == "ability") Use(_battle.playerSide, Blow);
        else if (cause == "swap") SwapOut();
        else Add(cause == "stun" ? typeof(ActionMeterDisabler) : typeof(KnockedOut));
        Settle();

        Assert.True(stance.isRemoved);
        Assert.Equal(("idle", true), (Model.animator.CurrentState, _meter.GetAbilityButton(Own)!.canActivate));
        // The 20 is the damage of the player's own attack, which disturbed the stance, and not a
        // strike from it.
        Assert.Equal(cause == "ability" ? [20] : [], _answers);
    }

    [Theory]
    [InlineData(typeof(Counterattack)), InlineData(typeof(Cute)), InlineData(typeof(Cuteness)), InlineData(typeof(Smokescreen))]
    public void An_answer_that_fells_the_attacker_brings_the_next_one_in(Type kind)
    {
        // With 1 health left, the smallest answer fells the attacker.
        _enemy.hitPoints = 1;
        Add(kind);
        Use(_battle.enemySide, Blow);

        Assert.Equal((0, _battle.enemyParty[1], 100), (_enemy.hitPoints, _duel.Enemy, _duel.Enemy.hitPoints));
    }

    [Fact]
    public void When_both_fall_each_is_replaced_once_and_the_kitten_answers_the_next()
    {
        List<Character> entered = [];
        _battle.CharacterSwappedIn += entered.Add;
        Add(typeof(Cuteness));
        // The blow of 20 takes exactly what is left, and the handler below fells the attacker at
        // the same moment. The kitten's answer, half of 20, then has to go to the enemy who comes
        // in, which leaves it 90.
        _figure.hitPoints = 20;
        _figure.DamageReceived += _ => _enemy.hitPoints = 0;
        Use(_battle.enemySide, Blow);

        Assert.Equal([_battle.playerParty[1], _battle.enemyParty[1]], entered);
        Assert.Equal(90, _duel.Enemy.hitPoints);
    }

    [Theory]
    [InlineData(typeof(Counterattack), "removed"), InlineData(typeof(Counterattack), "felled"), InlineData(typeof(Counterattack), "home")]
    [InlineData(typeof(Cuteness), "removed"), InlineData(typeof(Cuteness), "felled"), InlineData(typeof(Cuteness), "home")]
    [InlineData(typeof(Flight), "removed"), InlineData(typeof(Flight), "felled"), InlineData(typeof(Flight), "home")]
    public void A_strike_an_answer_or_a_landing_that_is_cut_off_never_keeps_the_battle(Type kind, string cause)
    {
        StatusEffect effect = Add(kind);
        _figure.DoDamage(new(10, ImpactType.Small, isKillingBlow: true) { isCutenessDamage = true });
        // After 0.2 seconds the strike, answer or landing is under way and holds the battle, so
        // the cause below cuts it off in the middle.
        _duel.Game.Run(0.2f);
        Assert.True(_battle.waiting);

        if (cause == "home")
        {
            _duel.GoHome();
            _duel.Game.RunUntil(() => BattleController.instance is null);
            Assert.Equal((true, 0), (effect.isRemoved, _answers.Count));
            return;
        }
        if (cause == "felled") _figure.hitPoints = 0;
        else effect.Remove();
        // This is the real check: Settle gets its free frames only if the interrupted effect has
        // let go of the battle.
        Settle();
        Assert.Equal(_battle.playerParty[cause == "felled" ? 1 : 0], _duel.Figure);
    }

    [Theory]
    [InlineData(1, 0, true), InlineData(0, 1, false)]
    public void A_kitten_stuns_unless_the_attacker_resists(float ownResistance, float attackersResistance, bool isStunned)
    {
        (_figure.stunResistanceChance, _enemy.stunResistanceChance) = (ownResistance, attackersResistance);
        // Made here and not by Add, whose kittens have a stun duration of 0.
        StatusEffectManager.instance.AddActionMeterStatusEffect(_meter, new Cuteness(_meter, 60, stunDuration: 60, null));
        Hit(1);
        Settle();

        // Even a hit of 1, half of which is less than a whole point, is answered with 1.
        Assert.Equal([1], _answers);
        Assert.Equal(isStunned, _battle.enemyActionMeter.HasStatusEffect<ActionMeterDisabler>());
    }

    [Fact]
    public void Over_the_network_an_answer_draws_by_the_shared_seed_whatever_this_machine_drew_before()
    {
        BattleController.battleDefinition!.playerAIType = PlayerAIType.Network;
        Add(typeof(Cuteness));
        List<float> drawn = [];
        // Draws at the moment the answer lands. The two passes differ only in the machine's own
        // seed, so a different number would mean that the answer had used up draws or taken them
        // from the wrong source.
        _enemy.IncomingDamage += _ => drawn.Add(BattleDice.Value);
        foreach (int ownSeed in (int[])[1, 2])
        {
            Random.Seed(ownSeed);
            BattleDice.Agree(7);
            Hit(4);
            Settle();
        }
        Assert.Equal(drawn[0], drawn[1]);
    }

    /// <summary>
    /// Each kitten answers the other with half: 16 brings 8, then 4, 2 and 1, where it stops. The
    /// first enemy takes 8 and 2, the player's figure 16, 4 and 1.
    /// </summary>
    [Fact]
    public void Two_kittens_come_to_an_end()
    {
        ActionMeter other = _battle.enemyActionMeter;
        Add(typeof(Cuteness));
        StatusEffectManager.instance.AddActionMeterStatusEffect(other, new Cuteness(other, 60, stunDuration: 0, null));
        Hit(16);
        Settle();

        Assert.Equal([8, 2], _answers);
        Assert.Equal(100 - 16 - 4 - 1, _figure.hitPoints);
    }

    /// <summary>
    /// The bubble holds 10. The two hits of 4 fill it to 8, as luck doesn't count, and the 5 pops
    /// it. Health stays at 50: neither the luck, nor the 3 points too many, nor the healing of 12
    /// reaches the figure.
    /// </summary>
    [Fact]
    public void A_bubble_takes_hits_until_it_pops_and_then_heals_nothing()
    {
        _figure.hitPoints = 50;
        StatusEffect bubble = Add(typeof(ProtectionBubble), duration: 1);
        Hit(4, luck: 3);
        Hit(4);
        Assert.False(bubble.isRemoved);
        Hit(5);
        _duel.Game.Run(2);
        Assert.Equal((true, 50), (bubble.isRemoved, _figure.hitPoints));
    }

    [Fact]
    public void A_bubble_passes_on_at_a_swap_shrinks_and_heals_when_it_has_lasted()
    {
        Character next = _battle.playerParty[1];
        next.hitPoints = 50;
        Add(typeof(ProtectionBubble), duration: 2);
        SwapOut();
        // Settle would wait for many more free frames here, and those would use up the bubble's
        // two seconds.
        _duel.Game.RunUntil(() => !_battle.waiting);
        Hit(4);
        _duel.Game.Run(1);
        Assert.Equal(0.9f, SceneObject.FindComponent<BurpBubble>()!.scaleGroup.LocalScale.X, tolerance: 0.005f);
        _duel.Game.Run(1.1f);
        // The hit of 4 went into the bubble, so the new figure gets the full 12 on top of its 50.
        Assert.Equal(62, next.hitPoints);
    }

    [Fact]
    public void Immunity_throws_off_all_debuffs_of_an_ability_with_one_word()
    {
        bool isInterrupted = false;
        _figure.InterruptReceived += interrupt => isInterrupted |= interrupt.isInterrupted;
        StatusEffect immunity = Add(typeof(Immunity)), buff = Add(typeof(Cute));
        WhileWaiting(() =>
        {
            foreach (Type debuff in (Type[])[typeof(ActionMeterDisabler), typeof(Root), typeof(KnockedOut)]) Add(debuff);
            // During an ability debuffs are taken in at first: immunity, the stun and the root
            // make three on the bar. The knock-out would lie on the figure, but it doesn't work.
            // When the waiting ends they are all thrown off together, with a single word.
            Assert.Equal((3, false), (_meter.statusEffects.Count, _figure.isKnockedOut));
        });

        Assert.Equal([immunity, buff], _meter.statusEffects.Concat(_figure.statusEffects));
        Assert.Equal((false, false, true), (isInterrupted, _meter.isPaused, _battle.playerPortraits.isEnabled));
        Assert.Single(Words(), "IMMUNE");
        // Outside an ability a debuff is turned away at once and isn't even initialized.
        Assert.False(Add(typeof(Root)).isInitialized);
    }

    [Fact]
    public void Immunity_keeps_the_bar_whole_in_the_middle_of_an_ability()
    {
        Add(typeof(Immunity));
        _meter.progress = 0.9f;
        WhileWaiting(() =>
        {
            // Four ways to take 0.3 from the bar. If one of them worked, the bar would end below
            // 0.9.
            foreach (StatusEffect drain in (StatusEffect[])[
                new ActionMeterFiller(_meter, -0.3f, null), new ActionMeterDepleter(_meter, 0.3f, tickRate: 0, numTicks: 0, null),
                new ActionMeterFreeze(_meter, freezeDuration: 0, barAmount: 0.3f, null),
                new ActionMeterBlocker(_meter, amount: 0.3f, duration: 1, null)])
                AddToMeter(drain);
            _duel.Game.Run(2);
        });
        Assert.Equal(0.9f, _meter.progress, tolerance: 0.001f);
        Assert.Single(Words(), "IMMUNE");
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void Immunity_keeps_itself_and_what_a_debuff_would_take_the_place_of(bool isInAbility)
    {
        List<StatusEffect> own =
        [
            new AmplifyDamage(_meter, 60, damageMultiplier: 0.65f, "", "", null), new ActionMeterSpeedModifier(_meter, 2, 60, null),
            new Immunity(_meter, 60, null),
        ];
        own.ForEach(AddToMeter);
        if (isInAbility) WhileWaiting(Curse);
        else Curse();
        // Compares the same objects in the same order, so a buff that was replaced by its
        // opposite, or made anew, would show.
        Assert.Equal(own, _meter.statusEffects);
        Assert.Contains("IMMUNE", Words());

        void Curse()
        {
            AddToMeter(new AmplifyDamage(_meter, 60, damageMultiplier: 1.5f, "", "", null));
            AddToMeter(new ActionMeterSpeedModifier(_meter, -2, 60, null));
            AddToMeter(new HealBuffBlocker(_meter, 60, null));
        }
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void What_immunity_keeps_off_neither_ends_a_stance_nor_renews_what_was_there_before(bool isInAbility)
    {
        // The root has to come before the immunity, or it would be kept off itself. After one
        // second 8 of its 9 are left, and a renewal by the second root would bring it back to 9.
        // The stun and the knock-out would otherwise end the stance.
        var root = (Root)Add(typeof(Root), duration: 9);
        StatusEffect stance = Add(typeof(Counterattack));
        Add(typeof(Immunity));
        _duel.Game.Run(1);
        if (isInAbility) WhileWaiting(Curse);
        else Curse();
        Assert.Equal((8, false), (MathF.Round(root.timeLeft), stance.isRemoved));

        void Curse()
        {
            foreach (Type debuff in (Type[])[typeof(Root), typeof(ActionMeterDisabler), typeof(KnockedOut)]) Add(debuff, duration: 9);
        }
    }

    [Fact]
    public void What_misses_a_flier_does_not_renew_an_older_one()
    {
        var root = (Root)Add(typeof(Root), duration: 9);
        Add(typeof(Flight));
        _duel.Game.Run(1);
        Add(typeof(Root), duration: 9);
        Assert.Equal(8, MathF.Round(root.timeLeft));
        Assert.Contains("MISS!", Words());
    }

    [Fact]
    public void A_blocked_buff_does_not_renew_one_that_came_on_the_bench()
    {
        Character benched = _battle.playerParty[1];
        AddToMeter(new HealBuffBlocker(_meter, 60, null));
        // The blocker lies on the bar of the figure in the arena, so this buff still reaches the
        // one on the bench. After the swap the same figure stands under the blocker, and the
        // second buff must be refused without resetting the first one's time.
        Cute buff = AddCute();
        SwapOut();
        Settle();
        _duel.Game.Run(1);
        float left = buff.timeLeft;
        AddCute();
        // No frame runs between the two readings, so they can be compared exactly.
        Assert.Equal(left, buff.timeLeft);

        Cute AddCute()
        {
            var cute = new Cute(benched, _meter, 9, null);
            StatusEffectManager.instance.AddCharacterStatusEffect(benched, cute);
            return cute;
        }
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void Smoke_follows_a_swap_and_ends_at_the_first_dodge_or_wound(bool isDodged)
    {
        StatusEffect smoke = Add(typeof(Smokescreen));
        SwapOut();
        Settle();
        Assert.Equal([0, 100], _battle.playerParty.Select(figure => figure.tempDodgeBonus));

        // The enemy's attack is rolled against the full dodge chance, misses, and is answered with
        // 10. Hit goes past the dodge, so its 3 points wound and nothing comes back.
        if (isDodged) Use(_battle.enemySide, Blow);
        else Hit(3);

        Assert.Equal((true, 0, isDodged ? 100 : 97), (smoke.isRemoved, _duel.Figure.tempDodgeBonus, _duel.Figure.hitPoints));
        Assert.Equal(isDodged ? [10] : [], _answers);
    }

    [Fact]
    public void A_flier_is_missed_by_single_hits_and_most_debuffs_and_felled_by_a_team_attack()
    {
        StatusEffect flight = Add(typeof(Flight));
        Use(_battle.enemySide, Blow);
        Assert.All((Type[])[typeof(ActionMeterDisabler), typeof(Root), typeof(KnockedOut), typeof(Fear)],
            debuff => Assert.False(Add(debuff).isInitialized));
        Assert.Contains("MISS!", Words());
        // A slower bar is the exception among the debuffs tried here: it reaches the flier.
        Assert.False(Add(typeof(ActionMeterSpeedModifier)).isRemoved);
        Assert.Equal((100, false, true), (_figure.hitPoints, flight.isRemoved, IsAloft()));

        Use(_battle.enemySide, TeamBlow);
        Assert.Equal((90, true, false), (_figure.hitPoints, flight.isRemoved, IsAloft()));
    }

    /// <summary>
    /// Cleansing and swaps play the landing, but an ability brings the figure down without it. In
    /// the third case the flight runs out while the swap is already asked for, so both want it to
    /// land.
    /// </summary>
    [Theory]
    [InlineData("cleanse", true), InlineData("swap", true), InlineData("swap before the landing", true), InlineData("ability", false)]
    public void A_flier_comes_down(string cause, bool lands)
    {
        var flight = (Flight)Add(typeof(Flight));
        _duel.Game.Run(1);
        Assert.False(_meter.GetAbilityButton(Own)!.canActivate);
        if (cause == "cleanse") flight.CleanseFlight();
        else if (cause.StartsWith("swap")) SwapOut();
        else Press(_battle.playerSide, Blow);
        if (cause == "swap before the landing") flight.Expire();

        int landingFrames = 0;
        _duel.Game.RunUntil(() =>
        {
            if (Model.animator.IsName(Flight.Landing)) landingFrames++;
            return flight.isRemoved;
        });
        Settle();
        Assert.Equal((lands, false, true), (landingFrames > 0, IsAloft(), _meter.GetAbilityButton(Own)!.canActivate));
    }

    [Fact]
    public void A_flier_takes_its_bubble_and_the_place_of_its_words_along()
    {
        Add(typeof(ProtectionBubble));
        SceneObject[] carried = [SceneObject.FindComponent<BurpBubble>()!.scaleGroup, Model.top, Model.center!];
        float[] onGround = [.. carried.Select(one => one.Position.Y)];
        StatusEffect flight = Add(typeof(Flight));
        _duel.Game.Run(1);
        float altitude = Model.model.FindDescendant("Base")!.LocalPosition.Y;
        // The tolerance is wide in the air and narrow on the ground, where everything must be back
        // in its old place.
        Assert.All(carried, (one, i) => Assert.Equal(onGround[i] + altitude, one.Position.Y, tolerance: 0.2f));

        flight.Expire();
        Settle();
        Assert.All(carried, (one, i) => Assert.Equal(onGround[i], one.Position.Y, tolerance: 0.001f));
    }

    [Fact]
    public void Another_form_takes_over_the_looks_and_the_old_model_forgets_them()
    {
        foreach (Type kind in (Type[])[typeof(Flight), typeof(Cute), typeof(Counterattack)]) Add(kind);
        _duel.Game.Run(0.1f);
        BattleCharacter old = Model;
        // Puts a second model of the same figure in the arena. The effects remain, so the new
        // model must take on their looks and the old one must lose them.
        _battle.SwapBattleCharacter(_battle.playerSide.TakeModel(_figure), isPlayer: true);
        _duel.Game.Run(1);

        Assert.Equal((true, 1, 1), (IsAloft(), Model.cuteWeight, Model.sharedMat.Rim));
        Assert.Equal((0, 0), (old.cuteWeight, old.sharedMat.Rim));
    }

    [Theory]
    [InlineData(7, typeof(Cute)), InlineData(8, typeof(Smokescreen))]
    public void A_chip_brings_its_effect_in_with_its_wearer(int chip, Type kind)
    {
        Character wearer = _battle.playerParty[1];
        Wear(wearer, chip);
        SwapOut();
        Settle();
        Assert.IsType(kind, Assert.Single(_meter.statusEffects.Concat(wearer.statusEffects)));
    }

    [Fact]
    public void One_chip_lengthens_stuns_by_half_and_another_resists_most()
    {
        AbilityData stun = GameManager.instance.abilityDatabase.GetAbility(18)!;
        AbilityButton button = _meter.GetAbilityButton(Blow)!;
        // No figure here has the game's own stun, so the button of another ability is made to
        // carry it.
        button.Init(_figure, stun);
        Wear(_figure, AbilityScript.MODCHIP_SIMPLY_STUNNING_UID);
        Press(_battle.playerSide, stun.uid);
        // Settle would let more of the stun's time run down than the tolerance below allows.
        _duel.FinishAbility();
        Assert.Equal(1.5f * 4.5f, _battle.enemyActionMeter.GetStatusEffect<ActionMeterDisabler>()!.timeLeft, tolerance: 0.05f);

        Wear(_figure, 9);
        // Resistance is a matter of chance, so the number out of 100 tries only has to fall within
        // a wide range.
        Assert.InRange(Enumerable.Range(0, 100).Count(_ => ActionMeterDisabler.IsResistedBy(Model)), 60, 90);
    }

    [Fact]
    public void Who_is_rooted_neither_dodges_nor_leaves_until_it_falls()
    {
        // A full dodge bonus would make the blow miss. That it still costs 20 health shows that
        // the root takes the dodge away.
        _figure.tempDodgeBonus = 100;
        StatusEffect root = Add(typeof(Root));
        Use(_battle.enemySide, Blow);
        Assert.Equal((80, false), (_figure.hitPoints, _battle.playerPortraits.isEnabled));
        Assert.Equal([_battle.playerParty[1]], Locked());

        Hit(80);
        Settle();
        Assert.Equal((true, true), (root.isRemoved, _battle.playerPortraits.isEnabled));
        Assert.Empty(Locked());
    }

    [Fact]
    public void Who_is_knocked_out_sits_on_the_bench_until_nobody_else_is_awake()
    {
        Add(typeof(KnockedOut));
        Use(_battle.enemySide, Blow);
        Assert.Equal(_battle.playerParty[1], _duel.Figure);
        Assert.Equal([_figure], Locked());

        // Now the second figure is the one in the arena. With both knocked out, the first has to
        // come back in, and the second takes its place on the bench.
        Add(typeof(KnockedOut));
        Use(_battle.enemySide, Blow);
        Assert.Equal(_figure, _duel.Figure);
        Assert.Equal([_battle.playerParty[1]], Locked());
    }

    [Fact]
    public void Fear_changes_the_next_blow_of_each_side()
    {
        object before = Look();
        // The player's first blow is 2 weaker, 18 for 20, and the enemy's is 3 stronger, 23. By
        // the player's second blow the fear is used up: its 17 is 20 less 15 percent.
        Add(typeof(Fear));
        foreach (BattleSide side in (BattleSide[])[_battle.playerSide, _battle.enemySide, _battle.playerSide]) Use(side, Blow);

        // The second use in a row is weaker by 15 percent.
        Assert.Equal([18, 17], _answers);
        Assert.Equal(100 - 23, _figure.hitPoints);
        Assert.Equal(before, Look());
    }

    static AbilityData Attack(int uid, TargetCount count, string animation) =>
        new() { uid = uid, targetCount = count, targetType = TargetType.Enemy, animName = animation, rangedIntValue1 = new(20, 20) };

    /// <summary>
    /// Returns the effect even when it was refused, so that a test can look at isInitialized or
    /// isRemoved. A kind that isn't listed throws.
    /// </summary>
    StatusEffect Add(Type kind, float duration = 60)
    {
        (Character figure, BattleCamera camera) = (_duel.Figure, _battle.playerBattleCamera);
        StatusEffect effect = kind.Name switch
        {
            nameof(Counterattack) => new Counterattack(figure, _meter, camera, Own, duration, 0.5f, 0.6f, "boil over", null),
            nameof(Cute) => new Cute(figure, _meter, duration, null),
            nameof(Cuteness) => new Cuteness(_meter, duration, stunDuration: 0, null),
            nameof(ProtectionBubble) => new ProtectionBubble("Prefabs/FX/ProtectionBubble", _meter, duration, 10, healOnEnd: 12, null),
            nameof(Immunity) => new Immunity(_meter, duration, null),
            nameof(Smokescreen) => new Smokescreen(Model.TakeBeside<SmokeBomb>("Prefabs/FX/SmokeBomb"), _meter, duration, 100, 10, null),
            nameof(KnockedOut) => new KnockedOut(figure, duration, null),
            nameof(Flight) => new Flight(figure, _meter, camera, Own, duration, null),
            nameof(Root) => new Root(_meter, _battle.playerPortraits, duration, "Prefabs/FX/Root_Anchor", null),
            nameof(Fear) => new Fear(_battle.enemyActionMeter, _meter, CharacterStatType.Attack, 3, -2, null),
            nameof(ActionMeterDisabler) => new ActionMeterDisabler(_meter, _battle.playerPortraits, duration, null),
            nameof(ActionMeterSpeedModifier) => new ActionMeterSpeedModifier(_meter, -3, duration, null),
            _ => throw new ArgumentException($"Say here how a {kind.Name} is made"),
        };
        // Effects on a figure stay with it when it leaves the arena, so they go to the character.
        // The others belong to the bar.
        if (effect is FigureStatusEffect or KnockedOut) StatusEffectManager.instance.AddCharacterStatusEffect(figure, effect);
        else AddToMeter(effect);
        return effect;
    }

    void AddToMeter(StatusEffect effect) => StatusEffectManager.instance.AddActionMeterStatusEffect(_meter, effect);

    static void Wear(Character figure, int chip)
    {
        figure.SelectReward(new() { uid = 2, type = LevelUpRewardType.ModChipUnlock });
        figure.EquipModChip(GameManager.instance.itemDatabase.modChips.First(one => one.uid == chip));
    }

    /// <summary>
    /// Skips button, animation and dodge, and doesn't make the battle wait. Several hits count as
    /// one ability only inside WhileWaiting.
    /// </summary>
    void Hit(int damage, int luck = 0) => _duel.Figure.DoDamage(new(_enemy, _duel.Figure) { damage = damage, luckBonusDamage = luck });
    void SwapOut() => _battle.playerPortraits.SelectCharacter(_battle.playerParty[1]);

    static void Press(BattleSide side, int ability)
    {
        side.meter.progress = 1;
        side.meter.GetAbilityButton(ability)!.Press();
    }

    void Use(BattleSide side, int ability)
    {
        Press(side, ability);
        // Without this check, a press that did nothing would go unnoticed, as Settle is content
        // with a battle that never waited.
        Assert.True(_battle.waiting);
        Settle();
    }

    void WhileWaiting(Action act)
    {
        _battle.ForceStartWaiting(useDisabledVisuals: true);
        act();
        _battle.ForceEndWaiting();
    }

    /// <summary>Waits until the battle has gone on undisturbed for a while.</summary>
    void Settle()
    {
        // A waiting frame sets the count back to 0, so the short gap between an ability and the
        // answer to it doesn't end the wait.
        int freeFrames = 0;
        _duel.Game.RunUntil(() => (freeFrames = _battle.waiting ? 0 : freeFrames + 1) > 90, atMost: 20);
    }

    bool IsAloft() => Model.model.FindDescendant("Base")!.LocalPosition.Y > 1;

    /// <summary>
    /// A figure may be shown by more than one portrait but is listed once.
    /// </summary>
    List<Character?> Locked() =>
        [.. _battle.playerPortraits.portraits.Where(one => one.lockSprite.Object.IsActive).Select(one => one.character).Distinct()];

    static List<string> Words() =>
        [.. SceneObject.FindComponents<DamageText>().Where(text => text.Object.ActiveInHierarchy).Select(text => text.damageText.Text)];

    /// <summary>All that the effects change, and whatever stands in the arena or hangs on the bar because of them.</summary>
    object Look() => (
        (_figure.tempDodgeBonus, _figure.tempAttackBonus, Locked().Count, _battle.playerPortraits.isEnabled, _battle.waiting),
        (_meter.Object.Children.Count, _meter.abilityButtons.Count(button => button.canActivate)),
        (Model.cuteWeight, Model.sharedMat.Shader, Model.sharedMat.Rim, IsAloft()),
        SceneObject.FindComponents<Animator>().Count(one => one.Object.ActiveInHierarchy && one.States?.Name is ("Anchor" or "Bubble")),
        SceneObject.FindComponents<ParticleSystem>().Count(particles => particles.Object.ActiveInHierarchy && particles.Loop));
}
