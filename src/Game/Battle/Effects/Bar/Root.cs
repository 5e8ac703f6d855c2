/*
 * Keeps a hold on the portraits and takes the dodge out of hits on the figure, until the effect
 * ends or the figure dies. The figure is read once, on construction, so the meter must have one
 * then.
 */
namespace Figwick.Battle;

/// <summary>Holds a side's figure in its place: it can't be swapped, nor dodge.</summary>
/// <param name="prefabPath">Of what holds the figure's feet; empty for nothing.</param>
public sealed class Root(ActionMeter meter, PortraitSwitcher portraits, float duration, string prefabPath, Accessory? casterAccessory)
    : TimedStatusEffect(duration, casterAccessory)
{
    readonly Character _figure = meter.character!.character!;
    SceneObject? _shown;

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isResettable => true;
    public override bool isZoomedOut => true;

    protected override void InitEffect()
    {
        _figure.IncomingDamage += HandleIncomingDamage;
        _figure.Death += Remove;
        portraits.Hold(this);
        // A figure that died earlier may raise no further Death. The check follows Hold, so that
        // Release in RemoveEffect has its match.
        if (_figure.isDead)
        {
            Remove();
            return;
        }
        Announce();
        if (prefabPath != "") _shown = meter.character!.TakeAround(prefabPath);
    }

    protected override void ResetEffect()
    {
        base.ResetEffect();
        Announce();
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        _figure.IncomingDamage -= HandleIncomingDamage;
        _figure.Death -= Remove;
        portraits.Release(this);
        // Null if no prefab was named or the figure was dead at the start.
        ObjectPool.PoolObject(_shown);
    }

    void Announce() => BattleDisplayManager.instance.ShowWord("ROOTED", meter.character!);

    static void HandleIncomingDamage(DamageResult hit) => hit.isDodged = false;
}
