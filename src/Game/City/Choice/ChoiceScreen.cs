namespace Figwick.City;

/// <summary>A screen over the city that asks which one. Its buttons name the operations of its subclass.</summary>
public abstract class ChoiceScreen : Component
{
    static readonly WorldValue<int> _open = new();

    public static bool isOpen => _open.Value > 0;

    /// <summary>As soon as the player has a mind for it. Content calls it on a screen that is still switched off.</summary>
    public void Offer() => CityController.instance!.StartRoutine(OpenWhenFree());

    public void Close() => Object.SetActive(false);

    protected override void OnEnabled() => _open.Value++;
    protected override void OnDisabled() => _open.Value--;

    IEnumerator<Wait> OpenWhenFree()
    {
        yield return Wait.Until(CityController.instance!.IsStreetFree);
        Object.SetActive(true);
    }
}
