namespace Figwick.Battle;

/// <summary>
/// Takes the hits that are meant for a side's figure, until they have worn it out. If its time is up before that, it heals the figure.
/// </summary>
/// <param name="bubblePath">Of a <see cref="BurpBubble"/>; empty for none.</param>
/// <param name="bubbleHealth">The hit that uses it up is still taken whole.</param>
public sealed class ProtectionBubble(
    string bubblePath, ActionMeter targetMeter, float duration, float bubbleHealth, int healOnEnd, Accessory? casterAccessory)
    : SideStatusEffect(targetMeter, duration, casterAccessory)
{
    /// <summary>What is left of its size when its time is up.</summary>
    const float LastScale = 0.8f;

    float _damageTaken;
    BurpBubble? _bubble;

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isResettable => true;
    public override bool isZoomedOut => true;

    public override void UpdateEffect()
    {
        base.UpdateEffect();
        _bubble?.scaleGroup.LocalScale = new(float.Lerp(LastScale, 1, partLeft));
    }

    public override void Expire()
    {
        if (healOnEnd > 0) target?.DoHeal(new(target, target, healOnEnd));
        Remove();
    }

    protected override void InitEffect()
    {
        base.InitEffect();
        if (bubblePath != "") _bubble = targetMeter.character?.TakeAround(bubblePath)?.GetComponent<BurpBubble>();
    }

    protected override void ResetEffect()
    {
        base.ResetEffect();
        _damageTaken = 0;
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        ObjectPool.PoolObject(_bubble?.Object);
    }

    protected override void Attach(Character figure, BattleCharacter model) => figure.IncomingDamage += HandleIncomingDamage;
    protected override void Detach(Character figure, BattleCharacter model) => figure.IncomingDamage -= HandleIncomingDamage;

    void HandleIncomingDamage(DamageResult hit)
    {
        if (Flight.Evades(target!, hit)) return;
        _damageTaken += hit.damage;
        if (!hit.isPiercing)
        {
            hit.damage = hit.luckBonusDamage = hit.classBonusDamage = 0;
            hit.isDodged = false;
        }
        if (_damageTaken >= bubbleHealth) Remove();
    }
}
