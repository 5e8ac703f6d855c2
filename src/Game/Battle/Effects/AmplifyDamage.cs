namespace Figwick.Battle;

/// <summary>Makes a side's whole party take more damage, or less.</summary>
public sealed class AmplifyDamage : StatusEffect
{
    // Prefabs of what shows on the side meanwhile; empty for the usual one.
    public AmplifyDamage(
        ActionMeter targetMeter, float duration, float damageMultiplier, string defUpPrefabName, string defDownPrefabName,
        Accessory? casterAccessory) : base(casterAccessory) => DamageMultiplier = damageMultiplier;

    public float DamageMultiplier { get; }

    public override StatusEffectType type => DamageMultiplier >= 1 ? StatusEffectType.Debuff : StatusEffectType.Buff;
}
