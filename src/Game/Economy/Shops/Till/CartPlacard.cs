namespace Figwick.Economy;

/// <summary>The card on the cart's side. It tells the gesture that is of most use just now, and shows a dot for each rack.</summary>
public sealed class CartPlacard : Component
{
    const float DotSpacing = 11;

    public Label tip;
    /// <summary>Copied for each rack.</summary>
    public SceneObject dot;
    /// <summary>Lies on the dot of the rack in view.</summary>
    public SceneObject marker;

    string _tipKey = "";
    int _dots;

    static ShopController Shop => ShopController.instance!;

    static string TipKey
    {
        get
        {
            if (Shop.viewingFigure) return "SHOP_TIP_PUT_BACK";
            // What still lies in the cart behind the receipt has been paid.
            if (Shop.itemsInCartCount > 0 && ShopUI.instance is { coversShop: false }) return "SHOP_TIP_TAKE_OUT";
            // The first lesson has no button to tidy up with.
            bool maySayTidyUp = ShopUI.instance is { retryButton.ActiveInHierarchy: true };
            if (maySayTidyUp && Shop.allToyBoxes.Exists(static box => IsInView(box) && box.HasFallenOut)) return "SHOP_TIP_TIDY_UP";
            // While the first lesson lets nothing but the floor move, no flick would help.
            CoreGameTutorial? lesson = CoreGameTutorial.instance;
            bool onlyRacksMove = lesson?.PreventShopToyBoxInitialTouch() == true, areRacksHeld = lesson?.PreventShopShelfMovement() == true;
            if (Shop.totalRacks > 1 && (onlyRacksMove || Shop.CurrentRack == 0 && !areRacksHeld)) return "SHOP_TIP_RACKS";
            if (Shop.allToyBoxes.Exists(static box => IsInView(box) && box.BoxesBehind > 0)) return "SHOP_TIP_TOSS";
            return "SHOP_TIP_LOOK";
        }
    }

    protected override void OnStep()
    {
        // The shop is stocked after its start.
        for (; _dots < Shop.totalRacks; _dots++)
        {
            SceneObject copy = dot.Copy(dot.Parent);
            copy.LocalPosition = dot.LocalPosition with { X = DotX(_dots) };
            copy.SetActive(true);
        }
        marker.LocalPosition = marker.LocalPosition with { X = DotX(Math.Min(Shop.CurrentRack, Shop.totalRacks - 1)) };

        string key = TipKey;
        if (key != _tipKey)
        {
            _tipKey = key;
            tip.Text = Texts.Get(key);
        }
    }

    static bool IsInView(ShopToyBox box) => box.hangerRack == Shop.CurrentRack;

    static float DotX(int rack) => (rack - (Shop.totalRacks - 1) / 2f) * DotSpacing;
}
