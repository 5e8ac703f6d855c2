namespace Figwick.Services;

/// <summary>Opens one of the publisher's pages in the browser, or its twin on the staging server.</summary>
public sealed class OpenURL : Component
{
    public IsStaging staging;

    public void openURL(string url)
    {
        if (staging.staging) url = url.Replace("www", "staging");
        Web.OpenInBrowser(url);
        Log.Info(url);
    }
}
