/*
 * Turns a press and its release into an action on a box or on the racks. PressBrowsing picks the
 * box under the pointer and stores it in currentBox with _initialTouchOnFigure; ReleaseBrowsing
 * reads both, so the press must come first. A release without a chosen box moves the racks,
 * otherwise ReleaseBox sorts the stroke into a tap, a return to the hanger or a toss. The current
 * lesson, if there is one, can refuse several of these steps.
 */
namespace Figwick.Economy;

// Among the racks: a box can be held, tossed off its hook, or tapped to come close.
public sealed partial class ShopController
{
    const float TossSpeed = 15, TossSpeedTowardsViewer = 10;
    /// <summary>When a lesson refuses the tap on a box, the box falls off its hook, unless it holds this figure.</summary>
    const string FigureThatHoldsOn = "Dovrel";

    readonly TossRemarks _tossRemarks = new();

    public event Action<ShopToyBox>? FigureTossed;

    void PressBrowsing()
    {
        ShopToyBox? box = initialTouchOnButton ? null : UnderPointer()?.GetComponent<ShopToyBox>();
        // The racks are grabbed on every press, but stopped only when no box lies under the
        // pointer.
        GrabRacks(stopsThem: box == null);
        if (box == null || box.moving || !box.CanSelectBox() || Lesson?.PreventShopToyBoxInitialTouch() == true) return;
        _initialTouchOnFigure = true;
        currentBox = box;
        // A box under glass is never gripped; ReleaseBox accepts only a tap on it.
        if (!box.underGlass) box.TouchedBox();
        WXAudioManager.PlaySound(TouchSound);
    }

    void ReleaseBrowsing(ShopStroke? stroke)
    {
        currentBox?.UnTouchedBox();
        if (!_initialTouchOnFigure || initialTouchOnButton)
        {
            if (finishedMove) ReleaseRacks(stroke);
        }
        // The next box needn't wait until the one before is in the cart.
        else if (IsRigAtRest && stroke is { } meant && currentBox is { Object.ActiveInHierarchy: true } box) ReleaseBox(box, meant);
    }

    void ReleaseRacks(ShopStroke? stroke)
    {
        if (!MayMoveRacks) return;
        // A flick to the right leads to the lower rack number: from rack 3 to rack 2.
        if (stroke is { IsSidewaysFlick: true } flick) MoveCartToRack(_currentRack - MathF.Sign(flick.Way.X));
        else SettleOnNearestRack();
    }

    void ReleaseBox(ShopToyBox box, ShopStroke stroke)
    {
        if (stroke.IsTap)
        {
            // The pointer must still be over the same box when it is let go.
            if (UnderPointer() == box.Object && Lesson?.PreventShopToyBoxTouch() != true) TapBox(box);
        }
        else if (box.underGlass) return;
        else if (box.inCart && stroke.IsUpwardFlick && MayHangBack)
        {
            TakeOutOfCart(box);
            MoveBackToHanger(box);
        }
        else if (!box.inCart && !box.toyBoxInfront && stroke.EndsInToss) Toss(box, stroke.LastWay);
    }

    void TapBox(ShopToyBox box)
    {
        string? name = box.charDef?.characterName;
        if (box.inCart)
        {
            TakeOutOfCart(box);
            LiftFromCart(box);
        }
        else if (Lesson?.PreventShopToyBoxTouchOn(name) == true)
            box.DestroyHingeJoint(makeKinematic: false, destroyJoint: name != FigureThatHoldsOn);
        else
        {
            // Made kinematic first, so that gravity and the hook don't pull against the move.
            box.DestroyHingeJoint(makeKinematic: true, destroyJoint: true);
            MoveToViewingPosition(box);
            ShakeRacks();
        }
        if (name is not null && Lesson?.CheckToyBoxTouched(name) == true) BuyForLesson(box);
    }

    void Toss(ShopToyBox box, Vector2 way)
    {
        if (Lesson?.PreventShopToyBoxToss() == true) return;
        if (Lesson is { } lesson && box.charDef is { } kind)
        {
            // The lesson hears of the attempt even when the next line then refuses the toss.
            lesson.CheckToyBoxTossed(kind.characterName);
            if (lesson.PreventToyBoxTossed(kind.characterName)) return;
        }
        _tossRemarks.MaybeSayOne();
        WXAudioManager.PlaySound("Audio/SFX/sfx_shop_figureflungwav");
        // The body has to be off its hook and not kinematic before it is given a speed.
        box.DestroyHingeJoint(makeKinematic: false, destroyJoint: true);
        // Only the stroke's direction counts, not its length: a way of (3, 4) becomes (9, 12,
        // -10).
        box.rigidbody.Velocity = new(Vector2.Normalize(way) * TossSpeed, -TossSpeedTowardsViewer);
        box.rigidbody.AddForce(-Body.Gravity * Body.Mass);
        FigureTossed?.Invoke(box);
    }
}
