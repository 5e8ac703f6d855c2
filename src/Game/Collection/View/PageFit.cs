namespace Figwick.Collection;

/// <summary>
/// Shrinks a page that is laid out as one picture for 9:16, until it fits between the tower's buttons and its bar. On the camera that shows
/// the toy it zooms out as much, so that the toy keeps its place on the page. On a bubble it sees to it that the shrunken page behind stays
/// in sight.
/// </summary>
public sealed class PageFit : Component
{
    /// <summary>
    /// The height of the lowest window in which the page has its full size, and what the bars take of every window's height.
    /// </summary>
    public float laidOutHeight = 568, takenHeight = 130;

    float Scale => Math.Min(1, (Screen.InterfaceHeight - takenHeight) / (laidOutHeight - takenHeight));

    protected override void OnEnabled()
    {
        Screen.Changed += Fit;
        Fit();
    }

    protected override void OnDisabled() => Screen.Changed -= Fit;

    void Fit()
    {
        if (GetComponent<Camera>() is { } camera) camera.Zoom = Scale * laidOutHeight / Screen.InterfaceHeight;
        else Object.LocalScale = new(Scale, Scale, 1);
    }
}
