namespace Figwick.Economy;

/// <summary>
/// Checks that every reward gives something, that all rewards in the eggs' tables can be drawn, and that no blind box is empty.
/// </summary>
public sealed class RewardCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        List<IAPRiddleEggOdds.RewardEntry> entries = [.. content.All<IAPRiddleEggOdds.RewardEntry>()];
        foreach (IAPRiddleEggOdds.RewardEntry entry in entries)
            if (entry is { isGuaranteed: false, weight: 0 }) content.Report(entry, "what isn't guaranteed needs a weight");
        // In the eggs' tables only currency says how much it gives. Everything else is drawn.
        IEnumerable<PlayerReward> drawn = entries.Select(entry => entry.reward).Where(reward => reward.type != PlayerRewardType.Currency);
        foreach (PlayerReward reward in content.All<PlayerReward>().Except(drawn))
            if (!GivesSomething(reward)) content.Report(reward, $"a reward of the type {reward.type} doesn't say what, or how much");
        foreach (CharacterRewardData box in content.All<CharacterRewardData>().Where(figure => figure.blindBox))
            if (box.blindBoxShopFigures.Count == 0) content.Report(box, "this blind box is empty");
    }

    static bool GivesSomething(PlayerReward reward) => reward.type switch
    {
        PlayerRewardType.Currency => reward.amount > 0,
        PlayerRewardType.Item => reward.itemUID >= 0,
        PlayerRewardType.Figure => reward.figure is not null,
        PlayerRewardType.Repaint => reward.isRepaintRandom || reward.repaintUID >= 0,
        _ => true,
    };
}
