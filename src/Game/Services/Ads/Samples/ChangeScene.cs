namespace Figwick.Services;

/// <summary>For a button that leads to another scene, and says which.</summary>
public sealed class ChangeScene : Component
{
    public string TargetScene = "";

    public void SwitchScene() => Scenes.Load(TargetScene);

    protected override void OnStart() => Object.GetComponentBelow<Label>()!.Text = TargetScene;
}
