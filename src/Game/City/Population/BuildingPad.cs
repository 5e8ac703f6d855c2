namespace Figwick.City;

/// <summary>The mat at a door, which shows whether the place is open.</summary>
public sealed class BuildingPad : Component
{
    /// <summary>From its middle towards the street.</summary>
    const float HalfDepth = 0.072f;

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
        if (Object.GetComponentAbove<SolidCollider>() is { } door) ReachOut(door);
    }

    /// <summary>Whoever clicks on the mat means the door.</summary>
    void ReachOut(SolidCollider door)
    {
        float back = door.Offset.Z + door.Size.Z / 2, front = door.Offset.Z - door.Size.Z / 2;
        front = Math.Min(front, Vector3.Transform(Object.Position, door.Object.FromWorld).Z - HalfDepth);
        door.Size = door.Size with { Z = back - front };
        door.Offset = door.Offset with { Z = (back + front) / 2 };
    }
}
