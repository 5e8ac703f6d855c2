namespace Figwick.Tutorial;

// What the shop asks before it lets the player do something, and what it reports. No lesson takes place in a shop yet, so every gate
// is open. Figures go by their kinds' characterName.
public sealed partial class CoreGameTutorial
{
    public bool PreventShopShelfMovement() => false;
    public bool PreventShopToyBoxInitialTouch() => false;
    public bool PreventShopToyBoxTouch() => false;
    public bool PreventShopToyBoxTouchOn(string characterName) => false;
    public bool PreventShopToyBoxMovement() => false;
    public bool PreventShopToyBoxToss() => false;
    public bool PreventToyBoxTossed(string characterName) => false;
    public bool PreventShopToyBoxMoveBackToHanger() => false;
    public bool PreventShopToyBoxMoveToCart() => false;
    public bool preventBuyButtonDisplay() => false;

    /// <summary>Whether the lesson has the tapped box bought and revealed at once.</summary>
    public bool CheckToyBoxTouched(string characterName) => false;
    /// <summary>Whether the lesson takes over after this reveal, in place of the checkout.</summary>
    public bool CheckRevealButtonNext() => false;

    public void CheckToyBoxTossed(string characterName) { }
    /// <summary>A box has fallen out of the shop.</summary>
    public void NotifyHideToyBox(CharacterDefinition? charDef) { }
    public void CheckOutButtonPressed() { }
}
