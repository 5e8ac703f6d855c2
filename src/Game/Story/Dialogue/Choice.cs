namespace Figwick.Story;

/// <summary>An answer that the player could pick. Talks skip them.</summary>
public sealed class Choice
{
    public string text { get; set; } = "";
}
