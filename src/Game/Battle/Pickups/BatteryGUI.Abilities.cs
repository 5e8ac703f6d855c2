namespace Figwick.Battle;

// Batteries that lie on an ability of a figure, until that is used.
public sealed partial class BatteryGUI
{
    public List<AbilityDataBatteryEffectType> abilityBatteryEffects = [];

    /// <summary>For the figure that stands in front. A second battery adds nothing to the first.</summary>
    public static void AddBatteryToCharacterAbility(ActionMeter targetMeter, AbilityButton button)
    {
        if (StatusEffectManager.GetAbilityBatteryBuffOnButton(targetMeter, button.abilityData!) is null)
            StatusEffectManager.instance.AddActionMeterStatusEffect(
                targetMeter, new AbilityBatteryBuff(button.character!, targetMeter, button, null));
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_battery_placeonability");
    }
}
