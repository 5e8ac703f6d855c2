namespace Figwick.City;

public sealed class NPCDatabase : Resource
{
    public List<NPCDefinition> npcs { get; init; } = [];

    public NPCDefinition? GetNPCDef(int uid) => npcs.Find(npc => npc.uid == uid);
    public NPCDefinition? GetNPCDef(string guid) => npcs.Find(npc => npc.guid == guid);
    public NPCDefinition? GetNPCDefByType(CharacterName characterType) => npcs.Find(npc => npc.characterType == characterType);
    public NPCDefinition? GetNPCDefByName(string characterName) => npcs.Find(npc => npc.name == characterName);
}
