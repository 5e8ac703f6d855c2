namespace Figwick.Story;

/// <summary>A news flash that has run. Fields are saved in this order, under these names.</summary>
public sealed class NewsFlashData
{
    public int uid;
    // Days count in the flash's own city; times are the clock's seconds.
    public int dayActive;
    public int timeActive;
    public bool shown;
    public bool active;
    public bool completed;
    public int dayCompleted;
    /// <summary>On the player's own clock.</summary>
    public DateTime timeCompleted;
}
