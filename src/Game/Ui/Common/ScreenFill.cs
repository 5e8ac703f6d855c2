namespace Figwick.Ui;

/// <summary>Lights up the whole screen for a moment.</summary>
public sealed class ScreenFill : Component
{
    static readonly Living<ScreenFill> _instance = new();

    public SpriteRenderer fillSprite;

    public static ScreenFill? instance => _instance.Value;

    /// <param name="duration">Seconds until it has faded.</param>
    public void Flash(Color color, float duration)
    {
        Tween.Kill(fillSprite);
        fillSprite.Color = color;
        fillSprite.Visible = true;
        fillSprite.FadeTo(0, duration).OnDone(() => fillSprite.Visible = false);
    }

    protected override void OnCreated()
    {
        _instance.Value = this;
        fillSprite.Visible = false;
    }
}
