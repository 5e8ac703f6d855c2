namespace Figwick.Battle;

/// <summary>Takes hits with less harm, and gives them back at its end.</summary>
public sealed class Counterattack : StatusEffect
{
    public Counterattack(
        Character character, ActionMeter actionMeter, BattleCamera targetCamera, int counterAbilityUID, float duration,
        float damageReflection, float damageReduction, string attackAnim, Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isResettable => true;
    public override bool isCleansable => false;
}
