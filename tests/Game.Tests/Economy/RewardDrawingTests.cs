/*
 * Checks what is drawn for riddle eggs and repaints, and which odds tables are refused. Small
 * tables are built by hand and laid as green eggs, so the outcome follows from their weights and
 * guarantees. Where chance decides, a test draws many times and compares counts or the set of
 * distinct results.
 */
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.Save;
using static Figwick.Economy.IAPRiddleEggOdds;

namespace Figwick.Game.Tests.Economy;

public sealed class RewardDrawingTests : PlayerTest
{
    static RewardEntry Coins(int amount, int weight = 0, bool isGuaranteed = false, bool isActive = true) =>
        new() { reward = new() { amount = amount }, weight = weight, isGuaranteed = isGuaranteed, isActive = isActive };

    static RewardEntry Of(PlayerRewardType type, params FigureWeight[] tiers) =>
        new() { reward = new() { type = type }, weight = 1, figureWeights = tiers };

    static PlayerReward[] Lay(params RewardEntry[] entries) =>
        new IAPConfiguration { greenEggOdds = new() { rewardEntries = entries } }.GenerateRiddleEggReward(RiddleEggType.Green).eggRewards!;

    [Fact]
    public void An_egg_holds_what_is_guaranteed_and_is_filled_up_by_weight()
    {
        // The amounts tell the entries apart: 1 is guaranteed, 2 is guaranteed but inactive, 3 has
        // no weight, and 4 and 5 share the draw at 1 to 3. An egg of four thus holds one 1 and
        // three that are 4 or 5.
        RewardEntry[] table = [Coins(1, isGuaranteed: true), Coins(2, isGuaranteed: true, isActive: false), Coins(3), Coins(4, 1), Coins(5, 3)];
        List<int[]> eggs = [.. Enumerable.Range(0, 200).Select(_ => Array.ConvertAll(Lay(table), reward => reward.amount))];
        Assert.All(eggs, egg => Assert.Equal((1, 3), (egg.Count(amount => amount == 1), egg.Count(amount => amount >= 4))));
        // 200 eggs with 3 weighted places each make 600 draws. A weight of 3 out of 4 gives about
        // 450 fives, and the range leaves room for chance.
        Assert.InRange(eggs.Sum(egg => egg.Count(amount => amount == 5)), 410, 490);
        // The guaranteed reward has to turn up in all four places, so it can't just be laid first.
        Assert.Equal(4, eggs.Select(egg => Array.IndexOf(egg, 1)).Distinct().Count());
        Assert.Empty(Lay(Coins(1)));
    }

    [Fact]
    public void Figures_from_eggs_are_of_level_5_and_never_secret()
    {
        IEnumerable<PlayerReward> drawn = Enumerable.Range(0, 10)
            .SelectMany(_ => Lay(Of(PlayerRewardType.Figure, new FigureWeight { rarity = CharacterRarity.Tier6GoldPlus })));
        Assert.Equal([(22, 5), (51, 5)], drawn.Select(reward => (reward.figure!.characterUID, reward.figure.characterLvl)).Distinct().Order());
    }

    [Fact]
    public void A_repaint_is_a_new_one_while_there_is_any_and_its_rarity_never_falls_back()
    {
        Player.charactersAcquired.Clear();
        AddKind(500).repaintSlots = [new(1, 5001), new(2, 5002)];
        Player.charactersAcquired.AddRange([500, 777]);
        Player.AcquireRepaintSlot(5001);
        // No rare repaint is to be had, and the answer is null although 5002 is still free.
        Assert.Null(PlayerRewardFactory.GetRandomRepaintReward(rareOnly: true, 0, 0));
        Assert.Equal([5002], Draws());
        Player.AcquireRepaintSlot(5002);
        // With both owned nothing new is left, so either may be drawn again.
        Assert.Equal([5001, 5002], Draws());

        static IEnumerable<int> Draws() =>
            Enumerable.Range(0, 20).Select(_ => PlayerRewardFactory.GetRandomRepaintReward(rareOnly: false, 0, 0)!.repaintUID).Distinct().Order();
    }

    [Fact]
    public void The_check_refuses_tables_whose_eggs_could_disappoint()
    {
        (RewardEntry[] Table, string Mistake)[] cases =
        [
            ([.. Enumerable.Repeat(Coins(1, isGuaranteed: true), 5)], "more than 4"),
            ([Coins(1), Of(PlayerRewardType.Repaint)], "fewer than 4"),
            ([Coins(1, 1), Of(PlayerRewardType.Item)], "gives nothing"),
            ([Of(PlayerRewardType.Figure)], "no rarity"),
            ([Of(PlayerRewardType.Figure, new FigureWeight { rarity = (CharacterRarity)9 })], "no kind"),
        ];
        Assert.All(cases, one =>
            Assert.Contains(one.Mistake, new EggOddsAttribute().Mistake(new IAPRiddleEggOdds { rewardEntries = one.Table })));
    }

    [Fact]
    public void A_copy_of_an_egg_shares_nothing_with_it()
    {
        var egg = new PlayerReward { eggRewards = [PlayerReward.OfFigure(new(1))] };
        // The change goes in through the nested figure, so copying the outer reward alone would
        // not pass.
        egg.Copy().eggRewards![0].figure!.characterUID = 2;
        Assert.Equal(1, egg.eggRewards[0].figure!.characterUID);
    }
}
