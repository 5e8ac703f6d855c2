namespace Figwick.Story;

/// <summary>An answer that the player could pick. The format has them, but talks skip them.</summary>
public sealed class Choice
{
    public string? text { get; set; }
    public string key { get; set; } = "";
    public CharacterName benefits { get; set; }
    public int xpReward { get; set; }
    public int harmonyReward { get; set; }
    /// <summary>The <see cref="ConversationItem.id"/> that it leads to.</summary>
    public string? nextId { get; set; }
    public bool isEnd { get; set; }
    public string? leftFaceSprite { get; set; }
    public string? rightFaceSprite { get; set; }
    public AudioClip? clip { get; set; }

    public Choice Copy() => (Choice)MemberwiseClone();
}

public sealed class ChoiceList
{
    public List<Choice> choices { get; set; } = [new(), new(), new()];
}
