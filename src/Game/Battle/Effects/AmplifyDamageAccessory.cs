namespace Figwick.Battle;

/// <summary>Makes whichever figure stands for a side take more damage.</summary>
/// <param name="duration">Without any time it is over at once; only below 0 it lasts for ever.</param>
public sealed class AmplifyDamageAccessory(ActionMeter targetMeter, float duration, float damageMultiplier, Accessory? casterAccessory)
    : TimedStatusEffect(duration == 0 ? float.Epsilon : duration, casterAccessory)
{
    Character? _target;

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isResettable => true;

    protected override void InitEffect()
    {
        targetMeter.CharacterChanged += HandleTargetCharacterChanged;
        HandleTargetCharacterChanged();
        if (targetMeter.character is { } model) BattleDisplayManager.instance.ShowMessage(Texts.Get("VULNERABLE", Sheets.Abilities), model);
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        targetMeter.CharacterChanged -= HandleTargetCharacterChanged;
        Follow(null);
    }

    void HandleTargetCharacterChanged() => Follow(targetMeter.character?.character);

    void Follow(Character? figure)
    {
        _target?.IncomingDamage -= HandleIncomingDamage;
        _target = figure;
        _target?.IncomingDamage += HandleIncomingDamage;
    }

    /// <summary>Luck and class bonuses stay what they are.</summary>
    void HandleIncomingDamage(DamageResult result) => result.damage = (int)MathF.Ceiling(damageMultiplier * result.damage);
}
