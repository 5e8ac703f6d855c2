namespace Figwick.Economy;

/// <summary>
/// A boxed toy of a shop, or the one that a reveal shows. Whoever makes it says what is in it (<see cref="figureData"/>) and where it
/// belongs; at its start it dresses itself and gets onto its hook.
/// </summary>
public sealed partial class ShopToyBox : Component
{
    /// <summary>A box that was tossed away is switched off when it has fallen this low.</summary>
    const float LostBelow = -20;

    public ToyType toyType;
    /// <summary>It stands on a reveal screen, which dresses it.</summary>
    public bool isRevealBox;
    /// <summary>All that is seen of it.</summary>
    public SceneObject boxGroup;

    [NotContent] public ShopFigure figureData { get; set; } = new();
    [NotContent] public int hangerRack { get; set; }
    [NotContent] public int hangerNumber { get; set; }
    [NotContent] public int hangerSpot { get; set; }
    [NotContent] public bool underGlass { get; set; }
    [NotContent] public SceneObject? glassObject { get; set; }
    /// <summary>It holds the figure <see cref="ShopFigure.overrideNewUID"/>, at that one's price.</summary>
    [NotContent] public bool didOverrideFigure { get; set; }
    [NotContent] public bool blindBox { get; set; }
    [NotContent] public bool isGoldBox { get; set; }
    [NotContent] public int blindBoxCost { get; set; } = 100;

    [NotContent] public bool inCart { get; set; }
    [NotContent] public int itemCartNumber { get; set; }
    /// <summary>On its way back to its place.</summary>
    [NotContent] public bool moving { get; set; }
    /// <summary>It gets a reveal, whatever the player owns.</summary>
    [NotContent] public bool forceIsNewFigure { get; set; }

    public bool alreadyRevealed { get; private set; }
    /// <summary>It was a blind box until its reveal, and still costs what that did.</summary>
    public bool previouslyBlindBox { get; private set; }

    /// <summary>Held up before the player.</summary>
    public bool viewing => ShopController.instance?.heldBox == this;
    public bool isModChip => toyType == ToyType.ModChip;
    public string spotKey => ShopFigure.SpotKey(hangerRack, hangerNumber, hangerSpot);

    /// <summary>Checkout shows it before the receipt.</summary>
    public bool NeedsReveal => Object.IsActive && (IsNewFigure() || blindBox || FindOrder() is { isForUnopened: true });

    /// <summary>In tickets in the flash sale's shop, else in coins.</summary>
    public int Cost()
    {
        bool inTickets = ShopController.isBlinkbuyShop;
        if (toyType == ToyType.Accessory) return accessoryItemDefinition?.cost ?? 0;
        if (isModChip) return (inTickets ? modChip?.ticketCost : modChip?.cost) ?? 0;
        if (inTickets) return figureData.ticketCost;

        int price = figureData.cost;
        if (figureData.overrideFigure && didOverrideFigure) price = figureData.overrideNewCost;
        if (blindBox || previouslyBlindBox) price = blindBoxCost;
        return Math.Max(0, price * (100 - Discount) / 100);
    }

    /// <summary>Whether the player has never had what is in it; for a chip, whether they have none now.</summary>
    public bool IsNewFigure() => forceIsNewFigure || toyType switch
    {
        ToyType.ModChip => !alreadyRevealed && modChip is not null && !Player.instance.HasAcquiredItem(modChip),
        ToyType.Accessory => !alreadyRevealed && !Player.instance.HasAcquiredAccessory(figureData.accessoryUID),
        _ => !Player.instance.HasAcquiredCharacter(figureData.characterUID),
    };

    /// <summary>It goes from the cart to a reveal screen, and doesn't come back.</summary>
    public void LeaveForReveal()
    {
        alreadyRevealed = true;
        previouslyBlindBox = blindBox;
        blindBox = false;
        Object.SetActive(false);
    }

    protected override void OnStart()
    {
        if (isRevealBox) return;
        Dress();
        if (!inCart) CreateHingeJoint();
    }

    protected override void OnPhysicsStep() => FollowFinger();

    protected override void OnStep()
    {
        if (isRevealBox) return;
        if (Object.Position.Y < LostBelow) FallOut();
        else LookAhead();
    }

    /// <summary>In per cent.</summary>
    int Discount =>
        toyType == ToyType.Figure && !ShopController.isBlinkbuyShop && ShopController.instance is { discount: > 0 and < 100 } shop
            ? shop.discount : 0;

    void FallOut()
    {
        ShopController.instance?.allFigures.Remove(Object);
        CoreGameTutorial.instance?.NotifyHideToyBox(charDef);
        Object.SetActive(false);
    }
}
