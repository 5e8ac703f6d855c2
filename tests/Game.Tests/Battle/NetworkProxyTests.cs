using Figwick.Battle;
using Figwick.Save;

namespace Figwick.Game.Tests.Battle;

/// <summary>What arrives from the other player's machine.</summary>
public sealed class NetworkProxyTests : IDisposable
{
    const int Blow = 901, SlowBlow = 902;

    readonly Duel _duel = new(teamSize: 2, Make(Blow, castTime: 0), Make(SlowBlow, castTime: 1));
    readonly PlayerAI_Network _proxy;

    public NetworkProxyTests()
    {
        BattleController.battleDefinition!.playerAIType = PlayerAIType.Network;
        Meter.GetComponent<PlayerAI>()!.Destroy();
        _duel.Game.Step();
        _proxy = Meter.Object.AddComponent<PlayerAI_Network>();
        Meter.progress = 1;
    }

    ActionMeter Meter => _duel.Battle.enemyActionMeter;

    public void Dispose() => _duel.Dispose();

    [Fact]
    public void A_cast_lands_only_with_its_second_message_and_by_that_ones_factor()
    {
        _proxy.MakeDecision(SlowBlow, isCast: true, finalDamageMultiplier: 1);
        _duel.Game.Run(3);
        Assert.Equal((true, 100), (Meter.isCasting, _duel.Figure.hitPoints));
        _proxy.MakeDecision(SlowBlow, isCast: false, finalDamageMultiplier: 1.5f);
        _duel.Game.Run(5);
        Assert.Equal((false, 85), (Meter.isCasting, _duel.Figure.hitPoints));
    }

    [Theory]
    [InlineData(Blow, 1, 90)]
    [InlineData(Blow, -1, 100), InlineData(Blow, float.NaN, 100), InlineData(Blow, float.PositiveInfinity, 100), InlineData(7, 1, 100)]
    public void Only_a_sound_decision_is_played(int ability, float factor, int healthLeft)
    {
        _proxy.MakeDecision(ability, isCast: false, factor);
        _duel.Game.Run(3);
        Assert.Equal((healthLeft, 1), (_duel.Figure.hitPoints, _duel.Enemy.finalDamageMultiplier));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_swap_brings_in_the_figure_of_that_kind_unless_it_has_fallen(bool hasFallen)
    {
        var (first, second) = (_duel.Enemy, _duel.Battle.enemyParty[1]);
        second.Init(new CharacterData { characterUID = 1, level = 1 });
        if (hasFallen) second.hitPoints = 0;
        _proxy.SwapCharacter(second.characterDefinition.uid);
        _duel.FinishAbility();
        Assert.Same(hasFallen ? first : second, _duel.Enemy);
    }

    [Fact]
    public void A_tofu_works_on_the_other_players_figure()
    {
        _duel.Enemy.hitPoints = 50;
        _proxy.TofuUsed((int)TofuType.Tasty, seed: 3);
        _duel.Game.Run(1);
        Assert.Equal(75, _duel.Enemy.hitPoints);
    }

    [Fact]
    public void When_the_computer_takes_over_a_waiting_cast_lands_and_its_buttons_stay_out_of_reach()
    {
        _proxy.MakeDecision(SlowBlow, isCast: true, finalDamageMultiplier: 1);
        _duel.Game.Run(3);
        _proxy.Destroy();
        Meter.Object.AddComponent<PlayerAI>().isEnabled = false;
        BattleController.battleDefinition!.playerAIType = PlayerAIType.Default;
        _duel.Game.Run(5);
        Assert.Equal((false, 90, false), (Meter.isCasting, _duel.Figure.hitPoints, Meter.abilityButtons[0].boxCollider2D.Enabled));
    }

    static AbilityData Make(int uid, float castTime) => new()
    {
        uid = uid, iconSprite = "abilities/bonk", animName = "cast", castTime = castTime, rangedIntValue1 = new(10, 10),
        targetCount = TargetCount.Single, targetType = TargetType.Enemy,
    };
}
