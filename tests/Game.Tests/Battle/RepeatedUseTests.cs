/*
 * Tests that an ability used again and again loses power, and that another ability in between
 * restores it. The constructor replaces the game's table of reductions with two rows of its own,
 * so the expected numbers follow from this code alone. Blows are measured by the opponent's hit
 * points, stuns by the duration factor of the meter.
 */
using Figwick.Battle;
using Figwick.Core;

namespace Figwick.Game.Tests.Battle;

public sealed class RepeatedUseTests : IDisposable
{
    readonly AbilityData _blow = Make(1), _other = Make(2);
    readonly AbilityData _stun = Make(3, AbilityType.StatusEffect);
    readonly Duel _duel;

    public RepeatedUseTests()
    {
        _duel = new(1, _blow, _other, _stun);
        List<DiminishingReturnsSetting> rows = GameManager.instance.gameSettings.diminishingReturnsSettings;
        // The game has to be running before its settings can be changed, so this follows the
        // making of the duel.
        rows.Clear();
        rows.AddRange([new() { uses = 1, effectPowerReduction = 0.25f }, new() { uses = 2, effectPowerReduction = 0.5f }]);
    }

    public void Dispose() => _duel.Dispose();

    /// <summary>
    /// Fixed ranges and no dodging make an unweakened blow take exactly 10.
    /// </summary>
    static AbilityData Make(int number, AbilityType type = AbilityType.Attack) => new()
    {
        uid = 9000 + number, type = type, targetCount = TargetCount.Single, targetType = TargetType.Enemy, isDodgeable = false,
        rangedIntValue1 = new(10, 10), rangedFloatValue1 = new(1, 1), statusEffect = StatusEffectName.ActionMeterDisabler,
    };

    /// <returns>What it took from the opponent.</returns>
    int Use(int button)
    {
        int before = _duel.Enemy.hitPoints;
        _duel.Press(button);
        _duel.FinishAbility();
        _duel.Game.Run(1);
        return before - _duel.Enemy.hitPoints;
    }

    /// <summary>
    /// A quarter off makes 7.5, rounded to 8; half off makes 5, and the last row holds for further
    /// uses. Button 2 then resets the count.
    /// </summary>
    [Fact]
    public void A_blow_weakens_until_another_one_comes_between() =>
        Assert.Equal([10, 8, 5, 5, 10, 10], new[] { 1, 1, 1, 1, 2, 1 }.Select(Use));

    /// <summary>
    /// One use takes a quarter off. 2 would become 1.5 and round back to 2, so it drops to 1;
    /// nothing falls below 1, not even 0.
    /// </summary>
    [Theory]
    [InlineData(10, 8), InlineData(2, 1), InlineData(1, 1), InlineData(0, 1)]
    public void Something_is_always_lost_but_never_all(int value, int weakened)
    {
        Use(1);
        Assert.Equal(weakened, DiminishingReturns.instance!.GetDiminishedValue(value, _duel.Figure, _blow, 1, 1));
        Assert.Equal(value, DiminishingReturns.instance.GetDiminishedValue((float)value, _duel.Figure, _other, 0, 0));
    }

    [Fact]
    public void Stuns_in_a_row_get_shorter()
    {
        // Each further stun takes a tenth off the factor, not the 0.25 and 0.5 of the rows, and
        // the blow at the end brings it back to 1.
        List<float> factors = [];
        foreach (int button in new[] { 3, 3, 3, 1 })
        {
            Use(button);
            factors.Add(MathF.Round(_duel.Meter.stunDurationFactor, 3));
        }
        Assert.Equal([1, 0.9f, 0.8f, 1], factors);
    }
}
