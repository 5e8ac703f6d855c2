namespace Figwick.Battle;

// A tile is tapped, or lifted and dropped; those in its way make room.
public sealed partial class AbilityCustomizationGUI
{
    const float LiftHeight = 10;

    /// <summary>Pressed, and not lifted yet.</summary>
    AbilityCustomizationAbilityButton? _pressed;
    AbilityCustomizationAbilityButton? _dragged;
    AbilityCustomizationDropSlot? _hovered;
    Vector2 _pressedAt;
    /// <summary>From the pointer to the middle of the dragged tile.</summary>
    Vector3 _grip;
    float _heldFor, _hoveredFor;

    public Camera camera;
    public bool dragEnabled = true;
    /// <summary>A pressed tile lifts after so many inches, or after so many seconds.</summary>
    public float startDragDistance = 0.5f, portraitDragDelay = 0.5f;
    /// <summary>How long a tile must hover over another before that makes room.</summary>
    public float swapAbilityDelay = 0.5f;
    public float swapAbilityTweenDuration = 0.15f;

    public event Action<AbilityCustomizationAbilityButton>? DragStarted;

    float InchesMoved => Vector2.Distance(Pointer.Position, _pressedAt) / Screen.Density;

    void WatchPointer()
    {
        if (_pressed != null) WatchPress(_pressed);
        if (_dragged != null) Drag(_dragged);
        if (Pointer.Released) Release();
    }

    void Listen(AbilityCustomizationAbilityButton tile) => tile.uiItem.Pressed += _ =>
    {
        _pressed = tile;
        _pressedAt = Pointer.Position;
        _heldFor = 0;
    };

    void WatchPress(AbilityCustomizationAbilityButton tile)
    {
        _heldFor += Time.RealDelta;
        if (dragEnabled && (_heldFor >= portraitDragDelay || InchesMoved >= startDragDistance)) Lift(tile);
    }

    void Lift(AbilityCustomizationAbilityButton tile)
    {
        _pressed = null;
        tile.uiItem.LetGo();
        HideInfoBox();
        AbilityCustomizationDropSlot? slot = SlotOf(tile);
        slot?.SetButton(null);
        _dragged = slot is null ? CopyOf(tile) : tile;
        Tween.Kill(_dragged.Object);
        _dragged.Object.Position -= LiftHeight * Vector3.UnitZ;
        // Measured from the press: the pointer may be half an inch away by now, and the tile mustn't trail that far behind it.
        _grip = _dragged.Object.Position - PlaceOf(_pressedAt);
        RefreshButtons();
        DragStarted?.Invoke(_dragged);
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_generalbuttons");
    }

    void Drag(AbilityCustomizationAbilityButton tile)
    {
        tile.Object.Position = PlaceOf(Pointer.Position) + _grip;
        AbilityCustomizationDropSlot? slot = SlotAt(tile.Object.Position);
        if (slot != _hovered) Hover(slot);
        else if (slot?.button != null && _hoveredFor > swapAbilityDelay)
            MakeRoom(slot, tile.Object.Position.X > slot.Object.Position.X);
        _hoveredFor += Time.Delta;
    }

    void Hover(AbilityCustomizationDropSlot? slot)
    {
        _hovered?.ShowHover(false);
        _hovered = slot;
        _hoveredFor = 0;
        slot?.ShowHover(true);
    }

    /// <summary>The tiles up to the nearest gap on that side move over by one.</summary>
    void MakeRoom(AbilityCustomizationDropSlot wanted, bool toTheLeft)
    {
        List<AbilityCustomizationDropSlot> slots = dropSlots.FindAll(slot => !slot.isLocked);
        if (toTheLeft) slots.Reverse();
        int start = slots.IndexOf(wanted), gap = slots.FindIndex(start, slot => slot.button == null);
        if (gap < 0) return;
        for (int to = gap; to > start; to--) Slide(slots[to - 1], slots[to]);
        wanted.ShowHover(true);
    }

    void Slide(AbilityCustomizationDropSlot from, AbilityCustomizationDropSlot to)
    {
        AbilityCustomizationAbilityButton tile = from.button!;
        from.SetButton(null);
        Assign(tile, to);
        tile.Object.MoveLocalTo(to.TilePlace, swapAbilityTweenDuration).Ease(Ease.OutSine)
            .OnDone(() => to.isHighlighted = to.button != null);
    }

    void Release()
    {
        AbilityCustomizationAbilityButton? tapped = Pointer.HasStrayed || Pointer.Cancelled ? null : _pressed;
        if (_dragged != null && _hovered != null && !Pointer.Cancelled)
        {
            Empty(_hovered);
            Lay(_dragged, _hovered);
            _dragged = null;
            WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_opencharinfopage");
        }
        AbandonDrag();
        if (tapped is not null && abilityButtons.Contains(tapped)) ToggleInfoBox(tapped);
        else HideInfoBox();
        if (tapped is not null && SlotOf(tapped) is { } slot)
        {
            Empty(slot);
            WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_unequipchar");
        }
        RefreshButtons();
    }

    void AbandonDrag()
    {
        _dragged?.Object.Destroy();
        _pressed = _dragged = null;
        Hover(null);
    }

    Vector3 PlaceOf(Vector2 pixel) => camera.ScreenToWorld(new(pixel, 0)) with { Z = 0 };

    AbilityCustomizationDropSlot? SlotOf(AbilityCustomizationAbilityButton tile) => dropSlots.Find(slot => slot.button == tile);

    AbilityCustomizationDropSlot? SlotAt(Vector3 place)
    {
        foreach (AbilityCustomizationDropSlot slot in dropSlots)
            if (!slot.isLocked && slot.boxCollider2D.Covers(place.AsVector2())) return slot;
        return null;
    }
}
