namespace Figwick.Spare;

public sealed class SequentialTextRich : SequentialText
{
    public Label textMesh;

    protected override void UpdateText(string text) => textMesh.Text = text;
}
