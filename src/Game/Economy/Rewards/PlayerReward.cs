namespace Figwick.Economy;

/// <summary>Saves store the numbers.</summary>
public enum PlayerRewardType { Currency, Item, Figure, RiddleEgg, Repaint }

/// <summary>
/// Anything that the player can receive; each kind reads only its own fields. In tables it may be a template, such as a random
/// repaint, which is drawn when it is granted. Fields are saved in this order, under these names.
/// </summary>
public sealed class PlayerReward
{
    public PlayerRewardType type;
    public CurrencyType currencyType;
    public RiddleEggType riddleEggType;
    /// <summary>Of coins, tokens or items; in a mission also of eggs.</summary>
    public int amount;
    [NameOf(Named.Item)] public int itemUID = -1;
    public CharacterRewardData? figure;
    /// <summary>What is in an egg, once that has been drawn.</summary>
    public PlayerReward[]? eggRewards;
    /// <summary>The kind of figure that a repaint is for.</summary>
    [NameOf(Named.Figure)] public int characterUID = -1;
    [NameOf(Named.Repaint)] public int repaintUID = -1;
    public bool isRepaintRandom;
    /// <summary>A random repaint is drawn among the rare ones alone.</summary>
    public bool isRepaintRare;

    public static PlayerReward OfCurrency(CurrencyType currency, int amount) => new() { currencyType = currency, amount = amount };
    public static PlayerReward OfItem(int uid, int amount = 1) => new() { type = PlayerRewardType.Item, itemUID = uid, amount = amount };
    public static PlayerReward OfFigure(CharacterRewardData figure) => new() { type = PlayerRewardType.Figure, figure = figure };

    public static PlayerReward OfRepaint(int characterUID, int repaintUID) =>
        new() { type = PlayerRewardType.Repaint, characterUID = characterUID, repaintUID = repaintUID };

    /// <summary>Shares nothing with this one.</summary>
    public PlayerReward Copy()
    {
        var copy = (PlayerReward)MemberwiseClone();
        copy.figure = figure?.Copy();
        copy.eggRewards = eggRewards is null ? null : Array.ConvertAll(eggRewards, inside => inside?.Copy()!);
        return copy;
    }
}
