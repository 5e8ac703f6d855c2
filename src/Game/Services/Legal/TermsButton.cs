namespace Figwick.Services;

/// <summary>Makes the button beside it open the terms of use.</summary>
public sealed class TermsButton : Component
{
    public void OpenTermsOfUse() => WebViewModalPresenter.OfGate()?.TermsOfUseClicked();

    protected override void OnStart() => GetComponent<InterfaceItem>()!.Clicked += _ => OpenTermsOfUse();
}
