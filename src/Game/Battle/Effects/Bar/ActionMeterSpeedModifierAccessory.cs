/*
 * Adds steps to the meter's fillSpeedBonus and shows a look of its own while no
 * ActionMeterSpeedModifier is on the same meter. Refresh works out the due steps from the figure
 * in front and from that suppression; it runs at the start, at each change of figure, and when an
 * ActionMeterSpeedModifier comes or goes. SetBonus passes the result on to the meter.
 */
namespace Figwick.Battle;

/// <summary>Speeds a side's bar up, by other steps for figures with the tag "OMRIK". It yields to ordinary changes of speed.</summary>
public sealed class ActionMeterSpeedModifierAccessory(
    ActionMeter meter, int bonus, int omrikBonus, float duration, Accessory? casterAccessory)
    : TimedStatusEffect(duration, casterAccessory)
{
    int _currentBonus;
    SpeedLook? _look;

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isResettable => true;
    public override bool isCleansable => false;

    bool IsSuppressed => meter.HasStatusEffect<ActionMeterSpeedModifier>();

    protected override void InitEffect()
    {
        _look = new(meter, isFaster: true, "Prefabs/FX/OmrikCoin_Bar_ParticleSystem");
        meter.StatusEffectAdded += HandleStatusEffectChanged;
        meter.StatusEffectRemoved += HandleStatusEffectChanged;
        meter.CharacterChanged += Refresh;
        Refresh();
    }

    /// <summary>A second one doesn't lengthen it.</summary>
    protected override void ResetEffect() { }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        meter.StatusEffectAdded -= HandleStatusEffectChanged;
        meter.StatusEffectRemoved -= HandleStatusEffectChanged;
        meter.CharacterChanged -= Refresh;
        SetBonus(0);
        _look!.Remove();
        // While an ActionMeterSpeedModifier is still on the bar, the sprites are left alone, since
        // its look goes on.
        if (!IsSuppressed) meter.ResetSprites();
    }

    void HandleStatusEffectChanged(StatusEffect effect)
    {
        if (effect is ActionMeterSpeedModifier) Refresh();
    }

    void Refresh()
    {
        bool isOmrik = meter.character?.characterDefinition?.tags.Contains("OMRIK") == true;
        int due = isOmrik ? omrikBonus : bonus;
        SetBonus(IsSuppressed ? 0 : due);
        _look!.Show(!IsSuppressed);
    }

    /// <summary>
    /// Adds only the difference from the steps already given, so repeated calls don't pile up:
    /// going from 2 to 5 adds 3, and 0 then takes back 5.
    /// </summary>
    void SetBonus(int steps)
    {
        meter.fillSpeedBonus += steps - _currentBonus;
        _currentBonus = steps;
    }
}
