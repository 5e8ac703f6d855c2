namespace Figwick.Battle;

/// <summary>Gives the caster's side what it takes from the other.</summary>
public sealed class Fear : StatusEffect
{
    public Fear(
        ActionMeter casterMeter, ActionMeter targetMeter, CharacterStatType statType, int casterStatBonus, int targetStatBonus,
        Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Debuff;
}
