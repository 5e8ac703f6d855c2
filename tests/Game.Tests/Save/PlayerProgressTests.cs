using Figwick.City;
using Figwick.Core;
using Figwick.Modes;
using Figwick.Save;
using Figwick.Versus;

namespace Figwick.Game.Tests.Save;

public sealed class PlayerProgressTests : PlayerTest
{
    // The flash runs in Duskeron from second 200 to 260, two days after its mission, which ended on Duskeron's day 3.
    [Theory]
    [InlineData(5, 190, 20, false)]
    [InlineData(5, 170, 20, true)]
    [InlineData(5, 190, 100, false)]
    [InlineData(5, 230, 20, false)]
    [InlineData(5, 250, 20, true)]
    [InlineData(4, 190, 20, true)]
    public void Time_never_skips_news_that_are_due(int cityDay, int time, int skipped, bool isAllowed)
    {
        Communications.newsFlashes.Add(new()
        {
            uid = 9000, missionUIDRequired = 9000, cityName = CityName.Duskeron,
            daysAfter = 2, timeOfDay = 200, durationTime = 60, durationDays = 1,
        });
        Player.SetCurrentDay(40);
        Player.SetDaysPassedInCity(CityName.Duskeron, 3);
        AddMission(new() { uid = 9000 });
        Player.SilentlyCompleteMission(9000, save: false);
        Player.SetDaysPassedInCity(CityName.Duskeron, cityDay);
        Player.SetCurrentTime(time);

        Player.IncreaseCurrentTime(skipped);
        Assert.Equal(isAllowed ? time + skipped : time, Player.currentTime);
    }

    [Fact]
    public void What_is_counted_under_a_name_never_falls_below_nothing()
    {
        int told = 0;
        Player.GameKeyTotalChange += () => told++;
        Player.AddToKeyTotal("shells");
        Player.RemoveFromKeyTotal("shells");
        Player.RemoveFromKeyTotal("shells");
        Player.AddToKeyTotal("shells");
        Assert.Equal((1, 4), (Player.TotalForKey("shells"), told));
    }

    [Fact]
    public void Figures_read_about_and_tournaments_won_count_once()
    {
        var cup = new TournamentDefinition { tournamentName = "Cup" };
        for (int day = 3; day < 5; day++)
        {
            Player.SetCurrentDay(day);
            Player.AddCompletedTournament(cup);
            Player.AddViewedLibraryCharacter(9000);
        }
        Assert.Equal(3, Player.GetTournamentCompletedData(cup)?.dayCompleted);
        Assert.Equal((true, 1), (Player.HasViewedLibraryCharacter(9000), Player.GetViewedLibraryCharacterCount()));
    }

    [Fact]
    public void News_that_have_run_stand_in_nobodys_way()
    {
        Communications.newsFlashes.Add(new() { uid = 9000, missionUIDRequired = 9000, durationTime = 60, durationDays = 1 });
        AddMission(new() { uid = 9000 });
        Player.SilentlyCompleteMission(9000, save: false);
        Player.AddNewsFlash(9000);
        Player.IncreaseCurrentTime(20);
        Assert.Equal(0, Player.currentTime);

        Player.CompleteNewsFlash(9000);
        Player.IncreaseCurrentTime(20);
        Assert.Equal(20, Player.currentTime);
    }

    [Theory]
    [InlineData(90, 10, 0, 2, 0)]
    [InlineData(90, 200, 50, 4, 40)]
    [InlineData(0, 900, 0, 5, 500)]
    public void Versus_experience_lifts_level_after_level(int held, int gained, int fromPlayers, int level, int left)
    {
        List<MorvaskLevelData> rows = GameManager.instance.morvaskLevelTable.levelData;
        rows.Clear();
        rows.Add(new() { levelRange = new(1, 5), xpToLevelUp = 100 });
        Player.pvpData.currentXP = held;

        Player.AddPvpXP(gained, fromPlayers);
        Assert.Equal((level, left), (Player.pvpData.level, Player.pvpData.currentXP));
    }

    [Fact]
    public void Flags_of_the_city_are_kept_by_their_names()
    {
        Assert.False(Player.HasCollectedGlintGUID("glint"));
        Player.CollectGlint("glint", 0);
        Assert.True(Player.HasCollectedGlintGUID("glint"));
        Player.ClearCollectedGlintGUID("glint");
        Assert.False(Player.HasCollectedGlintGUID("glint"));

        Player.AddFigureToPurchaseData("Toys", "rack 3");
        Assert.True(Player.HasPurchasedShopFigure("Toys", "rack 3") && !Player.HasPurchasedShopFigure("Toys", "rack 4"));
        Player.ClearShopPurchaseData();
        Assert.False(Player.HasPurchasedShopFigure("Toys", "rack 3"));
    }
}
