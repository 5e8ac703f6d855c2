namespace Figwick.Battle;

/// <summary>The battery that charges a side's accessory.</summary>
public sealed class AccessoryBattleButton : Component
{
    /// <param name="maxHealthPercent">Percents of the lowest full charge.</param>
    public void AddChargeHealthPercentage(float maxHealthPercent, bool triggerElectricityFX, bool shake) { }

    /// <inheritdoc cref="AddChargeHealthPercentage"/>
    public void RemoveChargeHealthPercentage(float maxHealthPercent) { }
}
