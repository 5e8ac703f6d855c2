namespace Figwick.Services;

/// <summary>Shows the terms of use or the privacy policy over whatever is on the screen.</summary>
public sealed class WebViewModalPresenter : Component
{
    public SceneObject canvas;
    public PageView webView;
    public Label headerText;
    public SceneObject loader;

    public static bool IsOpen => ConsentGate.FindInstance()?.GetComponent<WebViewModalPresenter>() is { } viewer && viewer.canvas.IsActive;

    ConsentGate Gate => GetComponent<ConsentGate>()!;

    /// <summary>The viewer that the gate carries. None, with an error, in a run that hasn't begun at the gate.</summary>
    public static WebViewModalPresenter? OfGate()
    {
        if (ConsentGate.Instance is { } gate) return gate.GetComponent<WebViewModalPresenter>();
        Log.Error("There is no ConsentGate: its object must be created in the agreement scene, and survive scene changes");
        return null;
    }

    public void TermsOfUseClicked() => Open("TERMS_OF_USE", Gate.Terms);
    public void PrivacyClicked() => Open("PRIVACY_POLICY", Gate.Privacy);

    public void OnCloseButtonClicked()
    {
        StopAllRoutines();
        webView.Clear();
        canvas.SetActive(false);
    }

    void Open(string headerKey, LegalText text)
    {
        StopAllRoutines();
        headerText.Key = headerKey;
        canvas.SetActive(true);
        webView.Clear();
        loader.SetActive(true);
        if (Web.CanReach(text.Address)) StartRoutine(LoadOnline(text));
        else ShowCached(text);
    }

    IEnumerator<Wait> LoadOnline(LegalText text)
    {
        Log.Info($"load online {text.Name}");
        WebRequest request = Web.Get(text.Address);
        yield return request;
        Log.Info($"WebViewModalPresenter OnLoadComplete {request.Status} {text.Address}");
        if (request.Error is null) Show(request.Text, text);
        else Log.Error($"Something wrong in web view loading: {request.Error}");
        // A computer may be on a network that leads nowhere. Its player gets the cached text, like anybody offline.
        if (request.TransportError is not null) ShowCached(text);
    }

    void ShowCached(LegalText text)
    {
        Log.Info($"load cached {text.Name}");
        Show(text.Html, text);
    }

    void Show(string html, LegalText text)
    {
        loader.SetActive(false);
        webView.Show(html, anchor: text.Name);
    }
}
