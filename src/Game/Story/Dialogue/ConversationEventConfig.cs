namespace Figwick.Story;

public enum ConversationEventType { None, EnterShop, LoadScene, ActivateMission, UpdateMission, SetTrigger, Save, PlaySound }

/// <summary>Something that happens in the middle of a talk. Its <see cref="type"/> says which of the fields count.</summary>
public sealed class ConversationEventConfig
{
    public ConversationEventType type { get; set; }
    public int shopUID { get; set; }
    public string sceneName { get; set; } = "";
    public string pathNodeName { get; set; } = "";
    public int missionUID { get; set; }
    public string targetMessage { get; set; } = "";
    public string triggerName { get; set; } = "";
    public string soundPath { get; set; } = "";
    public string soundGroup { get; set; } = "";
    public float volume { get; set; } = 1;
    public bool loop { get; set; }

    public ConversationEventConfig Copy() => (ConversationEventConfig)MemberwiseClone();
}
