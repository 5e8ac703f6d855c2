namespace Figwick.Collection;

/// <summary>Says which class a button of the <see cref="ClassFilter"/> stands for.</summary>
public sealed class ClassFilterButton : Component
{
    public CharacterClass characterClass;
}
