namespace Figwick.Story;

/// <summary>Shows one answer that the player could pick.</summary>
public sealed class DialogueChoiceButton : Component
{
    public Label textMesh;

    public void SetChoice(Choice choice) => textMesh.Text = choice.text;
}
