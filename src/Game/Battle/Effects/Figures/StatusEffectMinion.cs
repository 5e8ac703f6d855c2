namespace Figwick.Battle;

/// <summary>
/// A helper that stands beside a side's figure for a while. There is room for two, of whatever kinds; an attack on the whole team
/// sweeps them away.
/// </summary>
/// <param name="duration">In seconds; below 0 for ever.</param>
public abstract class StatusEffectMinion(ActionMeter targetMeter, float duration, Accessory? casterAccessory, float interval = 0)
    : SideStatusEffect(targetMeter, duration < 0 ? float.PositiveInfinity : duration, casterAccessory, interval)
{
    int _minionPositionIndex;

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isStackable => true;
    public override bool isZoomedOut => true;

    protected BattleSide side { get; } = BattleController.instance!.SideOf(targetMeter);
    protected bool diedFromDamage { get; private set; }
    /// <summary>Its spot in the arena.</summary>
    protected Vector3 targetMinionPosition => side.character.model.Position + minionPositions[_minionPositionIndex] * side.modelScale;
    /// <summary>The two spots for helpers of its kind, seen from the player's figure.</summary>
    protected abstract Vector3[] minionPositions { get; }

    protected override void InitEffect()
    {
        _minionPositionIndex = MakeRoom();
        base.InitEffect();
    }

    protected override void Attach(Character figure, BattleCharacter model)
    {
        figure.DamageReceived += HandleDamageReceived;
        figure.OutgoingDamage += HandleOutgoingDamage;
    }

    protected override void Detach(Character figure, BattleCharacter model)
    {
        figure.DamageReceived -= HandleDamageReceived;
        figure.OutgoingDamage -= HandleOutgoingDamage;
    }

    /// <summary>A blow of its side's figure is on its way.</summary>
    protected virtual void HandleOutgoingDamage(DamageResult hit) { }

    /// <returns>The first free spot. If there is none, that of the one who would go first, and goes now.</returns>
    int MakeRoom()
    {
        List<StatusEffectMinion> others = [.. side.meter.statusEffects.OfType<StatusEffectMinion>().Where(other => other != this)];
        for (int spot = 0; spot < minionPositions.Length; spot++)
            if (!others.Exists(other => other._minionPositionIndex == spot)) return spot;
        StatusEffectMinion leaving = others.MinBy(other => other.endOrder)!;
        leaving.Remove();
        return leaving._minionPositionIndex;
    }

    /// <summary>An attack on the whole team sweeps the helper away even if the figure dodges it.</summary>
    void HandleDamageReceived(DamageResult hit)
    {
        if (hit is not { damage: > 0, abilityData: { type: AbilityType.Attack, targetCount: TargetCount.All } }) return;
        diedFromDamage = true;
        Remove();
    }
}
