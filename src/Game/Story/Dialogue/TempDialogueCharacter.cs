/*
 * Shows a person by looking up their definition by type, and turns the portrait the way this side
 * faces.
 */
namespace Figwick.Story;

/// <summary>One side of the <see cref="TempDialogueSystem"/>.</summary>
public sealed class TempDialogueCharacter : Component
{
    public PersonPortrait portrait;
    public bool facesLeft;

    public void Show(CharacterName who)
    {
        portrait.Show(GameManager.instance.npcDatabase.GetNPCDefByType(who));
        portrait.facesLeft = facesLeft;
    }
}
