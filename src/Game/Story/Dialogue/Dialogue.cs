namespace Figwick.Story;

/// <summary>A line that a figure speaks. People speak in a <see cref="ConversationItem"/>.</summary>
public sealed class Dialogue
{
    [NotContent] public Character? character { get; set; }
    public AvatarPosition position { get; set; }
    public string? faceSpriteName { get; set; }
    public string? poseSpriteName { get; set; }
    public string message { get; set; } = "";
    public AudioClip? clip { get; set; }
}
