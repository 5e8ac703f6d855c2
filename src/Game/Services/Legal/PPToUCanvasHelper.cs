namespace Figwick.Services;

/// <summary>Stretches a legal page and its frame down to the bottom of the window, all of which is safe to draw on.</summary>
public sealed class PPToUCanvasHelper : Component
{
    public SlicedSprite frame;
    public PageView page;
    /// <summary>By how many units each of them is less high than the window.</summary>
    public float frameInset, pageInset;

    public void ApplySafeArea()
    {
        frame.Height = Screen.InterfaceHeight - frameInset;
        page.SetHeight(Screen.InterfaceHeight - pageInset);
    }

    protected override void OnEnabled()
    {
        Screen.Changed += ApplySafeArea;
        ApplySafeArea();
    }

    protected override void OnDisabled() => Screen.Changed -= ApplySafeArea;
}
