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
    public int CurrentRack => (shopType, RigX) switch
    {
        (ShopType.Lockuppy, >= 22.4f) => 4,
        (ShopType.Lockuppy, >= 16.4f) => 3,
        (ShopType.Lockuppy, > 10) => 2,
        _ => (int)(RigX / shopSetup.rackSpacing + 0.5f),
    };

    static float RigX
    {
        get => Cart.Object.Position.X;
        set => Cart.Object.Position = Cart.Object.Position with { X = value };
    }

    /// <summary>The lock-up has a stretch of wall between its racks, which counts as rack 2.</summary>
    public float RackCenter(int rackNumber) => (shopType, rackNumber) switch
    {
        (ShopType.Lockuppy, 2) => 12.4f,
        (ShopType.Lockuppy, > 2) => shopSetup.rackSpacing * rackNumber + 6,
        _ => shopSetup.rackSpacing * rackNumber,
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
        float end = shopSetup.rackSpacing * (totalRacks - 0.5f) + (shopType == ShopType.Lockuppy ? 5 : 0);
        RigX = Math.Clamp(_moveableStart + way, -shopSetup.rackSpacing / 2, end);
    }
}
