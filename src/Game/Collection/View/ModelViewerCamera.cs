namespace Figwick.Collection;

/// <summary>Looks at the tower's turntable. Pages that place the camera themselves switch it off.</summary>
public sealed class ModelViewerCamera : ZoomCamera
{
    /// <summary>How the camera is turned, in degrees.</summary>
    public Vector3 targetRotationOffset;

    public ModelViewerCamera()
    {
        minDistance = 1.5f;
        maxDistance = 5;
        minFOV = 30;
        maxFOV = 80;
        zoomRate = 10;
        zoomDampening = 10;
    }

    protected override SceneObject FindTarget() => SceneObject.FindComponent<ModelViewer>()!.Object;

    protected override void OnLateStep()
    {
        Object.LocalEuler = targetRotationOffset;
        base.OnLateStep();
    }
}
