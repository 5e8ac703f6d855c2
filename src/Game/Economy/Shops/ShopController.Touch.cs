namespace Figwick.Economy;

// The pointer, frame by frame. It either browses the racks or handles the one box that is held close.
public sealed partial class ShopController
{
    const string TouchSound = "Audio/SFX/sfx_shop_figuretouched";

    readonly DragTrail _trail = new();
    /// <summary>In pixels, of the press and of the latest frame.</summary>
    Vector2 _inputStartPosition, _inputPosition;
    double _inputDownTime;
    /// <summary>The shop has seen the press, so what follows is meant for it.</summary>
    bool _isPressed;
    bool _initialTouchOnFigure, _wasViewingAtPress;

    /// <summary>What the player looks at: the racks with the cart, or the current box.</summary>
    enum View
    {
        Racks,
        /// <summary>The box is on its way to be held close.</summary>
        ComingBox,
        HeldBox,
        /// <summary>The box stays in its case, and the camera goes there.</summary>
        GlassCase,
    }

    View _view;

    /// <summary>The box that was last pressed, until it is sent back to its hanger.</summary>
    public ShopToyBox? currentBox { get; private set; }
    public SceneObject? currentFigureObject => currentBox?.Object;
    public bool viewingFigure => _view != View.Racks;
    /// <summary>None while it is still on its way.</summary>
    public ShopToyBox? heldBox => _view == View.HeldBox ? currentBox : null;

    /// <summary>
    /// The latest press was on the interface or on a button of a box. Rays pass through those, but the click is theirs. The second half of
    /// a double click counts too: it is nobody's.
    /// </summary>
    public static bool initialTouchOnButton => Pointer.PressedOn is FlatCollider || Pointer.WasRefused;

    static ShopCart Cart => ShopCart.instance!;
    static ShopUI Till => ShopUI.instance!;
    static CoreGameTutorial? Lesson => CoreGameTutorial.instance;

    static bool MayMoveRacks => Lesson?.PreventShopShelfMovement() != true;
    static bool MayHangBack => Lesson?.PreventShopToyBoxMoveBackToHanger() != true;
    static bool MayPutInCart => Lesson?.PreventShopToyBoxMoveToCart() != true;

    static bool IsCovered => CityView.IsTalkShown || Till.coversShop;

    void WatchPointer()
    {
        if (Keys.CheatPressed(Key.B) && !CityView.IsTalkShown) AddTestMoney();
        if (_isPressed) Follow();
        if (_isPressed && (IsCovered || !Pointer.Held)) Release();
        else if (_isPressed) Drag();
        else if (Pointer.Pressed && !IsCovered) Press();
    }

    void Press()
    {
        _isPressed = true;
        _inputStartPosition = _inputPosition = Pointer.Position;
        _inputDownTime = Time.Now;
        _trail.Clear();
        _initialTouchOnFigure = false;
        _wasViewingAtPress = viewingFigure;
        if (viewingFigure) PressViewing();
        else PressBrowsing();
    }

    void Follow()
    {
        _trail.Add(Pointer.Position - _inputPosition, Time.Now);
        _inputPosition = Pointer.Position;
    }

    void Drag()
    {
        if (viewingFigure) TurnBox();
        else DragRacks();
    }

    void Release()
    {
        _isPressed = false;
        // A press that the window or another screen has taken away lets go of what it held, but chooses nothing.
        ShopStroke? stroke = Pointer.Cancelled || IsCovered ? null : Measure();
        if (viewingFigure) ReleaseViewing(currentBox!, stroke);
        else ReleaseBrowsing(stroke);
        // The second half of a double click would undo the first, or choose what now lies there.
        if (viewingFigure != _wasViewingAtPress) Pointer.NoteAnswer();
    }

    ShopStroke Measure()
    {
        Vector2 way = Pointer.Position - _inputStartPosition, lastWay = _trail.WaySince(Time.Now - ShopStroke.FlickTime);
        return new(way / Screen.Scale, lastWay / Screen.Scale, (float)(Time.Now - _inputDownTime));
    }

    static SceneObject? UnderPointer() => Query.FirstHit(Cart.camera.ScreenRay(Pointer.Position))?.Object;

    void AddTestMoney()
    {
        if (isBlinkbuyShop) Player.instance.AddCurrencyTickets(5);
        else Player.instance.AddCurrency(1000);
        ShowChange();
    }
}
