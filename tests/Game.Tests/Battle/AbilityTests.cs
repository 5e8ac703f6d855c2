/*
 * Checks what abilities do in a fight: how damage and healing are shared out, which animation
 * events make a hit land, and when effects are dodged, resisted or blocked. The constructor starts
 * a duel, makes the battle wait so that nobody acts alone, and records the hits of both teams in
 * _hits. Use plays an ability from start to clean-up through the game loop, while some tests drive
 * a script by hand with single events, or ask Probe for a result without playing anything. xUnit
 * builds a new instance for each test case, so the duel and the recorded hits are not shared
 * between them.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>Fights of three against three, whose figures have health and no other stats.</summary>
public sealed class AbilityTests : IDisposable
{
    readonly Duel _duel = new(3);
    readonly GameDriver _game;
    readonly BattleController _battle;
    /// <summary>
    /// The heal test reorders _team in place and counts on the battle seeing the new order.
    /// </summary>
    readonly List<Character> _team, _enemies;
    /// <summary>
    /// Results in the order in which the figures received them, from both teams together.
    /// </summary>
    readonly List<DamageResult> _hits = [];

    public AbilityTests()
    {
        (_game, _battle) = (_duel.Game, _duel.Battle);
        (_team, _enemies) = (_battle.playerParty, _battle.enemyParty);
        // Nobody else acts, and nobody is replaced.
        _battle.ForceStartWaiting(useDisabledVisuals: false);
        foreach (Character figure in _team.Concat(_enemies)) figure.DamageReceived += _hits.Add;
    }

    public void Dispose() => _duel.Dispose();

    /// <summary>
    /// The caster is the front figure of the player's side; only a friendly ability is aimed at the
    /// caster itself, anything else at the front opponent.
    /// </summary>
    void Use(AbilityData ability)
    {
        BattleSide side = _battle.playerSide;
        AbilityScript script = AbilityScript.Make(ability);
        script.Init(ability, side.character, ability.targetType == TargetType.Friendly ? side.character : side.other.character, 50);
        Routine playing = _battle.StartRoutine(script.Play());
        // The end of the script's routine is not enough: a camera may still be playing, and
        // CleanUp must come after both have stopped.
        _game.RunUntil(() => !playing.IsRunning && !_battle.playerBattleCamera.isPlaying && !_battle.enemyBattleCamera.isPlaying);
        script.CleanUp();
    }

    /// <summary>
    /// Builds an ability against the enemy. Both ends of the damage range are the same number, so
    /// the amount does not depend on dice. The second effect gets a name only when its data is
    /// given, otherwise it stays None.
    /// </summary>
    static AbilityData Blow(
        TargetCount count = TargetCount.Single, int damage = 10, bool isDodgeable = false, string? script = null, string? anim = null,
        int hits = 0, StatusEffectData? secondary = null) => new()
    {
        targetType = TargetType.Enemy, targetCount = count, rangedIntValue1 = new(damage, damage), isDodgeable = isDodgeable,
        scriptName = script, animName = anim, intValue2 = hits, secondaryStatusEffectData = secondary,
        secondaryStatusEffect = secondary is null ? StatusEffectName.None : StatusEffectName.AmplifyDamage,
    };

    /// <summary>
    /// Empties the record as well, so that a second blow in the same test is judged alone.
    /// </summary>
    List<int> TakeDamages()
    {
        List<int> damages = _hits.ConvertAll(hit => hit.damage);
        _hits.Clear();
        return damages;
    }

    /// <summary>
    /// Damage is divided, not dealt in full to everyone, and what does not divide evenly goes to
    /// the first in line.
    /// </summary>
    [Fact]
    public void A_blow_for_the_team_is_shared()
    {
        Use(Blow(TargetCount.All));
        // 10 among three is 3 each with 1 left over, which makes 4, 3 and 3.
        Assert.Equal([4, 3, 3], TakeDamages());

        // A figure without health takes no share: 11 among the remaining two is 6 and 5.
        _enemies[2].hitPoints = 0;
        Use(Blow(TargetCount.All, damage: 11));
        Assert.Equal([6, 5], TakeDamages());
    }

    /// <summary>
    /// The caster gets the odd point: 10 for three at 50 gives 3, 4 and 3. What one figure cannot
    /// use goes to the others: at 99 the third takes 1, and the other 9 are split into 4 and 5. A
    /// share is at least 1, so 2 points still heal three figures by 1 each. A figure at 0 is passed
    /// over, and nobody rises above 100.
    /// </summary>
    [Theory]
    [InlineData(10, "50 50 50", "53 54 53"), InlineData(10, "50 50 99", "54 55 100"), InlineData(2, "50 50 50", "51 51 51")]
    [InlineData(10, "50 50 0", "55 55 0"), InlineData(10, "100 100 95", "100 100 100")]
    public void A_heal_for_the_team_is_shared_and_nothing_is_wasted(int amount, string before, string after)
    {
        // The caster is second in the party.
        _team.Insert(0, _team[2]);
        // The insertion has made four entries, with the moved figure both first and last. Removing
        // the last leaves three, and the former front figure, who casts, at index 1.
        _team.RemoveAt(3);
        foreach ((Character figure, string health) in _team.Zip(before.Split(' '))) figure.hitPoints = int.Parse(health);

        Use(new() { type = AbilityType.Heal, targetCount = TargetCount.All, rangedIntValue1 = new(amount, amount) });

        Assert.Equal(after, string.Join(' ', _team.Select(figure => figure.hitPoints)));
    }

    /// <summary>
    /// The parts fit a division of what is left by the hits that are left: 10 / 3 = 3, 7 / 2 = 3, 4
    /// / 1 = 4, and for a damage of 2 they are 0, 1 and 1. With a count of 0 the first hit takes
    /// everything, and the later ones still land with 0.
    /// </summary>
    [Theory]
    [InlineData(10, 3, "3 3 4"), InlineData(2, 3, "0 1 1"), InlineData(10, 0, "10 0 0")]
    public void Many_hits_deal_the_whole_in_parts(int damage, int hits, string expected)
    {
        Use(Blow(damage: damage, script: "AbilityScript_MultiHit", anim: "attack combo", hits: hits));
        Assert.Equal(expected, string.Join(' ', _hits.Select(hit => hit.damage)));
        // Only the last hit may count as the killing blow, however the damage was split.
        Assert.Equal([false, false, true], _hits.Select(hit => hit.isKillingBlow));
    }

    /// <summary>
    /// One blow of 11 must come out of the events once, even where two of them could have dealt it.
    /// The portal is the exception: it deals a third, rounded down, with each early hit and the
    /// rest with the last, so 3, 3 and 11 - 6 = 5.
    /// </summary>
    [Theory]
    [InlineData("AbilityScript_Default", "smallHit hit", "11"), InlineData("AbilityScript_Kiss", "smallHit hit:shake", "11")]
    [InlineData("AbilityScript_ThreeArrows", "hit:shake hit", "11"), InlineData("AbilityScript_Missiles", "smallHit hit", "11")]
    [InlineData("AbilityScript_SoopaPortal", "smallHit smallHit hit", "3 3 5"), InlineData("AbilityScript_Counterattack", "hit", "11")]
    public void Each_script_listens_in_its_own_way(string scriptName, string events, string damages)
    {
        AbilityData blow = Blow(damage: 11, script: scriptName, anim: "attack", hits: 3);
        AbilityScript script = AbilityScript.Make(blow);
        script.Init(blow, _battle.playerCharacter, _battle.enemyCharacter, 50);
        _battle.StartRoutine(script.Play());
        // The events go straight to the listener without a step of the game, so the result does
        // not hang on the timing of an animation.
        foreach (string text in events.Split(' ')) _battle.playerCharacter.animatorEventListener.HandleEvent(new() { Text = text });
        script.CleanUp();
        // A script that still listened after CleanUp would add one more number to the list.
        _battle.playerCharacter.animatorEventListener.HandleEvent(new() { Text = "hit" });
        Assert.Equal(damages, string.Join(' ', TakeDamages()));
    }

    /// <summary>
    /// An event can put a prefab into the scene, and the script that was listening has to take it
    /// away again.
    /// </summary>
    [Fact]
    public void What_an_animation_brings_along_goes_with_it()
    {
        BattleCharacter caster = _battle.enemyCharacter;
        AbilityData blow = Blow();
        AbilityScript script = AbilityScript.Make(blow);
        script.Init(blow, caster, _battle.playerCharacter, 50);
        caster.animatorEventListener.HandleEvent(new() { Text = "addObject:Prefabs/Figures/Gnarbo" });
        SceneObject added = SceneObject.Find("Gnarbo")!;
        // The new object stands where the caster's model stands and takes over the scale of the
        // caster's object. The caster is the enemy here, so a position or scale fixed for the
        // player's side would show.
        Assert.Equal((caster.model.Position, caster.Object.LocalScale), (added.Position, added.LocalScale));

        script.CleanUp();
        _game.Step();
        Assert.False(added.ActiveInHierarchy);
    }

    /// <summary>
    /// The attacks differ in how many hits they make, but the price belongs to the ability and not
    /// to the hit.
    /// </summary>
    [Theory]
    [InlineData(null, "attack"), InlineData("AbilityScript_MultiHit", "attack combo"), InlineData("AbilityScript_SoopaPortal", "attack")]
    public void What_costs_health_is_paid_once(string? script, string anim)
    {
        Use(new()
        {
            targetType = TargetType.Enemy, targetCount = TargetCount.Single, scriptName = script, animName = anim, healthCostPercent = 0.08f,
        });
        // 8 percent of 100 is 8. Paying per hit would leave less than 92.
        Assert.Equal(92, _team[0].hitPoints);
    }

    [Fact]
    public void Figures_show_what_they_got_out_of_it()
    {
        // Luck is shown as part of the sum, 12 + 5 = 17, with a word of its own beside it.
        _enemies[0].DoDamage(new(_team[0], _enemies[0]) { damage = 12, luckBonusDamage = 5 });
        // At full health there is nothing to heal, so a word appears instead of the 10.
        _team[0].DoHeal(new(_team[0], _team[0], 10));
        _team[0].hitPoints = 50;
        _team[0].DoHeal(new(_team[0], _team[0], 10));
        IEnumerable<string> shown = SceneObject.FindComponents<DamageText>().Where(text => text.Object.ActiveInHierarchy)
            .SelectMany(text => text.Object.GetComponentsBelow<Label>()).Select(label => label.Text);
        // Sorted, because the order in which the labels are found is of no interest here.
        Assert.Equal(["10", "17", "Full", "Lucky!"], shown.Order());
    }

    /// <summary>
    /// The chance runs from 0 to 1. The two ends are used because they leave nothing to the dice.
    /// </summary>
    [Theory]
    [InlineData(0, true), InlineData(1, false)]
    public void A_stun_can_be_resisted(float resistance, bool isHeld)
    {
        _enemies[0].stunResistanceChance = resistance;
        Use(new()
        {
            type = AbilityType.StatusEffect, targetCount = TargetCount.Single, targetType = TargetType.Enemy,
            statusEffect = StatusEffectName.ActionMeterDisabler, rangedFloatValue1 = new(2, 2),
        });
        Assert.Equal(isHeld, _battle.enemyActionMeter.HasStatusEffect<ActionMeterDisabler>());
    }

    /// <summary>
    /// A dodged blow normally takes its second effect with it. An effect that ignores dodging gets
    /// through even at a dodge bonus of 99.
    /// </summary>
    [Theory]
    [InlineData(false, 0, true), InlineData(false, 99, false), InlineData(true, 99, true)]
    public void A_second_effect_comes_with_a_hit(bool ignoresDodge, int dodge, bool isHeld)
    {
        _enemies[0].tempDodgeBonus = dodge;
        Use(Blow(isDodgeable: true, secondary: new() { ignoresDodge = ignoresDodge, floatValue2 = 2, rangedFloatValue1 = new(5, 5) }));
        Assert.Equal(isHeld, _battle.enemyActionMeter.HasStatusEffect<AmplifyDamage>());
    }

    /// <summary>
    /// A speed change of 0 does not count as a buff, so the blocker lets it pass, while a change of
    /// 1 is stopped.
    /// </summary>
    [Theory]
    [InlineData(AbilityType.Heal, 0, true), InlineData(AbilityType.StatusEffect, 1, true), InlineData(AbilityType.StatusEffect, 0, false)]
    public void Heals_and_buffs_can_be_blocked(AbilityType type, int speed, bool isBlocked)
    {
        ActionMeter meter = _battle.playerActionMeter;
        _team[0].hitPoints = 50;
        StatusEffectManager.instance.AddActionMeterStatusEffect(meter, new HealBuffBlocker(meter, 5, null));
        // One ability serves both types: a heal reads the whole numbers, the status effect takes
        // its speed from intValue1.
        Use(new()
        {
            type = type, statusEffect = StatusEffectName.ActionMeterSpeedModifier, intValue1 = speed, rangedIntValue1 = new(5, 5),
            rangedFloatValue1 = new(5, 5),
        });
        // Blocked means that neither trace is left: health still at 50 and no speed effect on the
        // meter.
        Assert.Equal(isBlocked, _team[0].hitPoints == 50 && !meter.HasStatusEffect<ActionMeterSpeedModifier>());
    }

    [Fact]
    public void The_rest_of_a_team_shows_up_for_a_blow_that_reaches_it()
    {
        int most = 0;
        // The count is taken at the moment the camera starts to move back, while the whole team
        // must still be visible.
        _battle.playerBattleCamera.OffsetOutStart += () => most = CountModels();
        Use(Blow(TargetCount.All, anim: "attack heavy"));
        _game.Run(1);
        // Four are the caster and three opponents; two are the front figures that remain
        // afterwards.
        Assert.Equal((4, 2), (most, CountModels()));
        Assert.Equal(1, _battle.enemyBattleCamera.camera.Zoom);

        static int CountModels() => SceneObject.FindComponents<BattleCharacter>().Count(model => model.Object.ActiveInHierarchy);
    }

    /// <summary>
    /// Gives access to the damage calculation of AbilityScript. Play ends at once, because the
    /// tests that use it never start it.
    /// </summary>
    sealed class Probe : AbilityScript
    {
        public override IEnumerator<Wait> Play() { yield break; }
        public DamageResult Aim(Character figure, int damage = 10) =>
            GetDamageResult(figure, damage, ImpactType.Normal, isKillingBlow: true);
    }

    /// <summary>
    /// Initialises the script as Use does for an enemy ability, but without playing it, so that no
    /// draw is made for anything but the calculation.
    /// </summary>
    Probe Prepare(AbilityData ability)
    {
        var script = new Probe();
        script.Init(ability, _battle.playerCharacter, _battle.enemyCharacter, 50);
        return script;
    }

    /// <summary>Two machines that fight one battle must throw the same dice equally often.</summary>
    [Theory]
    [InlineData(false, 100, 1, false), InlineData(true, 100, 2, true), InlineData(true, 0, 2, false)]
    public void A_hit_costs_a_draw_for_luck_and_one_for_dodging(bool isDodgeable, int health, int draws, bool isMissed)
    {
        (_enemies[0].tempDodgeBonus, _enemies[0].hitPoints) = (99, health);
        // At 0 health the blow is no longer dodged, yet it costs the same two draws. Skipping the
        // draw there would make the count depend on health.
        Probe script = Prepare(Blow(isDodgeable: isDodgeable));
        // The copy has to be taken before Aim, as it replays the expected number of draws from the
        // same starting point.
        var dice = new Dice(Random.State);
        Assert.Equal(isMissed, script.Aim(_enemies[0]).isDodged);
        for (int i = 0; i < draws; i++) dice.Range(1, 100);
        Assert.Equal(dice.State, Random.State);
    }

    /// <summary>The figure that strikes is of the class Super, which beats Tech.</summary>
    [Theory]
    [InlineData(CharacterClass.Tech, 11, 0, 16), InlineData(CharacterClass.Tech, 1, 0, 2), InlineData(CharacterClass.DarkArts, 10, 0, 10)]
    [InlineData(CharacterClass.None, 9, 99, 9 + 14)]
    public void Luck_and_the_right_class_add_to_a_blow(CharacterClass struck, int damage, int luck, int total)
    {
        // The advantage of class is half the damage, rounded down but at least 1: 11 gives 5 more,
        // 1 gives 1 more. Against another class nothing is added. With a luck bonus of 99 a blow
        // of 9 gains 14.
        _team[0].tempLuckBonus = luck;
        // A definition made for the test, so that the class is the thing that varies; the level
        // table is borrowed from the striking figure.
        var kind = new CharacterDefinition { characterClass = struck, levelTable = _team[0].levelTable };
        Assert.Equal(total, Prepare(Blow()).Aim(new(9, kind), damage).totalDamage);
    }
}
