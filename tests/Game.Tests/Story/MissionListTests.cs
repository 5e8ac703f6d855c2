/*
 * Checks the communicator, the device in the city that holds the mission list, the mail and the
 * ticker: what it shows, when it opens by itself and which clicks it accepts. A test prepares
 * missions with Side, gives them to the player, enters the city and then reads Device or presses
 * its buttons. Whether a mission is added before or after entering matters, since a device already
 * in use reacts to the news. Many waits have exact lengths, because the rules under test are about
 * clicks that come too early and windows that wait for one another.
 */
using Figwick.Animation;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Economy;
using Figwick.Save;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Ui;
using static Figwick.Story.Communicator.ViewType;

namespace Figwick.Game.Tests.Story;

public sealed class MissionListTests : CommunicatorTest
{
    /// <summary>
    /// Asks for the whole hierarchy, so a ticker whose parent is switched off counts as hidden too.
    /// </summary>
    static bool IsTickerUp => Device.missionTickerHeader.Object.ActiveInHierarchy;

    /// <summary>
    /// The device starts on the missions, so every list of views ends there after one full round.
    /// Left and right pass the same views in opposite order. The versus hub joins the round only
    /// once its trigger is set, which happens before the city is entered.
    /// </summary>
    [Theory]
    [InlineData("Left", false, new[] { DayNight, Mail, Missions })]
    [InlineData("Right", false, new[] { Mail, DayNight, Missions })]
    [InlineData("Left", true, new[] { MVK, DayNight, Mail, Missions })]
    public void The_arrows_go_round_the_views(string arrow, bool knowsVersusHub, Communicator.ViewType[] views)
    {
        if (knowsVersusHub) Player.SetTrigger("EnteredMorvask");
        EnterCity();
        foreach (Communicator.ViewType view in views)
        {
            Game.Tap($"Case/{arrow}");
            Assert.Equal(view, Device.activeViewType);
        }
    }

    /// <summary>
    /// The second click comes 0.35 seconds after the first and must not undo it. The first round
    /// therefore ends with an open window and the second with a closed one, a second after the last
    /// click.
    /// </summary>
    [Theory, InlineData(Missions), InlineData(Mail), InlineData(MVK)]
    public void A_double_click_opens_and_closes_a_window_as_a_single_one_does(Communicator.ViewType view)
    {
        Player.SetTrigger("EnteredMorvask");
        EnterCity();
        while (Device.activeViewType != view) Game.Tap("Case/Left");
        Vector2 button = Game.Find(view == MVK ? "Case/Versus" : $"Case/{view}");
        foreach (bool opens in (bool[])[true, false])
        {
            Game.Tap(button);
            Game.Run(0.35f);
            Game.Tap(button);
            Game.Run(1);
            Assert.Equal(opens, Device.PopUpActive);
        }
    }

    /// <summary>
    /// Starts from the mail, so that the view given back differs from the one the device starts on.
    /// The arrow pressed during the sale must change nothing, and 75 seconds read as 1 minute and
    /// 15 seconds.
    /// </summary>
    [Fact]
    public void A_flash_sale_locks_the_arrows_and_gives_the_view_back()
    {
        EnterCity();
        Device.ActivateMail();
        Device.StartFlashSale();
        Device.ShowFlashSaleTimer(75);
        Game.Tap("Case/Left");
        Assert.Equal((FlashSale, "01:15"), (Device.activeViewType, Device.flashSaleTimerText.Text));
        Device.EndFlashSale();
        Assert.Equal(Mail, Device.activeViewType);
    }

    /// <summary>
    /// Missions of this city come first and those for any city after them, so 1000 stands last
    /// although it was taken first. Rows are 102 apart: -68, -170, -272. Mission 1002 belongs to
    /// Duskeron and is seen only behind the emblem, where 1000 appears a second time because it
    /// fits every city.
    /// </summary>
    [Fact]
    public void Three_side_missions_and_the_daily_offer_stand_in_order_and_other_cities_behind_the_emblem()
    {
        foreach (Mission mission in new[] { Side(1000, CityName.Any), Side(1001), Side(1002, CityName.Duskeron), Side(1003) })
            Player.AddMission(mission.uid);
        EnterCity();
        TapAndWait("Case/Missions");
        Assert.Equal([(1001, -68), (1003, -170), (1000, -272)], Device.SideMissions.Select(row => (row.uid, row.Object.LocalPosition.Y)));
        Assert.True(Device.sideMissionDailyBanner.IsActive);
        Assert.Equal((-352, 526), (Device.sideMissionDailyBanner.LocalPosition.Y, Device.missionsScroller.ContentLength));

        TapAndWait("CityButton");
        Assert.Equal([1002, 1000], Device.SideMissions.Select(row => row.uid));
    }

    /// <summary>
    /// Mail and an uncollected reward are both waiting when the antenna is pressed, and the mission
    /// list has to win. Refreshing the open list must leave the antenna's tail in place.
    /// </summary>
    [Fact]
    public void A_waiting_reward_beats_mail_and_its_button_pays_once()
    {
        Communications.mail.Add(new() { uid = 1000 });
        EnterCity();
        Player.AddMission(Side(1000).uid);
        Player.CompleteMission(1000, autoCollect: false);
        Player.AddMail(1000);
        Game.Run(1);
        TapAndWait("Antenna");
        Assert.Equal((1, false), (Device.SideMissions.Count, Device.MailScrollerActive()));
        Device.UpdateMissions();
        Assert.True(Device.antenna.antennaTail.Object.IsActive);

        int coins = Player.currency;
        CommunicatorMission row = Device.SideMissions[0];
        Game.Tap("Collect");
        // Clicks the same row again straight after the tap, before the reward has been seen. A
        // second payment would make it 100 coins instead of 50.
        row.ClickedCollect();
        Game.SeeRewardsThrough();
        Assert.Equal((coins + 50, true), (Player.currency, Player.HasMissionCompleted(1000)));
        Assert.Empty(Device.SideMissions);
    }

    /// <summary>
    /// The tail belongs to the open window and has to go when the pause closes it. The reward is
    /// still uncollected, so the antenna must go back to blinking purple.
    /// </summary>
    [Theory, InlineData("Missions"), InlineData("Mail")]
    public void A_pause_that_closes_a_window_takes_away_what_joined_it_to_the_antenna(string view)
    {
        Player.AddMission(Side(1000).uid);
        Player.CompleteMission(1000, autoCollect: false);
        EnterCity();
        if (view == "Mail") Device.ActivateMail();
        TapAndWait($"Case/{view}");
        Assert.True(Device.antenna.antennaTail.Object.IsActive);
        Game.Minimize(0.5f);
        TapAndWait("Play");
        Assert.Equal((false, true), (Device.antenna.antennaTail.Object.IsActive, Device.antenna.Blinks(AntennaColor.Purple)));
    }

    /// <summary>
    /// Tries the first and the last of six rows. Whichever is finished, its Collect button has to
    /// be in reach without scrolling by hand.
    /// </summary>
    [Theory, InlineData(1000), InlineData(1005)]
    public void A_reward_earned_elsewhere_opens_the_list_on_its_row(int finished)
    {
        for (int uid = 1000; uid < 1006; uid++) Player.AddMission(Side(uid).uid);
        Player.CompleteMission(finished, autoCollect: false);
        EnterCity();
        Game.Run(2);
        Game.Find("Collect");
    }

    /// <summary>
    /// The mission's record is marked as completed directly, as if the work had been done
    /// elsewhere. Entering the given city must then be enough for the reward to appear, without a
    /// click on the list.
    /// </summary>
    [Theory, InlineData(221, "City_Duskeron"), InlineData(412, CityController.FirstCity)]
    public void A_mission_that_can_be_done_far_from_its_city_pays_there_too(int uid, string scene)
    {
        Player.AddMission(uid);
        Player.GetMissionData(uid)!.completed = true;
        Enter(scene);
        HearOut();
        Game.RunUntil(() => MissionRewards.areShown);
        Game.SeeRewardsThrough();
        Assert.True(Player.HasMissionCompleted(uid));
        Assert.StartsWith("MISSION", Device.missionsText.Key);
    }

    /// <summary>
    /// Both missions are finished on arrival, and only one pays by itself. When that reward has
    /// been closed, the list still has to open for the other; finding its Collect button proves it.
    /// Both are marked as viewed, so being new can't be the reason for opening.
    /// </summary>
    [Fact]
    public void A_reward_that_waits_is_pointed_out_though_another_one_pays_by_itself_first()
    {
        const int SafetyFirst = 202, FullHouse = 233;
        foreach (int uid in (int[])[SafetyFirst, FullHouse])
        {
            Player.AddMission(uid);
            Player.GetMissionData(uid)!.completed = Player.GetMissionData(uid)!.viewed = true;
        }
        Enter(CityController.FirstCity);
        HearOut();
        Game.RunUntil(() => MissionRewards.areShown);
        Game.SeeRewardsThrough();
        Game.Run(3);
        Game.Find("Collect");
    }

    /// <summary>
    /// The mission arrives while a reward is on the screen. Once that is closed, the list opens for
    /// a mission of this city or of any city, but stays shut for one of Duskeron, which this list
    /// wouldn't show.
    /// </summary>
    [Theory, InlineData(CityName.Maravel, true), InlineData(CityName.Any, true), InlineData(CityName.Duskeron, false)]
    public void After_a_reward_the_list_opens_on_a_mission_that_is_new_unless_another_citys_list_has_it(CityName city, bool opens)
    {
        EnterCity();
        CityReward.instance!.ShowPlayerRewards([PlayerReward.OfCurrency(CurrencyType.Coins, 5)]);
        Player.AddMission(Side(1000, city).uid);
        Game.SeeRewardsThrough();
        Game.Run(1.5f);
        Assert.Equal(opens, Device.MissionScrollerActive());
    }

    /// <summary>
    /// The list is asked for on account of mission 1005, but the day card is in the way. Five more
    /// missions arrive meanwhile and must not change the goal.
    /// </summary>
    [Fact]
    public void A_list_that_comes_unasked_waits_until_the_card_of_a_new_morning_has_gone_and_opens_on_what_it_was_asked_for()
    {
        EnterCity();
        Player.AddMission(Side(1005, CityName.Any).uid);
        DayNightCard.instance!.ShowDayCard();
        Device.CheckForNewMissions();
        for (int uid = 1000; uid < 1005; uid++) Player.AddMission(Side(uid).uid);
        Game.RunUntil(() => Device.MissionScrollerActive());
        Assert.False(DayNightCard.isShown);
        Game.Run(1);
        // Missions for any city stand below those of this one, so 1005 is the last of six rows,
        // and a scroller at 1 has gone down to the end to show it.
        Assert.Equal(1, Device.missionsScroller.Value);
    }

    /// <summary>
    /// Here the question comes before the mission, the other way round from the test above. Nothing
    /// was new when it was asked, so the list stays shut after the card has gone, even though a
    /// mission has arrived since.
    /// </summary>
    [Fact]
    public void What_comes_after_a_reward_has_been_seen_opens_no_list()
    {
        EnterCity();
        DayNightCard.instance!.ShowDayCard();
        Device.CheckForNewMissions();
        Player.AddMission(Side(1000).uid);
        Game.Run(4);
        Assert.Equal((false, false), (DayNightCard.isShown, Device.MissionScrollerActive()));
    }

    /// <summary>
    /// The closing talk becomes due while another is on the screen, and the list is refreshed on
    /// top of that. It must wait its turn, must not be queued twice, and must not start again when
    /// the city is entered a second time.
    /// </summary>
    [Fact]
    public void The_list_starts_the_talk_of_a_finished_story_mission_once_and_after_the_one_on_the_screen()
    {
        StoryBook.instance.AddFixture("talk CONVO_FIRST\n  Popsley: One.\ntalk CONVO_CLOSING\n  Popsley: Two.");
        Mission mission = Side(1000);
        (mission.type, mission.completionConvo) = (MissionType.Story, Talk("CONVO_CLOSING"));
        Player.AddMission(1000);
        EnterCity();
        List<string> heard = [];
        Player.ConversationPlayed += talk => heard.Add(talk.Name);
        City.HandleShowDialogue(Talk("CONVO_FIRST"));
        Player.CompleteMission(1000, autoCollect: false);
        Device.UpdateMissions();
        HearOut();
        Enter();
        Game.Run(1);
        Assert.False(City.isTalking);
        Assert.Equal(["CONVO_FIRST", "CONVO_CLOSING"], heard);
    }

    /// <summary>
    /// Finishing 1001 brings 1002, the newest, which takes the story row. The pin was on 1001 and
    /// falls back to 1000, the first one still open, so the ticker shows "Errand 1000".
    /// </summary>
    [Fact]
    public void Of_two_storys_missions_the_newest_is_listed_and_the_first_is_pinned()
    {
        Mission first = Side(1000), second = Side(1001), third = Side(1002);
        first.type = second.type = third.type = MissionType.Story;
        second.activatesMission = third.uid;
        foreach (Mission mission in (Mission[])[first, second]) Player.AddMission(mission.uid);
        Player.PinMission(second.uid);
        EnterCity();
        Player.CompleteMission(second.uid, autoCollect: true);
        Game.Run(1);
        Assert.Equal(
            (third.uid, "Errand 1000", "1"), (Device.storyMission.uid, Device.missionTickerHeader.Text, Device.missionsNumber.Text));
    }

    /// <summary>
    /// A click after 0.35 seconds was probably aimed at the street: the pin stays on 1000 and the
    /// list stays open. After 1.4 seconds the same click counts, pins 1001 and closes the list.
    /// </summary>
    [Theory, InlineData(0.35f, false), InlineData(1.4f, true)]
    public void A_list_that_comes_after_a_talk_takes_no_click_that_was_meant_for_the_street(float later, bool isTaken)
    {
        Player.AddMission(Side(1000).uid);
        Player.PinMission(1000);
        EnterCity();
        Player.AddDialogueMission(Side(1001).uid);
        Game.Run(later);
        Game.Tap(Game.MiddleOf(Device.SideMissions.Single(row => row.uid == 1001).Object)!.Value);
        Game.Run(0.5f);
        Assert.Equal((isTaken ? 1001 : 1000, !isTaken), (Player.GetPinnedMission()!.uid, Device.PopUpActive));
    }

    /// <summary>
    /// One click does three things: it pins 1001, closes the list and zooms the map out. The camera
    /// glides, so it is not there yet after 0.3 seconds and has arrived after 0.65.
    /// </summary>
    [Fact]
    public void A_hint_pins_its_mission_closes_the_list_and_brings_the_map_to_the_place()
    {
        Player.AddMission(Side(1000).uid);
        Mission hinted = Side(1001);
        (hinted.missionHintType, hinted.missionLocation) = (MissionHintType.Position, "(1.5,0,-1)");
        Player.AddMission(hinted.uid);
        EnterCity();
        TapAndWait("Case/Missions");
        Device.missionsScroller.Value = 1;
        Game.Tap("Hint");
        Game.Run(0.3f);
        Assert.NotEqual(new Vector3(1.5f, 0, -1), City.cameraHolder.Position);
        Game.Run(0.35f);
        Assert.Equal(new Vector3(1.5f, 0, -1), City.cameraHolder.Position);
        Assert.Equal((true, false, 1001), (City.pinchZoomer.isZoomedOut, Device.PopUpActive, Player.GetPinnedMission()!.uid));
        Assert.Equal("Errand 1001", Device.missionTickerHeader.Text);
    }

    /// <summary>
    /// Clicks at about 0.5 and 0.7 seconds are ignored, and one at about 1.4 is taken. Clicking
    /// during the rest must not prolong it, or the last click would fail as well.
    /// </summary>
    [Fact]
    public void A_list_that_comes_unasked_rests_for_a_moment_however_often_the_player_clicks()
    {
        foreach (int uid in (ReadOnlySpan<int>)[1000, 1001]) Player.AddMission(Side(uid).uid);
        EnterCity();
        Device.ShowMissionsPopup(CityName.Any, 1001);
        Game.Run(0.5f);
        Vector2 row = Game.PlaceOf(Device.SideMissions[1].Object)!.Value;
        for (int i = 0; i < 2; i++)
        {
            Game.Tap(row);
            Assert.Equal(1000, Player.GetPinnedMission()!.uid);
            Game.Run(0.2f);
        }
        Game.Run(0.5f);
        Game.Tap(row);
        Assert.Equal(1001, Player.GetPinnedMission()!.uid);
    }

    /// <summary>
    /// The place lies in Duskeron, which this city's map can't show. The hint button still has to
    /// swallow the click: passed on to the row, it would pin 1001 and close the list.
    /// </summary>
    [Fact]
    public void A_hint_that_the_map_cannot_show_takes_its_click_and_does_nothing()
    {
        Player.AddMission(Side(1000).uid);
        Mission elsewhere = Side(1001, CityName.Duskeron);
        (elsewhere.missionHintType, elsewhere.missionLocation) = (MissionHintType.Position, "(1.5,0,-1)");
        Player.AddMission(elsewhere.uid);
        EnterCity();
        Device.ShowMissionsPopup(CityName.Duskeron, elsewhere.uid);
        Game.Run(1);
        Game.Tap(Game.PlaceOf(Device.SideMissions[0].hintButton)!.Value);
        Game.Run(1);
        Assert.Equal((true, 1000), (Device.PopUpActive, Player.GetPinnedMission()!.uid));
    }

    /// <summary>
    /// The two line-ups ask for 2 + 1 = 3 battles, and one of the first kind has been fought. The
    /// ticker and the row both show the 2 that remain, and the row also shows 1/3.
    /// </summary>
    [Fact]
    public void The_ticker_counts_battles_as_the_row_does()
    {
        Mission mission = Side(1000);
        (mission.sideType, mission.descriptionOverrides) = (MissionSideType.Battle, false);
        mission.battleConfigs = [new() { count = 2 }, new() { count = 1 }];
        Player.AddMission(1000);
        Player.GetMissionData(1000)!.configBattleCounts[0]++;
        EnterCity();
        CommunicatorMission row = Device.SideMissions[0];
        Assert.Equal(("2", "2", "1/3"), (Device.missionTickerNumber.Text, row.numberNeeded.Text, row.numberCompleted.Text));
    }

    /// <summary>
    /// With pictures, the text moves to the line beside the portrait, and the ordinary description
    /// has to stay empty so that it isn't said twice.
    /// </summary>
    [Fact]
    public void A_mission_in_pictures_shows_whom_to_beat()
    {
        StoryBook.instance.AddFixture("""
            side 1000 Here: Here
              pictured: Bring a beast!
              beat scrapley
              city Maravel
            """);
        Player.AddMission(1000);
        EnterCity();
        CommunicatorMission row = Device.SideMissions[0];
        Assert.Equal(("Scrapley", "Bring a beast!", ""), (row.portrait.nameText.Text, row.versusText.Text, row.description.Text));
        Assert.Equal("Bring a beast!", Device.missionTickerType.Text);
    }

    /// <summary>
    /// Kind 0 is wanted twice but was collected once, so just the first of its two slots is ticked.
    /// Asking only whether the kind was collected would tick both.
    /// </summary>
    [Fact]
    public void A_kind_listed_twice_is_ticked_once_for_each_that_was_collected()
    {
        Mission mission = Side(1000);
        (mission.sideType, mission.descriptionOverrides, mission.collectUIDS) = (MissionSideType.Collect, false, [0, 0, 1]);
        Player.AddMission(1000);
        Player.GetMissionData(1000)!.collectedUIDs.Add(0);
        EnterCity();
        List<MissionCollect> slots = Device.missionTickerGrids.Object.GetComponentsBelow<MissionCollect>();
        Assert.Equal([true, false, false], slots.Select(slot => slot.checkmark.IsActive));
    }

    /// <summary>
    /// Three ways in which the ticker could be lost: a pause that hides it, a hiding overtaken by a
    /// showing in the same frame, and choosing the view that is already active. A second later it
    /// has to be up, with the missions button in reach.
    /// </summary>
    [Theory]
    [InlineData("pause")]
    [InlineData("away and back in one frame")]
    [InlineData("the same view again")]
    public void The_ticker_comes_back_after(string what)
    {
        Player.AddMission(Side(1000).uid);
        EnterCity();
        Assert.True(IsTickerUp);
        switch (what)
        {
            case "pause":
                PauseManager.instance!.Pause();
                Game.Run(1);
                PauseManager.instance.Resume();
                break;
            case "away and back in one frame":
                Device.SetCommunicatorShown(false, animate: true);
                Device.SetCommunicatorShown(true, animate: true);
                break;
            default:
                Device.ActivateMissions();
                break;
        }
        Game.Run(1);
        Assert.True(IsTickerUp);
        Game.Find("Case/Missions");
    }

    /// <summary>
    /// A new mission normally makes the device ring. While it is hidden, that must not bring it
    /// back, so nothing called Case may be found for clicking.
    /// </summary>
    [Fact]
    public void A_device_that_rings_while_it_is_away_stays_away()
    {
        EnterCity();
        Device.SetCommunicatorShown(false, animate: false);
        Player.AddMission(Side(1000).uid);
        Game.Run(0.3f);
        Assert.DoesNotContain(Game.FindAll(), found => found.Target.Name == "Case");
    }

    /// <summary>
    /// Mission 1001 was never given to the player; it is reached only through 1000, which activates
    /// it. Both are recorded as completed after 129, in that order. The coins are counted after
    /// Finish, so a payment for either would show.
    /// </summary>
    [Fact]
    public void At_the_end_of_the_story_what_is_left_of_it_is_put_away_unpaid()
    {
        Mission left = Side(1000);
        (left.type, left.activatesMission) = (MissionType.Story, 1001);
        Side(1001).type = MissionType.Story;
        Player.AddMission(1000);
        Finish(129);
        int coins = Player.currency;
        EnterCity();
        Assert.Equal([129, 1000, 1001], Player.completedMissions.Select(record => record.uid).TakeLast(3));
        Assert.Equal(coins, Player.currency);
        Assert.Equal("ENDGAMEMISSIONLABEL_PV2", Device.storyMission.description.Key);
    }

    /// <summary>
    /// Event names have to match in case, so "gateopens" does nothing. The right name shows the
    /// object and stores a 1 under that name; a second listener, made as if on the next visit,
    /// reads it only if it is set to replay.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_event_changes_the_street_and_only_who_replays_it_shows_it_at_the_next_visit(bool replays)
    {
        SceneObject shown = Listen();
        CommunicatorManager.instance.FireAnimationEvent("gateopens");
        Assert.False(shown.IsActive);
        CommunicatorManager.instance.FireAnimationEvent("GateOpens");
        Assert.Equal((true, 1), (shown.IsActive, SaveUtility.GetInt("GateOpens")));
        Assert.Equal(replays, Listen().IsActive);

        SceneObject Listen()
        {
            var gate = new SceneObject("Gate");
            // The gate stays inactive until the listener has its name, its replay setting and its
            // object, so that it doesn't wake up without them.
            gate.SetActive(false);
            var listener = gate.AddComponent<CommunicatorEventListener>();
            (listener.listenForEventName, listener.replayOnStart, listener.enableObject) = ("GateOpens", replays, new("Open", gate));
            gate.SetActive(true);
            return listener.enableObject;
        }
    }

    /// <summary>
    /// The event plays "combine" at once and puts "idle1" after it. The "idle2" that was already
    /// queued must be dropped, or it would come up first when "combine" ends.
    /// </summary>
    [Fact]
    public void An_event_plays_its_clip_and_the_one_after_that_whatever_else_was_to_come()
    {
        EnterCity();
        LayeredController wubbet = Resources.Load<SceneObject>("Prefabs/Characters/Wubbet")!.Copy().GetComponentBelow<LayeredController>()!;
        var listener = new SceneObject("Kitchen").AddComponent<CommunicatorEventListener>();
        (listener.listenForEventName, listener.animationController) = ("Dinner", wubbet);
        (listener.playAnimation, listener.queueAnimation) = ("combine", "idle1");
        Game.Step();
        wubbet.AddToQueue("idle2");

        CommunicatorManager.instance.FireAnimationEvent("Dinner");
        Assert.Equal("combine", wubbet.currentClip!.name);
        Game.RunUntil(() => wubbet.currentClip.name != "combine");
        Assert.Equal("idle1", wubbet.currentClip.name);
    }

    /// <summary>Follows the hint of a mission that leads to (1.5, 0, -1).</summary>
    Mission FollowHint()
    {
        Mission hinted = Side(1000);
        (hinted.missionHintType, hinted.missionLocation) = (MissionHintType.Position, "(1.5,0,-1)");
        Player.AddMission(hinted.uid);
        EnterCity();
        TapAndWait("Case/Missions");
        TapAndWait("Hint");
        return hinted;
    }
}
