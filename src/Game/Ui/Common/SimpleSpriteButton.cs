namespace Figwick.Ui;

/// <summary>
/// A button that is nothing but a sprite. While it is disabled it has another colour or, if that is transparent, isn't shown.
/// </summary>
public sealed class SimpleSpriteButton : Component
{
    public SpriteRenderer sprite;
    public Collider collider2D;
    public Color colorEnabled = Color.White;
    public Color colorDisabled = new(0.5f, 0.5f, 0.5f);

    [NotContent]
    public bool isEnabled
    {
        get;
        set
        {
            field = value;
            Color color = value ? colorEnabled : colorDisabled;
            sprite.Visible = value || color.A > 0;
            if (sprite.Visible) sprite.Color = color;
            collider2D.Enabled = value;
        }
    } = true;
}
