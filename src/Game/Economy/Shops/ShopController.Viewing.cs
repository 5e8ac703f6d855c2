namespace Figwick.Economy;

// One box is held close: it can be turned, flipped, swiped into the cart or sent back. One under glass is only looked at.
public sealed partial class ShopController
{
    const float FlipTime = 0.4f, TurnBackTime = 0.2f;
    /// <summary>The pointer turns the box as if it pushed a handle this far in front of its middle.</summary>
    const float HandleLength = 0.15f;
    /// <summary>Past 90 degrees it would somersault, and come to rest on its other side.</summary>
    const float SteepestPitch = 40;

    Tween? _flip;
    /// <summary>Pitch and yaw at the press.</summary>
    Vector3 _rotateStart;

    /// <summary>The yaw that the box comes to rest at: 0 shows its front, 180 its back.</summary>
    public float startingRotation { get; private set; }
    public bool finishedRotate => _flip is not { IsRunning: true };

    static SceneObject Pivot => Cart.rotatingTransform;
    /// <summary>The height in pixels of the strip around the cart. A click there that misses the cart doesn't send the box back.</summary>
    static float BottomBand => 150 / Screen.Scale;

    void PressViewing()
    {
        _rotateStart = Pivot.LocalEuler;
        _initialTouchOnFigure = UnderPointer() == currentFigureObject;
        if (_initialTouchOnFigure) WXAudioManager.PlaySound(TouchSound);
    }

    void TurnBox()
    {
        if (!finishedMove || !finishedRotate || _view != View.HeldBox) return;
        Tween.Kill(Pivot);
        Vector2 turn = HandleAngles(Pointer.Position) - HandleAngles(_inputStartPosition);
        // Seen from behind, the box's own x axis points the other way.
        float pitch = ShowsBack(_rotateStart.Y) ? -turn.Y : turn.Y;
        pitch = Math.Clamp(Maths.DeltaAngle(0, _rotateStart.X) + pitch, -SteepestPitch, SteepestPitch);
        Pivot.LocalEuler = new(pitch, _rotateStart.Y - turn.X, 0);
    }

    /// <summary>Degrees to the right and up.</summary>
    static Vector2 HandleAngles(Vector2 pixel)
    {
        Vector3 eye = Cart.camera.Object.Position;
        float reach = Vector3.Distance(eye, Pivot.Position) - HandleLength;
        Vector3 handle = eye + Cart.camera.ScreenRay(pixel).Direction * reach - Pivot.Position;
        return new Vector2(MathF.Atan2(handle.X, -handle.Z), MathF.Atan2(handle.Y, -handle.Z)) * Maths.ToDegrees;
    }

    static bool ShowsBack(float yaw) => yaw is > 90 and <= 270;

    void ReleaseViewing(ShopToyBox box, ShopStroke? stroke)
    {
        if (_view == View.HeldBox && finishedMove && stroke?.Swipe == Swipe.Sideways) Flip(box);
        else if (_view == View.HeldBox && finishedRotate) TurnTo(ShowsBack(Pivot.LocalEuler.Y) ? 180 : 0, TurnBackTime);

        if (stroke is not { } meant) return;
        if (meant.Swipe is Swipe.Down or Swipe.Up) SwipeAway(box, meant.Swipe);
        else if (initialTouchOnButton) return;
        else if (!_initialTouchOnFigure) ReleaseBesideBox(box, meant);
        else if (meant.IsTap && MayHangBack) TapViewedBox(box);
    }

    void Flip(ShopToyBox box)
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_shop_figureflipped");
        box.HideAbilityInfoBox();
        _flip = TurnTo(ShowsBack(startingRotation) ? 0 : 180, FlipTime);
    }

    Tween TurnTo(float yaw, float seconds)
    {
        startingRotation = yaw;
        Tween.Kill(Pivot);
        return Pivot.RotateLocalTo(new(0, yaw, 0), seconds);
    }

    void SwipeAway(ShopToyBox box, Swipe swipe)
    {
        if (!finishedMove || box.underGlass) return;
        if (swipe == Swipe.Down) CartArrowPressed();
        if (swipe == Swipe.Up && MayHangBack) MoveBackToHanger(box);
    }

    void TapViewedBox(ShopToyBox box)
    {
        if (_view != View.GlassCase) MoveBackToHanger(box);
        // Before the camera has arrived, nobody knows what they would buy.
        else if (finishedMove) CartArrowPressed();
    }

    void ReleaseBesideBox(ShopToyBox box, ShopStroke stroke)
    {
        if (UnderPointer() is not { } hit) return;
        if (Cart.IsPartOfCart(hit) && CanMoveToCart(box)) CartArrowPressed();
        if (stroke.IsOnTheSpot && Pointer.Position.Y > BottomBand) PutBack();
    }

    /// <summary>
    /// Ends the look at a box, if there still is one: a look into a glass case has ended already when the player couldn't afford the box.
    /// </summary>
    public void PutBack()
    {
        ShopToyBox? box = currentBox;
        if (!viewingFigure || !box || !MayHangBack) return;
        if (_view == View.GlassCase) LeaveInCase(box);
        else
        {
            MoveBackToHanger(box);
            if (!box.underGlass) ShakeRacks();
        }
    }
}
