namespace Figwick.Ui;

/// <summary>Marks a button that can't be used for the time being.</summary>
public sealed class QuickDisable : Component
{
    public InterfaceItem uiItem;
    /// <summary>The first one below it, if not set.</summary>
    public SpriteRenderer? sprite;

    protected override void OnCreated()
    {
        uiItem.Enabled = false;
        sprite ??= Object.GetComponentBelow<SpriteRenderer>();
        if (sprite) sprite.Color = sprite.Color.WithAlpha(0.5f);
    }
}
