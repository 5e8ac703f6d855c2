/*
 * Checks the errands a player can run in the city: resting at the hotel, sending and receiving by
 * mailbox, and finding things for missions. AskAtHotel leaves the hotel's question on the screen,
 * and OpenMailbox opens the box that PutMailbox has placed, so a test only has to tap an answer.
 * The waits and time limits are part of what is checked, so a changed animation length can fail a
 * test although the payment is right.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Economy;
using Figwick.Save;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.City;

public sealed class ErrandTests : PopulationTest
{
    static int HotelCost => GameManager.instance.gameSettings.hotelCost;
    static CityDialogBox Box => GameUI.instance!.hotelDialogBox!;
    static PopupDialog? Popup => SceneObject.FindComponent<PopupDialog>();

    /// <summary>
    /// The clock isn't moved by a fixed amount but to one past the next multiple of 240: 10 goes to
    /// 241 and 300 to 481, so a guest who comes late in a half rests less.
    /// </summary>
    [Theory]
    [InlineData(10, 241)]
    [InlineData(300, 481)]
    public void The_hotel_takes_its_exact_price_once_and_skips_half_a_day(int time, int timeAfter)
    {
        Player.SetCurrentTime(time);
        CityHotel hotel = AskAtHotel(HotelCost);
        bool wasDay = Device.isDayTime;
        Game.Tap("Stay");
        // A second entry during the rest must open no new box, or the price could be taken twice.
        hotel.EnterHotel();
        Assert.False(CityDialogBox.IsDialogBoxActive);

        Game.RunUntil(() => Player.currency == 0, 0.6f);
        Assert.Equal(timeAfter, Device.currentTime);
        // Read from the save, not from the running player: the payment and the new time must both
        // be stored by now.
        Assert.Equal((0, timeAfter), (SaveUtility.LoadPlayerData()!.currency, SaveUtility.LoadPlayerData()!.currentTime));
        Game.RunUntil(() => DayNightCard.instance!.isActive, 1.2f);
        Assert.NotEqual(wasDay, Device.isDayTime);
        Game.RunUntil(() => !hotel.isResting, 3.1f);
    }

    [Fact]
    public void Who_is_a_coin_short_is_warned_and_pays_nothing()
    {
        AskAtHotel(HotelCost - 1);
        SceneObject warning = GameUI.instance!.looseChangeWarning;
        Game.Tap("Stay");
        // The warning comes between 0.4 and 0.6 seconds after the tap and is gone by 2.1 seconds.
        Game.Run(0.4f);
        Assert.False(warning.IsActive);
        Game.Run(0.2f);
        Assert.True(warning.IsActive);
        Game.Run(1.5f);
        Assert.False(warning.IsActive);
        Assert.Equal((HotelCost - 1, true), (Player.currency, Device.isDayTime));
    }

    [Fact]
    public void Only_a_box_on_the_screen_holds_the_clock()
    {
        CityHotel hotel = AskAtHotel(0);
        int time = Device.currentTime;
        Game.Run(2.5f);
        Assert.Equal(time, Device.currentTime);

        Game.Tap("Leave");
        // Enters again with no wait after Leave, so the new question comes right on the heels of
        // the old one; its own Leave must still clear the flag.
        hotel.EnterHotel();
        Game.Run(1);
        Game.Tap("Leave");
        Assert.False(CityDialogBox.IsDialogBoxActive);

        // This time the box is not answered at all: entering the city again has to reset the
        // static flag, which could otherwise outlive the box.
        hotel.EnterHotel();
        Enter();
        Assert.False(CityDialogBox.IsDialogBoxActive);
    }

    [Theory]
    [InlineData(true, "Leave")]
    [InlineData(false, "Cancel")]
    public void The_wheel_opens_no_map_behind_a_question(bool isAtHotel, string no)
    {
        if (isAtHotel) AskAtHotel(0);
        else
        {
            Parcel(1000, reward: 5, Coins(60));
            PutMailbox(coins: 0);
            Player.AddMission(1000);
            OpenMailbox();
        }
        Assert.False(RollsToMap());
        Game.Tap(no);
        Game.Run(1);
        Assert.True(RollsToMap());

        // Not a mere question: on success the map is left open, so the check that expects true
        // comes last.
        bool RollsToMap()
        {
            Game.RollWheel(-6);
            Game.Run(1);
            return CityView.IsMapShown;
        }
    }

    [Fact]
    public void A_box_leads_through_its_pages_before_it_confirms()
    {
        Enter();
        // The page is added before the box is copied, so that the copy holds an Onward of its own
        // for extraPages to point at.
        SceneObject page = Resources.Load<SceneObject>("Prefabs/GUI/Button")!.Copy(Box.Object);
        (page.Name, page.LocalPosition) = ("Onward", new(0, 0, -10));
        SceneObject copy = Box.Object.Copy(Box.Object.Parent);
        var box = copy.GetComponent<CityDialogBox>()!;
        SceneObject onward = copy.FindChild("Onward")!;
        box.extraPages = [new() { pageObj = onward, continueBtn = onward.GetComponent<InterfaceItem>()! }];
        List<string> told = [];
        // The first callback is for the final confirmation and the second for the tap on Stay.
        // With a page between them, Stay may only trigger the second.
        box.ShowDialogBox(() => told.Add("confirmed"), () => told.Add("first"), allowedToConfirm: true, () => told.Add("denied"));
        Game.Run(0.4f);

        Game.Tap("Stay");
        Assert.Equal(["first"], told);
        Game.Tap("Onward");
        Assert.Equal(["first", "confirmed"], told);
    }

    [Fact]
    public void The_mailbox_glints_takes_the_last_mission_first_and_pays_each_once()
    {
        Parcel(1000, reward: 7);
        Parcel(1001, reward: 30, Coins(60), PlayerReward.OfItem(203));
        CityMailbox mailbox = PutMailbox(coins: 100);
        Assert.False(mailbox.glint.IsActive);
        Player.AddItem(203, 1);
        Player.AddMission(1000);
        Player.AddMission(1001);
        Assert.True(mailbox.glint.IsActive);

        OpenMailbox();
        Game.Tap("Confirm");
        Game.RunUntil(() => Player.HasMissionCompleted(1001));
        // Mission 1001 goes first though it was added last: 100 coins less 60 sent plus 30 earned
        // make 70, and the item is used up. Mission 1000 then adds its 7 without another Confirm,
        // which makes 77.
        Assert.Equal((70, 0, false), (Player.currency, Player.GetItemCount(203), Player.HasMissionCompleted(1000)));

        Game.SeeRewardsThrough();
        Game.RunUntil(() => City.isTalking);
        HearOut();
        Game.RunUntil(() => Player.HasMissionCompleted(1000));
        Game.SeeRewardsThrough();
        Game.RunUntil(() => !mailbox.glint.IsActive);
        Assert.Equal(77, Player.currency);
    }

    /// <summary>
    /// Either 60 could be paid from 100 coins, but together they are 120, so the amounts have to be
    /// added up before Confirm is offered.
    /// </summary>
    [Fact]
    public void Who_cannot_pay_the_sum_of_a_parcel_can_only_cancel()
    {
        Parcel(1000, reward: 5, PlayerReward.OfItem(203), Coins(60), Coins(60));
        PutMailbox(coins: 100);
        Player.AddItem(203, 1);
        Player.AddMission(1000);
        OpenMailbox();
        Assert.Matches("""^<sprite name="items/.*> 1 × Sticky Tape$""", Popup!.amountText!.Text);
        Assert.Throws<GameFailure>(() => Game.Find("Confirm"));

        Game.Tap("Cancel");
        Game.RunUntil(() => Hero.AllowInput);
        Assert.Equal((100, false), (Player.currency, Player.GetMissionData(1000)!.completed));
    }

    [Fact]
    public void The_thing_that_completes_a_hunt_flies_to_the_flag_and_is_gone_after_a_reload()
    {
        Side(1000).targetMsg = "CanOfBeans";
        Enter();
        QuestItem can = PutCan();
        Assert.False(can.groupObject.IsActive);
        Player.AddMission(1000);
        Game.Run(0.1f);
        Device.HidePopUps();
        Game.Run(1);

        Game.Tap("Can");
        SceneObject flying = SceneObject.Find("Group")!;
        // The mission is done at the tap, before the flight ends. The thing is at the flag after
        // 0.85 seconds and is removed within 0.4 more.
        Assert.True(Player.GetMissionData(1000)!.completed);
        Game.Run(0.85f);
        Assert.True(flying.ActiveInHierarchy);
        Assert.Equal(0, Vector2.Distance(GameUI.instance!.missionFlagIcon.Position.AsVector2(), flying.Position.AsVector2()), 0.5f);
        Game.RunUntil(() => !flying, 0.4f);

        Restart();
        Side(1000);
        Enter();
        // Makes the mission want the can again, so that only the saved record of its guid can keep
        // it hidden.
        Player.GetMissionData(1000)!.completed = false;
        Assert.False(PutCan().groupObject.IsActive);
    }

    /// <summary>
    /// Here -1 switches a link off. A second mission counts only with countsSecond, and then just
    /// while it is given and not yet done; the completed link holds only once the mission is
    /// collected.
    /// </summary>
    [Theory]
    [InlineData(1000, false, -1, "no no no no")]
    [InlineData(1000, true, -1, "no yes no no")]
    [InlineData(-1, false, 1000, "no no no yes")]
    public void A_thing_can_be_found_for_a_second_mission_or_after_one(int second, bool countsSecond, int completed, string expected)
    {
        Side(1000);
        Enter();
        QuestItem can = PutCan();
        (can.activatedByMissionUID, can.activatedBySecondMissionUID) = (-1, second);
        (can.activatedByMultipleMissions, can.activatedByCompletedMissionUID) = (countsSecond, completed);
        Assert.Equal(expected, ThroughMission(() => can.canCollect ? "yes" : "no"));
    }

    [Fact]
    public void Each_find_counts_once_for_a_mission_and_a_unique_one_once_for_ever()
    {
        foreach (int uid in new[] { 1000, 1001 })
            AddMission(new() { uid = uid, sideType = MissionSideType.Find, itemToCollectUID = 203, amountNeeded = 3 });
        Player.AddMission(1000);
        Enter();
        var scrap = Put<CityQuestItem>("Errands/TapeScrap", "Scrap", BesideStart);
        var roll = Put<CityQuestItem>("Errands/TapeRoll", "Roll", -BesideStart);
        (scrap.guid, roll.guid, scrap.isAlwaysVisible) = ("scrap", "roll", true);
        Game.Step();

        Game.DoubleTap(Game.Find("Scrap/Model"));
        roll.Collect();
        roll.Collect();
        // A double tap on the scrap and two calls on the roll make two finds, not four.
        Assert.Equal(2, Player.GetMissionData(1000)!.currentAmount);

        Player.SilentlyCompleteMission(1000, save: false);
        Player.UpdateMission(1000);
        Assert.Equal((true, false), (scrap.itemModel.Object.IsActive, scrap.canCollect));
        Player.AddMission(1001);
        // Mission 1001 wants the same item, but the roll stays gone. The scrap's model shows with
        // or without a mission because of isAlwaysVisible.
        Assert.Equal((true, false), (scrap.itemModel.Object.IsActive, roll.itemModel.Object.IsActive));
    }

    [Fact]
    public void The_hints_flag_goes_on_to_the_next_thing_to_find()
    {
        AddMission(new()
        {
            uid = 1000, sideType = MissionSideType.Find, itemToCollectUID = 203, amountNeeded = 2,
            missionHintType = MissionHintType.Position, missionLocation = "Roll",
        });
        Player.AddMission(1000);
        Enter();
        var near = Put<CityQuestItem>("Errands/TapeScrap", "Scrap", BesideStart);
        var far = Put<CityQuestItem>("Errands/TapeRoll", "Roll", 3 * BesideStart);
        (near.guid, far.guid) = ("scrap", "roll");
        Game.Step();

        City.MarkPlaceOf(GameManager.instance.communicatorDatabase.GetMission(1000)!);
        // The mission names the Roll as its place, yet the flag goes to the Scrap, which is
        // nearer, and moves on when that is collected.
        Assert.Equal(near.Object.Position, City.wayPoint!.Position);
        near.Collect();
        Game.Step();
        Assert.Equal(far.Object.Position, City.wayPoint.Position);
    }

    static PlayerReward Coins(int amount) => PlayerReward.OfCurrency(CurrencyType.Coins, amount);

    /// <summary>A mission with a parcel to send, or with one to receive if there is nothing to send.</summary>
    static void Parcel(int uid, int reward, params PlayerReward[] toSend)
    {
        Mission mission = Side(uid);
        (mission.sideType, mission.coinReward, mission.autoCollect) = (MissionSideType.Mailbox, reward, true);
        mission.mailboxConfig = new() { deliveries = toSend };
        // With nothing to send the type is left at its default, which is the receiving kind.
        if (toSend.Length > 0) mission.mailboxConfig.deliveryType = MissionTypeConfigMailbox.DeliveryType.Send;
    }

    CityMailbox PutMailbox(int coins)
    {
        Enter();
        SetCoins(coins);
        var mailbox = Put<CityMailbox>("Errands/Mailbox", "Post", BesideStart);
        Game.Step();
        return mailbox;
    }

    /// <summary>
    /// Hides pop-ups before the tap, as it is called with a mission newly added. The mailbox must
    /// have been placed by PutMailbox, since it is looked up by name.
    /// </summary>
    void OpenMailbox()
    {
        Game.Run(0.1f);
        Device.HidePopUps();
        Game.Run(1);
        // Its icon lies on it, and passes the click on.
        Game.Tap(Game.PointOf(SceneObject.Find("Post")!.Position));
        Game.Run(0.5f);
    }

    QuestItem PutCan()
    {
        var can = Put<QuestItem>("Errands/BeanCan", "Can", BesideStart);
        (can.guid, can.activatedByMissionUID) = ("can", 1000);
        Game.Step();
        return can;
    }

    CityHotel AskAtHotel(int coins)
    {
        Enter();
        SetCoins(coins);
        var hotel = Put<CityHotel>("Errands/HotelDoor", "Hotel", new(0, 0, 0.45f));
        Game.Step();
        Game.Tap("Hotel");
        Game.Run(0.5f);
        return hotel;
    }
}
