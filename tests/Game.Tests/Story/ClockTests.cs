/*
 * Checks the communicator's clock and what hangs on it: night and day, news flashes, and mail. A
 * test first registers its flashes, letters and missions, then enters the city, and then moves the
 * clock with RunClockTo or real seconds with Game.Run. The two scales differ: a flash's start and
 * duration are in clock units, while cards, banners and queue delays are waited for in seconds.
 * After a Restart, content is registered again under the same uid, so that the saved progress can
 * be matched with it.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Economy;
using Figwick.Save;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Story;

public sealed class ClockTests : CommunicatorTest
{
    /// <summary>
    /// Adds the flash to the shared list at once. It needs mission 1000, so a test calls
    /// Finish(1000) or sets another requirement, and its uid must be 1000 or more to outlast
    /// EnterCity.
    /// </summary>
    static NewsFlash Flash(int uid, int timeOfDay, int durationTime)
    {
        var flash = new NewsFlash { uid = uid, title = $"Flash {uid}", missionUIDRequired = 1000 };
        (flash.timeOfDay, flash.durationTime) = (timeOfDay, durationTime);
        Communications.newsFlashes.Add(flash);
        return flash;
    }

    /// <summary>
    /// Leaves the device in the middle of a change: the flash is activated with no delay while the
    /// ticker is open, and only 0.1 s passes, so the caller's next step cuts in before the news is
    /// shown.
    /// </summary>
    void BreakNewsWhileTheTickerIsOpen()
    {
        Finish(1000);
        NewsFlash flash = Flash(1001, 100, 30);
        EnterCity();
        Device.OnClickClock();
        Game.Run(1);
        Device.ActivateBreakingNews(flash, delayBanner: false);
        Game.Run(0.1f);
    }

    [Fact]
    public void Night_falls_at_240_and_a_new_day_comes_at_480_each_told_half_a_second_after_its_card()
    {
        EnterCity(day: 3);
        int nights = 0, days = 0;
        Device.StartNightTime += () => nights++;
        Device.StartDayTime += () => days++;
        RunClockTo(239);
        Assert.True(Device.isDayTime);

        RunClockTo(240);
        // The card is up and the state has already changed at 0.45 s, but the event comes only
        // within the next 0.1 s. Listeners must not expect it in the same frame as isDayTime.
        Game.Run(0.45f);
        Assert.Equal((false, true, 0), (Device.isDayTime, DayNightCard.instance!.isActive, nights));
        Game.Run(0.1f);
        Assert.Equal(1, nights);

        RunClockTo(480);
        Game.Run(0.45f);
        // At 480 the clock wraps to 0 and day 3 becomes day 4.
        Assert.Equal((true, 4, 0, 0), (Device.isDayTime, Device.currentDay, Device.currentTime, days));
        Game.Run(0.1f);
        Assert.Equal(1, days);
        // No save is asked for here, so the new day must have been stored by the change of day
        // itself.
        Restart();
        Assert.Equal((4, 1), (Player.currentDay, Player.GetDaysPassedInCity(CityName.Maravel)));
    }

    [Theory]
    [InlineData("pause")]
    [InlineData("window")]
    [InlineData("talk")]
    [InlineData("nothing, where time doesn't pass")]
    public void The_clock_stands_while_the_player_is_busy(string with)
    {
        StoryBook.instance.AddFixture("talk CONVO_WAIT\n  Popsley: Wait.");
        EnterCity();
        if (with == "pause") PauseManager.instance!.Pause();
        else if (with == "window") Device.OnClickMissions();
        else if (with == "talk") City.HandleShowDialogue(Talk("CONVO_WAIT"));
        else Device.allowTimePassage = false;
        // Read after the hold is in place, so a tick during the setup can't spoil the comparison.
        int time = Device.currentTime;
        Game.Run(3);
        Assert.Equal(time, Device.currentTime);
    }

    [Fact]
    public void Night_is_still_told_when_a_talk_switches_the_interface_off_during_the_card()
    {
        StoryBook.instance.AddFixture("talk CONVO_WAIT\n  Popsley: Wait.");
        EnterCity();
        bool isTold = false;
        Device.StartNightTime += () => isTold = true;
        RunClockTo(240);
        // The talk begins right after the clock reaches 240, before the half second of the card is
        // over, which is when the event could get lost.
        City.HandleShowDialogue(Talk("CONVO_WAIT"));
        Game.Run(0.6f);
        Assert.True(isTold);
    }

    [Fact]
    public void A_second_flash_waits_for_the_first_and_then_for_the_queues_delay()
    {
        // The first runs from 100 to 130. The second is due at 110 for only 5, so it would be over
        // by 115 if waiting counted against it, yet it must still come after the first.
        Finish(1000);
        (NewsFlash first, NewsFlash second) = (Flash(1001, 100, 30), Flash(1002, 110, 5));
        EnterCity();
        RunClockTo(100);
        Game.Run(1.5f);
        Assert.Equal("Flash 1001", Device.newsTickerHeader.Text);
        Assert.True(Device.newsTickerHeader.Object.ActiveInHierarchy);
        RunClockTo(110);
        RunClockTo(130);
        Assert.Same(first, Device.activeNewsFlash);

        // At 130 the flash is still active and at 131 it is over and completed. The queue's delay
        // starts only then: one second before its end nothing is active, and 2.1 s later the
        // second is.
        RunClockTo(131);
        Assert.True(Player.HasCompletedNewsFlash(first.uid));
        Game.Run(GameManager.instance.gameSettings.minNewsFlashQueueDelay - 1);
        Assert.Null(Device.activeNewsFlash);
        Game.Run(2.1f);
        Assert.Same(second, Device.activeNewsFlash);
    }

    [Fact]
    public void News_that_come_as_the_device_is_put_away_wait_until_it_is_back()
    {
        BreakNewsWhileTheTickerIsOpen();
        Device.SetCommunicatorShown(false, animate: true);
        Game.Run(2);
        Assert.NotEqual("Flash 1001", Device.newsTickerHeader.Text);

        Device.SetCommunicatorShown(true, animate: true);
        Game.Run(1);
        Assert.Equal("Flash 1001", Device.newsTickerHeader.Text);
    }

    [Fact]
    public void News_that_come_as_a_talk_gives_a_mission_wait_until_its_list_is_closed()
    {
        BreakNewsWhileTheTickerIsOpen();
        // This opens the list of missions while the news are still coming, so they must be held
        // back until OnClickCloseMissions.
        Player.AddDialogueMission(Side(1002).uid);
        Game.Run(2);
        Assert.NotEqual("Flash 1001", Device.newsTickerHeader.Text);

        Device.OnClickCloseMissions();
        Game.Run(2);
        Assert.Equal("Flash 1001", Device.newsTickerHeader.Text);
    }

    [Fact]
    public void News_that_come_as_the_list_of_missions_is_taught_wait_for_the_lessons_end()
    {
        Finish(1000);
        NewsFlash flash = Flash(1001, 100, 30);
        EnterCity();
        // Zero marks the lesson as not yet played, so that it starts with the mission added below.
        SaveUtility.SetInt("GAME_PLAYED_COMM_TUTORIAL", 0);
        Device.ActivateMissions();
        Device.ActivateBreakingNews(flash, delayBanner: true);
        Player.AddMission(Side(1002).uid);
        Game.Run(3);
        Game.Tap("Missions");
        Game.Run(1);
        Assert.True(Device.MissionScrollerActive());

        Device.OnClickCloseMissions();
        Game.Run(2);
        Assert.Equal("Flash 1001", Device.newsTickerHeader.Text);
    }

    [Fact]
    public void News_that_open_as_the_device_turns_to_the_missions_close_again()
    {
        EnterCity();
        Device.ActivateDayNightView();
        Game.Run(1);
        // No time passes between these two calls, so the ticker is still opening when the device
        // turns to the missions.
        Device.ShowCurrentTicker();
        Device.ActivateMissions();
        Game.Run(1);
        Assert.False(Device.newsTickerDescription.Object.ActiveInHierarchy);
    }

    [Fact]
    public void A_one_off_flash_that_ran_when_the_game_stopped_resumes_ends_on_time_and_never_comes_again()
    {
        Finish(1000);
        Flash(1001, 100, 30);
        EnterCity();
        RunClockTo(100);
        Player.Save();
        Restart();

        Flash(1001, 100, 30);
        // Time 110 lies within the flash's span of 100 to 130, so it has to go on after the
        // restart and still end at 131.
        EnterCity(time: 110);
        RunClockTo(112);
        Assert.True(Device.IsActiveNewsFlash(1001));
        RunClockTo(131);
        Assert.Null(Device.activeNewsFlash);
        // Goes over to the next day, where the clock reaches 100 once more. A completed flash that
        // isn't repeatable must stay away.
        RunClockTo(480);
        Game.Run(1);
        RunClockTo(100);
        Assert.Null(Device.activeNewsFlash);
    }

    [Fact]
    public void A_repeating_flash_that_ran_when_the_game_stopped_comes_again_days_later()
    {
        Finish(1000);
        Flash(1001, 100, 30).repeatable = true;
        EnterCity();
        RunClockTo(100);
        Player.Save();
        Restart();

        // Nine days in the city stand for the wait, since the flash comes back by days passed
        // there and not just because the clock reads 100 again.
        Player.SetDaysPassedInCity(new() { [CityName.Maravel] = 9 });
        Flash(1001, 100, 30).repeatable = true;
        EnterCity();
        RunClockTo(100);
        Assert.True(Device.IsActiveNewsFlash(1001));
    }

    [Fact]
    public void News_that_ran_out_while_the_game_was_closed_dont_come_back_with_the_next_collected_mission()
    {
        Finish(1000);
        // Collecting a mission starts this one at 100, long before its timeOfDay of 300. Its 30
        // units count from the real start, so by 200 it has run out and must be marked completed
        // instead of being started again.
        Flash(1001, 300, 30).activateOnMissionComplete = true;
        EnterCity(time: 100);
        Device.CheckCollectedMissionNewsFlashes();
        Assert.True(Device.IsActiveNewsFlash(1001));
        Player.Save();
        Restart();

        Flash(1001, 300, 30).activateOnMissionComplete = true;
        EnterCity(time: 200);
        Device.CheckCollectedMissionNewsFlashes();
        Assert.Null(Device.activeNewsFlash);
        Assert.True(Player.HasCompletedNewsFlash(1001));
    }

    [Fact]
    public void Mail_due_two_days_after_day_10_comes_on_day_12_and_opens_the_list_on_its_mission_once_read()
    {
        // The day is set before the mission is finished, because the letter's two days count from
        // the day of completion: 10 + 2 = 12. The clock then enters on day 11 and passes 480 once
        // to reach it.
        Player.SetCurrentDay(10);
        Finish(1000);
        Side(1001);
        Communications.mail.Add(
            new() { uid = 1000, title = "Hello", missionUIDRequired = 1000, daysAfter = 2, timeOfDay = 50, missionUID = 1001 });
        EnterCity(day: 11, time: 100);
        RunClockTo(480);
        RunClockTo(49);
        Assert.Empty(Player.activeMail);
        RunClockTo(50);
        Assert.Equal((12, 1, false), (Device.currentDay, Player.totalUnreadMail, Player.HasActiveMission(1001)));

        // The card of the new day has to be gone before the antenna is tapped.
        Game.RunUntil(() => !DayNightCard.instance!.isActive);
        TapAndWait("Antenna");
        Assert.Equal(("Hello", 0, true), (Device.mailPopUpTitle.Text, Player.totalUnreadMail, Player.HasActiveMission(1001)));
        TapAndWait("Top/Close");
        Assert.Equal((false, true), (Device.MailScrollerActive(), Device.MissionScrollerActive()));
        Assert.Equal(1001, Assert.Single(Device.SideMissions).uid);
    }

    [Fact]
    public void Mail_can_also_answer_a_purchase_and_a_lesson()
    {
        Communications.mail.Add(new() { uid = 1000, triggerType = MailMessage.TriggerType.FigurePurchaseCount, intValue1 = 1 });
        Communications.mail.Add(new() { uid = 1001, triggerType = MailMessage.TriggerType.TutorialComplete, tutorialName = "BattlePart1" });
        EnterCity();
        RunClockTo(10);
        // Neither condition is met yet, so the passing of time alone brings no letter.
        Assert.Empty(Player.activeMail);

        Player.playerStats.numFiguresPurchased++;
        AddFigure(GameManager.instance.characterDatabase.GetCharacter(1)!);
        RunClockTo(20);
        Assert.Equal(1000, Assert.Single(Player.activeMail).uid);
        new SceneObject("Tutorials").AddComponent<TutorialManager>().CompleteAllTutorials();
        // Neither letter asks for this trigger, so any name will do.
        Player.SetTrigger("anything");
        Assert.Equal([1000, 1001], Player.activeMail.Select(mail => mail.uid));
    }

    [Fact]
    public void News_can_come_with_a_mission_and_follow_other_news()
    {
        Finish(1000);
        (NewsFlash first, NewsFlash second) = (Flash(1001, 0, 5), Flash(1002, 150, 5));
        (first.missionUIDRequired, first.activateWithMission, second.newsFlashUIDRequired) = (Side(1003).uid, true, first.uid);
        EnterCity();
        RunClockTo(150);
        Assert.Null(Device.activeNewsFlash);

        // The first flash starts at 150, when the mission is added, and is over by 160 with its
        // duration of 5. The clock is then put back to 100 so that 150, the time of the second,
        // comes round again.
        Player.AddMission(1003);
        Assert.Same(first, Device.activeNewsFlash);
        RunClockTo(160);
        Assert.Null(Device.activeNewsFlash);
        Device.SetCurrentTime(100);
        Device.UpdateNews(updateDaily: true);
        RunClockTo(150);
        Assert.Same(second, Device.activeNewsFlash);
    }

    [Fact]
    public void A_letter_reached_by_paging_is_read_and_stops_the_antenna()
    {
        foreach (int uid in new[] { 1000, 1001, 1002 }) Communications.mail.Add(new() { uid = uid, title = $"{uid}" });
        foreach (int uid in new[] { 1000, 1001, 1002 }) Player.AddMail(uid);
        EnterCity();
        TapAndWait("Antenna");
        List<string> seen = [Device.mailPopUpTitle.Text];
        foreach (string arrow in new[] { "Earlier", "Earlier", "Later", "Later" })
        {
            TapAndWait(arrow);
            seen.Add(Device.mailPopUpTitle.Text);
        }
        // Opening shows 1000, two steps earlier lead over 1002 to 1001, and two steps later lead
        // back. All three letters have then been seen, so no green blink may remain.
        Assert.Equal(["1000", "1002", "1001", "1002", "1000"], seen);
        TapAndWait("Top/Close");
        TapAndWait("Case/Left");
        Assert.False(Device.antenna.Blinks(AntennaColor.Green));
    }
}
