using Figwick.Battle;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>Creatures and beat boxes.</summary>
public sealed class MinionTests : IDisposable
{
    const int Combo = 1, TeamAttack = 2;

    readonly Duel _duel = new(
        teamSize: 3,
        new AbilityData
        {
            uid = 9710, animName = "attack combo", damageType = DamageType.MultiHit, scriptName = nameof(AbilityScript_MultiHit),
            intValue2 = 3, targetCount = TargetCount.Single, targetType = TargetType.Enemy, rangedIntValue1 = new(9, 9),
        },
        new AbilityData
        {
            uid = 9711, animName = "attack spin", targetCount = TargetCount.All, targetType = TargetType.Enemy,
            rangedIntValue1 = new(10, 10),
        });

    BattleController Battle => _duel.Battle;
    static List<DarkMinion> Creatures => SceneObject.FindComponents<DarkMinion>().FindAll(one => one.Object.IsActive);

    public void Dispose() => _duel.Dispose();

    [Fact]
    public void Each_strikes_once_after_an_ability_also_for_the_next_figure_and_leaves_in_time()
    {
        Summon(Battle.playerSide, MinionType.Crassmerbot, damage: 5);
        Summon(Battle.playerSide, MinionType.DarkMinion, damage: 7);
        _duel.SwapTo(1);
        List<int> blows = [];
        _duel.Enemy.DamageReceived += hit => blows.Add(hit.totalDamage);

        _duel.Press(Combo);
        _duel.FinishAbility();
        Assert.Equal([3, 3, 3, 5, 7], blows);
        _duel.Game.RunUntil(() => Creatures.Count == 0, 12);
        Assert.Equal(5, blows.Count);
    }

    [Theory]
    [InlineData(4, false, 0, true)]
    [InlineData(0, false, 0, false), InlineData(4, true, 0, false), InlineData(4, false, 20, false), InlineData(4, false, null, false)]
    public void Only_an_ability_that_hurts_and_is_no_channel_is_followed(int damage, bool isDodged, int? channelSpeed, bool isFollowed)
    {
        Summon(Battle.playerSide, MinionType.Crassmerbot, damage: 50);
        AbilityData? ability = channelSpeed is { } speed ? new() { channelingData = new() { speed = speed } } : null;
        _duel.Enemy.DoDamage(new(_duel.Figure, _duel.Enemy) { damage = damage, isDodged = isDodged, abilityData = ability });
        _duel.Game.Run(2);
        Assert.Equal(isFollowed, _duel.Enemy.hitPoints <= 50);
    }

    [Theory]
    [InlineData(9, 4, 1), InlineData(4, 9, 0), InlineData(6, 6, 0), InlineData(-1, 9, 1)]
    // Two machines agree on who came first, but not always on whose time is up first.
    [InlineData(9, 4, 0, PlayerAIType.Network)]
    public void A_third_takes_the_spot_of_the_one_with_the_least_time_left(
        float first, float second, int replaced, PlayerAIType opponent = PlayerAIType.Default)
    {
        BattleController.battleDefinition!.playerAIType = opponent;
        BattleSide side = Battle.enemySide;
        AttackMinion[] two = [Summon(side, MinionType.DarkMinion, duration: first), Summon(side, MinionType.Crassmerbot, duration: second)];
        Vector3[] spots = [.. Creatures.Select(one => one.Object.Position)];
        Assert.All(spots, spot => Assert.InRange(Vector3.Distance(spot, side.character.model.Position), 1, 2));

        Beatbox third = Beatbox.TakeBeside(side.character, "")!;
        Add(side, new BuffDropper(third, side.meter, BeatBoxType.Heal, 10, 5, 2, null));
        Assert.Equal((true, false), (two[replaced].isRemoved, two[1 - replaced].isRemoved));
        // Each kind has a pair of its own, one to the left and one to the right.
        Assert.Equal(MathF.Sign(spots[replaced].X), MathF.Sign(third.Object.Position.X));
        Assert.NotEqual(spots[0], spots[1]);
    }

    [Fact]
    public void They_survive_any_attack_but_one_on_the_whole_team()
    {
        Summon(Battle.enemySide, MinionType.Crassmerbot);
        Summon(Battle.enemySide, MinionType.DarkMinion);
        _duel.Press(Combo);
        _duel.FinishAbility();
        Assert.Equal(2, Battle.enemyActionMeter.statusEffects.Count);

        _duel.Press(TeamAttack);
        _duel.Game.RunUntil(() => Battle.enemyActionMeter.statusEffects.Count == 0, 2);
        Assert.Equal([100 - 9 - 4, 97, 97], Battle.enemyParty.Select(figure => figure.hitPoints));
        _duel.Game.Step();
        Assert.Equal([true, true], Creatures.Select(one => one.animator.IsName(one.deathOutroAnim)));
        _duel.Game.RunUntil(() => Creatures.Count == 0, 2);
    }

    [Theory]
    [InlineData(0.1f), InlineData(0.55f)]
    public void One_that_goes_in_the_middle_of_its_strike_lets_the_battle_go_on(float after)
    {
        AttackMinion minion = Summon(Battle.playerSide, MinionType.DarkMinion);
        DarkMinion ghost = Creatures.Single();
        _duel.Press(Combo);
        _duel.Game.RunUntil(() => ghost.isAttacking);
        _duel.Game.Run(after);
        minion.Remove();
        _duel.Game.Run(0.5f);
        Assert.Equal((false, 91, false), (Battle.waiting, _duel.Enemy.hitPoints, ghost.projectileObj!.IsActive));
    }

    [Fact]
    public void Both_who_fall_during_a_strike_are_replaced()
    {
        Summon(Battle.playerSide, MinionType.Crassmerbot, damage: 100);
        (Character figure, Character enemy) = (_duel.Figure, _duel.Enemy);
        enemy.DeathCharacter += _ => figure.DoDamage(new(100, ImpactType.Normal, isKillingBlow: true));
        _duel.Press(Combo);
        _duel.Game.RunUntil(() => _duel.Figure != figure && _duel.Enemy != enemy && !Battle.waiting, 20);
        Assert.Equal((100, 100), (_duel.Figure.hitPoints, _duel.Enemy.hitPoints));
    }

    [Theory]
    [InlineData(BeatBoxType.Heal, "", true, false), InlineData(BeatBoxType.AttackUp, "", false, true)]
    [InlineData(BeatBoxType.Random, "", true, true)]
    [InlineData(BeatBoxType.Heal, null, true, false)]
    public void A_beat_box_drops_its_kind_whether_it_is_seen_or_not(BeatBoxType type, string? path, bool dropsHearts, bool dropsFire)
    {
        _duel.Game.Seed(1);
        Beatbox? box = path is null ? null : Beatbox.TakeBeside(Battle.playerCharacter, path);
        // It bursts when the ninth would be due.
        Add(Battle.playerSide, new BuffDropper(box, _duel.Meter, type, amount: 20, duration: 4.5f, interval: 0.5f, null));
        _duel.Game.Run(5);
        List<HeartPickup> hearts = BattleObjectManager.instance.GetAllObjects<HeartPickup>();
        int fires = BattleObjectManager.instance.GetAllObjects<FirePickup>().Count;
        Assert.Equal((8, dropsHearts, dropsFire), (hearts.Count + fires, hearts.Count > 0, fires > 0));
        Assert.All(hearts, heart => Assert.Equal((0.2f, true), (heart.healPercent, heart.isPlayerPickup)));
    }

    [Fact]
    public void A_beat_box_that_is_refused_does_not_stay()
    {
        Add(Battle.playerSide, new HealBuffBlocker(_duel.Meter, 5, null));
        Beatbox box = Beatbox.TakeBeside(Battle.playerCharacter, "")!;
        Assert.False(Add(Battle.playerSide, new BuffDropper(box, _duel.Meter, BeatBoxType.Heal, 20, 9, 1, null)).isInitialized);
        _duel.Game.Step();
        Assert.False(box.Object.IsActive);
    }

    static AttackMinion Summon(BattleSide side, MinionType type, int damage = 5, float duration = 10) =>
        Add(side, new AttackMinion(type, side.character, side.meter, duration, damage, null));

    static T Add<T>(BattleSide side, T effect) where T : StatusEffect
    {
        StatusEffectManager.instance.AddActionMeterStatusEffect(side.meter, effect);
        return effect;
    }
}
