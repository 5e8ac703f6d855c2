namespace Figwick.Battle;

/// <summary>The card of an accessory in the tower's grid.</summary>
public sealed class AccessorySelectPortrait : GridPortrait
{
    public AccessoryItemDefinition? accessoryItemDefinition { get; private set; }

    public void Init(AccessoryItemDefinition accessory)
    {
        accessoryItemDefinition = accessory;
        portraitSprite.SpriteName = accessory.iconSprite;
    }
}
