namespace Figwick.Collection;

/// <summary>The main camera of a scene that only shows models: it zooms faster and further than the tower's.</summary>
public sealed class MaxCamera : ZoomCamera
{
    public MaxCamera() => (minDistance, maxDistance, minFOV, maxFOV, zoomRate, zoomDampening) = (0.6f, 20, 50, 70, 40, 5);

    protected override SceneObject FindTarget() => new("Cam Target");
}
