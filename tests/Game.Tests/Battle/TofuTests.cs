/*
 * Plays tofu through a real duel. A tapped pickup opens a bubble whose roulette spins; one tap
 * stops it and another uses the kind it shows, which sets the battle's tofuUsed. Some tests go
 * this whole way, others start at Open or call TofuEffect directly to skip the chance in the draw.
 * The weights come from the shared game settings and from mod chips, so a test must change them
 * before the roulette is created.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;

namespace Figwick.Game.Tests.Battle;

/// <summary>From the tofu that lies about, through the roulette, to what each kind does.</summary>
public sealed class TofuTests : IDisposable
{
    const int Accessory = 100;

    readonly Duel _duel = new(
        teamSize: 2,
        new AbilityData { uid = 9310, scriptName = nameof(AbilityScript_Tofu), type = AbilityType.Custom, healthCost = 7 },
        new AbilityData
        {
            uid = 9311, scriptName = nameof(AbilityScript_Nuhuh), targetCount = TargetCount.Single, targetType = TargetType.Enemy,
            rangedIntValue1 = new(10, 10),
        });

    static BattleObjectManager Objects => BattleObjectManager.instance;
    static List<TofuSettings.TofuDropWeight> Weights => GameManager.instance.gameSettings.tofuSettings.tofuDropWeights;
    GameDriver Game => _duel.Game;
    BattleController Battle => _duel.Battle;

    public void Dispose() => _duel.Dispose();

    void Tap(Component shown) => Game.Tap(Game.MiddleOf(shown.Object)!.Value);

    /// <summary>
    /// Skips the pickup. The 0.3 seconds are a small part of the roughly 3 that the roulette spins,
    /// so it is normally still turning afterwards.
    /// </summary>
    TofuBubble Open()
    {
        TofuBubble bubble = TofuBubble.Open();
        Game.Run(0.3f);
        return bubble;
    }

    /// <summary>
    /// The chip carries the kind in intValue and the weight to add, which may be negative, in
    /// intValue2.
    /// </summary>
    static void Shift(Character figure, TofuType kind, int weight) => figure.modChipSlot.Insert(new()
    {
        effects = [new() { effectType = ModChipEffectType.ModifySpecificTofuRollChance, intValue = (int)kind, intValue2 = weight }],
    });

    /// <param name="steps">Below 0 it is a debuff.</param>
    static void ChangeSpeed(BattleSide side, int steps) =>
        StatusEffectManager.instance.AddActionMeterStatusEffect(side.meter, new ActionMeterSpeedModifier(side.meter, steps, 60, null));

    [Fact]
    public void A_thrown_tofu_opens_a_roulette_that_flicks_until_its_38th_step_and_then_waits_to_be_used()
    {
        _duel.Press(1);
        _duel.FinishAbility();
        Assert.Equal(93, _duel.Figure.hitPoints);
        Tap(Objects.GetObject<TofuPickup>()!);
        Game.RunUntil(() => Objects.GetObject<TofuBubble>());
        TofuBubble bubble = Objects.GetObject<TofuBubble>()!;
        double start = Time.Now;
        List<TofuType> shown = [];
        // Only a change of kind is noted, so the count of 37 also needs every step to show another
        // kind than the one before.
        for (; bubble.Spinning; Game.Step())
            if (shown.Count == 0 || shown[^1] != bubble.currentType) shown.Add(bubble.currentType);
        Assert.Equal((TofuType.Tasty, 37), (shown[0], shown.Count));
        // No accessory is set up here. The test of the computer's tofu does set one up, and there
        // a battery is expected.
        Assert.DoesNotContain(TofuType.Battery, shown);
        Assert.InRange(Time.Now - start, 2.95, 3.1);

        TofuType? used = null;
        EventMessenger.Instance.AddListener<TofuUsedEvent>(e => used = e.tofuType);
        Game.Run(10);
        Assert.Null(used);
        Tap(bubble);
        Assert.Equal((bubble.currentType, true, true), (used, Battle.tofuUsed, Objects.CanSpawnTofu()));
    }

    [Fact]
    public void A_tap_stops_it_on_a_new_draw_and_a_new_bubble_takes_the_old_ones_place()
    {
        int others = 0;
        for (int i = 0; i < 20; i++)
        {
            TofuBubble bubble = Open();
            TofuType shown = bubble.currentType;
            Tap(bubble);
            Assert.False(bubble.Spinning);
            if (bubble.currentType != shown) others++;
        }
        // The tap draws anew, and the draw may by chance hit the kind just shown, so fewer than 20
        // differences are allowed.
        Assert.InRange(others, 10, 20);
        Assert.False(Battle.tofuUsed);
        Assert.Single(SceneObject.FindComponents<TofuBubble>(), bubble => bubble.Object.IsActive);
    }

    [Fact]
    public void The_bubble_is_small_and_deaf_during_a_swap_and_then_serves_the_new_figure()
    {
        Battle.playerParty.ForEach(figure => figure.hitPoints = 50);
        TofuBubble bubble = Open();
        bubble.ForceTofuType(TofuType.Tasty);
        // This tap only stops the roulette. The next one falls into the swap and must do nothing;
        // the last one uses the tofu and heals the new figure from 50 to 75, while the first stays
        // at 50.
        Tap(bubble);
        Battle.playerPortraits.SelectCharacter(Battle.playerParty[1]);
        Game.Run(0.3f);
        Tap(bubble);
        Assert.True(bubble.Paused);
        Assert.True(bubble.tofuSprite.Object.Scale.X < 0.5f);

        _duel.FinishAbility();
        Game.Run(0.3f);
        Tap(bubble);
        Assert.Equal([50, 75], Battle.playerParty.Select(figure => figure.hitPoints));
    }

    [Theory]
    [InlineData(0, TofuType.Waffle)]
    [InlineData(-500, TofuType.Tasty)]
    public void Without_a_choice_it_stops_on_the_one_kind_there_is_or_the_tasty_one(int shift, TofuType expected)
    {
        // Battery stays in the list but is not drawn here, which leaves Waffle alone. With a shift
        // of -500 Waffle drops out too, and Tasty is the fallback. In both cases there is nothing
        // to spin for.
        Weights.RemoveAll(entry => entry.tofuType is not (TofuType.Waffle or TofuType.Battery));
        Player.instance.characters.Add(_duel.Figure);
        Shift(_duel.Figure, TofuType.Waffle, shift);
        TofuBubble bubble = Open();
        Assert.Equal((false, expected), (bubble.Spinning, bubble.currentType));
    }

    [Fact]
    public void All_figures_of_the_player_shift_the_weights_and_nobody_elses()
    {
        Player.instance.AddCharacter(GameManager.instance.characterDatabase.GetCharacter(0)!);
        Shift(Player.instance.characters[^1], TofuType.Freeze, 1_000_000);
        // A hundred times the weight given to Freeze: if the enemy's chip counted, Dance would win
        // nearly every spin and the range below would fail.
        Shift(_duel.Enemy, TofuType.Dance, 100_000_000);
        var roulette = new TofuRoulette(Battle.playerSide);
        Assert.InRange(Enumerable.Range(0, 100).Count(_ => roulette.Spin() == TofuType.Freeze), 95, 100);
    }

    [Fact]
    public void A_use_that_nobody_can_be_asked_about_is_refused_and_the_battle_goes_on()
    {
        TofuBubble bubble = Open();
        Tap(bubble);
        // The roulette has been stopped by now, so the next tap is a use. It must leave no trace,
        // or the same bubble could not be used once the type is set back.
        BattleController.battleDefinition!.playerAIType = PlayerAIType.Network;
        Tap(bubble);
        Assert.Equal((false, false), (Battle.tofuUsed, Battle.waiting));
        BattleController.battleDefinition.playerAIType = PlayerAIType.Default;
        Tap(bubble);
        Assert.True(Battle.tofuUsed);
    }

    [Fact]
    public void The_computer_eats_its_own()
    {
        Battle.enemyAccessoryButton.Init(Accessory, isPlayerOwned: false);
        // So many that a battery is all but sure to be among the draws. Waiting for its pickup is
        // the test's only check.
        for (int i = 0; i < 100; i++) Objects.SpawnTofuAt(default, isPlayerTofu: false);
        Game.RunUntil(() => Objects.GetObject<BatteryPickup>(), 15);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Each_kind_works_on_the_right_side(bool isPlayers)
    {
        BattleSide own = isPlayers ? Battle.playerSide : Battle.enemySide, other = own.other;
        Character figure = own.character.character!;
        own.accessoryButton.Init(Accessory, isPlayers);
        (figure.hitPoints, own.meter.progress, other.meter.progress) = (50, 0, 1);

        Assert.Equal(75, Eat(TofuType.Tasty, () => figure.hitPoints));
        Assert.Equal(1, Eat(TofuType.Spicy, () => figure.tempAttackBonus));
        // The gain is 0.3; the rest leaves room for what the bar fills by itself in the frames
        // stepped so far.
        Assert.InRange(Eat(TofuType.Speedy, () => own.meter.progress), 0.3f, 0.32f);
        Assert.Equal(3, Eat(TofuType.Dance, () => own.meter.fillSpeedBonus));
        Assert.True(Eat(TofuType.Bubble, figure.HasStatusEffect<ProtectionBubble>));
        Assert.Equal([isPlayers, isPlayers], Eat(TofuType.Battery, Objects.GetAllObjects<BatteryPickup>).Select(one => one.isPlayerPickup));
        Assert.Equal(2, Eat(TofuType.Waffle, other.meter.GetStatusEffects<AbilityBlocker>).Count);
        Assert.True(Eat(TofuType.Freeze, other.meter.HasStatusEffect<ActionMeterFreeze>));
        other.character.character!.stunResistanceChance = 1;
        // The resisted try must come first, since a disabler that had taken hold would still be on
        // the meter here.
        Assert.False(Eat(TofuType.Sleepy, other.meter.HasStatusEffect<ActionMeterDisabler>));
        other.character.character.stunResistanceChance = 0;
        Assert.True(Eat(TofuType.Sleepy, other.meter.HasStatusEffect<ActionMeterDisabler>));

        // The other side's turn: it loses all of that and the first one all its buffs.
        TofuEffect.StartEffectForTarget(TofuType.Cleanse, other.character, bubble: null);
        Game.Step();
        Assert.IsType<Immunity>(Assert.Single(other.meter.statusEffects));
        Assert.Empty(own.meter.statusEffects.Concat(figure.statusEffects));

        // Takes a function instead of a value, because the state has to be read after the effect
        // has started and a frame has passed.
        T Eat<T>(TofuType kind, Func<T> read)
        {
            TofuEffect.StartEffectForTarget(kind, own.character, bubble: null);
            Game.Step();
            return read();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nuhuh_washes_both_teams_before_it_hits_unless_heals_are_blocked(bool isBlocked)
    {
        ChangeSpeed(Battle.playerSide, -1);
        ChangeSpeed(Battle.enemySide, 1);
        if (isBlocked) StatusEffectManager.instance.AddActionMeterStatusEffect(_duel.Meter, new HealBuffBlocker(_duel.Meter, 60, null));
        _duel.Press(2);
        _duel.FinishAbility();
        // Unblocked, the debuff of one side and the buff of the other both go and the blow takes
        // 10. Blocked, both speeds stay and the enemy keeps its 100, so the blow is left out as
        // well.
        Assert.Equal(
            isBlocked ? (-1, 1, 100) : (0, 0, 90),
            (_duel.Meter.fillSpeedBonus, Battle.enemyActionMeter.fillSpeedBonus, _duel.Enemy.hitPoints));
    }

    [Fact]
    public void The_end_of_the_battle_clears_all_tofu_away()
    {
        TofuBubble bubble = Open();
        Objects.SpawnTofuAt(default, isPlayerTofu: true);
        // With the second enemy already down, the fall of the first ends the battle. The bubble is
        // still open then, so its sound has to be stopped too.
        Battle.enemyParty[1].hitPoints = 0;
        _duel.Enemy.DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));
        Game.RunUntil(() => Battle.battleEnded);
        Game.Step();
        Assert.Equal((true, false), (Objects.CanSpawnTofu(), bubble.Object.IsActive));
        Assert.False(WXAudioManager.instance!.IsPlaying("tofuRoulette"));
    }
}
