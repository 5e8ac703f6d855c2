namespace Figwick.Battle;

/// <summary>A creature that follows each ability with which its side lands a blow with a blow of its own.</summary>
public sealed class AttackMinion(
    MinionType minionType, BattleCharacter caster, ActionMeter targetMeter, float duration, int attackDamage, Accessory? casterAccessory)
    : StatusEffectMinion(targetMeter, duration, casterAccessory)
{
    static readonly Vector3[] _talvikBotPositions = [new(-1.49f, 0, 1.04f), new(0.96f, 0, -0.9f)];
    static readonly Vector3[] _darkMinionPositions = [new(-1.18f, 0, 0.18f), new(0.66f, 0, -1.07f)];

    /// <summary>Without one the blows come out of nowhere.</summary>
    DarkMinion? _creature;
    /// <summary>Runs from the moment that a blow is owed until it is over.</summary>
    Routine? _attack;

    protected override Vector3[] minionPositions => minionType == MinionType.Crassmerbot ? _talvikBotPositions : _darkMinionPositions;

    protected override void InitEffect()
    {
        base.InitEffect();
        _creature = caster.TakeBeside<DarkMinion>(
            minionType == MinionType.Crassmerbot ? "Prefabs/FX/TalvikCrassmer_Minion" : "Prefabs/FX/RadicalVessin_Minion");
        _creature?.Object.Position = targetMinionPosition;
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        if (diedFromDamage) _creature?.PlayDeathOutro();
        else _creature?.PlayOutro();
    }

    protected override void HandleOutgoingDamage(DamageResult hit)
    {
        if (hit is not { damage: > 0, isDodged: false, abilityData.channelingData.speed: <= 0 } || _attack is { IsRunning: true }) return;
        _attack = BattleController.instance!.PlayInterlude(AttackSequence(), isWanted: () => !isRemoved);
    }

    IEnumerator<Wait> AttackSequence()
    {
        if (side.other.meter.character is not { character: { } victim } opposite) yield break;
        if (_creature) yield return _creature.PlayAttack(opposite);
        if (isRemoved) yield break;
        victim.DoDamage(new(attackDamage, ImpactType.Small, isKillingBlow: true) { source = target, target = victim });
        yield return Wait.Until(() => !_creature || !_creature.isAttacking);
    }
}
