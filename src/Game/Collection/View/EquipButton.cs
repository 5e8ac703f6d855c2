namespace Figwick.Collection;

/// <summary>Puts what a page shows onto the bar below it, or takes it off again. Words and arrow tell which.</summary>
public sealed class EquipButton : Component
{
    const float ArrowScale = 0.9f;

    public InterfaceItem uiItem;
    public SpriteRenderer equipArrowSprite;
    public Label equipText;

    public void Show(bool isEquipped)
    {
        equipText.Key = isEquipped ? "UNEQUIP" : "EQUIP";
        equipArrowSprite.Object.LocalScale = new(ArrowScale, isEquipped ? -ArrowScale : ArrowScale, 1);
    }
}
