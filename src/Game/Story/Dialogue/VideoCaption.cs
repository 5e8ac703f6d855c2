namespace Figwick.Story;

/// <summary>The captions of one film, in the order in which they are shown.</summary>
public sealed class VideoCaption : Resource
{
    public List<VideoCaptionItem> captionLines { get; init; } = [];
}

public sealed class VideoCaptionItem
{
    /// <summary>In the sheet "INTRO CAPTIONS".</summary>
    public string captionKey { get; init; } = "";
    // Seconds from the start of the track.
    public float captionStartTime { get; init; }
    public float captionEndTime { get; init; }
}
