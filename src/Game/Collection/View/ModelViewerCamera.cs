namespace Figwick.Collection;

/// <summary>Looks at the tower's turntable. Pages that place the camera themselves switch it off.</summary>
public sealed class ModelViewerCamera : ZoomCamera
{
    /// <summary>How the camera is turned, in degrees.</summary>
    public Vector3 targetRotationOffset;

    public ModelViewerCamera() => (minDistance, maxDistance, minFOV, maxFOV, zoomRate, zoomDampening) = (1.5f, 5, 30, 80, 10, 10);

    protected override SceneObject FindTarget() => SceneObject.FindComponent<ModelViewer>()!.Object;

    protected override void OnLateStep()
    {
        Object.LocalEuler = targetRotationOffset;
        base.OnLateStep();
    }
}
