namespace Figwick.Ui;

/// <summary>Steps back from a figure that is being set up, so that all of it is seen.</summary>
public sealed class CharacterSetupController : Component
{
    public Camera mainCamera;

    protected override void OnCreated() => mainCamera.Object.Position += new Vector3(0, 0, -4.8f);
}
