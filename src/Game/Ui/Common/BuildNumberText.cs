namespace Figwick.Ui;

/// <summary>Tells the game's version.</summary>
public sealed class BuildNumberText : Component
{
    public Label textMesh;

    public static string Version => typeof(BuildNumberText).Assembly.GetName().Version!.ToString(3);

    protected override void OnCreated() => textMesh.Text = $"v {Version}";
}
