/*
 * Checks how figures are numbered, grouped, removed and counted towards a complete collection. The
 * tests add made-up kinds and figures through the base class, then change the Player and look at
 * its lists, triggers and saved achievements. Where the starting player's own figures or triggers
 * would disturb a result, they are cleared first.
 */
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.Save;

public sealed class PlayerCollectionTests : PlayerTest
{
    [Fact]
    public void A_figures_number_is_never_given_again()
    {
        CharacterDefinition kind = AddKind(9000);
        int first = AddFigure(kind).uid;
        Character second = AddFigure(kind), third = AddFigure(kind);
        // Removing the middle one would bring its number back if numbers were filled up or taken
        // from the count. The next figure must get first + 3 instead.
        Player.RemoveCharacterFromAll(second);

        Assert.Equal([first + 1, first + 2, first + 3], [second.uid, third.uid, AddFigure(kind).uid]);
    }

    [Theory]
    [InlineData(4, false, false)]
    [InlineData(5, true, false)]
    [InlineData(10, true, true)]
    public void Grown_figures_open_new_things(int level, bool opensEnhancements, bool countsAsGrown)
    {
        // Only the figure added below may set the triggers that are checked.
        Player.triggers.Clear();
        AddFigure(AddKind(9000), level);
        Assert.Equal(opensEnhancements, Player.HasTriggered("EnhancementUnlocked"));
        Assert.Equal(countsAsGrown, Player.HasTriggered("Level10FigAcquired"));
    }

    [Fact]
    public void Six_travel_and_three_fight()
    {
        Player.activeParty.Clear();
        CharacterDefinition kind = AddKind(9000);
        Character[] figures = [.. Enumerable.Range(0, 7).Select(_ => AddFigure(kind))];
        List<string> told = [];
        Player.PartyChanged += () => told.Add("party");
        Player.TeamChanged += () => told.Add("team");

        foreach (Character figure in figures) Player.AddToParty(figure);
        Assert.Equal(figures[..6], Player.activeParty);
        // One event for each figure that got in, and none for the seventh.
        Assert.Equal(6, told.Count);
        Assert.True(Player.HasTriggered("runTutorialSquadFull"));
        Assert.False(figures[6].isViewed);

        foreach (Character figure in figures) Player.AddToTeam(figure);
        Assert.Equal(figures[..3], Player.activeTeam);

        told.Clear();
        Player.RemoveFromParty(figures[0]);
        // Whoever leaves the party leaves the team too, and the team is told first.
        Assert.Equal(["team", "party"], told);
        Assert.Equal(figures[1..3], Player.activeTeam);
        Assert.Equal([false, true, true], figures[..3].Select(figure => Player.IsCharacterInParty(figure.uid)));
        // The fourth figure doesn't move up into the team, though a place is free now.
        Assert.Equal([true, false], figures[2..4].Select(figure => Player.IsCharacterInTeam(figure.uid)));
    }

    [Fact]
    public void The_youngest_of_the_lowest_level_goes_last()
    {
        CharacterDefinition kind = AddKind(9000);
        Character high = AddFigure(kind, 4), first = AddFigure(kind, 3), second = AddFigure(kind, 3);
        // Of the two at level 3 the one added first must go, and it is in the party to show that
        // it leaves there as well.
        Player.AddToParty(first);
        Player.RemoveLowestLevelCharacterWithUID(9000);

        Assert.DoesNotContain(first, Player.characters);
        Assert.DoesNotContain(first, Player.activeParty);
        Assert.Equal([high, second], Player.characters[^2..]);
    }

    [Fact]
    public void A_collection_is_complete_without_its_secrets()
    {
        // The story and the daily missions name real figures, so they are read before those go.
        Assert.NotEmpty(Communications.missions);
        Assert.NotNull(Resources.Load<DailyMissionConfig>("DailyMissionConfig"));
        // From here on the three kinds below are the whole collection.
        GameManager.instance.characterDatabase.characters.Clear();
        GameManager.instance.achievementsDatabase.achievements.AddRange(
        [
            new() { id = "PV2_FULLCOLLECTION", reportProgress = false },
            new() { id = "PV2_Nocterune", reportProgress = false },
        ]);
        AddKind(9000);
        AddKind(9001, isSecret: false, "Radical");
        AddKind(9002, isSecret: true, "Radical");

        Player.AcquireCharacter(9000);
        // 9001 is still missing. Once it is there the collection counts as full without the secret
        // 9002, which is needed only for the other achievement.
        Assert.Equal(0, SaveUtility.GetInt("PV2_FULLCOLLECTION"));
        Player.AcquireCharacter(9001);
        Assert.Equal((1, 0), (SaveUtility.GetInt("PV2_FULLCOLLECTION"), SaveUtility.GetInt("PV2_Nocterune")));
        Player.AcquireCharacter(9002);
        Assert.Equal(1, SaveUtility.GetInt("PV2_Nocterune"));
    }
}
