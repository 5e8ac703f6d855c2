namespace Figwick.Battle;

/// <summary>
/// Lies with the other side and grows stronger, until the one who placed it sets it off or falls. Meanwhile the button that placed
/// it is the one that sets it off.
/// </summary>
/// <param name="meter">Of the side that it lies with.</param>
public sealed class RemoteBomb(
    ActionMeter meter, ActionMeter casterMeter, string bombPrefabPath, int detonateAbilityUID, int placeAbilityUID,
    Accessory? casterAccessory) : StatusEffect(casterAccessory)
{
    readonly AbilityData? _placeAbility = GameManager.instance.abilityDatabase.GetAbility(placeAbilityUID);
    /// <summary>None for a bomb that nobody sees.</summary>
    SceneObject? _bombObj;
    int _position, _shownDamage;

    public Character CasterCharacter { get; } = casterMeter.character!.character!;
    public AbilityData? detonateAbility { get; } = GameManager.instance.abilityDatabase.GetAbility(detonateAbilityUID);
    /// <summary>Seconds that it has lain there, also while its caster sat on the bench.</summary>
    public float timeElapsed { get; internal set; }
    public Vector3 explosionPoint => (_bombObj?.GetComponentBelow<Model>()?.Object ?? meter.character!.model).Position;

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isStackable => true;
    public override bool isZoomedOut => true;

    bool IsCasterInFront => casterMeter.character?.character == CasterCharacter;

    /// <summary>From 0, just placed, to 1. What needs no time to grow is full at once.</summary>
    float Ripeness
    {
        get
        {
            AbilityShinyEffect? shiny = CasterCharacter.IsAbilityShiny(detonateAbility!) ? detonateAbility!.shinyEffect : null;
            float timeToMax = shiny?.floatValue1 ?? detonateAbility!.floatValue1;
            return timeToMax > 0 ? Math.Min(timeElapsed / timeToMax, 1) : 1;
        }
    }

    /// <summary>The one that the figure has placed and not yet set off.</summary>
    public static RemoteBomb? Of(Character caster) => BattleController.instance?.SideOf(caster).other.meter
        .GetStatusEffects<RemoteBomb>().Find(bomb => bomb.CasterCharacter == caster);

    /// <summary>What it would do now, before repeated use weakens it.</summary>
    /// <param name="slotPosition">In percent of the bar.</param>
    public int GetDamage(int slotPosition, bool withBuffs)
    {
        int fresh = DamageBy(useRangedIntValue2: false), ripe = DamageBy(useRangedIntValue2: true);
        return (int)MathF.Floor(fresh + (ripe - fresh) * Ripeness);

        int DamageBy(bool useRangedIntValue2) => VYGAbilityCalculator.CalculateDamage(
            detonateAbility!, CasterCharacter, slotPosition, useAttackStat: true, useAttackModifier: withBuffs, useTempBonus: withBuffs,
            CasterCharacter.IsAbilityShiny(detonateAbility!), useRangedIntValue2, minDamage: 1);
    }

    public override void UpdateEffect()
    {
        if (BattleController.instance is { waiting: true } || detonateAbility is null) return;
        timeElapsed += DeltaTime;
        int damage = GetDamage(_position, withBuffs: true);
        if (damage != _shownDamage && IsCasterInFront) casterMeter.GetAbilityButton(detonateAbility)?.ForceUpdate();
        _shownDamage = damage;
    }

    protected override void InitEffect()
    {
        CasterCharacter.Death += Remove;
        _bombObj = meter.character?.TakeBeside(bombPrefabPath);
        // The bomb has come from the other side, and looks that side's way.
        _bombObj?.LocalScale *= new Vector3(1, 1, -1);
        if (detonateAbility is null || casterMeter.GetAbilityButton(placeAbilityUID) is not { } button) return;
        _position = button.position;
        button.SwapAbility(detonateAbility, () => !isRemoved);
    }

    protected override void RemoveEffect()
    {
        CasterCharacter.Death -= Remove;
        if (IsCasterInFront && _placeAbility is not null)
            casterMeter.GetAbilityButton(detonateAbilityUID)?.SwapAbility(_placeAbility, () => true);
        ObjectPool.PoolObject(_bombObj);
    }
}
