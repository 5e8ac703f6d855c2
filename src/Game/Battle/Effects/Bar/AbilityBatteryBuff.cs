namespace Figwick.Battle;

/// <summary>A battery on one ability of one figure. The ability does something more the next time, and uses the battery up.</summary>
public sealed class AbilityBatteryBuff(Character character, ActionMeter meter, AbilityButton button, Accessory? casterAccessory)
    : StatusEffect(casterAccessory)
{
    public Character character { get; } = character;
    public AbilityData abilityData { get; } = button.abilityData!;

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isStackable => true;

    /// <summary>None when batteries do nothing for such abilities.</summary>
    public AbilityShinyEffect? CurrentAbilityBatteryEffect() =>
        BattleController.instance!.batteryGUI.abilityBatteryEffects.Find(entry => entry.abilityType == abilityData.type)?.effect;

    protected override void InitEffect()
    {
        meter.AbilityFinished += HandleAbilityFinished;
        meter.ForceUpdateButtons();
    }

    protected override void RemoveEffect()
    {
        meter.AbilityFinished -= HandleAbilityFinished;
        if (button.character == character) button.DisplayBuffBattery(false);
    }

    void HandleAbilityFinished(ActionMeter _, Character user, AbilityData ability)
    {
        if (user == character && ability.uid == abilityData.uid) Remove();
    }
}
