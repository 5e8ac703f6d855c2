namespace Figwick.Economy;

/// <summary>
/// A reward that the player owns already but has yet to see. Every reward is granted before its screen opens, so nothing is
/// lost when the scene or the game ends in the middle of the show. So a prize remembers what the player's data no longer tell by then,
/// such as whether a kind was new.
/// </summary>
public abstract record Prize
{
    /// <summary>Gives them to the player, in their order. Those that name nothing known are left out.</summary>
    public static List<Prize> Grant(IEnumerable<PlayerReward> rewards) => [.. rewards.Select(Grant).OfType<Prize>()];

    /// <summary>Gives it to the player. None when it names nothing known.</summary>
    public static Prize? Grant(PlayerReward? reward) => reward?.type switch
    {
        PlayerRewardType.Currency => MoneyPrize.Grant(reward.currencyType, reward.amount),
        PlayerRewardType.Item => ItemPrize.Grant(reward.itemUID, reward.amount),
        PlayerRewardType.Figure => FigurePrize.Grant(reward.figure),
        PlayerRewardType.Repaint => RepaintPrize.Find(PlayerRewardFactory.ResolveRepaint(reward))?.Grant(),
        PlayerRewardType.RiddleEgg => EggPrize.GrantContents(reward),
        _ => null,
    };
}

public sealed record MoneyPrize(CurrencyType Currency, int Amount) : Prize
{
    internal static MoneyPrize Grant(CurrencyType currency, int amount)
    {
        Player.instance.AddCurrency(currency, amount);
        return new(currency, amount);
    }
}

/// <summary>A chip, an accessory or a quest item.</summary>
public sealed record ItemPrize(ItemDefinition Item) : Prize
{
    /// <param name="count">Of quest items; chips and accessories come one at a time.</param>
    internal static ItemPrize? Grant(int uid, int count)
    {
        ItemDefinition? item = GameManager.instance.itemDatabase.GetItem(uid);
        switch (item)
        {
            case ModChipDefinition:
                Player.instance.AddItem(item);
                break;
            case AccessoryItemDefinition:
                Player.instance.AddAccessory(uid);
                Player.instance.AddToEquippedAccessories(uid);
                break;
            case QuestItemDefinition:
                Player.instance.AddItem(item, count);
                break;
            default:
                Log.Info($"No item with the uid {uid} can be given");
                return null;
        }
        return new(item);
    }
}

public sealed record FigurePrize(CharacterDefinition Kind, int Level) : Prize
{
    /// <summary>The very figure, if it is known: the back of its box tells its stats.</summary>
    public Character? Figure { get; init; }
    public bool IsBlindBox { get; init; }
    public bool IsGoldBox { get; init; }
    /// <summary>The player had never owned the kind.</summary>
    public bool IsNew { get; init; }
    /// <summary>The player only opens the box for somebody, and doesn't get the figure.</summary>
    public bool IsSomebodyElses { get; init; }
    /// <summary>How many kinds the player has had, with this one.</summary>
    public int KindsKnown { get; init; } = Player.instance.charactersAcquired.Count;

    /// <summary>A figure without a box is only shown as a picture on the panel.</summary>
    public bool ComesInABox => IsNew || IsBlindBox;

    internal static FigurePrize? Grant(CharacterRewardData? figure)
    {
        if (figure is null) return null;
        BlindBoxShopFigure? drawn = figure.blindBox ? figure.blindBoxShopFigures?.GetRandomItem() : null;
        if (GameManager.instance.characterDatabase.GetCharacter(drawn?.characterUID ?? figure.characterUID) is not { } kind) return null;

        Player player = Player.instance;
        int level = Math.Max(1, drawn?.level ?? figure.characterLvl);
        bool isNew = !player.HasAcquiredCharacter(kind);
        player.AcquireCharacter(kind.uid);
        player.AddCharacter(CharacterRoller.RollCharacterData(kind, -1, kind.uid, level));
        player.AddToParty(player.characters[^1]);
        return new(kind, level) { Figure = player.characters[^1], IsNew = isNew, IsBlindBox = figure.blindBox, IsGoldBox = figure.goldBox };
    }
}

public sealed record RepaintPrize(CharacterDefinition Kind, RepaintColorSlot Slot) : Prize
{
    /// <summary>Grants nothing.</summary>
    internal static RepaintPrize? Find(PlayerReward? repaint)
    {
        if (repaint is null || GameManager.instance.characterDatabase.GetCharacter(repaint.characterUID) is not { } kind) return null;
        return kind.GetRepaintColorSlotForID(repaint.repaintUID) is { } slot ? new(kind, slot) : null;
    }

    internal RepaintPrize Grant()
    {
        Player.instance.AddFreeRepaintSlot(Slot.id);
        return this;
    }
}

/// <param name="Contents">One for each question mark; none for a mark that opens empty.</param>
public sealed record EggPrize(RiddleEggType Color, List<Prize?> Contents) : Prize
{
    /// <summary>An egg has this many question marks. What it holds beyond them isn't given.</summary>
    public const int Capacity = 4;

    internal static EggPrize? GrantContents(PlayerReward egg) =>
        egg.eggRewards is { } inside ? new(egg.riddleEggType, [.. inside.Take(Capacity).Select(RiddleEggReveal.ProcessReward)]) : null;
}
