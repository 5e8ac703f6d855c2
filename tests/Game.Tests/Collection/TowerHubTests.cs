/*
 * Walks through the tower's pages and checks that leaving, throwing things out and saving work
 * across them. The constructor puts small test scenes where exits lead, so a test can leave the
 * tower without loading the real ones. Tests fill the player's collection first, then open a page
 * by its door and go back with Exit, one page at a time. Restart checks what was kept, since the
 * player's state is read again after it.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Story;
using Figwick.Versus;

namespace Figwick.Game.Tests.Collection;

public sealed class TowerHubTests : TowerTest
{
    public TowerHubTests()
    {
        CityController.previousCityScene = "Test/Empty";
        Game.Replace("Challenge", "Test/Buttons");
        Game.Replace("MorvaskMode", "Test/Currency");
    }

    [Fact]
    public void Exit_leads_back_page_by_page_and_out_once()
    {
        Character figure = AddRolledFigure(Kinds[0], level: 5);
        Open("Toybox");
        Game.Tap(PointOf(PortraitOf(figure)));
        Game.Run(1);
        Assert.True(figure.isViewed);
        SceneObject turntable = Tower.modelViewer.Object;
        (Vector3 place, Quaternion turn) = (turntable.Position, turntable.Rotation);
        // The chip page borrows the turntable and tips it by 90 degrees. Going back has to restore
        // the place and the turn noted above.
        Tower.HandleModChipButtonClick();
        Game.Run(1);
        Assert.Equal((VorlanTowerController.MOD_CHIP_SCREEN, 90), (Tower.CurPage, MathF.Round(turntable.LocalEuler.X)));

        Exit();
        Game.Run(0.25f);
        Assert.Equal(VorlanTowerController.CHARACTER_VIEW, Tower.CurPage);
        // The absolute value is needed because a quaternion and its negative describe the same
        // rotation.
        Assert.True(Vector3.Distance(place, turntable.Position) < 0.01f && MathF.Abs(Quaternion.Dot(turn, turntable.Rotation)) > 0.999f);
        Exit();
        Assert.True(Tower.CurPage == VorlanTowerController.CHARACTER_SELECT && Tower.characterView.character is null);
        Exit();
        Assert.Equal(VorlanTowerController.TOP_MENU, Tower.CurPage);

        // With both flags set, the challenge goes first and clears just its own flag. The second
        // exit call, made while the first is leaving, must not start another way out.
        VorlanTowerController.fromChallengeScene = VorlanTowerController.fromMorvaskScene = true;
        Exit();
        Tower.HandleOnExitClick();
        Game.RunUntil(() => !LoadingScreenCover.isActive);
        Assert.Equal(("Challenge", false, true), (Scenes.ActiveName, VorlanTowerController.fromChallengeScene, VorlanTowerController.fromMorvaskScene));
        Assert.True(Pointer.AllowsManyTouches);
    }

    [Fact]
    public void A_toy_that_is_lent_again_on_its_way_back_still_ends_upright()
    {
        Character figure = AddRolledFigure(Kinds[0], level: 5);
        Open("Toybox");
        Game.Tap(PointOf(PortraitOf(figure)));
        // The second round begins right after Exit, while the toy is still turning back. If that
        // halfway pose were taken as the one to return to, the toy would stay tilted.
        for (int i = 0; i < 2; i++)
        {
            Game.Tap("CharacterView/ModChip");
            Game.Run(0.5f);
            Exit();
        }
        Game.Run(1);
        Assert.Equal(1, Tower.modelViewer.Object.Up.Y, precision: 3);
    }

    [Fact]
    public void A_double_click_on_a_door_picks_nothing_behind_it()
    {
        // Nine figures fill the first page, so a portrait can lie under the door. The second click
        // of the pair must not open it.
        AddFigures(9);
        Game.Load(VorlanTowerController.SceneName);
        Game.Run(1.5f);
        Game.DoubleTap(Game.Find("Toybox"));
        Game.Run(0.5f);
        Assert.Equal(VorlanTowerController.CHARACTER_SELECT, Tower.CurPage);
    }

    /// <summary>
    /// Straight up is 90 degrees. The rows place the limit about 30 degrees to either side: 61 and
    /// 119 throw the figure out, 58 and 122 do not. The last row is a perfect swipe on a party of
    /// one, which must stay.
    /// </summary>
    [Theory]
    [InlineData(90, 2, 1)]
    [InlineData(61, 2, 1)]
    [InlineData(119, 2, 1)]
    [InlineData(58, 2, 2)]
    [InlineData(122, 2, 2)]
    [InlineData(90, 1, 1)]
    public void A_swipe_upwards_throws_a_figure_out_but_never_the_last(float degrees, int party, int left)
    {
        List<Character> figures = AddFigures(party);
        figures.ForEach(Player.AddToParty);
        Open("Toybox");
        Vector2 slot = Game.Find($"Party{party}");
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        Game.Drag(slot, slot + new Vector2(cos, sin) * 100);
        Assert.Equal(figures.Take(left), Player.activeParty);
        // A thrown figure leaves one TossAway object behind, which must be gone three seconds
        // later. A refused throw must not create any.
        Assert.Equal(party - left, SceneObject.FindComponents<TossAway>().Count);
        Game.Run(3);
        Assert.Null(SceneObject.FindComponent<TossAway>());
        Assert.Equal(VorlanTowerController.CHARACTER_SELECT, Tower.CurPage);
    }

    /// <summary>
    /// Unlike the party, the accessory bar may become empty. Throwing takes the accessory off but
    /// does not lose it: after the restart it is still owned and not worn.
    /// </summary>
    [Fact]
    public void An_accessory_is_thrown_off_its_bar_even_the_last_and_stays_off()
    {
        int uid = GameManager.instance.itemDatabase.accessories.First().uid;
        Player.AddAccessory(uid);
        Player.AddToEquippedAccessories(uid);
        Open("Accessories");
        Vector2 slot = PointOf(Tower.accessoryEquipBar.accessorySlots[0]);
        Game.Drag(slot, slot + new Vector2(0, 100));
        Exit();
        Exit();
        Restart();
        Assert.True(Player.accessories.Contains(uid) && Player.activeAccessories.Count == 0);
    }

    [Fact]
    public void A_flick_that_ends_on_its_slot_is_no_click_there()
    {
        AddFigures(2).ForEach(Player.AddToParty);
        int uid = GameManager.instance.itemDatabase.accessories.First().uid;
        Player.AddAccessory(uid);
        Player.AddToEquippedAccessories(uid);
        Open("Toybox");
        FlickShortly(Game.Find("Party2"));
        Assert.Equal((1, VorlanTowerController.CHARACTER_SELECT), (Player.activeParty.Count, Tower.CurPage));
        Open("Accessories");
        FlickShortly(PointOf(Tower.accessoryEquipBar.accessorySlots[0]));
        Assert.Equal((0, VorlanTowerController.ACCESSORIES_SELECT), (Player.activeAccessories.Count, Tower.CurPage));

        // Starts 22 below the slot's centre and ends 22 above it, so press and release both fall
        // on the slot. That could pass for a click as well and open another page.
        void FlickShortly(Vector2 slot) => Game.Drag(slot - new Vector2(0, 22), slot + new Vector2(0, 22));
    }

    [Fact]
    public void Who_closes_the_window_in_the_tower_keeps_what_was_changed()
    {
        AddFigures(2).ForEach(Player.AddToParty);
        // Saves with two figures in the party, so if the throw were not kept, the restart would
        // bring both back. The tower is not left by its exit in between.
        Player.Save();
        Open("Toybox");
        Game.Flick(Game.Find("Party2"), new(0, 100));
        Restart();
        Assert.Single(Player.activeParty);
    }

    [Fact]
    public void The_achievements_take_the_exit_away_while_they_are_open()
    {
        Game.Load(VorlanTowerController.SceneName);
        Game.Run(1.5f);
        // The exit must be out of reach while the achievements are open, and both it and the doors
        // must work again once they are closed.
        Tower.HandleAchievementsClicked();
        Game.Run(0.5f);
        Assert.False(Game.CanTap("TowerExit"));
        Tower.achievementScreen.HandleExit();
        Game.Run(0.5f);
        Assert.True(Game.CanTap("TowerExit") && Game.CanTap("Toybox"));
    }

    [Fact]
    public void The_badge_counts_what_has_not_been_looked_at()
    {
        List<Character> figures = AddFigures(3);
        Open("Toybox");
        Game.Tap(PointOf(PortraitOf(figures[1])));
        // The first exit leaves the figure's page and the second the toybox, back to the menu with
        // the badge. One of three figures was looked at, so two remain.
        Exit();
        Exit();
        Assert.Equal("2", SceneObject.FindComponent<NewFigureIndicator>()!.numberText.Text);
    }

    [Fact]
    public void Developer_keys_do_nothing_for_a_player()
    {
        Open("Library");
        // The key is pressed on an open page, and the list of friend requests must still be empty.
        Game.PressKey(Key.Keypad7);
        Assert.Empty(Player.pvpData.friendRequests);
    }
}
