/*
 * Keeps a door's look in step with whether it can be pressed.
 */
namespace Figwick.Collection;

/// <summary>One of the tower's four doors.</summary>
public sealed class TowerMainMenuButton : Component
{
    public InterfaceItem uiItem;
    public SpriteRenderer backingSprite, iconSprite;
    public Label textMesh;

    public void SetButtonEnabled(bool enabled)
    {
        uiItem.Enabled = enabled;
        textMesh.Color = iconSprite.Color = backingSprite.Color = VYGColors.OfControl(enabled);
    }

    /// <summary>
    /// The item may have been switched off beforehand, so its own state sets the first colours.
    /// </summary>
    protected override void OnCreated() => SetButtonEnabled(uiItem.Enabled);
}
