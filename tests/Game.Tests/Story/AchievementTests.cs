/*
 * Checks how achievements unlock, are counted, announced, saved and listed on their screen. The
 * tests unlock by id through the static AchievementsDatabase and then look at the lasting state
 * with IsAchievementUnlocked, or at the scene with Banner, which searches afresh on each use and
 * is null while no banner is found. Game.Run moves the game on by a given number of seconds, so a
 * banner's timing can be checked to a fraction of one.
 */
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.Economy;
using Figwick.Story;
using Figwick.Ui;
using static Figwick.Story.AchievementsDatabase;

namespace Figwick.Game.Tests.Story;

public sealed class AchievementTests : CommunicatorTest
{
    static AchievementBanner? Banner => SceneObject.FindComponent<AchievementBanner>();

    [Fact]
    public void Banners_come_in_turn_half_a_second_after_the_first_unlock_also_while_time_stands_still()
    {
        Game.Load("Test/Empty");
        Time.Hold("pause");
        UnlockAchievementId("PV2_Nocterune", 0, 0);
        UnlockAchievementId("PV2_BEABUDDY", 0, 0);
        // Counted from the unlocks, the banner is still at 200 after 0.5 s, is down at 0.9 s,
        // keeps the first title at 4.05 s, has the second at 4.2 s and is gone at 7.9 s.
        Game.Run(0.5f);
        Assert.Equal(200, Banner!.bannerGroup.LocalPosition.Y);
        Game.Run(0.4f);
        Assert.Equal((0, "Friends on the Shelf"), (Banner.bannerGroup.LocalPosition.Y, Banner.titleText.Text));
        Game.Run(3.15f);
        Assert.Equal("Friends on the Shelf", Banner.titleText.Text);
        Game.Run(0.15f);
        Assert.Equal("Can You Come Out to Play?", Banner.titleText.Text);
        Game.Run(3.7f);
        Assert.False(Banner.Object.IsActive);
    }

    [Fact]
    public void One_that_counts_unlocks_at_its_number_and_has_no_banner_in_a_later_run()
    {
        // Four counts of 1 leave it locked and the fifth unlocks it.
        for (int i = 0; i < 4; i++) UnlockAchievementId("PV2_HUEDIDIT", 1, 0);
        Assert.False(IsAchievementUnlocked("PV2_HUEDIDIT"));
        UnlockAchievementId("PV2_HUEDIDIT", 1, 0);
        Assert.NotNull(Banner);
        Player.Save();

        Restart();
        Player.Save();
        UnlockAchievementId("PV2_HUEDIDIT", 1, 0);
        Assert.True(IsAchievementUnlocked("PV2_HUEDIDIT"));
        Assert.Null(Banner);
    }

    [Fact]
    public void Who_begins_anew_can_earn_them_all_again()
    {
        UnlockAchievementId("PV2_BEABUDDY", 0, 0);
        Player.ResetPlayerData();
        Assert.False(IsAchievementUnlocked("PV2_BEABUDDY"));
        UnlockAchievementId("PV2_BEABUDDY", 0, 0);
        Assert.True(IsAchievementUnlocked("PV2_BEABUDDY"));
    }

    [Fact]
    public void Each_has_its_texts_under_its_id()
    {
        // A text equal to its key counts as missing, for the title as well as for the description
        // under the id with _DESC.
        foreach (AchievementData row in GameManager.instance.achievementsDatabase.achievements)
            foreach (string key in new[] { row.id, row.id + "_DESC" })
                Assert.NotEqual(key, Texts.Get(key, Sheets.Abilities));
    }

    [Fact]
    public void The_screen_opens_in_the_tower_counts_and_closes_again()
    {
        Game.Load(VorlanTowerController.SceneName);
        UnlockAchievementId("PV2_BEABUDDY", 0, 0);
        Game.Run(1);
        VorlanTowerController.instance!.HandleAchievementsClicked();
        Game.Run(1);
        AchievementScreen screen = SceneObject.FindComponent<AchievementScreen>()!;
        List<AchievementEntry> entries = screen.Object.GetComponentsBelow<AchievementEntry>();
        Assert.Equal(("1", entries.Count.ToString()), (screen.unlockedAchievementsNum.Text, screen.totalAchievementsNum.Text));
        // An entry still locked shows its question mark, so the single one without it must be the
        // achievement just unlocked.
        Assert.Equal("Can You Come Out to Play?", Assert.Single(entries, entry => !entry.questionMarkObj.IsActive).titleTextMesh.Text);

        TapAndWait("Panel/Close");
        Game.Find("Toybox");
    }
}
