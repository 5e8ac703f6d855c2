namespace Figwick.City;

/// <summary>A place at which a scene of the story can call somebody up.</summary>
public sealed class SpawnPoint : Component
{
    public List<SpawnPointNPC> npcs = [];
    /// <summary>Found at the start, if not set.</summary>
    public PathNode? nearestPathNode;
    public bool ignoreFindingNearestPathNode;

    protected override void OnStart()
    {
        if (ignoreFindingNearestPathNode) return;
        nearestPathNode ??= CityController.instance?.GetNearestPathNodeToPosition(Object.Position, ignoreDisabledNodes: true);
    }
}

/// <summary>Who may stand at a <see cref="SpawnPoint"/>, and how.</summary>
public sealed class SpawnPointNPC
{
    /// <summary>The uid of their definition.</summary>
    public int id { get; init; }
    public int spawnSetupId { get; init; }
    public SceneObject? disablesSceneObject { get; init; }
    public SceneObject? moveToPosition { get; init; }
    public bool flipCharacter { get; init; }
}

/// <summary>All that is needed to call somebody up.</summary>
public sealed record SpawnPointNPCSetup(
    NPCDefinition npc, Vector3 position, NPCSpawnPointSetup npcSpawnPointSetup, SpawnPointNPC spawnPointNPC, PathNode? nearestPathNode);
