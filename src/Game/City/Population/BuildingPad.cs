namespace Figwick.City;

/// <summary>The mat at a door, which shows whether the player may come in.</summary>
public sealed class BuildingPad : Component
{
    public SceneObject openModel, closedModel;

    /// <summary>Whether the place is open.</summary>
    [NotContent]
    public bool isOn { get; set { field = value; Show(); } }

    protected override void OnCreated()
    {
        // All other doors have a CityBuilding, which sets isOn by itself.
        if (Object.GetComponentAbove<IInteractiveBuilding>() is { } building) building.OpenStatusUpdated += isOpen => isOn = isOpen;
    }

    protected override void OnStart() => Show();

    void Show()
    {
        openModel.SetActive(isOn);
        closedModel.SetActive(!isOn);
    }
}
