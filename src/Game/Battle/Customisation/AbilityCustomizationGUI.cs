namespace Figwick.Battle;

/// <summary>
/// Where the player buys a figure a new order of its abilities: the later one stands on the bar, the stronger it is. The upper row is
/// the order of today; the lower one is filled by dragging, and nothing changes until that is paid for.
/// </summary>
public sealed partial class AbilityCustomizationGUI : Component
{
    const string InfoBoxPath = "Prefabs/GUI/AbilityCustomization/AbilityInfoBox_AbilityCustomization";

    /// <summary>One for each of a figure's places on the bar, from the earliest on; and as many slots.</summary>
    public List<AbilityCustomizationAbilityButton> abilityButtons = [];
    public List<AbilityCustomizationDropSlot> dropSlots = [];
    /// <summary>Makes the tiles that are dragged and lie in slots.</summary>
    public SceneObject tilePrefab;
    public SimpleTextButton buyButton, factoryResetButton;
    public InterfaceItem closeButton, tintButton;
    public SpriteRenderer closeButtonSprite;
    public Label nameText;
    public bool closeOnTintClick;

    public Character? character { get; private set; }
    public AbilityInfoBox? infoBox { get; private set; }

    static int Price => GameManager.instance.gameSettings.abilityCustomizationCost;

    List<AbilitySlot> OrderedSlots => character!.characterDefinition.orderedSlots;
    List<AbilityData> NewOrder => [.. dropSlots.Select(slot => slot.button?.abilityData).OfType<AbilityData>()];

    bool CanBuy => character is not null && dropSlots.TrueForAll(slot => slot.isLocked || slot.button != null)
        && !NewOrder.SequenceEqual(character.abilities) && Player.instance.currency >= Price;

    public void SetCharacter(Character? figure)
    {
        character?.Updated -= Refresh;
        character = figure;
        character?.Updated += Refresh;
        Refresh();
    }

    public void SetCloseButtonInteractive(bool interactive)
    {
        closeButton.Enabled = interactive;
        closeButtonSprite.Color = VYGColors.OfControl(interactive);
    }

    public void SetFactoryResetInteractive(bool interactive) => factoryResetButton.SetEnabled(interactive);

    public void Close()
    {
        Object.SetActive(false);
        SetCharacter(null);
    }

    protected override void OnCreated()
    {
        foreach (AbilityCustomizationAbilityButton tile in abilityButtons) Listen(tile);
        buyButton.textMesh.Text = $"{Price}<sprite name=\"icon_currency_coin\" tint=1>";
        buyButton.uiItem.Clicked += _ => Buy();
        factoryResetButton.uiItem.Clicked += _ => FactoryReset();
        closeButton.Clicked += _ => Close();
        tintButton.Clicked += _ =>
        {
            if (closeOnTintClick) Close();
        };
    }

    protected override void OnEnabled()
    {
        RefreshButtons();
        CurrencyGUI? coins = VorlanTowerController.instance?.currencyGUI;
        if (!coins) return;
        coins.showBacking = false;
        coins.Show();
    }

    protected override void OnStep() => WatchPointer();

    protected override void OnDisabled()
    {
        HideInfoBox();
        AbandonDrag();
        EmptySlots();
        CurrencyGUI? coins = VorlanTowerController.instance?.currencyGUI;
        if (!coins) return;
        coins.showBacking = true;
        coins.Hide();
    }

    protected override void OnDestroyed() => character?.Updated -= Refresh;

    void Refresh()
    {
        for (int i = 0; i < abilityButtons.Count; i++)
        {
            AbilityData? ability = character?.AbilityOnBar(i);
            abilityButtons[i].Init(character, ability, ability is null ? 0 : OrderedSlots[i].position);
            dropSlots[i].isLocked = ability is null;
        }
        if (character?.characterDefinition is not { } kind) return;
        nameText.Text = $"{kind.displayName} <sprite name=\"{kind.characterClass.iconSprite}\">";
    }

    /// <summary>An ability is in one place at a time: while it is dragged or lies in a slot, its tile of the upper row is grey.</summary>
    void RefreshButtons()
    {
        List<AbilityData> taken = _dragged == null ? NewOrder : [.. NewOrder, _dragged.abilityData!];
        foreach (AbilityCustomizationAbilityButton tile in abilityButtons) tile.SetEnabled(!taken.Contains(tile.abilityData!));
        buyButton.SetEnabled(CanBuy);
    }

    void Buy()
    {
        if (!CanBuy) return;
        Player.instance.RemoveCurrency(Price);
        character!.SetNewAbilityOrder(NewOrder);
        EmptySlots();
        WXAudioManager.PlaySound("Audio/SFX/sfx_modchipscreen_install");
        AchievementsDatabase.UnlockAchievementId("PV2_PIMBLETINKERING", 1, 0);
    }

    /// <summary>Lays out the kind's own order, which costs as much as any other.</summary>
    void FactoryReset()
    {
        EmptySlots();
        for (int i = 0; i < OrderedSlots.Count; i++)
            if (abilityButtons.Find(tile => tile.abilityData?.uid == OrderedSlots[i].abilityId) is { } own) Lay(CopyOf(own), dropSlots[i]);
        RefreshButtons();
    }

    AbilityCustomizationAbilityButton CopyOf(AbilityCustomizationAbilityButton own)
    {
        var copy = tilePrefab.Copy(dropSlots[0].Object.Parent).GetComponent<AbilityCustomizationAbilityButton>()!;
        copy.Object.Position = own.Object.Position;
        copy.overrideNumberColors = true;
        copy.Init(character, own.abilityData, own.position);
        Listen(copy);
        return copy;
    }

    void Lay(AbilityCustomizationAbilityButton tile, AbilityCustomizationDropSlot slot)
    {
        Assign(tile, slot);
        tile.Object.LocalPosition = slot.TilePlace;
        slot.isHighlighted = true;
    }

    void Assign(AbilityCustomizationAbilityButton tile, AbilityCustomizationDropSlot slot)
    {
        tile.StandFor(OrderedSlots[dropSlots.IndexOf(slot)].position);
        slot.SetButton(tile);
    }

    static void Empty(AbilityCustomizationDropSlot slot)
    {
        slot.button?.Object.Destroy();
        slot.SetButton(null);
    }

    void EmptySlots()
    {
        dropSlots.ForEach(Empty);
        RefreshButtons();
    }

    void ToggleInfoBox(AbilityCustomizationAbilityButton tile)
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tooltips");
        bool isNews = tile.abilityData != infoBox?.abilityData;
        HideInfoBox();
        if (!isNews) return;
        infoBox = ObjectPool.GetObjectFromResourceBelow(InfoBoxPath, tile.Object.Parent!, tile.Object.LocalPosition)!
            .GetComponent<AbilityInfoBox>()!;
        infoBox.Init(tile.abilityData, character);
    }

    void HideInfoBox()
    {
        if (!infoBox) return;
        infoBox.Init(null, null);
        ObjectPool.PoolObject(infoBox.Object, instant: true);
        infoBox = null;
    }
}
