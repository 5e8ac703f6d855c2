using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>Three against three in the real arena, with 100 health each and nothing else, so that all numbers are the ability's own.</summary>
public sealed class AbilityTests : IDisposable
{
    readonly GameDriver _game = new(typeof(Character).Assembly);
    readonly List<Character> _team, _enemies;
    readonly BattleController _battle;

    public AbilityTests()
    {
        _team = MakeTeam(CharacterClass.Super);
        _enemies = MakeTeam(CharacterClass.Beast);
        BattleController.battleDefinition = new(BattleType.Normal) { playerTeamOverride = _team, enemyTeam = _enemies };
        _game.Load("Battle");
        _game.RunUntil(() => BattleController.instance is { battleStarted: true }, 30);
        _battle = BattleController.instance!;
        // Nobody else acts, and nobody is replaced.
        _battle.ForceStartWaiting(false);
    }

    public void Dispose() => _game.Dispose();

    static List<Character> MakeTeam(CharacterClass ofClass)
    {
        CharacterDefinition kind = GameManager.instance.characterDatabase.characters.Find(one => one.characterClass == ofClass)!;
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

    [Fact]
    public void ABlowForTheTeamIsShared()
    {
        Use(Blow(TargetCount.All));
        Assert.Equal([96, 97, 97], HealthOf(_enemies));

        _enemies[2].hitPoints = 0;
        Use(Blow(TargetCount.All, damage: 11));
        Assert.Equal([90, 92, 0], HealthOf(_enemies));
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
        var parts = new List<DamageResult>();
        _enemies[0].DamageReceived += parts.Add;
        Use(Blow(damage: damage, script: "AbilityScript_MultiHit", anim: "attack combo", hits: hits));
        Assert.Equal(expected, string.Join(' ', parts.Select(part => part.damage)));
        Assert.Equal([false, false, true], parts.Select(part => part.isKillingBlow));
    }

    [Fact]
    public void LuckAndTheRightClassAddToABlow()
    {
        var hits = new List<DamageResult>();
        _enemies[0].DamageReceived += hits.Add;
        _team[0].DamageReceived += hits.Add;

        Use(Blow());
        _team[0].tempLuckBonus = 99;
        Use(Blow(damage: 9));
        Assert.Equal([(0, 0), (14, 0)], hits.Select(hit => (hit.luckBonusDamage, hit.classBonusDamage)));
    }
}
