namespace Figwick.Story;

/// <summary>A mail that has arrived. Fields are saved in this order, under these names.</summary>
public sealed class MailData
{
    public int uid;
    public bool active;
    public bool viewed;
}
