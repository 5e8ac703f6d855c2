namespace Figwick.Battle;

/// <summary>
/// Covers one of a side's ability buttons, drawn by chance. When all are covered, it takes over the button of the blocker that would end
/// first. It does nothing to a side without buttons.
/// </summary>
public sealed class AbilityBlocker(ActionMeter meter, float duration, AbilityBlocker.VisualType visualType, Accessory? casterAccessory)
    : TimedStatusEffect(duration, casterAccessory)
{
    /// <summary>How far the waffle slides down while its time passes.</summary>
    const float SlideDistance = 16;
    const float WaffleDepth = -15, FallDistance = 600, FallSpeed = 700;

    readonly float _duration = duration;
    SceneObject? _waffle;

    public enum VisualType { Waffle, Hack }

    public AbilityButton? button { get; private set; }

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isStackable => true;

    public override void UpdateEffect()
    {
        base.UpdateEffect();
        if (_duration > 0) _waffle?.LocalPosition = new(0, SlideDistance * (timeLeft / _duration - 1), WaffleDepth);
    }

    protected override void InitEffect()
    {
        button = TakeButton();
        if (button == null) return;
        button.Hold(this);
        if (visualType == VisualType.Hack) button.isIconHacked = true;
        else _waffle = ObjectPool.GetObjectFromResourceBelow("Prefabs/FX/ButtonWaffle", button.uiItem.Object, new(0, 0, WaffleDepth));
        if (button.abilityData is { } ability && (ability == meter.castingAbility || ability == meter.channelingAbility))
            button.character!.DoInterrupt(new(isInterrupted: true, isCausedByDamage: false));
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        button?.Release(this);
        if (visualType == VisualType.Hack) button?.isIconHacked = false;
        if (_waffle) Drop(_waffle);
        button = null;
        _waffle = null;
    }

    AbilityButton? TakeButton()
    {
        List<AbilityBlocker> holders = meter.GetStatusEffects<AbilityBlocker>().FindAll(blocker => blocker.button != null);
        List<AbilityButton> free =
            meter.abilityButtons.FindAll(one => one.Object.IsActive && !holders.Exists(blocker => blocker.button == one));
        if (free.Count > 0) return free[BattleDice.Range(0, free.Count)];

        AbilityBlocker? relieved = holders.MinBy(blocker => blocker.endOrder);
        AbilityButton? taken = relieved?.button;
        relieved?.Remove();
        return taken;
    }

    static void Drop(SceneObject waffle)
    {
        // Nothing falls from a hidden button, which the present figure lacks, nor across the victory screen.
        if (!waffle.ActiveInHierarchy || BattleController.instance!.battleEnded)
        {
            ObjectPool.PoolObject(waffle);
            return;
        }
        waffle.SetParent(null);
        waffle.MoveYTo(-FallDistance, FallDistance / FallSpeed).Relative().Ease(Ease.InSine).OnDone(() => ObjectPool.PoolObject(waffle));
    }
}
