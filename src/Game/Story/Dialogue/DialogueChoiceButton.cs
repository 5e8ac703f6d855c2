namespace Figwick.Story;

/// <summary>Shows one answer that the player could pick.</summary>
public sealed class DialogueChoiceButton : Component
{
    public Label textMesh;

    public Choice? choice { get; private set; }

    public void SetChoice(Choice choice)
    {
        this.choice = choice;
        textMesh.Text = choice.text ?? "";
    }
}
