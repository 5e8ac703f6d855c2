namespace Figwick.Economy;

// A box of the racks is a body: it swings on its hook or stands on a shelf, and a finger can take hold of it.
public sealed partial class ShopToyBox
{
    /// <summary>A hanging box is led by a point this far from its hook. A grip nearer to it or beyond the box would tear it off.</summary>
    const float GripRadius = 1.4f;
    const float FingerSoftness = 0.03f, FingerLimit = 160, FingerBreakForce = 6000;
    const float ShakeForce = 8;

    Hinge? _hingeJoint, _touchHingeJoint;

    /// <summary>Otherwise it stands.</summary>
    public bool hanging = true;
    /// <summary>Where its hook's hole is while it is at rest.</summary>
    [NotContent]
    public Vector3 shelfPosition { get; set; }
    /// <summary>A finger is on it.</summary>
    public bool touched { get; private set; }

    /// <summary>Only boxes of the racks have one.</summary>
    public Body rigidbody => field ??= GetComponent<Body>()!;

    bool IsOnHook => _hingeJoint is { Enabled: true };
    bool IsHeld => _touchHingeJoint is { Enabled: true };

    /// <summary>Hangs it up, if it is one that hangs. A glass case has no hook, whatever the shop's layout says.</summary>
    public void CreateHingeJoint()
    {
        if (!hanging || underGlass) return;
        rigidbody.IsKinematic = false;
        rigidbody.Velocity = rigidbody.AngularVelocity = Vector3.Zero;
        _hingeJoint ??= Object.AddComponent<Hinge>();
        _hingeJoint.ConnectedAnchor = shelfPosition;
        _hingeJoint.Enabled = true;
    }

    /// <summary>Takes it out of the finger's hold, and with <paramref name="destroyJoint"/> off its hook.</summary>
    public void DestroyHingeJoint(bool makeKinematic, bool destroyJoint)
    {
        if (destroyJoint) _hingeJoint?.Enabled = false;
        UnTouchedBox();
        rigidbody.IsKinematic = makeKinematic;
    }

    public void TouchedBox()
    {
        touched = true;
        if (!inCart && (IsOnHook || !hanging)) CreateTouchJoint(Grip());
    }

    public void UnTouchedBox()
    {
        touched = false;
        _touchHingeJoint?.Enabled = false;
    }

    public void RandomShakeForce() => rigidbody.AddForceAt(
        new(Random.Range(-ShakeForce, ShakeForce), Random.Range(-ShakeForce, ShakeForce), 0), Object.Position + new Vector3(0, 1.5f, 0));

    void FollowFinger()
    {
        if (!IsHeld || ShopController.shopType == ShopType.Vendrosh) return;
        if (CoreGameTutorial.instance?.PreventShopToyBoxMovement() != true) _touchHingeJoint!.ConnectedAnchor = Grip();
    }

    void CreateTouchJoint(Vector3 grip)
    {
        Hinge finger = _touchHingeJoint ??= Object.AddComponent<Hinge>();
        finger.Anchor = Vector3.Transform(grip, Object.FromWorld) with { Z = 0 };
        finger.ConnectedAnchor = grip;
        finger.Softness = FingerSoftness;
        (finger.Limit, finger.BreakForce) = hanging ? (0, float.PositiveInfinity) : (FingerLimit, FingerBreakForce);
        finger.Enabled = true;
    }

    /// <summary>Where the finger pulls the point of the box that it holds.</summary>
    Vector3 Grip()
    {
        Camera camera = Camera.Main!;
        float z = IsHeld ? _touchHingeJoint!.ConnectedAnchor.Z : Object.Position.Z;
        if (hanging) z = shelfPosition.Z;
        Vector3 finger = camera.ScreenToWorld(new(Pointer.Position, z - camera.Object.Position.Z)) with { Z = z };
        if (!hanging) return finger;
        return shelfPosition + (finger == shelfPosition ? -Vector3.UnitY : Vector3.Normalize(finger - shelfPosition)) * GripRadius;
    }
}
