namespace Figwick.Battle;

/// <summary>The player's stock of batteries. A tap on it takes one in hand.</summary>
public sealed class BatteryGUI : Component
{
    /// <summary>The next press tells what the battery is for.</summary>
    public bool isUsingBattery => false;

    public void UseBatteryHeal() { }
    public void UseBatteryOnAbilityButton(AbilityButton button) { }
    public void StopUsingBatteryMode() { }
}
