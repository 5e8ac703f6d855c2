namespace Figwick.Battle;

/// <summary>Puts a figure out of the fight for a while, though not out of the battle.</summary>
public sealed class KnockedOut : StatusEffect
{
    public KnockedOut(Character character, float duration, Accessory? casterAccessory) : base(casterAccessory) => Duration = duration;

    /// <summary>In seconds; below 0 for good.</summary>
    public float Duration { get; }

    public override StatusEffectType type => StatusEffectType.Debuff;
}
