namespace Figwick.Ui;

/// <summary>Shows a trial city from the usual angle at once.</summary>
public sealed class CitySandboxController : Component
{
    public CameraPinchZoomer pinchZoomer;

    protected override void OnStart()
    {
        pinchZoomer.HomeRotation = new(39, 331, 359);
        Tween.Complete(pinchZoomer.Object);
    }
}
