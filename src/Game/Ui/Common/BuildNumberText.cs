namespace Figwick.Ui;

/// <summary>Tells the game's version.</summary>
public sealed class BuildNumberText : Component
{
    public Label textMesh;

    protected override void OnCreated() => textMesh.Text = $"v {typeof(BuildNumberText).Assembly.GetName().Version!.ToString(3)}";
}
