/*
 * Scales incoming hits on the one figure that stands for the side, rounding up, so 5 at 1.5
 * becomes 8; AmplifyDamage hooks the whole party instead.
 */
namespace Figwick.Battle;

/// <summary>Makes whichever figure stands for a side take more damage.</summary>
public sealed class AmplifyDamageAccessory(ActionMeter targetMeter, float duration, float damageMultiplier, Accessory? casterAccessory)
    : SideStatusEffect(targetMeter, AmplifyDamage.TimeFor(duration), casterAccessory)
{
    /// <summary>
    /// Stays a debuff even for a multiplier below 1, where AmplifyDamage turns into a buff.
    /// </summary>
    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isResettable => true;

    protected override void InitEffect()
    {
        base.InitEffect();
        if (targetMeter.character) BattleDisplayManager.instance.ShowWord("VULNERABLE", targetMeter.character);
    }

    protected override void Attach(Character figure, BattleCharacter model) => figure.IncomingDamage += HandleIncomingDamage;
    /// <summary>
    /// A handler left behind would multiply twice once the figure is attached again: 10 at 1.5
    /// would become 23.
    /// </summary>
    protected override void Detach(Character figure, BattleCharacter model) => figure.IncomingDamage -= HandleIncomingDamage;

    /// <summary>Luck and class bonuses stay what they are.</summary>
    void HandleIncomingDamage(DamageResult result) => result.damage = (int)MathF.Ceiling(damageMultiplier * result.damage);
}
