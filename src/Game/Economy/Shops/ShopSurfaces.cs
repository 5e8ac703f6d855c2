/*
 * Holds the state that the shop's controller and its cart card read from a box and from the till:
 * where a box hangs, what condition it is in, and whether the till covers the shop.
 */
namespace Figwick.Economy;

public sealed partial class ShopToyBox
{
    public bool inCart, moving, viewing, underGlass, toyBoxInfront, blindBox, isGoldBox, forceIsNewFigure, isModChip, NeedsReveal;
    public int hangerRack, hangerSpot, itemCartNumber;
    public SceneObject boxGroup;
    public SceneObject? glassObject;
    public CharacterDefinition? charDef;

    public int Cost() => figureData.cost;
    public bool CanSelectBox() => !toyBoxInfront;
    public void ShowBack(bool shown) { }
    public void ShowBase(bool shown) { }
    public void HideAbilityInfoBox() { }
    public void HideStatInfoBox() { }
}

public sealed partial class ShopUI
{
    public Label changeText;
    /// <summary>
    /// While this is true, ShopController starts no press and ends a running one without a stroke.
    /// </summary>
    public bool coversShop;

    /// <summary>
    /// Searches anew at each access, and is null if none is found.
    /// </summary>
    public static ShopUI? instance => SceneObject.FindComponent<ShopUI>();

    public void DisplayMessage(string text, Color color) { }
    public void UpdateCostText(string cost) { }
    public void DisplayCheckOutButton() { }
    public void HideCheckOutButton() { }
    public void DisplayBuyButton() { }
    public void HideBuyButton() { }
    public void CheckOutTutorial() { }
}
