/*
 * Opens the legal pages in the gate's viewer; accepting stores "AcceptedTerms", which is a
 * separate preference from the one behind ConsentGate.IsAccepted, and hides the popup.
 */
namespace Figwick.Services;

/// <summary>A small form of the agreement, for any screen.</summary>
public sealed class ToSPopup : Component
{
    public void HandleTermsOfServiceClick() => WebViewModalPresenter.OfGate()?.TermsOfUseClicked();
    public void HandlePrivacyPolicyClick() => WebViewModalPresenter.OfGate()?.PrivacyClicked();

    public void HandleAcceptClick()
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_gui_button_press");
        Preferences.SetInt("AcceptedTerms", 1);
        Object.SetActive(false);
    }
}
