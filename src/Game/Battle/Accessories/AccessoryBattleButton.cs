namespace Figwick.Battle;

/// <summary>The battery that charges a side's accessory, and the button that sets it to work. No side has one yet.</summary>
public sealed class AccessoryBattleButton : Component
{
    /// <summary>Once for each touch, while it still lasts. No tap follows.</summary>
    public event Action? LongPressed { add { } remove { } }
    public event Action? AccessoryDestroyed { add { } remove { } }

    readonly Holders _holders = new();

    /// <summary>None for a side without an accessory.</summary>
    public Accessory? accessory => null;
    public AccessoryItemDefinition? itemDef => null;
    public bool isInitialized => false;
    /// <summary>The point that batteries fly to.</summary>
    public SceneObject batteryTargetPos => Object;
    public float currentChargeHealth => 0;
    /// <summary>The accessory is at work, and drains the battery.</summary>
    public bool isActivated => false;
    /// <summary>Of a full charge.</summary>
    public float currentFillAmount => 0;
    // Added to the side's camera while the accessory is at work.
    public Vector3 accessoryCameraOffsetPosition => Vector3.Zero;
    public Vector3 accessoryCameraOffsetPositionEnemy => Vector3.Zero;
    public Collider? touchCollider { get; set; }

    public bool isEnabled => !_holders.Any;

    /// <summary>Keeps it from being used until everybody who holds it has let go.</summary>
    public void Hold(object holder) => _holders.Add(holder);
    public void Release(object holder) => _holders.Remove(holder);

    /// <param name="newAccessoryUID">-1 for none.</param>
    public void Init(int newAccessoryUID, bool isPlayerOwned) { }

    public void UpdateChargeHealth(float health) { }

    /// <summary>As a tap would.</summary>
    public void ClickAccessory() { }

    /// <param name="maxHealthPercent">Percents of the lowest full charge.</param>
    public void AddChargeHealthPercentage(float maxHealthPercent, bool triggerElectricityFX, bool shake) { }

    /// <inheritdoc cref="AddChargeHealthPercentage"/>
    public void RemoveChargeHealthPercentage(float maxHealthPercent) { }
}
