namespace Figwick.Spare;

/// <summary>Knows the things of a scene that a scavenger hunt could ask for.</summary>
public sealed class DailyMissionController : Component
{
    public List<DailyMissionPickup> pickupObjects = [];

    public void FindAllDailyMissionPickups()
    {
        foreach (DailyMissionPickup pickup in SceneObject.FindComponents<DailyMissionPickup>())
        {
            if (!pickup.touchCollider) Log.Warning($"{pickup.Object.Name} has a DailyMissionPickup with no collider");
            else if (!pickupObjects.Contains(pickup)) pickupObjects.Add(pickup);
        }
    }
}

/// <summary>A thing to be found in a scavenger hunt.</summary>
public sealed class DailyMissionPickup : Component
{
    public string guid = "";
    public List<string> tags = [];

    public Collider? touchCollider => field ??= GetComponent<Collider>();
}
