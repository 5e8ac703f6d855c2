namespace Figwick.Battle;

/// <summary>Shocks a side: its bar is held at once, runs for a while, and is held again.</summary>
/// <param name="tickRate">Seconds that the bar runs between two holds.</param>
/// <param name="meterPauseDuration">Seconds that each hold lasts.</param>
public sealed class ActionMeterElectrify(
    ActionMeter actionMeter, float duration, float tickRate, float meterPauseDuration, Accessory? casterAccessory)
    : TimedStatusEffect(duration, casterAccessory)
{
    const float FlashTime = 0.1f, FlashDepth = -13;
    static readonly Color _flashColor = new(0, 0, 0, 0.75f);

    BarElectricity? _electricity;
    /// <summary>Lies over the fill during a hold.</summary>
    SlicedSprite? _flash;
    float _timeToChange, _timeHeld;

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isResettable => true;

    bool IsHolding => _flash != null;

    public override void UpdateEffect()
    {
        if (!holdsStill && timeLeft > 0) Alternate();
        base.UpdateEffect();
    }

    protected override void InitEffect()
    {
        _electricity = BarElectricity.ShowOn(actionMeter);
        _electricity?.Strike();
        if (actionMeter.character) BattleDisplayManager.instance.ShowWord("SHOCKED", actionMeter.character);
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        ResumeActionMeter();
        ObjectPool.PoolObject(_electricity?.Object);
        Log.Info("Action Meter Electrify, Remove Effect");
    }

    void Alternate()
    {
        if (IsHolding) Flash();
        _timeToChange -= DeltaTime;
        if (_timeToChange > 0) return;
        if (IsHolding) ResumeActionMeter();
        else PauseActionMeter();
    }

    void PauseActionMeter()
    {
        actionMeter.Pause(this, useDisabledVisuals: true);
        _timeToChange = meterPauseDuration;
        _timeHeld = 0;
        _flash = actionMeter.CopyFill(0, actionMeter.frontFill.Width, FlashDepth);
        _flash.Sprite = actionMeter.frontFill.Sprite;
        _electricity?.Strike();
        WXAudioManager.PlaySound("Audio/SFX/sfx_abilities_randomshock");
    }

    void ResumeActionMeter()
    {
        actionMeter.Resume(this);
        _timeToChange = tickRate;
        _flash?.Object.Destroy();
        _flash = null;
    }

    /// <summary>From light to dark and back, by the hold's own time: it stands still whenever that does.</summary>
    void Flash()
    {
        _timeHeld += DeltaTime;
        float darkness = 1 - Math.Abs(_timeHeld / FlashTime % 2 - 1);
        _flash!.Color = Color.Lerp(Color.White, _flashColor, darkness);
        _flash.Width = actionMeter.frontFill.Width;
    }
}
