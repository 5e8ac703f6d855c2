namespace Figwick.Battle;

/// <summary>Puts a figure out of the fight for a while: the battle sends it to the bench, and nobody can choose it.</summary>
public sealed class KnockedOut(Character character, float duration, Accessory? casterAccessory)
    : TimedStatusEffect(duration, casterAccessory)
{
    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool worksAtOnce => true;

    protected override void InitEffect() => character.isKnockedOut = true;

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        character.isKnockedOut = false;
    }
}
