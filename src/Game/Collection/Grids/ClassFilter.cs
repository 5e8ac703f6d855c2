namespace Figwick.Collection;

/// <summary>The six class buttons, of which one is on.</summary>
public sealed class ClassFilter : Component
{
    /// <summary>Each has a <see cref="ClassFilterButton"/> beside it.</summary>
    public ToggleGroup buttons;

    public event Action<CharacterClass>? ClassChanged;

    public CharacterClass characterClass => buttons.Buttons[buttons.Index].GetComponent<ClassFilterButton>()!.characterClass;

    protected override void OnCreated() => buttons.Changed += _ => ClassChanged?.Invoke(characterClass);
}
