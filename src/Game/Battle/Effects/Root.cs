/*
 * Binds itself to the figure in front when constructed. From InitEffect to RemoveEffect it holds
 * the side's PortraitSwitcher and cancels dodges on that figure's incoming hits. It ends early if
 * the figure dies.
 */
namespace Figwick.Battle;

/// <summary>Holds a side's figure in its place: it can't be swapped, nor dodge.</summary>
public sealed class Root : TimedStatusEffect
{
    readonly Character _figure;
    readonly ActionMeter _meter;
    readonly PortraitSwitcher _portraits;
    readonly string _prefabPath;
    SceneObject? _shown;

    /// <param name="prefabPath">Of what holds the figure's feet; empty for nothing.</param>
    public Root(
        ActionMeter meter, PortraitSwitcher portraits, float duration, string prefabPath, string buttonSpriteName,
        Accessory? casterAccessory) : base(duration, casterAccessory)
    {
        (_meter, _portraits, _prefabPath) = (meter, portraits, prefabPath);
        // Needs a figure in front already. Kept, so that RemoveEffect unsubscribes from the same
        // figure whoever the meter shows by then.
        _figure = meter.character!.character!;
    }

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isResettable => true;
    public override bool isZoomedOut => true;

    protected override void InitEffect()
    {
        _figure.IncomingDamage += HandleIncomingDamage;
        _figure.Death += Remove;
        _portraits.Hold(this);
        // Checked after subscribing and holding, because Remove undoes both: Init has set
        // isInitialized by now, so RemoveEffect runs. Nothing has been announced or shown yet.
        if (_figure.isDead)
        {
            Remove();
            return;
        }
        Announce();
        if (_prefabPath != "") _shown = _meter.character!.TakeAround(_prefabPath);
    }

    protected override void ResetEffect()
    {
        base.ResetEffect();
        // Only the message and sound come again; the hold and the prefab are still in place from
        // InitEffect.
        Announce();
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        _figure.IncomingDamage -= HandleIncomingDamage;
        _figure.Death -= Remove;
        _portraits.Release(this);
        // Without a prefab, as with an empty path or a figure dead from the start, the release
        // look and sound are left out too.
        if (!_shown) return;
        ObjectPool.PoolObject(_shown);
        _meter.character?.TakeAround("Prefabs/FX/Root_Release");
        WXAudioManager.PlaySound("Audio/SFX/sfx_effects_root_release");
    }

    void Announce()
    {
        BattleDisplayManager.instance.ShowMessage(Texts.Get("ROOTED", Sheets.Abilities), _meter.character!);
        WXAudioManager.PlaySound("Audio/SFX/sfx_effects_root");
    }

    static void HandleIncomingDamage(DamageResult hit) => hit.isDodged = false;
}
