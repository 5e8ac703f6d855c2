/*
 * Checks the corner of the street where the saved party stands and rivals can be challenged. Each
 * test loads the scene CityTest and then works through taps on the screen, so buttons, pause and
 * scene changes take part as they do in play. What has to last is checked by loading the scene
 * again, after a restart where the save is meant.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Figures;
using Figwick.Game.Tests.Save;
using Figwick.Ui;

namespace Figwick.Game.Tests.City;

public sealed class StreetCornerTests : PlayerTest
{
    static StreetCorner Corner => SceneObject.FindComponent<StreetCorner>()!;
    /// <summary>
    /// Keeps the order of the slots, so a comparison with the party also fails if two members have
    /// changed places.
    /// </summary>
    static IEnumerable<Character> Shown => Corner.slots.Where(slot => slot.Object.IsActive).Select(slot => slot.character!);

    [Fact]
    public void The_saved_party_is_there_after_a_restart()
    {
        // Set so that the test can see the scene clear it: the street must come up without the
        // title.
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
    public void The_arrows_lead_to_the_boss_and_the_street_remembers_it()
    {
        Game.Load("CityTest");
        OpponentRows rows = SceneObject.FindComponent<OpponentRows>()!;
        Assert.False(rows.previousButton.IsActive);
        // The first row is shown at the start, so one tap fewer than there are rows leads to the
        // last.
        for (int row = 1; row < rows.Object.Children.Count; row++) Game.Tap("NextRow");
        Assert.False(rows.nextButton.IsActive);
        Game.Tap("OpponentGrevane");
        Game.RunUntil(() => PreBattleController.Instance is not null);
        BattleDefinition battle = PreBattleController.battleDefinition!;
        Assert.Equal(PlayerAIType.Grevane, battle.playerAIType);
        Assert.Equal(["The Grevane", "Dodore Zud", "Dodore Zud"], battle.enemyTeam.Select(one => one.characterDefinition.characterName));

        Game.Load("CityTest");
        StreetOpponent shown = Assert.Single(SceneObject.FindComponents<StreetOpponent>(), one => one.IsActiveAndEnabled);
        Assert.Equal(CharacterName.Grevane, shown.character);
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

    /// <summary>
    /// The second tap lands where the button was a moment ago. Half a second later the same point
    /// does start a battle, which proves that a rival stood there all the time.
    /// </summary>
    [Fact]
    public void A_double_click_on_play_does_not_challenge_the_rival_behind_it()
    {
        Game.Load("CityTest");
        Game.Tap("PauseButton");
        System.Numerics.Vector2 play = Game.Find("PauseScreen/Play");
        Game.Tap(play);
        Game.Tap(play);
        Assert.Null(PreBattleController.battleDefinition);

        Game.Run(0.5f);
        Game.Tap(play);
        Assert.NotNull(PreBattleController.battleDefinition);
    }
}
