using System.Diagnostics.CodeAnalysis;

namespace Figwick.Spare;

/// <summary>Marks a button that can't be used for the time being.</summary>
public sealed class QuickDisable : Component
{
    // Those beside it, if not set.
    [AllowNull] public InterfaceItem uiItem;
    public SpriteRenderer? sprite;

    protected override void OnCreated()
    {
        uiItem ??= GetComponent<InterfaceItem>()!;
        uiItem.Enabled = false;
        sprite ??= Object.GetComponentBelow<SpriteRenderer>();
        if (sprite) sprite.Color = sprite.Color.WithAlpha(0.5f);
    }
}
