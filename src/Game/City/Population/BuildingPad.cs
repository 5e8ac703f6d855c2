namespace Figwick.City;

/// <summary>The mat at a door, which shows whether the place is open.</summary>
public sealed class BuildingPad : Component
{
    public SceneObject openModel, closedModel;

    [NotContent]
    public bool isOn
    {
        get => openModel.IsActive;
        set
        {
            openModel.SetActive(value);
            closedModel.SetActive(!value);
        }
    }

    protected override void OnCreated()
    {
        // Others have their CityBuilding tell it.
        if (Object.GetComponentAbove<IInteractiveBuilding>() is { } building) building.OpenStatusUpdated += isOpen => isOn = isOpen;
    }
}
