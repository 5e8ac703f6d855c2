namespace Figwick.Spare;

/// <summary>Tints the whole picture of its camera on screens with a notch.</summary>
public sealed class NotchOverlayEffect : Component
{
    /// <summary>Covers the view.</summary>
    public SpriteRenderer overlay;
    public Color color = Color.White.WithAlpha(0.25f);

    protected override void OnStep()
    {
        overlay.Visible = (Screen.Width, Screen.Height) is (281, 609) or (1125, 2436) or (828, 1792);
        overlay.Color = color;
    }
}
