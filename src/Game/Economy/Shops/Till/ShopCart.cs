namespace Figwick.Economy;

/// <summary>
/// The rig that slides along the racks. It carries the camera, the shopping cart, and the places that a box is brought to.
/// </summary>
public sealed class ShopCart : Component
{
    const float Darkness = 0.45f, DarknessTime = 5 / 60f, CameraTime = 0.2f;
    /// <summary>The interface's height in the window that the camera's view is made for.</summary>
    const float UsualHeight = 568;

    static readonly Living<ShopCart> _instance = new();

    public Camera camera;
    public SceneObject cartGroup;
    /// <summary>Dims the racks behind a box that is held close.</summary>
    public Shade darknessSprite;
    /// <summary>Children of the cart. A box takes on its place's turn and size.</summary>
    public List<SceneObject> figureCartPositions = [];
    /// <summary>Where a box's hook hole is while it is held close.</summary>
    public SceneObject viewingTransform;
    /// <summary>How the camera stands to look into a glass case.</summary>
    public SceneObject glassViewingTransform;
    /// <summary>Turns the box that is held close.</summary>
    public SceneObject rotatingTransform;
    public SceneObject mainCameraPostion;

    public static ShopCart? instance => _instance.Value;

    /// <summary>Whether this is the cart, or a box that lies in it.</summary>
    public bool IsPartOfCart(SceneObject? thing) => thing == cartGroup || thing?.Parent == cartGroup;

    public void Shake()
    {
        Tween.Complete(cartGroup);
        cartGroup.ShakePosition(0.3f, new(0.1f, 0.1f, 0));
    }

    public Tween MoveCameraTo(SceneObject pose)
    {
        Tween.Kill(camera.Object);
        camera.Object.RotateLocalTo(pose.LocalEuler, CameraTime);
        return camera.Object.MoveLocalTo(pose.LocalPosition, CameraTime);
    }

    public void ShowDarkness()
    {
        darknessSprite.Object.SetActive(true);
        FadeDarkness(Darkness);
    }

    public void HideDarkness() => FadeDarkness(0).OnDone(() => darknessSprite.Object.SetActive(false));

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnLateStep()
    {
        // A taller window shows more above and below, so that a rack still fits its width; the cart stays at the lower edge.
        camera.Zoom = MathF.Min(1, UsualHeight / Screen.InterfaceHeight);
        SceneObject floor = cartGroup.Parent!;
        float distance = floor.LocalPosition.Z - mainCameraPostion.LocalPosition.Z;
        float lowestSeen = -distance * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) / camera.Zoom;
        floor.LocalPosition = floor.LocalPosition with { Y = lowestSeen };
    }

    Tween FadeDarkness(float strength)
    {
        Tween.Kill(darknessSprite);
        return Tween.To(() => darknessSprite.Strength, value => darknessSprite.Strength = value, strength, DarknessTime)
            .Of(darknessSprite).Ease(Ease.Linear);
    }
}
