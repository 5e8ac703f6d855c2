namespace Figwick.Battle;

/// <summary>Takes some of the caster's health, and lets a part of the bar fill up for it.</summary>
public sealed class AbilityScript_BatteryDrain : AbilityScript
{
    public override bool shinesOnHit => true;
    protected override string usualState => "batterydrain";

    public override IEnumerator<Wait> Play()
    {
        PlayState(state);
        yield return Wait.Frame;
    }

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        if (evt.Text != "hit") return;
        ActionMeter meter = targetMeter;
        float filled = Math.Clamp(meter.progress + ValueOf(abilityData.rangedFloatValue1), 0, 1);
        Tween.To(() => meter.progress, progress => meter.progress = progress, filled, SecondsOf(evt)).Ease(Ease.Linear).Of(meter);
        PayHealth();
        if (FiresShinyEffect(AbilityShinyEffectTriggerType.OnHit)) ProcessShinyEffect();
    }
}
