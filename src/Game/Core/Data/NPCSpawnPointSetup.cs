namespace Figwick.Core;

/// <summary>One way in which a character may turn up in the city.</summary>
public sealed class NPCSpawnPointSetup
{
    public int id { get; init; }
    public string name { get; init; }
    public bool disablesGameObject { get; init; }
    /// <summary>By a script of the city, not by the rules of spawning.</summary>
    public bool activatesManually { get; init; }
    public bool movesAfterConversation { get; init; }
    /// <summary>The name of the character's setup that puts an end to this one.</summary>
    public string invalidAfterSpawnSetup { get; init; } = "";
    public TimeOfDay timeOfDay { get; init; }
    public CityNPCData npcData { get; init; } = new();
}
