/*
 * Charges the accessory button of its own side once FloatingPickup has flown the battery there and
 * BattlePickup calls Apply.
 */
namespace Figwick.Battle;

/// <summary>Charges its side's accessory.</summary>
public sealed class BatteryPickup : BattlePickup
{
    public override BattlePickupType type => BattlePickupType.Battery;

    protected override Vector3 GetDestination() => Side.accessoryButton.batteryTargetPos.Position;

    protected override void Apply()
    {
        // A battery collected before the battle ends still flies home, so it can arrive
        // afterwards.
        if (Battle.battleEnded) return;
        GameSettings settings = GameManager.instance.gameSettings;
        AccessoryBattleButton button = Side.accessoryButton;
        float percent = button.isActivated ? settings.batteryPickupChargeUpPercentActiveAccessory : settings.batteryPickupChargeUpPercent;
        // Goes straight to the button, because Give ends in Work, which handles only hearts and
        // fire.
        button.AddChargeHealthPercentage(percent, triggerElectricityFX: true, shake: true);
        if (isPlayerPickup) WXAudioManager.PlaySound("Audio/SFX/sfx_battle_battery_collect");
    }
}
