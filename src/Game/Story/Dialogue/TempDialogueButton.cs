/*
 * Dresses a menu button according to the kind of offer it carries. Init stores the offer and the
 * city, then Refresh takes sprite, label and outline from LookOf and hides the extras. Paint
 * colours the result by isEnabled, and runs again whenever that changes. Call ShowSkull after
 * Init, since Refresh hides the skull.
 */
namespace Figwick.Story;

/// <summary>A button of the action menu. What it offers decides how it looks.</summary>
public sealed class TempDialogueButton : Component
{
    /// <summary>For a custom button that names no picture.</summary>
    const string PlainSprite = "VYG_gui_button_ask";

    static readonly Color _grey = new(0.6f, 0.6f, 0.6f);

    public InterfaceItem uiItem;
    public SpriteRenderer backSprite, missionStarSprite, skullSprite;
    public Label textMesh, levelText;

    /// <summary>
    /// Null until Init, which Paint allows for.
    /// </summary>
    public ConvoButtonConfig? config { get; private set; }
    /// <summary>A travel button's destination; Any for the one that asks where to.</summary>
    public CityName cityName { get; private set; } = CityName.Any;

    /// <summary>
    /// The initial true goes straight to the backing field, so neither uiItem nor Paint is touched
    /// until somebody sets the property.
    /// </summary>
    [NotContent]
    public bool isEnabled
    {
        get;
        set
        {
            field = uiItem.Enabled = value;
            Paint();
        }
    } = true;

    public void Init(ConvoButtonConfig config, CityName cityName)
    {
        this.config = config;
        // Must be set before Refresh, because the look of a travel button depends on it.
        this.cityName = cityName;
        Refresh();
    }

    public void Enable() => isEnabled = true;
    public void Disable() => isEnabled = false;

    public void ShowSkull(int level)
    {
        skullSprite.Object.SetActive(true);
        levelText.Text = $"{Texts.Get("LVL")} <size=15>{level}</size>";
    }

    void Refresh()
    {
        Look look = LookOf(config!);
        missionStarSprite.Object.SetActive(false);
        skullSprite.Object.SetActive(false);
        backSprite.SpriteName = look.Sprite;
        textMesh.Text = look.Label;
        Paint();
    }

    void Paint()
    {
        Color tint = isEnabled ? Color.White : _grey;
        // White leaves the pictures in their own colours; grey darkens them all alike.
        backSprite.Color = missionStarSprite.Color = skullSprite.Color = textMesh.Color = levelText.Color = tint;
        // A button can be enabled or disabled before Init; the outline then follows with Refresh.
        if (config is null) return;
        Color outline = LookOf(config).Outline;
        // A disabled chat button goes from 81, 17, 108 to about half of each. A custom outline
        // keeps its colour.
        if (!isEnabled && config.type != ConvoButtonType.Custom) outline *= new Color(0.5f, 0.5f, 0.5f);
        textMesh.OwnStyle.OutlineColor = outline.WithAlpha(1);
    }

    /// <summary>
    /// The travel case for Any has to precede the general one, which builds the sprite name from
    /// the city in lower case and shows the price as its label.
    /// </summary>
    Look LookOf(ConvoButtonConfig offer) => offer.type switch
    {
        ConvoButtonType.Chat => new("VYG_gui_button_chat", Texts.Get("CHAT"), Rgb(81, 17, 108)),
        ConvoButtonType.Battle => new("VYG_gui_button_battle", Texts.Get("BATTLE"), Rgb(175, 75, 124)),
        ConvoButtonType.Shop => new("VYG_gui_button_shop_gumlo", Texts.Get("SHOP"), Rgb(83, 92, 59)),
        ConvoButtonType.Travel when cityName == CityName.Any => new("VYG_gui_button_travel", Texts.Get("TRAVEL"), Rgb(27, 27, 27)),
        ConvoButtonType.Travel => new(
            $"PV2_gui_button_velocaro_{cityName.ToString().ToLowerInvariant()}",
            $"{GameManager.instance.gameSettings.velocaroTravelCost}{CurrencyGUI.IconOf(CurrencyType.Coins)}", Rgb(27, 27, 27)),
        ConvoButtonType.Buy => new("VYG_gui_button_buyicecream", "", Color.Black),
        ConvoButtonType.Tournament => new("VYG_gui_button_tourney", "", Color.Black),
        ConvoButtonType.Repaint => new("VYG_gui_button_repaintshop", Texts.Get("REPAINTS"), Rgb(27, 27, 27)),
        ConvoButtonType.MVK => new("PV2_gui_button_chat_MVK", Texts.Get("VERSUS_HALL"), Rgb(27, 27, 27)),
        ConvoButtonType.FlashSale => new("button_flashsale", Texts.Get("FLASHSALE"), Rgb(120, 40, 27)),
        _ => new(
            offer.customBackingSprite == "" ? PlainSprite : offer.customBackingSprite,
            offer.customLabel.Translate(), offer.customLabelOutlineColor),
    };

    /// <summary>
    /// Dividing by a float keeps the fraction: 81 becomes about 0.32, where whole numbers would
    /// give 0.
    /// </summary>
    static Color Rgb(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);

    readonly record struct Look(string Sprite, string Label, Color Outline);
}
