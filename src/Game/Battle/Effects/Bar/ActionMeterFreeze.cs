namespace Figwick.Battle;

/// <summary>
/// Ice forms on the bar, takes a part of its fill along, holds it still, and bursts. It goes by game time, so it also melts while the
/// battle waits.
/// </summary>
/// <param name="freezeDuration">In seconds, between the ice's forming and its bursting.</param>
/// <param name="barAmount">A part of the bar, from 0 to 1.</param>
public sealed class ActionMeterFreeze(ActionMeter targetMeter, float freezeDuration, float barAmount, Accessory? casterAccessory)
    : StatusEffect(casterAccessory)
{
    const float FormingTime = 1, BurstTime = 0.1f, FrostStrength = 0.7f;
    const float ShiverHeight = 2.5f, ShiverTime = 0.05f;
    const int Shivers = 10;

    /// <summary>Tints all that is frozen.</summary>
    public static readonly Color chilledColor = new(0, 178 / 255f, 1);

    FreezeBar? _ice;
    SnowFlakeParticles? _snow;
    Routine? _freezing;

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool worksAtOnce => true;

    protected override void InitEffect()
    {
        targetMeter.Pause(this, useDisabledVisuals: true);
        targetMeter.Tint(chilledColor.WithAlpha(FrostStrength));
        _freezing = BattleController.instance!.StartRoutine(Freeze());
        // The ice forms by game time, and so at another moment of the battle on each machine.
        if (BattleController.isNetworkBattle) Interrupt();
    }

    void Interrupt() => targetMeter.character?.character?.DoInterrupt(new(isInterrupted: true, isCausedByDamage: false));

    protected override void RemoveEffect()
    {
        Log.Info("Freeze, Remove Effect");
        _freezing?.Stop();
        Melt();
        targetMeter.Tint(chilledColor.WithAlpha(0));
        targetMeter.Resume(this);
    }

    IEnumerator<Wait> Freeze()
    {
        FreezeBar ice = _ice = FormIce();
        _snow = Snow("Prefabs/FX/Battle/freezeBar_particleEffect");
        yield return Tween.To(() => ice.alpha, alpha => ice.alpha = alpha, 1, FormingTime).Ease(Ease.Linear).Of(ice);

        targetMeter.progress = Math.Clamp(targetMeter.progress - barAmount, 0, 1);
        if (!BattleController.isNetworkBattle) Interrupt();
        yield return Wait.Seconds(freezeDuration);

        yield return ice.Object.MoveLocalYTo(ShiverHeight, ShiverTime).Relative().Ease(Ease.Linear).Loops(Shivers, thereAndBack: true);
        Snow("Prefabs/FX/Battle/freezeBar_particleExplosion")?.EndParticles();
        Melt();
        yield return Wait.Seconds(BurstTime);
        Remove();
    }

    /// <summary>Covers the end of the fill with ice. That is the part which the bar is about to lose.</summary>
    FreezeBar FormIce()
    {
        float width = targetMeter.maxWidth * barAmount;
        float filled = (targetMeter.isChanneling ? targetMeter.fillChannelSprite : targetMeter.fillSprite).Width;
        FreezeBar ice = targetMeter.Wear<FreezeBar>("Prefabs/GUI/Battle/FreezeBar", new(Math.Max(0, filled - width), 0, -15))!;
        ice.width = width;
        ice.alpha = 0;
        return ice;
    }

    SnowFlakeParticles? Snow(string path)
    {
        var snow = targetMeter.Wear<SnowFlakeParticles>(path, new(targetMeter.maxWidth / 2, 0, -20));
        snow?.SetWidth(targetMeter.maxWidth);
        return snow;
    }

    void Melt()
    {
        if (_ice)
        {
            Tween.Kill(_ice);
            Tween.Kill(_ice.Object);
            ObjectPool.PoolObject(_ice.Object);
        }
        _snow?.EndParticles();
        _ice = null;
        _snow = null;
    }
}
