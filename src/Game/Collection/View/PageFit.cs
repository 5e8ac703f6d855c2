namespace Figwick.Collection;

/// <summary>
/// Shrinks a page that is laid out as one picture for 9:16, until it fits between the tower's buttons and its bar. On the viewer's
/// camera it zooms alike, so that the toy keeps its place on the page in every window. A bubble that must leave the page behind it
/// in sight shrinks by it too.
/// </summary>
public sealed class PageFit : Component
{
    const float LaidOutHeight = 568, TakenByHub = 130;

    static float Scale => Math.Min(1, (Screen.InterfaceHeight - TakenByHub) / (LaidOutHeight - TakenByHub));

    protected override void OnEnabled()
    {
        Screen.Changed += Fit;
        Fit();
    }

    protected override void OnDisabled() => Screen.Changed -= Fit;

    void Fit()
    {
        if (GetComponent<Camera>() is { } camera) camera.Zoom = Scale * LaidOutHeight / Screen.InterfaceHeight;
        else Object.LocalScale = new(Scale, Scale, 1);
    }
}
