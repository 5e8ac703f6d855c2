namespace Figwick.Economy;

/// <summary>What reward eggs may hold. An egg's contents are drawn when it is made; opening it only shows them.</summary>
public sealed class IAPConfiguration : Resource
{
    const int FigureLevel = 5;
    const float RareRepaintChance = 0.25f, DupesChance = 0.1f;
    /// <summary>A table whose draws keep giving nothing must not hang the game: its egg stays short.</summary>
    const int MostDraws = 100;

    [EggOdds]
    public IAPRiddleEggOdds greenEggOdds { get; init; } = new();
    [EggOdds]
    public IAPRiddleEggOdds goldenEggOdds { get; init; } = new();

    public IAPRiddleEggOdds GetEggOddsByType(RiddleEggType type) => type == RiddleEggType.Gold ? goldenEggOdds : greenEggOdds;

    public PlayerReward GenerateRiddleEggReward(RiddleEggType type)
    {
        IAPRiddleEggOdds odds = GetEggOddsByType(type);
        List<PlayerReward> contents =
            [.. odds.GetGuaranteedRewardEntries().Where(entry => entry.isActive).Select(GetPlayerRewardForEntry).OfType<PlayerReward>()];
        List<IAPRiddleEggOdds.RewardEntry> others = odds.GetNonGuaranteedRewardEntries().FindAll(entry => entry.isActive);
        for (int draws = 0; contents.Count < EggPrize.Capacity && draws < MostDraws; draws++)
            if (others.PickByWeight(entry => entry.weight) is { } entry && GetPlayerRewardForEntry(entry) is { } reward)
                contents.Add(reward);
        return new() { type = PlayerRewardType.RiddleEgg, riddleEggType = type, eggRewards = Shuffled(contents) };
    }

    /// <summary>None when there is no figure or repaint to draw.</summary>
    public static PlayerReward? GetPlayerRewardForEntry(IAPRiddleEggOdds.RewardEntry entry) => entry.reward.type switch
    {
        PlayerRewardType.Currency => PlayerReward.OfCurrency(entry.reward.currencyType, entry.reward.amount),
        PlayerRewardType.Item => PlayerReward.OfItem(entry.reward.itemUID, entry.reward.amount),
        PlayerRewardType.Figure => DrawFigure(entry.figureWeights),
        PlayerRewardType.Repaint => DrawRepaint(entry.reward.isRepaintRare),
        _ => new() { type = entry.reward.type },
    };

    internal static bool ComesInEggs(CharacterDefinition kind, CharacterRarity rarity) =>
        kind is { isActive: true, canUseInBattle: true, isSecret: false } && kind.characterRarity == rarity;

    static PlayerReward? DrawFigure(IAPRiddleEggOdds.FigureWeight[] weights)
    {
        if ((weights is [var only] ? only : weights.PickByWeight(tier => tier.weight)) is not { } drawn) return null;
        CharacterDefinition? kind = GameManager.instance.characterDatabase.GetRandomCharacter(kind => ComesInEggs(kind, drawn.rarity));
        return kind is null ? null : PlayerReward.OfFigure(new(kind.uid) { characterLvl = FigureLevel });
    }

    static PlayerReward? DrawRepaint(bool rareOnly)
    {
        PlayerReward? repaint = PlayerRewardFactory.DrawRepaint(rareOnly, RareRepaintChance, DupesChance);
        if (repaint is null) Log.Error(PlayerRewardFactory.NoRepaints + " For now just going to choose another reward type.");
        return repaint;
    }

    /// <summary>Empties the list.</summary>
    static PlayerReward[] Shuffled(List<PlayerReward> left)
    {
        var shuffled = new PlayerReward[left.Count];
        for (int i = 0; i < shuffled.Length; i++)
        {
            shuffled[i] = left.GetRandomItem()!;
            left.Remove(shuffled[i]);
        }
        return shuffled;
    }
}
