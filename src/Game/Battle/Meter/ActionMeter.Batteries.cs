namespace Figwick.Battle;

// Whoever brought an accessory finds batteries on the bar, now and then, and collects them with the fill.
public sealed partial class ActionMeter
{
    const float CollectedHeight = 100;
    /// <summary>In units, left and right of a button's middle.</summary>
    const float ButtonReach = 15;

    int _abilitiesUsed;

    void ChargeAccessory(int position)
    {
        AccessoryBattleButton accessory = Side.accessoryButton;
        float charge = GameManager.instance.gameSettings.accessoryChargeOnAbilityUsedModifier * position;
        if (!accessory.isActivated) accessory.AddChargeHealthPercentage(Math.Max(charge, 1), triggerElectricityFX: true, shake: true);
    }

    void PlaceBattery()
    {
        if (!Side.accessoryButton.isInitialized) return;
        _abilitiesUsed++;
        GameSettings settings = GameManager.instance.gameSettings;
        if (_abilitiesUsed > settings.minAbilitiesUsedToShowTic && batteryTickContainer is { IsActive: false }
            && settings.defaultBatteryChargeTicChance > 0 && Random.Value <= settings.defaultBatteryChargeTicChance)
            ShowBattery(Random.Range(maxWidth * progress + 20, maxWidth - 2));
    }

    void ShowBattery(float place)
    {
        SceneObject battery = batteryTickContainer!;
        battery.SetActive(true);
        battery.LocalPosition = new(Math.Min(place, maxWidth), 0, 0);
        // The first button stands so far left that nothing comes to lie below it.
        foreach (AbilityButton button in abilityButtons.Skip(1).Take(2))
            if (Math.Abs(battery.Position.X - button.Object.Position.X) < ButtonReach)
                battery.LocalPosition -= new Vector3(ButtonReach, 0, 0);
    }

    void CollectBattery()
    {
        if (batteryTickContainer is not { IsActive: true } battery || battery.LocalPosition.X > maxWidth * progress) return;
        battery.SetActive(false);
        bool isPlayer = Side.isPlayer;
        Vector3 place = battery.Position + new Vector3(0, isPlayer ? CollectedHeight : -CollectedHeight, 0);
        BattleObjectManager.instance.SpawnBatteryAt(place, isPlayer);
        PlaySound("Audio/SFX/sfx_battle_battery_placeonability");
    }
}
