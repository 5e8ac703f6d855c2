namespace Figwick.Economy;

// A box's flights between its hanger, the close-up and the cart. Each flight is one sequence, so that the next one of the same box can take
// over anywhere on the way.
public sealed partial class ShopController
{
    /// <summary>From the rack to where its hooks end, and to where a box has come clear of their upturned tips.</summary>
    const float HookLength = 3.1f, HookClearance = 3.6f, HookTipHeight = 0.26f;
    const float LiftedGlassHeight = 0.16f, GlassTime = 0.2f;
    static readonly Vector3 _tilted = new(14, 0, 0);
    // Chips come in smaller boxes.
    static readonly Vector3 _chipViewingOffset = new(0, -0.392f, -0.279f), _chipCartOffset = new(0, -0.4f, 0);

    /// <summary>The latest flight. The one before it may still be under way to the cart or to its hanger.</summary>
    Sequence? _boxMove;

    /// <summary>No box is flying, and no flick is carrying the rig. Most gestures wait for that.</summary>
    public bool finishedMove => !IsBoxMoving && IsRigAtRest;

    bool IsRigAtRest => _isSettling || _rackMove is not { IsRunning: true };
    bool IsBoxMoving => _boxMove is { IsRunning: true };
    /// <summary>The shop shows its toys on displays, without hooks to come off.</summary>
    static bool HasDisplays => shopType is ShopType.Tidewaddle or ShopType.TalvikToys or ShopType.Gumlo or ShopType.Vendrosh;

    void MoveToViewingPosition(ShopToyBox box)
    {
        Till.HideCheckOutButton();
        Sequence move = StartViewing(box);
        if (box.underGlass && CurrentRack == box.hangerRack)
        {
            _view = View.GlassCase;
            move.Append(Cart.MoveCameraTo(Cart.glassViewingTransform)).Join(box.Object.RotateTo(Vector3.Zero, 0.2f));
            return;
        }
        SlideToRackOf(box, move);
        move.AppendCall(() => WXAudioManager.PlaySound("Audio/SFX/sfx_shop_figurezoomup"));
        if (HasDisplays || shopType == ShopType.VerdonexsShop)
        {
            BobOf(box)?.Pause();
            FlyClose(box, move, 0.3f, Ease.OutSine);
            return;
        }
        // The further in front it hangs, the sooner it is off.
        move.Append(box.Object.MoveZTo(shopSetup.rackStartingZ - HookLength, 0.15f / Math.Max(1, box.hangerSpot)).Ease(Ease.Linear));
        FlyTilted(box, move, ClearOfHook(box.Object.Position), 0.15f);
        FlyClose(box, move, 0.15f, Ease.OutSine);
    }

    void LiftFromCart(ShopToyBox box) => FlyClose(box, StartViewing(box), 0.2f, Ease.Linear);

    Sequence StartViewing(ShopToyBox box)
    {
        Sequence move = StartMove(box);
        _view = View.ComingBox;
        Till.LetBackKeyLeave(false);
        Tween.Kill(Pivot);
        Pivot.LocalEuler = Vector3.Zero;
        startingRotation = 0;
        box.ShowBase(true);
        // The button comes as the flight begins. A player who knows its place clicks there before the box has come, which would send the
        // box back. It is a step of the flight, since a lesson may have the box bought at once: that ends the flight, and no button must
        // come.
        return move.AppendCall(() => OfferToBuy(box)).OnDone(() => FinishedViewingMove(box));
    }

    // The end of the flight is measured from the pivot, which moves along with the rig: that may still be settling.
    static void FlyClose(ShopToyBox box, Sequence move, float seconds, Ease ease)
    {
        Vector3 end = Cart.viewingTransform.Position - Pivot.Position + (box.isModChip ? _chipViewingOffset : Vector3.Zero);
        move.AppendCall(() => box.Object.SetParent(Pivot))
            .Append(box.Object.MoveLocalTo(end, seconds).Ease(ease))
            .Join(box.Object.RotateTo(Vector3.Zero, seconds).Ease(Ease.OutSine))
            .Join(box.Object.ScaleTo(1, seconds).Ease(ease));
    }

    void FinishedViewingMove(ShopToyBox box)
    {
        box.moving = false;
        // The back is made only now. Nobody sees it before the box can be turned, and making it would hold up the start of the flight.
        box.ShowBack(true);
        if (_view == View.ComingBox)
        {
            _view = View.HeldBox;
            Cart.ShowDarkness();
        }
    }

    static void OfferToBuy(ShopToyBox box)
    {
        Till.UpdateCostText($"{box.Cost()}");
        if (Lesson?.preventBuyButtonDisplay() != true) Till.DisplayBuyButton();
    }

    void MoveBackToHanger(ShopToyBox box)
    {
        EndViewing(box);
        currentBox = null;
        Sequence move = StartMove(box).OnDone(() => FinishedHangerMove(box));
        SlideToRackOf(box, move);
        if (box.underGlass) LiftGlass(box, move);
        move.AppendCall(() => box.Object.SetParent(racksGroup))
            .AppendCall(() => WXAudioManager.PlaySound("Audio/SFX/sfx_shop_figuresentback"));
        if (box.underGlass) FlyTilted(box, move, LeaningBack(box), 0.3f);
        else
        {
            if (!HasDisplays) FlyTilted(box, move, ClearOfHook(box.shelfPosition), 0.25f);
            move.Append(box.Object.MoveTo(box.shelfPosition, 0.3f).Ease(Ease.OutSine))
                .Join(box.Object.RotateTo(Vector3.Zero, 0.2f))
                .Join(box.Object.ScaleTo(1, 0.2f));
        }
        if (itemsInCartCount > 0) Till.DisplayCheckOutButton();
    }

    static void FlyTilted(ShopToyBox box, Sequence move, Vector3 end, float seconds) =>
        move.Append(box.Object.MoveTo(end, seconds).Ease(Ease.OutSine))
            .Join(box.Object.RotateTo(_tilted, MathF.Min(seconds, 0.25f)).Ease(Ease.OutSine))
            .Join(box.Object.ScaleTo(1, seconds));

    /// <summary>Where a box stands that leans back with its foot in its place. From there it rocks upright by itself.</summary>
    static Vector3 LeaningBack(ShopToyBox box) =>
        box.shelfPosition + Vector3.UnitZ * box.GetComponent<SolidCollider>()!.Size.Y * MathF.Sin(_tilted.X * Maths.ToRadians);

    void LeaveInCase(ShopToyBox box)
    {
        _boxMove?.Kill();
        EndViewing(box);
        FinishedHangerMove(box);
        if (itemsInCartCount > 0) Till.DisplayCheckOutButton();
    }

    static void FinishedHangerMove(ShopToyBox box)
    {
        box.moving = false;
        box.rigidbody.IsKinematic = false;
        box.CreateHingeJoint();
        box.ShowBack(false);
        box.ShowBase(false);
        if (HasDisplays) BobOf(box)?.Resume();
    }

    /// <param name="revealScreen">The box goes there quietly, since a reveal is about to cover the shop.</param>
    void MoveItemToCart(ShopToyBox box, bool revealScreen)
    {
        SceneObject place = Cart.figureCartPositions[Math.Min(box.itemCartNumber, Cart.figureCartPositions.Count - 1)];
        Vector3 end = place.LocalPosition + (box.isModChip ? _chipCartOffset : Vector3.Zero);
        bool isInCase = _view == View.GlassCase;
        EndViewing(box);
        BobOf(box)?.Pause();
        Sequence move = StartMove(box).OnDone(() => FinishedCartMove(box));
        if (isInCase) LiftGlass(box, move);
        Tween turn = box.Object.RotateLocalTo(place.LocalEuler, 0.3f).Ease(Ease.OutSine);
        move.AppendCall(() => box.Object.SetParent(Cart.cartGroup))
            .Append(revealScreen ? turn : turn.OnDone(Cart.Shake))
            .Join(box.Object.ScaleTo(place.LocalScale, 0.3f).Ease(Ease.OutSine));
        if (revealScreen) move.Join(box.Object.MoveLocalTo(end, 0.4f));
        else if (!isInCase) move.Join(box.Object.MoveLocalTo(end, 0.8f).Ease(Ease.OutBounce));
        else
            move.Join(box.Object.MoveLocalZTo(end.Z, 0.3f).Ease(Ease.Linear))
                .Append(box.Object.MoveLocalTo(end, 0.08f).Ease(Ease.OutSine));
    }

    static void FinishedCartMove(ShopToyBox box)
    {
        box.moving = false;
        box.ShowBack(false);
        box.ShowBase(false);
    }

    Sequence StartMove(ShopToyBox box)
    {
        Tween.Kill(box.Object);
        box.moving = true;
        return _boxMove = new Sequence().Of(box.Object);
    }

    void EndViewing(ShopToyBox box)
    {
        if (_view == View.GlassCase) Cart.MoveCameraTo(Cart.mainCameraPostion);
        _view = View.Racks;
        Till.LetBackKeyLeave(true);
        box.HideAbilityInfoBox();
        Till.HideBuyButton();
        Cart.HideDarkness();
    }

    void SlideToRackOf(ShopToyBox box, Sequence move)
    {
        if (CurrentRack == box.hangerRack) return;
        RollTo(box.hangerRack, SlideTime);
        move.AppendPause(SlideTime);
    }

    /// <summary>The move waits until the glass is up, which comes down again by itself.</summary>
    static void LiftGlass(ShopToyBox box, Sequence move)
    {
        SceneObject? glass = box.glassObject;
        if (!glass) return;
        Tween.Complete(glass);
        new Sequence().Of(glass).Delay(move.Length)
            .Append(glass.MoveLocalYTo(LiftedGlassHeight, GlassTime).Ease(Ease.OutSine))
            .AppendPause(GlassTime)
            .Append(glass.MoveLocalYTo(glass.LocalPosition.Y, GlassTime).Ease(Ease.OutSine));
        move.AppendPause(GlassTime);
    }

    Vector3 ClearOfHook(Vector3 hook) => new(hook.X, hook.Y + HookTipHeight, shopSetup.rackStartingZ - HookClearance);

    static SimpleBob? BobOf(ShopToyBox box) => box.boxGroup.GetComponent<SimpleBob>();
}
