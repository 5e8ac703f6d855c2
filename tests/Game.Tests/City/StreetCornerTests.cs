using Figwick.City;
using Figwick.Figures;
using Figwick.Game.Tests.Save;
using Figwick.Ui;

namespace Figwick.Game.Tests.City;

public sealed class StreetCornerTests : PlayerTest
{
    static StreetCorner Corner => SceneObject.FindComponent<StreetCorner>()!;
    static IEnumerable<Character> Shown => Corner.slots.Where(slot => slot.Object.IsActive).Select(slot => slot.character!);

    [Fact]
    public void The_saved_party_is_there_after_a_restart()
    {
        TitleScreenController.shouldShowTitleScreen = true;
        Game.Load("CityTest");
        Assert.False(TitleScreenController.shouldShowTitleScreen);
        Assert.Single(Corner.heroPlace.Children);
        Assert.Equal(Player.activeParty, Shown);

        Player.RemoveFromParty(Player.activeParty[0]);
        Player.Save();
        Restart();
        Game.Load("CityTest");
        Assert.Equal(2, Player.activeParty.Count);
        Assert.Equal(Player.activeParty, Shown);
    }

    [Fact]
    public void Whoever_turns_away_finds_the_street_as_it_was()
    {
        Game.Load("CityTest");
        Game.Minimize();
        double then = Time.Now;
        Game.Run(1);
        Assert.Equal(then, Time.Now);
        Game.Tap("PauseScreen/Play");
        Game.Run(1);
        Assert.True(Time.Now > then);
        Game.Tap("PauseButton");
        Game.Find("PauseScreen/Play");
    }
}
