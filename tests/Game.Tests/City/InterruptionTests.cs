using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Economy;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.City;

/// <summary>Things that happen in the middle of other things.</summary>
public sealed class InterruptionTests : CityTest
{
    const int Errand = 1000;

    static GameUI Hud => GameUI.instance!;
    static Conversation Thanks => Talk("CONVO_THANKS");

    public InterruptionTests() => StoryBook.instance.AddFixture($"""
        side {Errand} Errand: An Errand
          line: Do it.
          tell
          pays 10 coins
          auto

        talk CONVO_THANKS
          Hero: Done.
          completes Errand
        """);

    [Fact]
    public void The_squad_is_back_after_a_reward_in_a_talk()
    {
        Enter();
        Vector3 place = Hud.mySquadGO.Position;
        Player.AddMission(Errand);
        City.HandleShowDialogue(Thanks);
        while (!MissionRewards.areShown) Game.Hold(0.1f);
        Game.SeeRewardsThrough();
        HearOut();
        Assert.Equal(place, Hud.mySquadGO.Position);
    }

    [Theory]
    [InlineData("Leave")]
    [InlineData("Exit")]
    public void The_device_stays_away_from_a_screen_and_then_has_its_place_back_from_the_open_party(string exit)
    {
        Enter();
        Game.Tap("Lid");
        Game.Run(1);
        if (exit == "Leave") Hud.hotelDialogBox!.ShowDialogBox(null, null, allowedToConfirm: true, null);
        else DailyMissionProgressMenu.Provide().Show(openAsSubmenu: false, revealLatest: false);
        Game.Run(1);
        Assert.False(Device.isShown);
        Game.Tap(exit);
        Assert.Equal((true, false), (Device.isShown, Hud.mySquad.isOpen));
    }

    [Fact]
    public void A_talk_stops_the_hero()
    {
        Enter();
        Hero.MoveToTappedPoint(Hero.Object.Position + new Vector3(3, 0, 3));
        Game.Step();
        Assert.True(Hero.IsMoving);
        City.HandleShowDialogue(Thanks);
        Game.RunUntil(() => CityView.IsTalkShown);
        Assert.False(Hero.IsMoving);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_reward_or_a_question_that_comes_unasked_stops_the_hero(bool isReward)
    {
        Enter();
        Hero.MoveToTappedPoint(Hero.Object.Position + new Vector3(3, 0, 3));
        Game.Step();
        Assert.True(Hero.IsMoving);
        if (isReward) CityReward.instance!.ShowModChipReward(4);
        else PopupDialog.Show("Really?", Layer.UI);
        Game.Step(2);
        Assert.True(CityView.IsCovered && !Hero.IsMoving);
    }

    [Fact]
    public void A_talk_and_the_list_of_rewards_wait_for_an_open_question()
    {
        GiveSideMission(Errand + 1);
        Player.CompleteMission(Errand + 1, autoCollect: false);
        Enter();
        PopupDialog.Show("Really?", Layer.UI);
        Game.Run(3);
        Assert.False(Device.PopUpActive);
        City.HandleShowDialogue(Thanks);
        Game.Run(1);
        Assert.False(CityView.IsTalkShown);
    }

    [Theory]
    [InlineData("teleport", 0.2f)]
    [InlineData("teleport", 0.45f)]
    [InlineData("climb", 0.7f)]
    [InlineData("whale", 0.3f)]
    [InlineData("whale", 2)]
    [InlineData("arrest", 3.2f)]
    [InlineData("nightfall", 0.3f)]
    public void What_hides_the_street_waits_behind_the_pause_and_then_goes_on(string cause, float after)
    {
        Enter();
        switch (cause)
        {
            case "teleport": EventMessenger.Instance.Raise(new TeleportEvent(Node("Island"), stopMovement: true)); break;
            case "climb": City.StartRoutine(City.TeleportSequence(Node("Island"), stopMovement: true, isClimb: true)); break;
            case "nightfall": DayNightCard.instance!.ShowNightCard(); break;
            default: City.TravelToJail(insideJail: cause == "arrest"); break;
        }
        Game.Run(after);
        Game.Minimize(1);
        var seen = Seen();
        Game.Run(5);
        Assert.Equal((true, seen), (Game.IsPauseInFront, Seen()));
        Game.TapWhenThere("Play");
        Game.RunUntil(() => City.IsStreetFree() && !Hud.blackness.Visible && !DayNightCard.isShown);

        static (Vector3, float, bool, float?) Seen() => (
            Hero.Object.Position, Hud.blackness.Color.A, DayNightCard.instance!.isDayTime,
            SceneObject.Find("Stage")?.GetComponent<Animator>()?.NormalizedTime);
    }

    [Fact]
    public void Whoever_plays_with_the_mouse_during_a_film_changes_nothing()
    {
        Enter("City_Duskeron");
        HearOut();
        Game.Run(0.5f);
        CloudsHelper clouds = SceneObject.FindComponent<CloudsHelper>()!;
        clouds.StartRoutine(clouds.StartCloudAnimationOutro());
        Game.RunUntil(() => CityFilm.isShown);
        LandmarkIcon? chosen = Chosen();
        for (int i = 0; CityFilm.isAny; i++)
        {
            Assert.Equal((false, chosen), (Hero.IsMoving, Chosen()));
            if (i % 9 == 0) Game.RollWheel(i % 2 == 0 ? -6 : 6);
            if (i % 7 == 0) Game.Drag(new Vector2(-60, 0), new Vector2(60, 80));
            if (Game.FindAll().Find(found => found.Target.GetComponent<LandmarkIcon>() is not null) is { Target: not null } icon)
                Game.Tap(icon.Point);
            else Game.DoubleTap(new(i * 37 % 280 - 140, i * 71 % 500 - 250));
        }
        Assert.False(CityView.IsMapShown);

        static LandmarkIcon? Chosen() => City.landmarkIcons.Find(static icon => icon.isSelectedLandmarkWayPoint);
    }

    [Fact]
    public void A_long_list_keeps_its_close_button_in_a_window_that_gets_lower()
    {
        for (int uid = Errand + 1; uid <= Errand + 5; uid++) GiveSideMission(uid);
        Enter();
        Device.OnClickMissions();
        Game.Run(1);
        Game.Resize(720, 960);
        Game.Step(2);
        Game.Tap("Top/Close");
        Game.RunUntil(() => !Device.PopUpActive);
    }

    [Fact]
    public void Nothing_can_be_pressed_in_a_list_that_is_closing()
    {
        GiveSideMission(Errand + 1);
        Player.CompleteMission(Errand + 1, autoCollect: false);
        Enter();
        Device.OnClickMissions();
        Game.Run(2);
        Assert.True(Game.CanTap("Collect"));
        Game.Tap("Top/Close");
        Game.Step();
        Assert.False(Game.CanTap("Collect"));
    }

    static void GiveSideMission(int uid) => Player.AddMission(AddMission(new Mission { uid = uid, type = MissionType.Side }).uid);
}
