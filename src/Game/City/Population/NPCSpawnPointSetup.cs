namespace Figwick.City;

/// <summary>One way in which a character may turn up in the city.</summary>
public sealed class NPCSpawnPointSetup
{
    public int id { get; init; }
    public string name { get; init; }
    public TimeOfDay timeOfDay { get; init; }
    public CityNPCData npcData { get; init; } = new();
}
