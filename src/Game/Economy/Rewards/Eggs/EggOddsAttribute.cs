namespace Figwick.Economy;

/// <summary>
/// Every egg of the table must hold exactly one reward for each question mark, and each must be one that a mark can show.
/// </summary>
public sealed class EggOddsAttribute : ValueCheckAttribute
{
    public override string? Mistake(object value)
    {
        List<IAPRiddleEggOdds.RewardEntry> entries = [.. ((IAPRiddleEggOdds)value).rewardEntries.Where(entry => entry.isActive)];
        if (entries.Select(MistakeIn).FirstOrDefault(mistake => mistake is not null) is { } first) return first;
        if (entries.Count(entry => entry.isGuaranteed) > EggPrize.Capacity) return $"more than {EggPrize.Capacity} rewards are guaranteed";

        // There may be no repaint to draw, so those can't be counted on.
        List<IAPRiddleEggOdds.RewardEntry> sure = entries.FindAll(entry => entry.reward.type != PlayerRewardType.Repaint);
        bool fillsUp = sure.Count(entry => entry.isGuaranteed) == EggPrize.Capacity
            || sure.Exists(entry => entry is { isGuaranteed: false, weight: > 0 });
        if (fillsUp) return null;
        return $"an egg may hold fewer than {EggPrize.Capacity} rewards: it needs currency or a figure with a weight above 0";
    }

    static string? MistakeIn(IAPRiddleEggOdds.RewardEntry entry)
    {
        if (entry.weight < 0 || entry.figureWeights.Any(tier => tier.weight < 0)) return "a weight is below 0";
        return entry.reward.type switch
        {
            PlayerRewardType.Item or PlayerRewardType.RiddleEgg => $"a reward of the type {entry.reward.type} gives nothing in an egg",
            PlayerRewardType.Figure => MistakeIn(entry.figureWeights),
            _ => null,
        };
    }

    static string? MistakeIn(IAPRiddleEggOdds.FigureWeight[] weights)
    {
        List<CharacterRarity> rarities = [.. weights.Where(tier => tier.weight > 0 || weights.Length == 1).Select(tier => tier.rarity)];
        if (rarities.Count == 0) return "a figure has no rarity to draw";
        List<CharacterDefinition> kinds = GameManager.instance.characterDatabase.characters;
        rarities.RemoveAll(rarity => kinds.Exists(kind => IAPConfiguration.ComesInEggs(kind, rarity)));
        return rarities.Count > 0 ? $"no kind of figure of the rarity {rarities[0]} can come in an egg" : null;
    }
}
