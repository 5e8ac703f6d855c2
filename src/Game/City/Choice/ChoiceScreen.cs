namespace Figwick.City;

/// <summary>A screen over the city that asks which one. Its buttons name the operations of its subclass.</summary>
public abstract class ChoiceScreen : Component
{
    static readonly WorldValue<int> _open = new();

    public static bool isOpen => _open.Value > 0;

    protected override void OnEnabled() => _open.Value++;
    protected override void OnDisabled() => _open.Value--;
}
