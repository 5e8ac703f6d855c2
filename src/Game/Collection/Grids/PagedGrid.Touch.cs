namespace Figwick.Collection;

// A press becomes a drag of the pages, a lifted portrait or a tap. Distances are inches on the screen.
public abstract partial class PagedGrid<TItem, TPortrait>
{
    /// <summary>A drag is sideways when it is this many times as wide as high.</summary>
    const float SidewaysRatio = 1.6f;
    /// <summary>The last seconds of a drag, which tell whether it was a swipe.</summary>
    const float SwipeTime = 0.2f;
    /// <summary>Lifted portraits pass in front of the exit button and the bars.</summary>
    const float LiftedDepth = -150;

    enum TouchState { Idle, Pressed, DraggingPages, DraggingPortrait }

    readonly Queue<(double Time, float Inches)> _recentMoves = [];
    TouchState _touch;
    Vector2 _downPosition, _prevPosition;
    double _downTime;
    TPortrait? _downPortrait, _dragPortrait;
    Vector3 _dragOffset;

    /// <summary>Sideways it begins to drag the pages; up or down it lifts a portrait.</summary>
    public float startDragDistance = 0.5f;
    public float swipeDistance = 0.5f;
    /// <summary>Seconds after which a portrait that is held comes loose.</summary>
    public float portraitDragDelay = 0.5f;
    /// <summary>The layer of a lifted portrait.</summary>
    public Layer upperCameraLayer = Layer.UI3;
    /// <summary>A lifted portrait leaves a gap.</summary>
    public bool hideWhileDragging;
    public bool dragEnabled = true, dragNavigationEnabled = true, portraitSelectionEnabled = true;

    public event Action? PageDragStarted;
    /// <summary>Both come with the lifted copy, which is destroyed after the drop.</summary>
    public event Action<TPortrait>? DragStarted, DragFinished;

    public bool IsDraggingPortrait => _touch == TouchState.DraggingPortrait;
    public Camera lowerCamera => field ??= CameraUtility.GetCameraRenderingObject(Object)!;
    public Camera upperCamera => field ??= CameraUtility.GetCameraForLayer(LayerMask.Of(upperCameraLayer))!;

    /// <summary>How far the pointer has come since the press, whichever way.</summary>
    Vector2 Travel => Vector2.Abs(Pointer.Position - _downPosition) / Screen.Density;
    bool IsSidewaysDrag => dragNavigationEnabled && Travel.X >= startDragDistance && Travel.X > Travel.Y * SidewaysRatio;

    /// <summary>Whether the middle of a lifted portrait is over a collider of that object.</summary>
    public bool IsOver(TPortrait lifted, SceneObject target) =>
        Query.FlatAt(lifted.Object.Position.AsVector2()).Exists(collider => collider.Object == target);

    protected virtual void Select(TPortrait portrait) { }

    protected virtual bool CanLift(TPortrait portrait) => true;

    void FollowFinger()
    {
        if (_touch == TouchState.Idle) return;
        RecordMove();
        switch (_touch)
        {
            case TouchState.Pressed: WatchPress(); break;
            case TouchState.DraggingPages: DragPages(); break;
            case TouchState.DraggingPortrait: _dragPortrait!.Object.Position = InGrid(Pointer.Position) + _dragOffset; break;
        }
        _prevPosition = Pointer.Position;
    }

    void HandleOnDown()
    {
        _touch = TouchState.Pressed;
        _moveTween?.Kill();
        _downPosition = _prevPosition = Pointer.Position;
        _downTime = Time.RealNow;
    }

    /// <summary>A grid that is switched off hears of no release, so it takes no note of the portrait either.</summary>
    void HandlePortraitDown(TPortrait portrait) => _downPortrait = uiItem.IsPressed ? portrait : null;

    void WatchPress()
    {
        bool isPulled = Travel.Y >= startDragDistance || Time.RealNow - _downTime >= portraitDragDelay;
        if (IsSidewaysDrag) StartDraggingPages();
        else if (isPulled && dragEnabled && IsSettled && _downPortrait && CanLift(_downPortrait)) Lift(_downPortrait);
    }

    void StartDraggingPages()
    {
        _touch = TouchState.DraggingPages;
        if (_downPortrait) ItemOf(_downPortrait).LetGo();
        PageDragStarted?.Invoke();
    }

    void DragPages()
    {
        if (!dragNavigationEnabled) return;
        float step = InGrid(_prevPosition).X - InGrid(Pointer.Position).X;
        bool isPastEnd = scrollPos + step < 0 || scrollPos + step > pageWidth * maxPageIndex;
        scrollPos += isPastEnd ? step / 2 : step;
    }

    void RecordMove()
    {
        _recentMoves.Enqueue((Time.RealNow, (Pointer.Position.X - _prevPosition.X) / Screen.Density));
        while (_recentMoves.Peek().Time < Time.RealNow - SwipeTime) _recentMoves.Dequeue();
    }

    void Lift(TPortrait portrait)
    {
        _touch = TouchState.DraggingPortrait;
        ItemOf(portrait).LetGo();
        _dragPortrait = portraitPrefab.Copy().GetComponent<TPortrait>()!;
        Fill(_dragPortrait, pageIndex * numItemsPerPage + portrait.Object.SiblingIndex, animate: false);
        ItemOf(_dragPortrait).Enabled = false;
        SceneObject copy = _dragPortrait.Object;
        copy.SetLayer(upperCameraLayer, withDescendants: true);
        copy.Position = portrait.Object.Position with { Z = LiftedDepth };
        copy.LocalScale = portrait.Object.Scale;
        // The spot that was grabbed stays under the pointer, even if the pointer has moved since the press.
        _dragOffset = copy.Position - InGrid(_downPosition);
        if (hideWhileDragging) portrait.Object.SetActive(false);
        DragStarted?.Invoke(_dragPortrait);
    }

    void HandleOnRelease()
    {
        // A flick with the mouse can be over within a frame.
        if (_touch == TouchState.Pressed && IsSidewaysDrag) StartDraggingPages();
        (TouchState touch, TPortrait? pressed, TPortrait? lifted) = (_touch, _downPortrait, _dragPortrait);
        int nextPage = touch == TouchState.DraggingPages ? PageAfterDrag() : pageIndex;
        bool isTap = touch == TouchState.Pressed && !Pointer.HasStrayed && IsSettled;
        lifted?.Object.Position = InGrid(Pointer.Position) + _dragOffset;
        EndTouch();
        pageIndex = nextPage;

        if (Pointer.Cancelled) return;
        if (lifted is not null)
        {
            Log.Info("Stop Dragging Portrait");
            DragFinished?.Invoke(lifted);
        }
        else if (isTap && portraitSelectionEnabled && pressed) Select(pressed);
    }

    /// <summary>The next one after a swipe; else the nearest.</summary>
    int PageAfterDrag()
    {
        RecordMove();
        float swipe = _recentMoves.Sum(move => move.Inches);
        int next = pageIndex - MathF.Sign(swipe);
        bool isSwipe = MathF.Abs(swipe) >= swipeDistance && next >= 0 && next <= maxPageIndex;
        return isSwipe && dragNavigationEnabled ? next : (int)MathF.Round(scrollPos / pageWidth);
    }

    void EndTouch()
    {
        if (_dragPortrait) _dragPortrait.Object.Destroy();
        if (IsDraggingPortrait && hideWhileDragging) UpdatePages();
        _touch = TouchState.Idle;
        _downPortrait = null;
        _dragPortrait = null;
        _recentMoves.Clear();
    }

    Vector3 InGrid(Vector2 pixel) => lowerCamera.ScreenToWorld(new(pixel, 0));
}
