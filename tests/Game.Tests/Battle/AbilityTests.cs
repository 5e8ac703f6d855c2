using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>Three against three in the real arena, with 100 health each and nothing else, so that all numbers are the ability's own.</summary>
public sealed class AbilityTests : IDisposable
{
    // A hero, and the machine that heroes beat.
    const int Dashimir = 0, Tiktob = 2;

    readonly GameDriver _game = new(typeof(Character).Assembly);
    readonly List<Character> _team, _enemies;
    readonly BattleController _battle;
    readonly List<DamageResult> _hits = [];

    public AbilityTests()
    {
        _team = MakeTeam(Dashimir);
        _enemies = MakeTeam(Tiktob);
        BattleController.battleDefinition = new(BattleType.Normal) { playerTeamOverride = _team, enemyTeam = _enemies };
        _game.Load("Battle");
        _game.RunUntil(() => BattleController.instance is { battleStarted: true }, 30);
        _battle = BattleController.instance!;
        // Nobody else acts, and nobody is replaced.
        _battle.ForceStartWaiting(false);
        foreach (Character figure in _team.Concat(_enemies)) figure.DamageReceived += _hits.Add;
    }

    public void Dispose() => _game.Dispose();

    static List<Character> MakeTeam(int kindUID)
    {
        CharacterDefinition kind = GameManager.instance.characterDatabase.GetCharacter(kindUID)!;
        return [.. Enumerable.Range(1, 3).Select(uid => new Character(uid, kind)
        {
            baseHitPoints = 100, baseAttack = 0, baseLuck = 0, baseDodge = 0,
        })];
    }

    void Use(AbilityData ability, BattleSide? by = null)
    {
        BattleSide side = by ?? _battle.playerSide;
        AbilityScript script = AbilityScript.Make(ability.scriptName);
        script.Init(ability, side.character, ability.targetType == TargetType.Friendly ? side.character : side.other.character, 50);
        Routine playing = _battle.StartRoutine(script.Play());
        _game.RunUntil(() => !playing.IsRunning && !_battle.playerBattleCamera.isPlaying && !_battle.enemyBattleCamera.isPlaying);
        script.CleanUp();
    }

    static AbilityData Blow(
        TargetCount count = TargetCount.Single, int damage = 10, bool isDodgeable = false, string? script = null, string? anim = null,
        int hits = 0, StatusEffectData? secondary = null) => new()
    {
        targetType = TargetType.Enemy, targetCount = count, rangedIntValue1 = new(damage, damage), isDodgeable = isDodgeable,
        scriptName = script, animName = anim, intValue2 = hits, secondaryStatusEffectData = secondary,
        secondaryStatusEffect = secondary is null ? StatusEffectName.None : StatusEffectName.AmplifyDamage,
    };

    static List<int> HealthOf(List<Character> party) => party.ConvertAll(figure => figure.hitPoints);

    List<int> TakeDamages()
    {
        List<int> damages = _hits.ConvertAll(hit => hit.damage);
        _hits.Clear();
        return damages;
    }

    [Fact]
    public void ABlowForTheTeamIsShared()
    {
        Use(Blow(TargetCount.All));
        Assert.Equal([4, 3, 3], TakeDamages());

        _enemies[2].hitPoints = 0;
        Use(Blow(TargetCount.All, damage: 11));
        Assert.Equal([6, 5], TakeDamages());
    }

    [Theory]
    [InlineData(10, "50 50 50", "53 54 53"), InlineData(10, "50 50 99", "54 55 100"), InlineData(2, "50 50 50", "51 51 51")]
    [InlineData(10, "50 50 0", "55 55 0"), InlineData(10, "100 100 95", "100 100 100")]
    public void AHealForTheTeamIsSharedAndNothingIsWasted(int amount, string before, string after)
    {
        // The caster is second in the party.
        List<Character> party = _battle.playerParty;
        party.Insert(0, party[2]);
        party.RemoveAt(3);
        foreach ((Character figure, string health) in party.Zip(before.Split(' '))) figure.hitPoints = int.Parse(health);

        Use(new() { type = AbilityType.Heal, targetCount = TargetCount.All, rangedIntValue1 = new(amount, amount) });

        Assert.Equal(after, string.Join(' ', HealthOf(party)));
    }

    [Theory]
    [InlineData(10, 3, "3 3 4"), InlineData(2, 3, "0 1 1"), InlineData(10, 0, "10 0 0")]
    public void ManyHitsDealTheWholeInParts(int damage, int hits, string expected)
    {
        Use(Blow(damage: damage, script: "AbilityScript_MultiHit", anim: "attack combo", hits: hits));
        Assert.Equal(expected, string.Join(' ', _hits.Select(hit => hit.damage)));
        Assert.Equal([false, false, true], _hits.Select(hit => hit.isKillingBlow));
    }

    [Theory]
    [InlineData("AbilityScript_Default", "smallHit hit", "11"), InlineData("AbilityScript_Kiss", "smallHit hit:shake", "11")]
    [InlineData("AbilityScript_ThreeArrows", "hit:shake hit", "11"), InlineData("AbilityScript_Missiles", "smallHit hit", "11")]
    [InlineData("AbilityScript_SoopaPortal", "smallHit smallHit hit", "3 3 5"), InlineData("AbilityScript_Counterattack", "hit", "11")]
    public void EachScriptListensInItsOwnWay(string scriptName, string events, string damages)
    {
        AbilityScript script = AbilityScript.Make(scriptName);
        script.Init(Blow(damage: 11, anim: "attack", hits: 3), _battle.playerCharacter, _battle.enemyCharacter, 50);
        _battle.StartRoutine(script.Play());
        foreach (string text in events.Split(' ')) _battle.playerCharacter.animatorEventListener.HandleEvent(new() { Text = text });
        script.CleanUp();
        _battle.playerCharacter.animatorEventListener.HandleEvent(new() { Text = "hit" });
        Assert.Equal(damages, string.Join(' ', TakeDamages()));
    }

    [Fact]
    public void WhatAnAnimationBringsAlongGoesWithIt()
    {
        BattleCharacter caster = _battle.enemyCharacter;
        AbilityScript script = AbilityScript.Make("AbilityScript_Default");
        script.Init(Blow(), caster, _battle.playerCharacter, 50);
        caster.animatorEventListener.HandleEvent(new() { Text = "addObject:Prefabs/Figures/Gnarbo" });
        SceneObject added = SceneObject.Find("Gnarbo")!;
        Assert.Equal((caster.model.Position, caster.Object.LocalScale), (added.Position, added.LocalScale));

        script.CleanUp();
        _game.Step();
        Assert.False(added.ActiveInHierarchy);
    }

    [Fact]
    public void LuckAndTheRightClassAddToABlow()
    {
        Use(Blow());
        Use(Blow(damage: 1));
        Use(Blow(), by: _battle.enemySide);
        _team[0].tempLuckBonus = 99;
        Use(Blow(damage: 9));
        Assert.Equal([(0, 2), (0, 1), (0, 0), (14, 2)], _hits.Select(hit => (hit.luckBonusDamage, hit.classBonusDamage)));
    }

    [Theory]
    [InlineData(false, 0, true), InlineData(false, 99, false), InlineData(true, 99, true)]
    public void ASecondEffectComesWithAHit(bool ignoresDodge, int dodge, bool isHeld)
    {
        _enemies[0].tempDodgeBonus = dodge;
        Use(Blow(isDodgeable: true, secondary: new() { ignoresDodge = ignoresDodge, floatValue2 = 2, rangedFloatValue1 = new(5, 5) }));
        Assert.Equal(isHeld, _battle.enemyActionMeter.HasStatusEffect<AmplifyDamage>());
    }

    [Theory]
    [InlineData(AbilityType.Heal, 0, true), InlineData(AbilityType.StatusEffect, 1, true), InlineData(AbilityType.StatusEffect, 0, false)]
    public void HealsAndBuffsCanBeBlocked(AbilityType type, int speed, bool isBlocked)
    {
        ActionMeter meter = _battle.playerActionMeter;
        _team[0].hitPoints = 50;
        StatusEffectManager.instance.AddActionMeterStatusEffect(meter, new HealBuffBlocker(meter, 5, null));
        Use(new()
        {
            type = type, statusEffect = StatusEffectName.ActionMeterSpeedModifier, intValue1 = speed, rangedIntValue1 = new(5, 5),
            rangedFloatValue1 = new(5, 5),
        });
        Assert.Equal(isBlocked, _team[0].hitPoints == 50 && !meter.HasStatusEffect<ActionMeterSpeedModifier>());
    }

    [Fact]
    public void TheRestOfATeamShowsUpForABlowThatReachesIt()
    {
        int most = 0;
        _battle.playerBattleCamera.OffsetOutStart += () => most = CountModels();
        Use(Blow(TargetCount.All, anim: "attack heavy"));
        _game.Run(1);
        Assert.Equal((4, 2), (most, CountModels()));
        Assert.Equal(1, _battle.enemyBattleCamera.camera.Zoom);

        static int CountModels() => SceneObject.FindComponents<BattleCharacter>().Count(model => model.Object.ActiveInHierarchy);
    }

    sealed class Probe : AbilityScript
    {
        public override IEnumerator<Wait> Play() { yield break; }
        public bool HitMisses(Character figure) => GetDamageResult(figure, 10, ImpactType.Normal, isKillingBlow: true).isDodged;
    }

    /// <summary>Two machines that fight one battle must throw the same dice equally often.</summary>
    [Theory]
    [InlineData(false, 100, 1, false), InlineData(true, 100, 2, true), InlineData(true, 0, 2, false)]
    public void AHitCostsADrawForLuckAndOneForDodging(bool isDodgeable, int health, int draws, bool isMissed)
    {
        (_enemies[0].tempDodgeBonus, _enemies[0].hitPoints) = (99, health);
        var script = new Probe();
        script.Init(Blow(isDodgeable: isDodgeable), _battle.playerCharacter, _battle.enemyCharacter, 50);
        var dice = new Dice(Random.State);
        Assert.Equal(isMissed, script.HitMisses(_enemies[0]));
        for (int i = 0; i < draws; i++) dice.Range(1, 100);
        Assert.Equal(dice.State, Random.State);
        script.CleanUp();
    }
}
