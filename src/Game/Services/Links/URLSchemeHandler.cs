using System.Net;

namespace Figwick.Services;

/// <summary>Tells with which parameters the game was opened: once each time that it comes to the front.</summary>
public sealed class URLSchemeHandler : Component
{
    /// <summary>Seconds between two looks for the link of a second start.</summary>
    const float LookTime = 0.5f;

    static readonly Living<URLSchemeHandler> _instance = new();

    Dictionary<string, string>? queuedParameters;
    /// <summary>The link since the game was last minimised; empty while there was none.</summary>
    string openURL = "";

    public event Action<Dictionary<string, string>>? OpenedWithURL;

    public static URLSchemeHandler? Instance => _instance.Value;

    public void CheckLaunchLink()
    {
        string? link = LaunchLink.Take();
        // A link means that the game was started anew, which counts as coming back to it.
        if (link is not null) openURL = "";
        if (openURL == "") OnOpenWithUrl(link ?? LaunchLink.Prefix);
    }

    public void OnOpenWithUrl(string url)
    {
        if (openURL != "")
        {
            Log.Error("[URLSchemeHandler::OnOpenWithURL] - App was already opened by a URL");
            return;
        }
        Log.Info($"[URLSchemeHandler::OnOpenWithURL] - Opened by URL: {url}");
        openURL = url;
        queuedParameters = Parse(url);
        if (queuedParameters is null) Log.Error("[URLSchemeHandler::OnOpenWithURL] - The URL's parameters are malformed");
        else if (OpenedWithURL is not null) FlushQueuedParameters();
    }

    /// <summary>For a listener that wasn't there yet when the link came.</summary>
    public void FlushQueuedParameters()
    {
        if (queuedParameters is not { } parameters) return;
        queuedParameters = null;
        OpenedWithURL?.Invoke(parameters);
    }

    protected override void OnCreated()
    {
        // The start-up can run again, and brings another handler.
        if (!_instance.Claim(this)) return;
        Object.KeepAcrossScenes();
        World.Current.FocusGained += CheckLaunchLink;
    }

    protected override void OnStart()
    {
        if (Instance != this) return;
        CheckLaunchLink();
        StartRoutine(WatchInbox());
    }

    protected override void OnStep()
    {
        if (World.Current.IsMinimized) openURL = "";
    }

    protected override void OnDestroyed() => World.Current.FocusGained -= CheckLaunchLink;

    /// <summary>None when an item has no value, or when a key comes twice.</summary>
    static Dictionary<string, string>? Parse(string url)
    {
        Dictionary<string, string> parameters = [];
        if (url.Split('?') is not [_, { Length: > 0 } query, ..]) return parameters;
        foreach (string item in query.Split('&'))
            if (item.Split('=') is not [var key, var value, ..]
                || !parameters.TryAdd(WebUtility.UrlDecode(key), WebUtility.UrlDecode(value)))
                return null;
        return parameters;
    }

    IEnumerator<Wait> WatchInbox()
    {
        string inbox = LaunchLink.InboxIn(Folders.Data);
        while (true)
        {
            yield return Wait.RealSeconds(LookTime);
            if (File.Exists(inbox)) CheckLaunchLink();
        }
    }
}
