namespace Figwick.Core;

public sealed class NPCEntityInteractEvent(CityEntityNPC npcEntity) : GameEvent
{
    public CityEntityNPC npcEntity { get; } = npcEntity;
}
