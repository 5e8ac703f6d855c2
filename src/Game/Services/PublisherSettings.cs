namespace Figwick.Services;

/// <summary>Every address that the game knows. An empty one counts as being offline: no request, no retry and no error.</summary>
public sealed class PublisherSettings : Resource
{
    static readonly WorldValue<PublisherSettings> _instance = new(() => Resources.Load<PublisherSettings>("Data/PublisherSettings")!);

    /// <summary>The document that tells when the legal texts last changed.</summary>
    public string legalDatesAddress = "";
    /// <summary>One page with both legal texts, at the anchors "terms" and "privacy".</summary>
    public string legalPageAddress = "";
    public string adConfigAddress = "";
    public string moreGamesAddress = "";
    /// <summary>Where players meet who name no server of their own.</summary>
    public string serverAddress = "";

    public static PublisherSettings Instance => _instance.Value;
}
