namespace Figwick.Economy;

// What may go into the cart, what lies in it, and which of that is to be revealed.
public sealed partial class ShopController
{
    public const int maxItemsInCart = 5;

    const float RemarkChance = 0.5f;
    static readonly Color _refusalColor = new(1, 0.16f, 0.16f);

    readonly bool[] _cartSpotHasItem = new bool[maxItemsInCart];

    /// <summary>A free figure counts as being in the cart, but takes none of its places.</summary>
    public int itemsInCartCount => _cartSpotHasItem.Count(static isTaken => isTaken);
    /// <summary>What the player can pay with here.</summary>
    public int totalCurrency => isBlinkbuyShop ? Player.instance.currencyTickets : Player.instance.currency;

    /// <summary>In the order in which they were stocked.</summary>
    public List<ShopToyBox> FiguresInCart() => [.. allFigures.Select(box => box.GetComponent<ShopToyBox>()!).Where(box => box.inCart)];

    public int TotalInCart() => FiguresInCart().Sum(box => box.Cost());

    /// <summary>Shows what would be left after the checkout.</summary>
    public void ShowChange() => Till.changeText.Text = $"{totalCurrency - TotalInCart()}";

    /// <summary>Whether the box may go into the cart. If it may not, the player is told why.</summary>
    public bool CanMoveToCart(ShopToyBox box)
    {
        if (box.Cost() > Math.Max(0, totalCurrency - TotalInCart()))
        {
            Till.DisplayMessage(Texts.Get(isBlinkbuyShop ? "NOTENOUGHTICKETS" : "NOTENOUGHCHANGE"), _refusalColor);
            WXAudioManager.PlaySound("Audio/SFX/sfx_modchipscreen_warning");
            if (_view == View.GlassCase) LeaveInCase(box);
            return false;
        }
        if (itemsInCartCount < maxItemsInCart) return true;
        Till.DisplayMessage(Texts.Get("FULLCART"), Color.White);
        return false;
    }

    /// <summary>Puts the box that is being looked at into the cart, if it may go there.</summary>
    public void CartArrowPressed()
    {
        ShopToyBox? box = currentBox;
        if (!viewingFigure || !MayPutInCart || !box) return;
        // From the first reveal to the receipt the cart still holds what is being paid, and nothing may join that.
        if (Till.coversShop || !CanMoveToCart(box)) return;
        PutInCart(box);
        MoveItemToCart(box, revealScreen: false);
        ShowChange();
        Till.DisplayCheckOutButton();
        WXAudioManager.PlaySound("Audio/SFX/sfx_shop_figuretocart");
        if (Random.Value < RemarkChance) CityCharacter.Lines?.storeAddCartClipSet.SayRandom();
    }

    public void ClearItemsPurchased()
    {
        foreach (ShopToyBox box in FiguresInCart())
        {
            box.inCart = false;
            box.Object.SetActive(false);
        }
        Array.Clear(_cartSpotHasItem);
        ShowChange();
    }

    /// <summary>Revealed boxes stay in the cart, but hidden.</summary>
    public ShopToyBox? NextFigureToReveal() => FiguresInCart().Find(box => box.Object.ActiveInHierarchy && box.NeedsReveal);

    /// <summary>
    /// Puts the news flash's gift into the cart. If the flash has none, it is any box of the shop; none in an empty shop.
    /// </summary>
    public ShopToyBox? GetFreeFigureToReveal()
    {
        ShopFigure? gift = GameManager.instance.communicatorDatabase.GetNewsFlash(newsFlashUID)?.shopFigure;
        freeFigureToReveal = false;
        newsFlashUID = -1;
        ShopToyBox? box = gift is null ? allFigures.GetRandomItem()?.GetComponent<ShopToyBox>() : Wrap(gift.Clone());
        if (box == null) return null;
        box.rigidbody.IsKinematic = true;
        box.inCart = true;
        return box;
    }

    ShopToyBox Wrap(ShopFigure gift)
    {
        if (gift.blindBox && gift.blindBoxShopFigures.GetRandomItem() is { } drawn)
        {
            gift.characterUID = drawn.characterUID;
            gift.level = drawn.level;
        }
        ShopToyBox box = figureBoxPrefab.Copy(racksGroup).GetComponent<ShopToyBox>()!;
        box.figureData = gift;
        box.blindBox = gift.blindBox;
        box.isGoldBox = gift.goldBox;
        box.hanging = false;
        box.charDef = GameManager.instance.characterDatabase.GetCharacter(gift.characterUID);
        // Behind the camera: it is first seen in the reveal.
        box.Object.Position = Cart.camera.Object.Position - Vector3.UnitZ;
        allFigures.Add(box.Object);
        return box;
    }

    void BuyForLesson(ShopToyBox box)
    {
        box.forceIsNewFigure = true;
        PutInCart(box);
        MoveItemToCart(box, revealScreen: true);
        Till.HideCheckOutButton();
        Till.CheckOutTutorial();
    }

    // The box counts as in the cart already, though its glass case may have to open first: a second click finds nothing to buy.
    void PutInCart(ShopToyBox box)
    {
        box.rigidbody.IsKinematic = true;
        box.inCart = true;
        box.itemCartNumber = GetAvailableItemCartSpot();
        _cartSpotHasItem[box.itemCartNumber] = true;
    }

    /// <summary>Only a lesson can put a box into a full cart; that one shares the first place.</summary>
    int GetAvailableItemCartSpot() => Math.Max(0, Array.IndexOf(_cartSpotHasItem, false));

    void TakeOutOfCart(ShopToyBox box)
    {
        box.inCart = false;
        _cartSpotHasItem[box.itemCartNumber] = false;
        ShowChange();
        if (itemsInCartCount == 0) Till.HideCheckOutButton();
    }
}
