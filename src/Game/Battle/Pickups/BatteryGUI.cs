/*
 * Turns touches on the gauge into spent batteries. HandleOnDown notes where the finger lands,
 * OnStep shows the dragged battery once it has moved far enough, and HandleOnRelease either drops
 * it or switches battery mode on or off. Both uses of a battery, and a drop elsewhere, go through
 * StopUsingBatteryMode, so the hold on time and the meter's pause end in one place. The stock
 * itself belongs to Player, whose events drive the number and the slide in and out of view.
 */
namespace Figwick.Battle;

/// <summary>
/// The gauge of the player's stock of batteries, in view as long as there are any. A battery heals when it is dragged onto the
/// player's portrait, or when a tap on the gauge takes it in hand and the next one goes to the portrait.
/// </summary>
public sealed partial class BatteryGUI : Component
{
    const string TimeHold = "battery";
    const float ShownX = -45, HiddenX = 350, SlideTime = 0.33f;
    /// <summary>A finger that moves farther drags.</summary>
    const float TapReach = 15;

    public event Action? BatteryModeEntered;
    public event Action? BatteryModeExited;

    public Collider collider;
    public Label totalText;
    public SpriteRenderer buttonSprite;
    /// <summary>The battery under the finger.</summary>
    public SceneObject batteryDragObj;
    public Color activatedColor = Color.White;
    public Color deactivatedColor = new(131 / 255f, 131 / 255f, 131 / 255f);
    public Color deactivatedFaceColor = new(71 / 255f, 76 / 255f, 82 / 255f);
    public Color deactivatedOutlineColor = new(55 / 255f, 37 / 255f, 37 / 255f);

    BattleController _battle;
    Color _startingFaceColor, _startingOutlineColor;
    /// <summary>
    /// Null while no finger is down, which keeps OnStep idle.
    /// </summary>
    Vector2? _touchDownPosition;
    bool _isShowing;

    public bool stopTimeInBatteryMode { get; set; }
    /// <summary>A battery is in hand: the next press tells what it is for.</summary>
    public bool isUsingBattery { get; private set; }
    /// <summary>
    /// Pickups are refused only when both hold: with time running on, a battery in hand doesn't
    /// block them.
    /// </summary>
    public bool allowItemPickups => !(isUsingBattery && stopTimeInBatteryMode);

    /// <summary>
    /// In the GUI camera's world units, so TapReach and the dragged battery's position share one
    /// scale.
    /// </summary>
    Vector2 Finger => _battle.guiCamera.ScreenToWorld(new(Pointer.Position, 0)).AsVector2();

    /// <summary>Below 0 it takes so many from the stock; anything else adds one.</summary>
    public void AddToBatteries(int amount)
    {
        if (amount < 0) Player.instance.RemoveBatteries(-amount);
        else Player.instance.AddBattery();
    }

    public void UseBatteryHeal()
    {
        // First, or the heal's sound would be ducked with the rest.
        StopUsingBatteryMode();
        float part = GameManager.instance.gameSettings.bonusDropSettings.heartHealPercent;
        // The battery is spent only once all of this holds; otherwise the mode has ended and the
        // stock is untouched.
        if (Player.instance.batteries < 1 || !_battle.isBattleRunning || _battle.playerCharacter.character is not { isAlive: true }) return;
        // Give takes whole percents: a part of 0.25 becomes 25.
        BattlePickup.Give(_battle.playerSide, BattlePickupType.Heart, (int)MathF.Round(100 * part));
        Player.instance.RemoveBatteries(1);
    }

    public void UseBatteryAccessory()
    {
        Player.instance.RemoveBatteries(1);
        StopUsingBatteryMode();
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_battery_placeonaccessory");
    }

    public void StopUsingBatteryMode()
    {
        // Drags and the battle's end come here without the mode being on; they must not release or
        // announce anything.
        if (!isUsingBattery) return;
        Log.Info("Battery mode ends");
        isUsingBattery = false;
        // Released whatever stopTimeInBatteryMode says now, so changing it during the mode leaves
        // no hold behind.
        Time.Release(TimeHold);
        _battle.playerActionMeter.Resume(this);
        ShowUsable();
        BatteryModeExited?.Invoke();
    }

    public void HandleOnDown() => _touchDownPosition = Finger;

    public void HandleOnRelease()
    {
        // Read before the battery is hidden, since its visibility is the only record that this
        // touch became a drag.
        bool wasDragged = batteryDragObj.IsActive;
        _touchDownPosition = null;
        batteryDragObj.SetActive(false);
        // A cancelled touch spends nothing and leaves the mode as it was.
        if (Pointer.Cancelled) return;
        if (wasDragged) Drop(Finger);
        else if (isUsingBattery || Player.instance.batteries < 1) StopUsingBatteryMode();
        else StartUsingBatteryMode();
    }

    protected override void OnCreated()
    {
        // Kept before ShowUsable first paints over them, as they are needed to restore the label.
        _startingFaceColor = totalText.Style.FaceColor;
        _startingOutlineColor = totalText.Style.OutlineColor;
        totalText.Text = $"{Player.instance.batteries}";
        // Placed at once, without a slide. The flag must match the position, or Slide would skip a
        // needed move.
        _isShowing = Player.instance.batteries > 0;
        Object.LocalPosition = Object.LocalPosition with { X = _isShowing ? ShownX : HiddenX };
        Player.instance.BatteriesAdded += HandleStockChanged;
        Player.instance.BatteriesRemoved += HandleStockChanged;
    }

    protected override void OnStart()
    {
        _battle = BattleController.instance!;
        _battle.playerActionMeter.Paused += ShowUsable;
        _battle.playerActionMeter.Resumed += ShowUsable;
        _battle.BattleEnded += StopUsingBatteryMode;
        ShowUsable();
    }

    protected override void OnStep()
    {
        if (_touchDownPosition is not { } start) return;
        // Nothing hides it again before release: a finger that moves 20 away and returns to 5
        // still drags, while one that never passes 15 taps.
        if (Vector2.Distance(start, Finger) > TapReach) batteryDragObj.SetActive(true);
        batteryDragObj.Position = new(Finger, batteryDragObj.Position.Z);
    }

    protected override void OnDestroyed()
    {
        Player.instance.BatteriesAdded -= HandleStockChanged;
        Player.instance.BatteriesRemoved -= HandleStockChanged;
    }

    void HandleStockChanged(int count)
    {
        totalText.Text = $"{count}";
        Slide(isShowing: count > 0);
    }

    void Slide(bool isShowing)
    {
        // Only crossing zero moves the gauge: from 3 to 2 just the number changes, from 1 to 0 it
        // slides out.
        if (isShowing == _isShowing) return;
        _isShowing = isShowing;
        // Ends a slide still under way, which would otherwise pull against the new one.
        Tween.Kill(Object);
        Object.MoveLocalXTo(isShowing ? ShownX : HiddenX, SlideTime).Ease(isShowing ? Ease.OutBack : Ease.InBack);
    }

    void ShowUsable()
    {
        // The mode may itself pause the meter, so a battery in hand keeps the gauge touchable for
        // the tap that puts it back. Any other pause greys it out.
        bool isUsable = isUsingBattery || !_battle.playerActionMeter.isPaused;
        collider.Enabled = isUsable;
        buttonSprite.Color = isUsable ? activatedColor : deactivatedColor;
        totalText.OwnStyle.FaceColor = isUsable ? _startingFaceColor : deactivatedFaceColor;
        totalText.OwnStyle.OutlineColor = isUsable ? _startingOutlineColor : deactivatedOutlineColor;
    }

    void StartUsingBatteryMode()
    {
        if (!_battle.isBattleRunning) return;
        Log.Info("Battery mode begins");
        // Set before the pause, because ShowUsable also answers Paused and would otherwise switch
        // the collider off.
        isUsingBattery = true;
        ShowUsable();
        if (stopTimeInBatteryMode)
        {
            _battle.playerActionMeter.Pause(this, useDisabledVisuals: true);
            Time.Hold(TimeHold);
        }
        BatteryModeEntered?.Invoke();
        // Last, or it would be ducked with the rest.
        WXAudioManager.PlaySound("Audio/SFX/sfx_batte_abilityavailable");
    }

    void Drop(Vector2 place)
    {
        List<FlatCollider> below = Query.FlatAt(place);
        // The portrait is tried first, so it wins where it overlaps the accessory button.
        if (below.Exists(one => one.Object.GetComponentAbove<PortraitSwitcher>() == _battle.playerPortraits)) UseBatteryHeal();
        else if (_battle.playerAccessoryButton is { isInitialized: true, touchCollider: FlatCollider button } && below.Contains(button))
            UseBatteryAccessory();
        else StopUsingBatteryMode();
    }
}
