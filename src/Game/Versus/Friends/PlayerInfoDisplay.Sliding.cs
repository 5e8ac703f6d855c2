namespace Figwick.Versus;

// A friend's row follows the finger to the left, and rests either closed or beside its delete button.
public sealed partial class PlayerInfoDisplay
{
    const float FadeTime = 0.25f, ExitWay = 300, PowerPastOpen = 0.33f;

    /// <summary>All that slides.</summary>
    public SceneObject parentGrp;
    public InterfaceItem parentUIItem, deleteBtn;
    public SpriteRenderer deleteSprite;
    public Label deleteTextMesh;
    /// <summary>Where it rests, open and closed.</summary>
    public RangedFloat softMinMaxX;
    /// <summary>How far it can be dragged.</summary>
    public RangedFloat hardMinMaxX;
    /// <summary>The x that a movement's direction must have to drag the row. With less of it, it scrolls the list.</summary>
    public float minXDirection = 0.866f;
    /// <summary>How far the pointer must move before its direction counts.</summary>
    public float minDragMagnitude = 4.5f;
    // In units a second.
    public float correctionSpeed = 400, deletedExitSpeed = 360;

    Vector2 _pressedAt, _lastPlace;
    bool _isFollowing, _isSlidingOut;

    public event Action<PlayerInfoDisplay>? DeleteClicked;
    /// <summary>It has slid out of the list after its friend was deleted.</summary>
    public event Action<PlayerInfoDisplay>? DeleteExitFinished;
    public event Action? DraggingStarted;
    public event Action? DraggingEnded;

    public bool activelyDragging { get; private set; }

    /// <summary>The row of a deleted friend can't be caught any more, since the list waits until it has slid out.</summary>
    bool CanBeMoved => !isLocal && !_isSlidingOut;

    bool IsOpen => parentGrp.LocalPosition.X < (softMinMaxX.minValue + softMinMaxX.maxValue) / 2;

    static Vector2 PointerPlace
    {
        get
        {
            Vector3 place = GUICamera.instance!.ScreenToWorldPoint(new(Pointer.Position, 0));
            return new(place.X, place.Y);
        }
    }

    public void SetDeleteButtonActive(bool active)
    {
        deleteBtn.Enabled = active;
        deleteSprite.Color = deleteTextMesh.Color = active ? Color.White : _grey;
    }

    public void HandlePressed()
    {
        if (!CanBeMoved) return;
        Tween.Kill(parentGrp);
        SetDeleteButtonActive(false);
        _isFollowing = true;
        _pressedAt = _lastPlace = PointerPlace;
    }

    public void HandleReleased()
    {
        if (!CanBeMoved) return;
        StopFollowing();
        Settle(IsOpen);
    }

    public void HandleDeleteClicked() => DeleteClicked?.Invoke(this);

    /// <summary>The friend is gone, and so the row goes.</summary>
    public void SlideOut()
    {
        _isSlidingOut = true;
        SetDeleteButtonActive(false);
        deleteSprite.FadeTo(0, FadeTime).Ease(Ease.Linear);
        deleteTextMesh.FadeTo(0, FadeTime).Ease(Ease.Linear);
        SlideTo(softMinMaxX.maxValue - ExitWay, deletedExitSpeed).OnDone(() => DeleteExitFinished?.Invoke(this));
    }

    void FollowFinger()
    {
        if (!_isFollowing) return;
        Vector2 place = PointerPlace;
        if (!activelyDragging) Decide(place - _pressedAt);
        if (activelyDragging) Drag(place.X - _lastPlace.X);
        _lastPlace = place;
    }

    void Decide(Vector2 way)
    {
        if (way.Length() < minDragMagnitude) return;
        float sideways = way.X / way.Length();
        // An open row can only be closed.
        if ((IsOpen ? sideways : MathF.Abs(sideways)) < minXDirection)
        {
            _isFollowing = false;
            return;
        }
        Log.Info($"Begin Actively Dragging this Display for {playerData.name}");
        activelyDragging = true;
        battleBtn.LetGo();
        DraggingStarted?.Invoke();
    }

    void Drag(float way)
    {
        float x = parentGrp.LocalPosition.X;
        if (way < 0 && x < softMinMaxX.minValue) way *= PowerPastOpen;
        parentGrp.LocalPosition = parentGrp.LocalPosition with { X = Math.Clamp(x + way, hardMinMaxX.minValue, hardMinMaxX.maxValue) };
    }

    void StopFollowing()
    {
        _isFollowing = false;
        if (!activelyDragging) return;
        activelyDragging = false;
        DraggingEnded?.Invoke();
    }

    // A flick opens or closes the row, even if it hasn't dragged it half of the way.
    void HandleSwipe(SwipeResult swipe)
    {
        InterfaceItem? pressed = Pointer.PressedOn?.GetComponent<InterfaceItem>();
        if (!CanBeMoved || pressed != parentUIItem && pressed != battleBtn) return;
        float sideways = swipe.direction.X;
        if (IsOpen ? sideways >= minXDirection : sideways <= -minXDirection) Settle(!IsOpen);
    }

    void Settle(bool isOpen)
    {
        SetDeleteButtonActive(false);
        Tween slide = SlideTo(isOpen ? softMinMaxX.minValue : softMinMaxX.maxValue, correctionSpeed);
        if (isOpen) slide.OnDone(() => SetDeleteButtonActive(true));
    }

    Tween SlideTo(float x, float speed)
    {
        Tween.Kill(parentGrp);
        return parentGrp.MoveLocalXTo(x, MathF.Abs(x - parentGrp.LocalPosition.X) / speed).Ease(Ease.OutQuart);
    }

    void CloseAtOnce()
    {
        _isSlidingOut = false;
        Tween.Kill(parentGrp);
        Tween.Kill(deleteSprite);
        Tween.Kill(deleteTextMesh);
        parentGrp.LocalPosition = parentGrp.LocalPosition with { X = softMinMaxX.maxValue };
    }
}
