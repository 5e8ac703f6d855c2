/*
 * Leaves made-up links in the data folder's inbox, where the watch of URLSchemeHandler finds them,
 * and prints the parameters that come back through OpenedWithURL.
 */
using System.Net;

namespace Figwick.Services;

/// <summary>For developers: shows what a link has brought, and sends the game links by the way that a second start takes.</summary>
public sealed class URLSchemeTestController : Component
{
    public Label infoText;

    public void OpenAppButton_NoParams_OnClick() => Open();
    public void OpenAppButton_1Param_OnClick() => Open("parameter 1");
    public void OpenAppButton_2Params_OnClick() => Open("parameter 1", "parameter 2");
    public void OpenAppButton_3Params_OnClick() => Open("Parameter 1", "Parameter 2", "Parameter 3");

    protected override void OnStart()
    {
        URLSchemeHandler.Instance!.OpenedWithURL += URLSchemeHandler_Instance_OpenedWithURL;
        // Must follow the subscription: it raises the event for parameters that were queued while
        // nobody listened.
        URLSchemeHandler.Instance.FlushQueuedParameters();
    }

    protected override void OnDestroyed() => URLSchemeHandler.Instance?.OpenedWithURL -= URLSchemeHandler_Instance_OpenedWithURL;

    static void Open(params string[] values)
    {
        // Open("parameter 1") gives "param1=parameter+1". Encoding keeps a "&" or "=" within a
        // value from splitting it, and the handler decodes it again.
        string query = string.Join('&', values.Select((value, i) => $"param{i + 1}={WebUtility.UrlEncode(value)}"));
        // Without values the link has no "?", which the handler parses as an empty set and not as
        // malformed.
        LaunchLink.HandOver(query == "" ? LaunchLink.Scheme : LaunchLink.Prefix + query, Folders.Data);
    }

    void URLSchemeHandler_Instance_OpenedWithURL(Dictionary<string, string> parameters) =>
        infoText.Text = "Opened with parameters:\n\n"
            + (parameters.Count == 0 ? "No parameters" : string.Concat(parameters.Select(pair => $"{pair.Key} = {pair.Value}\n")));
}
