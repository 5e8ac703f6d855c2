namespace Figwick.City;

/// <summary>How a landmark's icon behaves at one of the camera's two levels.</summary>
public sealed class LandmarkSettings
{
    public bool visible = true;
    /// <summary>It waits at the edge of the screen while its landmark is beyond it.</summary>
    public bool snapToEdge = true;
    /// <summary>At the edge it points to its landmark.</summary>
    public bool showTail;
    public bool hideWhenInView;
    /// <summary>Hides the icon while its landmark is out of view, and so far away that the icon would be at its smallest.</summary>
    public bool hideAtMinScale = true;
    /// <summary>The scale that it loses for each unit between its landmark and the middle of the view.</summary>
    public float scaleFactor = 0.17f;
    public float minScale = 0.4f;
    public float maxScale = 1;
}
