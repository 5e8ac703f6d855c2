namespace Figwick.Services;

/// <summary>Shows the terms of use or the privacy policy over whatever is on the screen.</summary>
public sealed class WebViewModalPresenter : Component
{
    public SceneObject canvas;

    public static bool IsOpen => ConsentGate.FindInstance()?.GetComponent<WebViewModalPresenter>() is { } viewer && viewer.canvas.IsActive;

    /// <summary>The one of the run. None, with an error, in a run that hasn't begun at the gate.</summary>
    public static WebViewModalPresenter? OfGate()
    {
        if (ConsentGate.Instance is { } gate) return gate.GetComponent<WebViewModalPresenter>();
        Log.Error("There is no ConsentGate: its object must be created in the agreement scene, and survive scene changes");
        return null;
    }

    public void TermsOfUseClicked() => canvas.SetActive(true);
    public void PrivacyClicked() => canvas.SetActive(true);
}
