namespace Figwick.Collection;

/// <summary>Puts what a page shows onto the bar below it, or takes it off again. Words, arrow and colour tell which.</summary>
public sealed class EquipButton : Component
{
    const float ArrowScale = 0.9f;

    public InterfaceItem uiItem;
    public SlicedSprite backing;
    public SpriteRenderer equipArrowSprite;
    public Label equipText;

    public void Show(bool isEquipped)
    {
        equipText.Key = isEquipped ? "UNEQUIP" : "EQUIP";
        backing.SpriteName = isEquipped ? "button-red" : "button-green";
        equipArrowSprite.Object.LocalScale = new(ArrowScale, isEquipped ? -ArrowScale : ArrowScale, 1);
    }
}
