namespace Figwick.City;

/// <summary>
/// What is seen and tapped of a <see cref="CityQuestItem"/>. With a <see cref="TransformLink"/> it turns like the camera.
/// </summary>
public sealed class CityQuestItemModel : Component
{
    public InterfaceItem uiItem;
    public Collider? boxCollider;
    public SceneObject? glint;

    public void SetCollectable(bool isCollectable)
    {
        glint?.SetActive(isCollectable);
        boxCollider?.Enabled = isCollectable;
    }

    protected override void OnStart()
    {
        if (GetComponent<TransformLink>() is { Enabled: true } link) link.LinkTo ??= CityController.instance?.cameraHolder;
    }
}
