using Figwick.City;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Core;

public sealed class LookupTests : IDisposable
{
    readonly GameDriver _game = new(typeof(GameManager).Assembly);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Items_come_in_the_order_asked_for_with_gaps_for_unknown_ones()
    {
        ItemDatabase items = GameManager.instance.itemDatabase;
        ItemDefinition first = items.items[0], second = items.items[1];
        Assert.Equal([second, null, first], items.GetItems([second.uid, -1, first.uid]));
        Assert.Equal(items.modChips, items.GetAllItems<ModChipDefinition>());
        Assert.Empty(items.GetAllItems<ItemDefinition>());
    }

    [Fact]
    public void Rewards_of_a_level_are_found_by_their_key_and_by_what_they_do()
    {
        var attack = new LevelUpReward { uid = 1 };
        LevelUpReward[] others = [new() { uid = 2 }, new() { uid = 3, type = LevelUpRewardType.ModChipUnlock }];
        var table = new LevelTable { attackUpgradeRewards = [attack], miscRewards = [.. others], miscRewardsKeys = ["any", "chip"] };
        Assert.Equal((others[1], null), (table.GetMiscReward("chip"), table.GetMiscReward("hat")));
        Assert.Equal([attack], table.GetAllRewardsByType(LevelUpRewardType.StatUpgrade, includeMisc: false));
        Assert.Equal([attack, others[0]], table.GetAllRewardsByType(LevelUpRewardType.StatUpgrade, includeMisc: true));
    }

    [Fact]
    public void Names_of_people_and_tags_count_to_the_letter()
    {
        NPCDatabase people = GameManager.instance.npcDatabase;
        NPCDefinition popsley = people.GetNPCDefByType(CharacterName.Popsley)!;
        Assert.Same(popsley, people.GetNPCDefByName(popsley.name));
        Assert.Null(people.GetNPCDefByName(popsley.name.ToUpperInvariant()));

        TagCollection tags = GameManager.instance.tagCollection;
        TagItem tag = tags.GetRandomTagItem();
        Assert.Same(tag, tags.GetTagItem(tag.tagName));
        Assert.Same(TagItem.NULL, tags.GetTagItem(tag.tagName + " "));
    }
}
