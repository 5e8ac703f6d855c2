/*
 * Shows the icon of one accessory, or only the background when the place is empty. Init and
 * SetGrayedOut don't affect each other, so a place stays grayed out when its accessory changes.
 */
namespace Figwick.Battle;

/// <summary>A place on the bar of equipped accessories.</summary>
public sealed class AccessorySlot : Component
{
    public SpriteRenderer sprite;
    public SpriteRenderer backgroundSprite;
    public InterfaceItem uiItem;

    public AccessoryItemDefinition? accessoryItemDefinition { get; private set; }

    /// <summary>None clears the place.</summary>
    public void Init(AccessoryItemDefinition? accessory)
    {
        accessoryItemDefinition = accessory;
        sprite.Object.SetActive(accessory is not null);
        // An emptied place keeps the old sprite name behind its inactive object.
        if (accessory is not null) sprite.SpriteName = accessory.iconSprite;
    }

    public void SetGrayedOut(bool grayedOut)
    {
        uiItem.Enabled = !grayedOut;
        sprite.Color = backgroundSprite.Color = VYGColors.OfControl(!grayedOut);
    }
}
