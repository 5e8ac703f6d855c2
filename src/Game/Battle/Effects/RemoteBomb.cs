namespace Figwick.Battle;

/// <summary>Grows stronger until the one who placed it sets it off.</summary>
public sealed class RemoteBomb : StatusEffect
{
    public RemoteBomb(
        ActionMeter meter, ActionMeter casterMeter, string bombObjectPath, int detonateAbilityUid, int placeAbilityUid,
        Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isStackable => true;
    public override bool isZoomedOut => true;
}
