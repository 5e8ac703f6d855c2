namespace Figwick.Battle;

/// <summary>
/// The battery that charges a side's accessory, and the button that sets it to work. A side without an accessory has one too: it
/// stays out of sight and takes no charge.
/// </summary>
public sealed partial class AccessoryBattleButton : Component
{
    /// <summary>The part of a full charge that it takes to activate the accessory.</summary>
    const float ActivationMinFill = 1;

    /// <summary>A finger has stayed on the button. Raised once for each touch, before the finger lifts; no tap follows.</summary>
    public event Action? LongPressed;
    public event Action? AccessoryDestroyed;

    public LongPressItem uiItem;
    public Collider touchCollider;
    /// <summary>The point that batteries fly to.</summary>
    public SceneObject batteryTargetPos;

    readonly Holders _holders = new();
    // Seconds until the battery next gains some charge, and until it next loses some.
    float _chargeTimer, _drainTimer;
    float _chargeAtClick;
    bool _isExpiryAsked;

    public bool isPlayer { get; private set; }
    // None for a side without an accessory.
    public AccessoryItemDefinition? itemDef { get; private set; }
    public Accessory? accessory { get; private set; }
    public int accessoryUid => itemDef?.uid ?? -1;
    public bool isInitialized => accessory is not null;
    /// <summary>The accessory is at work, and drains the battery.</summary>
    public bool isActivated { get; private set; }
    public bool isEnabled => !_holders.Any;

    /// <summary>In hit points.</summary>
    public float currentChargeHealth { get; private set; }
    /// <summary>The charge, where 1 is a full one. It can be more than that.</summary>
    public float currentFillAmount => itemDef is null ? 0 : currentChargeHealth / itemDef.maxHealthLowest;

    // Added to the side's camera while the accessory is at work.
    public Vector3 accessoryCameraOffsetPosition => itemDef?.cameraOffsetPositionZoomedOut ?? Vector3.Zero;
    public Vector3 accessoryCameraOffsetPositionEnemy => itemDef?.cameraOffsetPositionZoomedOutEnemy ?? Vector3.Zero;

    static BattleController Battle => BattleController.instance!;
    BattleSide Side => isPlayer ? Battle.playerSide : Battle.enemySide;
    bool IsFull => currentFillAmount >= ActivationMinFill;
    float ChargeInterval => itemDef!.batteryChargeUpRate * (Side.character.character?.accessoryChargeTimeModifier ?? 1);

    /// <param name="newAccessoryUID">-1 for none. A number that belongs to no accessory counts as none, too.</param>
    public void Init(int newAccessoryUID, bool isPlayerOwned)
    {
        isPlayer = isPlayerOwned;
        StandOffScreen();
        if (GameManager.instance.itemDatabase.GetItem(newAccessoryUID) is not AccessoryItemDefinition definition) return;
        // Without its item it would never get past its intro.
        if (ObjectPool.GetObjectFromResource<AccessoryBattleItem>(definition.prefabPath, isActive: false) is not { } item) return;
        itemDef = definition;
        item.Init(Side, isPlayer ? definition.offsetPosition : definition.enemyOffsetPosition);
        accessory = new(this, item, Side.meter);
        accessory.Destroyed += () => AccessoryDestroyed?.Invoke();
        portraitDarkSprite.SpriteName = portraitFillSprite.SpriteName = definition.iconSprite;
        UpdateAccessoryUI();

        // Nothing to unsubscribe: the battle and the button are destroyed together, with their scene.
        Battle.BattleStarted += Show;
        Battle.BattleEnded += Hide;
        Battle.WaitingStarted += UpdateAccessoryUI;
        Battle.WaitingEnded += UpdateAccessoryUI;
        if (!isPlayer) return;
        uiItem.Tapped += ClickAccessory;
        uiItem.LongPressed += () => LongPressed?.Invoke();
    }

    /// <summary>Keeps it from being used until everybody who holds it has let go. It charges on.</summary>
    public void Hold(object holder)
    {
        if (_holders.Add(holder)) UpdateAccessoryUI();
    }

    public void Release(object holder)
    {
        if (_holders.Remove(holder)) UpdateAccessoryUI();
    }

    /// <summary>Does what a tap does.</summary>
    public void ClickAccessory()
    {
        if (!IsFull || isActivated || !isEnabled || Battle.waiting || Battle.isAsking || !Battle.isBattleRunning) return;
        if (!BattleController.isNetworkBattle) ForceActivateAccessory();
        else if (isPlayer)
        {
            NoteClick();
            float charge = currentChargeHealth;
            Battle.AskForPlayer(PV2NetPlayerAction.ActionType.AccessoryUsed, () => ActivateWith(charge), charge);
        }
    }

    /// <summary>
    /// For both machines of a network battle, as soon as each knows of the click. All batteries that were collected before it count before
    /// it, though one machine may still see them fly.
    /// </summary>
    internal void NoteClick()
    {
        foreach (BatteryPickup battery in BattleObjectManager.instance.GetAllObjects<BatteryPickup>())
            if (battery.isPlayerPickup == isPlayer && battery.collected) battery.Land();
        _chargeAtClick = currentChargeHealth;
    }

    /// <summary>
    /// For both machines of a network battle: the accessory begins with the charge that its owner's had at the click, and gets what has
    /// come in since.
    /// </summary>
    internal void ActivateWith(float charge)
    {
        float gained = currentChargeHealth - _chargeAtClick;
        UpdateChargeHealth(charge);
        ForceActivateAccessory();
        UpdateChargeHealth(charge + gained);
    }

    /// <summary>
    /// Activates the accessory whatever its charge, and without asking the other machine. The end of its intro also ends a wait that has
    /// begun before.
    /// </summary>
    public void ForceActivateAccessory()
    {
        if (accessory is null) return;
        // The battle must wait first, or a figure that the first effects fell would be replaced in the middle of the intro.
        Battle.ForceStartWaiting(useDisabledVisuals: true);
        isActivated = true;
        _drainTimer = itemDef!.batteryDrainRate;
        ShowFull(false);
        Shake();
        accessory.accessoryBattleItem.Appear();
        accessory.Activate();
    }

    public void Expire()
    {
        if (!isActivated) return;
        currentChargeHealth = 0;
        isActivated = false;
        UpdateAccessoryUI();
        accessory!.DestroyAccessory();
    }

    /// <param name="maxHealthPercent">Percents of the lowest full charge.</param>
    public void AddChargeHealthPercentage(float maxHealthPercent, bool triggerElectricityFX, bool shake)
    {
        if (itemDef is null) return;
        UpdateChargeHealth(currentChargeHealth + itemDef.maxHealthLowest * maxHealthPercent / 100);
        if (shake) Shake();
        if (triggerElectricityFX && !IsFull) ShowSparks("battery_electricity_stage01");
    }

    /// <inheritdoc cref="AddChargeHealthPercentage"/>
    public void RemoveChargeHealthPercentage(float maxHealthPercent) =>
        AddChargeHealthPercentage(-maxHealthPercent, triggerElectricityFX: false, shake: false);

    public void RemoveChargeHealth(float healthLost) => UpdateChargeHealth(currentChargeHealth - healthLost);

    public void UpdateChargeHealth(float health)
    {
        if (itemDef is null) return;
        bool wasFull = IsFull;
        // Rounded, or a hundred steps of one percent could end just short of a full charge.
        currentChargeHealth = Math.Clamp(MathF.Round(health, 3), 0, itemDef.maxHealthHighest);
        UpdateAccessoryUI();
        if (!isActivated)
        {
            if (IsFull != wasFull) ShowFull(IsFull);
        }
        else if (currentChargeHealth <= 0) RunDry();
    }

    protected override void OnStep()
    {
        if (!isInitialized || !Battle.isBattleRunning || Battle.waiting) return;
        if (isActivated) Drain();
        else Charge();
    }

    void Charge()
    {
        _chargeTimer -= BattleClock.deltaTime;
        if (_chargeTimer > 0) return;
        _chargeTimer += ChargeInterval;
        AddChargeHealthPercentage(itemDef!.batteryChargeUpPercent, triggerElectricityFX: false, shake: false);
    }

    void Drain()
    {
        _drainTimer -= BattleClock.deltaTime;
        // Some drain so fast that several steps fall due in one frame of a slow machine.
        while (isActivated && _drainTimer <= 0)
        {
            _drainTimer += itemDef!.batteryDrainRate;
            RemoveChargeHealthPercentage(itemDef.batteryDrainPercent);
        }
    }

    // Over the network its owner's machine says when it ends, and the other one must agree. If it refuses, the next drain asks again.
    void RunDry()
    {
        if (!BattleController.isNetworkBattle) Expire();
        if (!BattleController.isNetworkBattle || !isPlayer || _isExpiryAsked) return;
        _isExpiryAsked = true;
        PV2NetManager.Ask(PV2NetPlayerAction.ActionType.AccessoryExpire, isConfirmed =>
        {
            _isExpiryAsked = false;
            if (isConfirmed) Expire();
        });
    }
}
