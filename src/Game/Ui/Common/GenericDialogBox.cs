namespace Figwick.Ui;

/// <summary>Tells the player something, and asks for nothing.</summary>
public sealed class GenericDialogBox : Component
{
    public Label headerText;
    public Label messageText;
}
