namespace Figwick.Story;

/// <summary>What is played, and who stands there before anybody speaks. A talk is one, and may hold another for each hero.</summary>
public abstract class ConversationScript : Resource
{
    public List<ConversationItem> items { get; set; } = [];

    // None leaves a side as it is. No sprite name is the neutral face.
    public CharacterName initialLeftCharacter { get; set; }
    public CharacterName initialRightCharacter { get; set; }
    public string? initialLeftFaceSpriteName { get; set; }
    public string? initialRightFaceSpriteName { get; set; }
}
