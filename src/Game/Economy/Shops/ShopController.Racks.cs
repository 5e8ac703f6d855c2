namespace Figwick.Economy;

// The rig's way along the racks: dragged, flicked from one to the next, or drawn to the one that a box belongs to.
public sealed partial class ShopController
{
    const float FlickTime = 0.3f, SettleTime = 0.5f, SlideTime = 0.15f;

    Tween? _rackMove;
    /// <summary>Unlike a flick, the settling after a drag keeps nothing else waiting.</summary>
    bool _isSettling;
    /// <summary>The rack that the rig stands at or is going to; flicks count from it.</summary>
    int _currentRack;
    float _moveableStart;

    /// <summary>The rack in front of the camera.</summary>
    public int CurrentRack => Enumerable.Range(0, totalRacks).Count(rack => RigX >= StopAt(rack).End);

    static float RigX
    {
        get => Cart.Object.Position.X;
        set => Cart.Object.Position = Cart.Object.Position with { X = value };
    }

    public float RackCenter(int rackNumber) => StopAt(rackNumber).Center;

    /// <summary>Where the rig stands before a rack, and up to where that one counts as in front of the camera.</summary>
    (float Center, float End) StopAt(int rackNumber) => (shopType, rackNumber) switch
    {
        // The lock-up's guard dog lies between its second and third rack, and counts as one himself.
        (ShopType.Lockuppy, 2) => (12.4f, 16.4f),
        (ShopType.Lockuppy, 3) => (18.6f, 22.4f),
        (ShopType.Lockuppy, 4) => (22.8f, 23.9f),
        _ => (shopSetup.rackSpacing * rackNumber, shopSetup.rackSpacing * (rackNumber + 0.5f)),
    };

    /// <summary>Beyond either end it goes to the rack at that end.</summary>
    public void MoveCartToRack(int rack) => RollTo(rack, FlickTime);

    public void ShakeRacks()
    {
        if (HasDisplays || shopType == ShopType.Lockuppy) return;
        Tween.Complete(racksGroup);
        racksGroup.ShakePosition(0.4f, new(0.01f, 0, 0.05f), vibrato: 8).Ease(Ease.OutBounce).Delay(0.2f);
    }

    void RollTo(int rack, float seconds)
    {
        GlideTo(rack, seconds);
        WXAudioManager.PlaySound($"Audio/SFX/sfx_shop_cartscroll{Random.Range(1, 4)}");
    }

    void SettleOnNearestRack()
    {
        GlideTo(CurrentRack, SettleTime);
        _isSettling = true;
    }

    void GlideTo(int rack, float seconds)
    {
        _currentRack = Math.Max(0, Math.Min(rack, totalRacks - 1));
        _rackMove?.Kill();
        _rackMove = Cart.Object.MoveXTo(RackCenter(_currentRack), seconds);
        _isSettling = false;
    }

    void GrabRacks(bool stopsThem)
    {
        // A box that is flying needs the rig to get where it is going, and in a lesson nothing might set the rig going again.
        if (stopsThem && !IsBoxMoving && MayMoveRacks) _rackMove?.Kill();
        _moveableStart = RigX;
    }

    void DragRacks()
    {
        if (_initialTouchOnFigure || !MayMoveRacks) return;
        float depth = shopSetup.rackStartingZ - Cart.camera.Object.Position.Z;
        float way = (Cart.camera.ScreenRay(_inputStartPosition).Direction.X - Cart.camera.ScreenRay(Pointer.Position).Direction.X) * depth;
        if (!finishedMove)
        {
            // The way until now is forgotten, or the racks would make up for it in one jump.
            _moveableStart = RigX - way;
            return;
        }
        _rackMove?.Kill();
        RigX = Math.Clamp(_moveableStart + way, -shopSetup.rackSpacing / 2, StopAt(totalRacks - 1).End);
    }
}
