namespace Figwick.Battle;

/// <summary>A place on the shelf, with an accessory or empty.</summary>
public sealed class AccessoryButton : Component
{
    public event Action<AccessoryButton>? Clicked;
    public event Action<AccessoryButton>? LongPressed;

    public LongPressItem uiItem;
    public SpriteRenderer accessorySprite;
    public SpriteRenderer bgSprite;

    public AccessoryItemDefinition? accessoryItemDefinition { get; private set; }
    public bool isEnabled => uiItem.Enabled;

    /// <param name="uid">Any that names no accessory leaves it empty.</param>
    public void Init(int uid)
    {
        accessoryItemDefinition = GameManager.instance.itemDatabase.GetItem(uid) as AccessoryItemDefinition;
        accessorySprite.SpriteName = accessoryItemDefinition?.iconSprite ?? "";
        EnableButton();
    }

    public void EnableButton() => Switch(true);
    public void DisableButton() => Switch(false);

    protected override void OnCreated()
    {
        uiItem.Tapped += () => Clicked?.Invoke(this);
        uiItem.LongPressed += () => LongPressed?.Invoke(this);
    }

    void Switch(bool on)
    {
        uiItem.Enabled = on;
        accessorySprite.Color = bgSprite.Color = VYGColors.OfControl(on && accessoryItemDefinition is not null);
    }
}
