/*
 * Feeds talks, news and missions written in the story notation to the StoryBook and checks the
 * objects that come out. The results are fetched by resource path, by uid or by text key, so the
 * tests cover both the reading of the notation and the way its results are found. Two tests use
 * talks that are already there instead of a fixture, to check their texts in other languages.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.Story;

public sealed class NotationTests : PlayerTest
{
    [Fact]
    public void A_play_becomes_a_talk_for_each_hero_with_its_sides_texts_and_end()
    {
        StoryBook.instance.AddFixture("""
            talk TEST in both
              Naggins cross: Who's there: you?
              [Pelmot] Hero happy to surprised: ME!
              Them: Oh.
              [Vessin Tarnex] reward 5 tokens, Thick Vinyl
            """);
        // Both folders lead to the same object, not to two equal ones.
        Conversation talk = Resources.Load<Conversation>("Data/PV2/TEST")!;
        Assert.Same(talk, Resources.Load<Conversation>("Data/Conversations/TEST"));
        Assert.Equal("TEST", talk.Name);

        List<ConversationItem> loud = talk.ItemsFor(CityCharacterType.Pelmot);
        // Pelmot hears Naggins, his own line and "Oh.". Of "happy to surprised" the first face
        // lands in faceSpriteName, and the hero stands on the left.
        Assert.Equal(
            [(CharacterName.Naggins, AvatarPosition.Right, "cross", false), (CharacterName.Pelmot, AvatarPosition.Left, "happy", false)],
            loud[..2].Select(item => (item.character, item.position, item.faceSpriteName, item.isEnd)));
        Assert.True(loud[2] is { isWildcard: true, isEnd: true });
        // Dovrel lacks the line in Pelmot's brackets, so his talk has two items. The end is set
        // per hero: "Oh." closes his talk, but for Tarnex the reward comes after it.
        Assert.Equal([false, true], talk.ItemsFor(CityCharacterType.Dovrel).Select(item => item.isEnd));
        Assert.True(talk.ItemsFor(CityCharacterType.Tarnex) is [_, { isEnd: false }, { isEnd: true, rewards: [{ amount: 5 }, { itemUID: 1 }] }]);

        // Only the first colon parts speaker from text; the one in "there: you?" stays.
        Assert.Equal(["Who's there: you?", "ME!", "Oh."], loud.Select(item => Texts.Get(item.key, "DIALOGUE")));
    }

    [Fact]
    public void Plays_are_read_in_the_language_of_the_player()
    {
        string key = Resources.Load<Conversation>("Data/PV2/CONVO_BEANS_FOUND")!.ItemsFor(CityCharacterType.Pelmot)[0].key;
        Assert.Equal("My darlings! All is forgiven.", Texts.Get(key, "DIALOGUE"));
        // The key is kept across the switch, so it must not depend on the language.
        Texts.Language = Language.ES;
        Assert.Equal("¡Mis niñas! Está todo perdonado.", Texts.Get(key, "DIALOGUE"));
    }

    [Fact]
    public void The_last_words_before_the_title_name_its_button_in_every_language()
    {
        string key = Resources.Load<Conversation>($"Data/Conversations/{FinalTournament.Confession}")!.ItemsFor(CityCharacterType.Pelmot)[^1].key;
        foreach (Language language in Enum.GetValues<Language>())
        {
            // Set before both lookups, so that the button and the sentence are compared in the
            // same language.
            Texts.Language = language;
            Assert.Contains(Texts.ToCapitals(Texts.Get("PLAY")), Texts.Get(key, "DIALOGUE"));
        }
    }

    [Fact]
    public void News_is_about_no_shop_unless_it_names_one()
    {
        StoryBook.instance.AddFixture("""
            news 1000 Weather: Crumbs
            news 1001 Sale: Sale
              shop Pembrys Discount 20
            """);
        // A missing shop has to be -1, since 0 is the uid of a real one.
        Assert.Equal([-1, 0], Communications.newsFlashes.TakeLast(2).Select(flash => flash.targetShopUID));
    }

    [Fact]
    public void A_mission_names_things_by_name_and_may_name_what_comes_later()
    {
        StoryBook.instance.AddFixture("""
            story 1000 First: First
              beat popsley
              use 3 tofu
              party 2 class Beast
              against Zizzet level 3 stats 35 4 6 8
              pays 5 coins, Guard Teddy, gold Kneado level 2, blind Puffoon or Grimsock level 4, 2 gold eggs, rare repaint
              next Second
            side 1001 Second: Second
              buy 2 unboxed figure Kneado or Puffoon
              buy chip Thick Vinyl
              for naggins
            """);
        // First names Second before it is declared, so its activatesMission can only be right if
        // names are resolved after the whole text is read.
        Mission first = Communications.GetMission(1000)!, second = Communications.GetMission(1001)!;
        Assert.True(first is
            { autoCollect: true, activatesMission: 1001, coinReward: 5, accessoryReward: 110, repaintReward.isRepaintRare: true });
        // "beat popsley" gives no number and counts as 1.
        Assert.True(first.battleConfigs is
            [{ npcGuid: "popsley", count: 1 }, { targetType: MissionTypeConfigBattle.TargetType.UseTofu, count: 3 }]);
        Assert.True(first.battleConditions is
        [
            { conditionType: BattleCondition.ConditionType.FigureClass, intValue1: 2, intValue2: (int)CharacterClass.Beast },
            { conditionType: BattleCondition.ConditionType.TeamSize, intValue1: 1 },
        ]);
        // The four stats go in order, from 35 for hitPoints to 8 for dodge.
        Assert.True(first is { useFigureOverrides: true, figureOverrides: [{ characterUID: 5, level: 3, hitPoints: 35, dodge: 8 }] });
        // The gold figure is one reward and the blind box another: "or" adds a figure to the same
        // box, not a third reward.
        Assert.True(first.characterRewards is
            [{ characterUID: 45, characterLvl: 2, goldBox: true }, { blindBoxShopFigures: [_, { characterUID: 41, level: 4 }] }]);
        Assert.True(first.riddleEggReward is { riddleEggType: RiddleEggType.Gold, amount: 2 });

        Assert.True(second is
            { autoCollect: false, deliveryNPC: "naggins", buyConfigs: [{ mintInBox: false }, { toyType: ToyType.ModChip, intValue1: 1 }] });
        // "Kneado or Puffoon" accepts either: 71 passes, while 41, the Grimsock of the blind box
        // above, doesn't.
        Assert.True(second.buyConfigs![0].figureConfig!.IsCharacterValid(71, 1));
        Assert.False(second.buyConfigs[0].figureConfig!.IsCharacterValid(41, 1));
        // Two figures without the chip aren't enough: each entry needs its own count, here 2 and
        // 1.
        Assert.False(second.HasMetBuyConfigs(new() { uid = 1001, counts = [2, 0] }));
        Assert.True(second.HasMetBuyConfigs(new() { uid = 1001, counts = [2, 1] }));
    }
}
