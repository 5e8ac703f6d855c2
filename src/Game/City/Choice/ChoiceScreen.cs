namespace Figwick.City;

/// <summary>
/// A screen over the city on which the player chooses one of several things. Its buttons name the operations of its subclass.
/// </summary>
public abstract class ChoiceScreen : Component
{
    /// <summary>The height that such a screen takes up. A wide window has less.</summary>
    const float HeightNeeded = 540;

    /// <summary>Opens the screen as soon as nothing else is open. Content calls this while the screen is still switched off.</summary>
    public void Offer() => CityController.instance!.StartRoutine(OpenWhenFree());

    public void Close() => Object.SetActive(false);

    protected override void OnEnabled()
    {
        Screen.Changed += FitWindow;
        FitWindow();
    }

    protected override void OnDisabled() => Screen.Changed -= FitWindow;

    void FitWindow()
    {
        float size = Math.Min(1, Screen.InterfaceHeight / HeightNeeded);
        Object.LocalScale = new(size, size, 1);
    }

    IEnumerator<Wait> OpenWhenFree()
    {
        yield return Wait.Until(static () => CityController.instance!.IsStreetFree());
        Object.SetActive(true);
    }
}
