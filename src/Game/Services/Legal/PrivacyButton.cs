namespace Figwick.Services;

/// <summary>Makes the button beside it open the privacy policy.</summary>
public sealed class PrivacyButton : Component
{
    public void OpenPrivacyPolicy() => WebViewModalPresenter.OfGate()?.PrivacyClicked();

    protected override void OnStart() => GetComponent<InterfaceItem>()!.Clicked += _ => OpenPrivacyPolicy();
}
