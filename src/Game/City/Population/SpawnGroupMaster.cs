namespace Figwick.City;

/// <summary>Knows everybody whom a <see cref="SpawnGroupManager"/> has put into the street.</summary>
public sealed class SpawnGroupMaster : Component
{
    public List<CreatedNPC> npcsCreated { get; } = [];

    /// <summary>Takes that manager's people away, and lets the hero pass where they stood.</summary>
    public void ClearSpawnsOf(SpawnGroupManager spawnGroup)
    {
        foreach (CreatedNPC npc in npcsCreated.Where(npc => npc.spawnGroup == spawnGroup))
        {
            npc.nearestNode?.SetForceStop(false);
            npc.npcObj.Destroy();
        }
        npcsCreated.RemoveAll(npc => npc.spawnGroup == spawnGroup || !npc.npcObj);
    }
}

public sealed record CreatedNPC(SceneObject npcObj, NPCDefinition npcDef, PathNode? nearestNode, SpawnGroupManager spawnGroup);
