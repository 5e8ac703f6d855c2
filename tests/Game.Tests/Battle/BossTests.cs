/*
 * Fights the boss Grevane, who starts in front of two decoys, against a figure with enough hit
 * points to outlast the test. The constructor sets the definition, loads the scene and waits for
 * the start, so each test begins with a running battle. One test follows the boss as he hides and
 * his decoys take turns; the other checks that his death alone ends the fight, whether he is in
 * front or on the bench.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

public sealed class BossTests : IDisposable
{
    const int Grevane = 80, Zud = 82;

    readonly GameDriver _game = new(typeof(Character).Assembly);
    readonly BattleController _battle;

    public BossTests()
    {
        Character punchbag = Make(1, kind: 1);
        // Nobody taps for the player, so the figure has to live through minutes of game time while
        // the boss uses his abilities.
        punchbag.baseHitPoints = 100_000;
        BattleController.battleDefinition = new(BattleType.Normal)
        {
            playerTeamOverride = [punchbag], enemyTeam = [Make(1, Grevane), Make(2, Zud), Make(3, Zud)],
            playerAIType = PlayerAIType.Grevane,
        };
        _game.Load("Battle");
        _battle = BattleController.instance!;
        _game.RunUntil(() => _battle.battleStarted, 30);
    }

    Character Boss => _battle.enemyParty[0];
    Character InFront => _battle.enemyCharacter.character!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void He_hides_after_a_few_abilities_behind_a_decoy_that_stays_and_gets_up_again()
    {
        int used = 0;
        _battle.enemyActionMeter.AbilityUsed += (_, _, _) => used++;
        _game.RunUntil(() => InFront != Boss, 120);
        Assert.InRange(used, 2, 4);

        Character decoy = InFront;
        // Ten abilities are far more than the two to four after which he hid, so a decoy still in
        // front shows that he does not swap again by himself.
        _game.RunUntil(() => used >= 10 && !_battle.waiting, 200);
        Assert.Same(decoy, InFront);
        decoy.DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));
        _game.RunUntil(() => !_battle.waiting);
        Assert.NotSame(decoy, InFront);
        // The fallen decoy is back at full hit points as soon as another stands in front.
        Assert.Equal(decoy.maxHitPoints, decoy.hitPoints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void His_side_falls_with_him_however_well_it_is_shielded(bool isOnBench)
    {
        if (isOnBench) _game.RunUntil(() => InFront != Boss && !_battle.waiting, 120);
        ActionMeter meter = _battle.enemyActionMeter;
        StatusEffectManager.instance.AddActionMeterStatusEffect(meter, new AmplifyDamage(meter, -1, 0.5f, "", "", null));
        Boss.DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));
        // True although neither decoy was touched, and also when the blow reaches him on the
        // bench.
        Assert.True(_battle.isEnemyPartyDead);
        _game.RunUntil(() => BattleController.battleResult is { isVictory: true });
    }

    static Character Make(int uid, int kind) => new(uid, GameManager.instance.characterDatabase.GetCharacter(kind)!);
}
