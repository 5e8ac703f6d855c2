namespace Figwick.Services;

/// <summary>Opens one of the publisher's pages in the browser, or its twin on the staging server.</summary>
public sealed class OpenURL : Component
{
    public IsStaging staging;
    /// <summary>What a button opens.</summary>
    public string url = "";

    public void Open() => openURL(url);

    public void openURL(string address)
    {
        if (staging.staging) address = address.Replace("www", "staging");
        Web.OpenInBrowser(address);
        Log.Info(address);
    }
}
