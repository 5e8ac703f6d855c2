namespace Figwick.Services;

/// <summary>
/// The older viewer of the privacy policy, which needs no gate: the online page, or else the texts that came with the game.
/// </summary>
public sealed class WebView : Component
{
    /// <summary>The part of the window's height that is left to the close button.</summary>
    const float TopMargin = 80 / 700f;

    static readonly Living<WebView> _instance = new();

    /// <summary>Empty for the publisher's privacy policy.</summary>
    public string url = "";
    public PageView view;

    public void CloseWebView() => Object.Destroy();

    protected override void OnCreated() => _instance.Claim(this);

    protected override void OnStart() => StartRoutine(Load());

    IEnumerator<Wait> Load()
    {
        string[] parts = (url.Length > 0 ? url : $"{PublisherSettings.Instance.legalPageAddress}#privacy").Split('#');
        WebRequest? request = parts[0].Length > 0 ? Web.Get(parts[0]) : null;
        if (request is not null) yield return request;

        float margin = (int)(Screen.Height * TopMargin) / Screen.Scale;
        view.Object.LocalPosition = view.Object.LocalPosition with { Y = Screen.InterfaceHeight / 2 - margin };
        view.Object.SetActive(true);
        view.SetHeight(Screen.InterfaceHeight - margin);
        string html = request is { Error: null } ? request.Text : LegalText.Packaged("terms") + LegalText.Packaged("privacy");
        view.Show(html, anchor: parts.Length > 1 ? parts[^1] : "");
        Log.Info("Web View Loaded");
    }
}
