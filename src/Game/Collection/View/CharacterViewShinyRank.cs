namespace Figwick.Collection;

/// <summary>Shows a badge for each shiny rank that the figure has reached.</summary>
public sealed class CharacterViewShinyRank : Component
{
    public SceneObject rank1;
    public SceneObject rank2;
    public SceneObject rank3;

    public void UpdateWithCharacter(Character character)
    {
        rank1.SetActive(character.shinyRank is 1 or 2 or 3);
        rank2.SetActive(character.shinyRank is 2 or 3);
        rank3.SetActive(character.shinyRank is 3);
    }
}
