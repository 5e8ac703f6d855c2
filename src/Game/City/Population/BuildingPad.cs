namespace Figwick.City;

/// <summary>The mat at a door, which shows whether the player may come in.</summary>
public sealed class BuildingPad : Component
{
    /// <summary>From the mat's middle to its sides, and to the edge towards the street.</summary>
    const float HalfWidth = 0.12f, HalfDepth = 0.072f;
    const float Thickness = 0.01f;

    SolidCollider? _surface;

    public SceneObject openModel, closedModel;

    /// <summary>Whether the place is open.</summary>
    [NotContent]
    public bool isOn { get; set { field = value; Show(); } }

    protected override void OnCreated()
    {
        // All other doors have a CityBuilding, which sets isOn by itself.
        if (Object.GetComponentAbove<IInteractiveBuilding>() is { } building) building.OpenStatusUpdated += isOpen => isOn = isOpen;
        if (Object.GetComponentAbove<SolidCollider>() is not { } door) return;
        if (HouseOf(door) is { } house) Narrow(door, house);
        ReachOut(door);
    }

    protected override void OnStart() => Show();

    void Show()
    {
        _surface?.Enabled = isOn;
        openModel.SetActive(isOn);
        closedModel.SetActive(!isOn);
    }

    static SolidCollider? HouseOf(SolidCollider door) =>
        (door.GetComponent<CityBuilding>()?.animator ?? door.GetComponent<CityEvent>()?.animator)?.GetComponent<SolidCollider>();

    /// <summary>One size of door is laid over all houses. Whoever clicks beside a narrow one means the street behind it.</summary>
    static void Narrow(SolidCollider door, SolidCollider house)
    {
        Vector3 shown = house.Size * house.Object.Scale;
        door.Size = door.Size with { X = Math.Min(door.Size.X, shown.X), Z = Math.Min(door.Size.Z, shown.Z) };
    }

    /// <summary>Whoever clicks on the mat means the door, also while that has faded with its house: the mat is still seen.</summary>
    void ReachOut(SolidCollider door)
    {
        Vector3 mat = Vector3.Transform(Object.Position, door.Object.FromWorld);
        float back = door.Offset.Z + door.Size.Z / 2, front = door.Offset.Z - door.Size.Z / 2;
        front = Math.Min(front, mat.Z - HalfDepth);
        door.Size = door.Size with { Z = back - front };
        door.Offset = door.Offset with { Z = (back + front) / 2 };
        _surface = new SolidCollider { Size = new(2 * HalfWidth, Thickness, 2 * HalfDepth), Offset = mat };
        door.Object.AddComponent(_surface);
    }
}
