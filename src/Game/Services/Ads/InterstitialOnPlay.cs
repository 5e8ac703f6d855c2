namespace Figwick.Services;

/// <summary>Asks for an interstitial, which shows as soon as it has loaded.</summary>
public sealed class InterstitialOnPlay : Component
{
    protected override void OnStart()
    {
        AdServerKeyValues.Instance.LoadValues(AdServer.Instance.AdServerGameConfig);
        AdServer.Instance.RequestInterstitial(AdServerKeyValues.Instance);
    }
}
