namespace Figwick.Battle;

public sealed class AbilityCustomizationGUI : Component
{
    public Character? character { get; private set; }

    public void SetCharacter(Character? character) => this.character = character;
}
