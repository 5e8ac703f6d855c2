namespace Figwick.Economy;

/// <summary>One step of the city's reward sequence. Of all that is filled in, only the first thing counts.</summary>
public sealed class CityRewardData
{
    public int coinAmount;
    public int rainbowCoinAmount;
    /// <summary>The kind of figure to give, or the one that the repaint is for.</summary>
    public int characterUID = -1;
    public int characterLvl;
    public int chipUID = -1;
    public int accessoryUID = -1;
    public int questItemUID = -1;
    public int repaintUID = -1;
    public bool blindBox;
    public bool goldBox;
    /// <summary>Eggs whose contents have been drawn.</summary>
    public List<PlayerReward>? eggRewards;

    public CityRewardData() => characterLvl = 1;

    public CityRewardData(int coin, int character, int charLvl, int chip, bool isBlindBox, bool isGoldBox, int rainbowCoin, int repaintUID)
    {
        (coinAmount, rainbowCoinAmount, chipUID, this.repaintUID) = (coin, rainbowCoin, chip, repaintUID);
        (characterUID, characterLvl, blindBox, goldBox) = (character, charLvl, isBlindBox, isGoldBox);
    }

    public CityRewardData(int accessory, bool isQuestItem)
    {
        if (isQuestItem) questItemUID = accessory;
        else accessoryUID = accessory;
    }

    public CityRewardData(List<PlayerReward> eggRewards) => this.eggRewards = eggRewards;

    /// <summary>One reward; several only for eggs, and none for an empty step.</summary>
    public List<PlayerReward> ToRewards() => this switch
    {
        { coinAmount: > 0 } => [PlayerReward.OfCurrency(CurrencyType.Coins, coinAmount)],
        { rainbowCoinAmount: > 0 } => [PlayerReward.OfCurrency(CurrencyType.RainbowCoins, rainbowCoinAmount)],
        { repaintUID: >= 0 } => [PlayerReward.OfRepaint(characterUID, repaintUID)],
        { characterUID: >= 0 } =>
            [PlayerReward.OfFigure(new(characterUID) { characterLvl = characterLvl, blindBox = blindBox, goldBox = goldBox })],
        { chipUID: >= 0 } => [PlayerReward.OfItem(chipUID)],
        { accessoryUID: >= 0 } => [PlayerReward.OfItem(accessoryUID)],
        { questItemUID: >= 0 } => [PlayerReward.OfItem(questItemUID)],
        _ => eggRewards ?? [],
    };
}
