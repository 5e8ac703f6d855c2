/*
 * Draws one colour of a figure from the slot it is given and from what Player.instance says about
 * it at that moment. Init or InitAsNoColorButton has to come first: they store the slot that id,
 * IsRare and IsWorn read, then run SetHighlightActive and SetPurchased. RepaintController calls
 * those two again by themselves when another colour is chosen or the purchases change, so they
 * leave the swatch and the collider alone.
 */
namespace Figwick.Figures;

/// <summary>
/// One colour of a figure to choose: with its price at the painter's, and on the figure's page only if it is the player's.
/// </summary>
public sealed class RepaintColorButton : Component
{
    /// <summary>The choice of the kind's own colours.</summary>
    public const int NoColor = -1;

    const string Normal = "menu_shop_repaint_choosecolor_normal", Rare = "menu_shop_repaint_choosecolor_rare";
    const string Hidden = "menu_shop_repaint_notunlocked", HiddenRare = "menu_shop_repaint_notunlocked_gold";

    static readonly Color _dimBackground = new(0.32f, 0.32f, 0.32f), _dimSwatch = new(0.5f, 0.5f, 0.5f);

    public InterfaceItem uiItem;
    public Collider collider2D;
    public SpriteRenderer backgroundSprite;
    public SpriteRenderer colorWheelSprite;
    public SpriteRenderer highlightSprite;
    // A button may do without any of these.
    public SpriteRenderer? checkmarkSprite;
    public SpriteRenderer? coinSprite;
    public Label? coinTextMesh;
    public Renderer? lockRenderer;
    public Renderer? equipIconRenderer;
    public SceneObject? newTag;
    public Color rareTextColor = Color.White;
    public string checkSpriteName = "", checkSpriteRareName = "";

    public RepaintColorSlot? currentColorSlot { get; private set; }
    public Character? currentCharacter { get; private set; }

    public int id => currentColorSlot?.id ?? NoColor;
    /// <summary>
    /// The highlight has no flag of its own: the sprite's colour is the state, and anything but
    /// white counts as not highlighted.
    /// </summary>
    public bool isHighlighted => highlightSprite.Color == Color.White;

    bool IsRare => currentColorSlot is { rare: true };
    bool IsFree => Player.instance.HasFreeRepaint(id);
    /// <summary>The player has come across it, on whatever figure.</summary>
    bool IsKnown => Player.instance.HasAcquiredRepaintSlot(id);
    /// <summary>
    /// The slot is tested first, because a button without a colour may have no character to ask
    /// about.
    /// </summary>
    bool IsWorn => currentColorSlot is not null && Player.instance.GetRepaintColorPreferenceForCharacterUID(currentCharacter!.uid) == id;

    public void Init(RepaintColorSlot slot, Character character, bool isCharacterView)
    {
        currentColorSlot = slot;
        currentCharacter = character;
        bool isBought = Player.instance.HasPurchasedRepaintColor(character, id);
        // At the painter's a colour can be tapped whether bought or not; on the figure's page it
        // has to be bought or free.
        bool isOpen = !isCharacterView || isBought || IsFree;
        colorWheelSprite.SpriteName = slot.colorSprite;
        if (isOpen) ShowSwatch(IsRare ? Rare : Normal, Color.White, Color.White);
        else if (IsKnown) ShowSwatch(IsRare ? Rare : Normal, _dimBackground, _dimSwatch);
        else ShowSwatch(IsRare ? HiddenRare : Hidden, Color.White, Color.Clear);
        collider2D.Enabled = isOpen;
        coinTextMesh?.Text = $"{slot.cost}";
        SetHighlightActive(IsWorn);
        SetPurchased(isBought);
    }

    /// <summary>Whoever knows the figure says whether it is highlighted.</summary>
    public void InitAsNoColorButton()
    {
        // Without a slot, id falls back to NoColor, which SetPurchased takes as not for sale, so
        // neither price nor lock appears.
        currentColorSlot = null;
        backgroundSprite.SpriteName = Normal;
        colorWheelSprite.SpriteName = "view/menu_shop_repaint_color_nocolor";
        SetHighlightActive(false);
        SetPurchased(false);
    }

    public void SetPurchased(bool purchased)
    {
        // A rare colour that is neither bought, free nor known is for sale but locked: the lock
        // shows, and coin and price hide. Once it is known, isLocked is false and the price
        // appears in rareTextColor.
        bool isForSale = !purchased && !IsFree && id != NoColor, isLocked = isForSale && IsRare && !IsKnown;
        checkmarkSprite?.SpriteName = IsRare ? checkSpriteRareName : checkSpriteName;
        checkmarkSprite?.Color = ShownIf(purchased);
        equipIconRenderer?.Enabled = IsWorn;
        lockRenderer?.Enabled = isLocked;
        newTag?.SetActive(IsFree && !purchased);
        coinSprite?.Color = ShownIf(isForSale && !isLocked);
        coinTextMesh?.Color = isForSale && !isLocked && IsRare ? rareTextColor : ShownIf(isForSale && !isLocked);
    }

    public void SetHighlightActive(bool highlightOn) => highlightSprite.Color = ShownIf(highlightOn);

    void ShowSwatch(string background, Color backgroundColor, Color swatchColor)
    {
        backgroundSprite.SpriteName = background;
        backgroundSprite.Color = backgroundColor;
        colorWheelSprite.Color = swatchColor;
    }

    static Color ShownIf(bool isShown) => isShown ? Color.White : Color.Clear;
}
