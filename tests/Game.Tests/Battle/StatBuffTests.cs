/*
 * Puts a TeamStatBuff on the player's action meter and follows its bonus into the temp fields of
 * the figure that is fighting. Add creates the buff; the tests then swap figures, press a button
 * of the shared duel (1 is a blow of 10, 2 a poison) or let time pass, and check when the bonus
 * goes.
 */
using Figwick.Battle;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

public sealed class StatBuffTests : IDisposable
{
    readonly Duel _duel = new(2, new AbilityData
    {
        uid = 9001, targetCount = TargetCount.Single, targetType = TargetType.Enemy, isDodgeable = false, rangedIntValue1 = new(10, 10),
    }, new AbilityData
    {
        uid = 9002, type = AbilityType.StatusEffect, statusEffect = StatusEffectName.Poison, targetCount = TargetCount.Single,
        targetType = TargetType.Enemy, floatValue1 = 4, floatValue2 = 1, stringValue1 = "Prefabs/FX/PoisonPellet",
    });

    public void Dispose() => _duel.Dispose();

    /// <summary>
    /// Without a duration the next attack can use the buff up; with one, from 0 upwards, it is told
    /// to go only when its time is over.
    /// </summary>
    TeamStatBuff Add(CharacterStatType stat, int bonus, float duration = -1)
    {
        var buff = new TeamStatBuff(_duel.Meter, stat, bonus, 0, removeOnlyOnDurationElapsed: duration >= 0, duration, null);
        StatusEffectManager.instance.AddActionMeterStatusEffect(_duel.Meter, buff);
        return buff;
    }

    [Fact]
    public void A_buff_for_the_team_goes_to_whoever_comes_and_into_the_next_blow()
    {
        Character first = _duel.Figure;
        Add(CharacterStatType.Attack, 5);
        Assert.Equal(5, first.tempAttackBonus);

        _duel.Battle.playerPortraits.SelectCharacter(_duel.Battle.playerParty[1]);
        _duel.Game.RunUntil(() => _duel.Figure != first && !_duel.Battle.waiting);
        Assert.Equal((0, 5), (first.tempAttackBonus, _duel.Figure.tempAttackBonus));

        _duel.Press(1);
        _duel.FinishAbility();
        // 100 - (10 + 5) = 85, and the blow has used the buff up.
        Assert.Equal((85, 0), (_duel.Enemy.hitPoints, _duel.Figure.tempAttackBonus));
        Assert.Empty(_duel.Meter.statusEffects);
    }

    [Fact]
    public void A_poison_uses_the_buff_up_as_it_begins()
    {
        Add(CharacterStatType.Attack, 5);
        _duel.Press(2);
        _duel.Game.RunUntil(() => _duel.Battle.waiting);
        Assert.Equal(0, _duel.Figure.tempAttackBonus);
    }

    [Fact]
    public void A_timed_buff_outlasts_blows_and_holds_still_while_the_battle_waits()
    {
        TeamStatBuff luck = Add(CharacterStatType.Luck, 3, duration: 2);
        _duel.Press(1);
        _duel.FinishAbility();
        _duel.Battle.ForceStartWaiting(useDisabledVisuals: true);
        // Longer than the duration of 2, yet the buff stays, because its clock stands still while
        // the battle waits.
        _duel.Game.Run(3);
        Assert.Equal((3, false), (_duel.Figure.tempLuckBonus, luck.isRemoved));
        _duel.Battle.ForceEndWaiting();
        _duel.Game.Run(2);
        Assert.Equal((0, true), (_duel.Figure.tempLuckBonus, luck.isRemoved));
    }
}
