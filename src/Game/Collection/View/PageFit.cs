namespace Figwick.Collection;

/// <summary>
/// Shrinks a page that is laid out as one picture for 9:16, until it fits between the tower's buttons and its bar. On the viewer's
/// camera it zooms alike, so that the toy keeps its place on the page in every window. A bubble that must leave the page behind it
/// in sight shrinks by it too.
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
