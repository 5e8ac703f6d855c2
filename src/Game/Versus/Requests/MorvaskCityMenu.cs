namespace Figwick.Versus;

/// <summary>The communicator's window from which the player goes to the versus hub.</summary>
public sealed class MorvaskCityMenu : Component
{
    public const string Outro = "communicator_emailpopup_Outro";

    public Animator mainMenuAnimator;

    public event Action? EnterMVKClicked;
    public event Action? ExitClicked;

    public void Init() => mainMenuAnimator.Play("communicator_emailpopup_intro", from: 0);

    public void Hide(bool fireExitEvent)
    {
        mainMenuAnimator.Play(Outro);
        if (fireExitEvent) ExitClicked?.Invoke();
    }

    public void HandleEnterClicked() => EnterMVKClicked?.Invoke();
    public void HandleExitClicked() => Hide(fireExitEvent: true);
}
