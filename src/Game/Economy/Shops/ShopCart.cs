namespace Figwick.Economy;

/// <summary>The rig that slides along the racks. It carries the camera, the shopping cart, and the places that a box is brought to.</summary>
public sealed class ShopCart : Component
{
    static readonly Living<ShopCart> _instance = new();

    public Camera camera;
    public SceneObject cartGroup;
    /// <summary>Dims the racks behind a box that is held close.</summary>
    public SpriteRenderer darknessSprite;
    public List<SceneObject> figureCartPositions = [];
    /// <summary>Where a box's hook hole is while it is held close.</summary>
    public SceneObject viewingTransform;
    /// <summary>How the camera stands to look into a glass case.</summary>
    public SceneObject glassViewingTransform;
    /// <summary>Turns the box that is held close.</summary>
    public SceneObject rotatingTransform;
    public SceneObject mainCameraPostion;

    public static ShopCart? instance => _instance.Value;

    protected override void OnCreated() => _instance.Value = this;
}
