namespace Figwick.City;

/// <summary>Who is out for a day or a night, and where.</summary>
public sealed class NPCSpawnGroup
{
    public string name { get; init; } = "";
    public TimeOfDay timeOfDay { get; init; }
    public NPCSpawnPoint[] spawnPoints { get; init; } = [];

    public NPCSpawnPoint? GetSpawnPointForNPCEntity(CityEntityNPC npcEntity) =>
        Array.Find(spawnPoints, point => point.npcEntity == npcEntity);
}

public sealed class NPCSpawnPoint
{
    public CityEntityNPC npcEntity { get; init; }
    /// <summary>An object that marks where they stand, so that it can have an address.</summary>
    public SceneObject place { get; init; }
    /// <summary>Where the hero stands to talk; the nearest node, if not set.</summary>
    public PathNode? nearestPathNode { get; init; }
    public bool isActive { get; init; } = true;

    public Vector3 position => place.Position;
}
