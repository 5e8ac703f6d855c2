namespace Figwick.Spare;

/// <summary>The main camera of a scene that only shows models: it zooms faster and further than the tower's.</summary>
public sealed class MaxCamera : ZoomCamera
{
    public MaxCamera()
    {
        minDistance = 0.6f;
        maxDistance = 20;
        minFOV = 50;
        maxFOV = 70;
        zoomRate = 40;
        zoomDampening = 5;
    }

    protected override SceneObject FindTarget() => new("Cam Target");
}
