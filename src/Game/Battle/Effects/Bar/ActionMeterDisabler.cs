/*
 * Stuns by placing holds on the meter, the portraits and the side's accessory button, each under
 * this effect as the key. InitEffect also listens to the current figure, whose death or first
 * damaging blow calls Remove. RemoveEffect then undoes the handlers and holds. Resistance is a
 * separate roll, which the constructor and InitEffect don't make.
 */
namespace Figwick.Battle;

/// <summary>
/// A stun: the side's bar stands still, nobody can be swapped, and its figure can't dodge. The next blow that lands ends it.
/// </summary>
public sealed class ActionMeterDisabler : TimedStatusEffect
{
    const float FadeTime = 0.25f;

    readonly ActionMeter _meter;
    readonly PortraitSwitcher _portraits;
    readonly AccessoryBattleButton _accessoryButton;
    Character? _figure;
    DizzySymbol? _dizzySymbol;

    public ActionMeterDisabler(ActionMeter meter, PortraitSwitcher portraits, float duration, Accessory? casterAccessory)
        : base(duration, casterAccessory)
    {
        _meter = meter;
        _portraits = portraits;
        _accessoryButton = BattleController.instance!.SideOf(meter).accessoryButton;
        Log.Info($"Duration of Stun is {duration}");
    }

    public override StatusEffectType type => StatusEffectType.Debuff;

    /// <summary>Gives the figure its chance to shake a stun off, and shows it when it has.</summary>
    public static bool IsResistedBy(BattleCharacter model)
    {
        // The roll must be below the chance to resist: at 0.25, a roll of 0.2 resists and one of
        // 0.25 doesn't.
        if (BattleDice.Value >= model.character!.stunResistanceChance) return false;
        BattleDisplayManager.instance.ShowWord("RESIST", model);
        return true;
    }

    protected override void InitEffect()
    {
        _meter.Pause(this, useDisabledVisuals: true);
        _portraits.Hold(this);
        _accessoryButton.Hold(this);
        ShowDizziness(1);
        _dizzySymbol = ObjectPool.GetObjectFromResource<DizzySymbol>("Prefabs/FX/Dizzy_Symbol");
        _dizzySymbol?.Init(_meter.character);

        // Kept in a field so that RemoveEffect unsubscribes from this same figure, whoever the
        // meter shows by then.
        _figure = _meter.character!.character!;
        _figure.Death += Remove;
        _figure.IncomingDamage += HandleIncomingDamage;
        _figure.DamageReceived += HandleDamageReceived;
        _figure.DoInterrupt(new(isInterrupted: true, isCausedByDamage: false));
        // A figure that is already dead may raise no further Death, so the stun is ended here,
        // after all that RemoveEffect undoes is in place.
        if (_figure.isDead) Remove();
    }

    /// <summary>
    /// Needs InitEffect to have run, as _figure is taken to be set; each hold made there has its
    /// release here.
    /// </summary>
    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        _figure!.Death -= Remove;
        _figure.IncomingDamage -= HandleIncomingDamage;
        _figure.DamageReceived -= HandleDamageReceived;
        ShowDizziness(0);
        ObjectPool.PoolObject(_dizzySymbol?.Object);
        _accessoryButton.Release(this);
        _portraits.Release(this);
        _meter.Resume(this);
    }

    void ShowDizziness(float weight)
    {
        BattleCharacter? model = _meter.character;
        if (model)
            Tween.To(() => model.dizzyWeight, now => model.dizzyWeight = now, weight, FadeTime).Of(model);
    }

    /// <summary>
    /// Clearing the dodge also lets the blow pass the test in HandleDamageReceived and so end the
    /// stun.
    /// </summary>
    static void HandleIncomingDamage(DamageResult result) => result.isDodged = false;

    void HandleDamageReceived(DamageResult result)
    {
        // A blow with a total of 0 leaves the stun on; 1 is enough to end it.
        if (result is { isDodged: false, totalDamage: > 0 }) Remove();
    }
}
