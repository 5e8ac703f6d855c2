namespace Figwick.Battle;

/// <summary>One of the opponent's figures, as the player sees it while choosing a team against it.</summary>
public sealed class EnemyPortrait : Component
{
    public SpriteRenderer portraitSprite;
    public SpriteRenderer classSprite;
    public Label levelText;

    public Character? character { get; private set; }

    public void Init(Character newCharacter)
    {
        if (newCharacter == character) return;
        character = newCharacter;
        Reveal();
    }

    /// <summary>Shows only that somebody is there.</summary>
    public void Conceal()
    {
        portraitSprite.SpriteName = "icon_shadowcharacter";
        classSprite.Visible = false;
        levelText.Text = "";
    }

    public void Reveal()
    {
        if (character is null) return;
        classSprite.Visible = true;
        portraitSprite.SpriteName = character.characterDefinition.portraitSprite;
        classSprite.SpriteName = character.characterClass.iconSprite;
        levelText.ShowLevelOf(character);
    }
}
