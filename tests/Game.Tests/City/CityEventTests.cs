/*
 * Checks how the roles listed on one story building take effect, end and give way to each other.
 * Each test calls Open to enter the city and set up the hall with its roles, then changes
 * missions, clock or party and reads the result from the sign, the pin or the talk under way.
 * Visit taps the hall; VisitAndHear also waits for the named talk and plays it to its end, so that
 * the next visit can start.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Game.Tests.Economy;
using Figwick.Modes;
using Figwick.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.City;

/// <summary>Buildings whose role follows the story.</summary>
public sealed class CityEventTests : CityTest
{
    CityEvent _hall;

    static TournamentDefinition Derby => Resources.Load<TournamentDefinition>("Data/Tournaments/DrawerDerby")!;
    static string? Said => DialogueTree.instance?.conversation?.Name;
    SceneObject Pin => _hall.Object.FindChild("Pin")!;
    CityShopSign Sign => _hall.Object.GetComponentBelow<CityShopSign>(inactiveToo: true)!;

    [Fact]
    public void A_hall_of_the_night_says_so_by_day_and_asks_for_six_figures()
    {
        Open(new CityEventData
        {
            activeOnCompletedMissionUID = 45, activatesTournament = Derby, initialConversation = Talk("CONVO_DRAWER_BY_DAY"),
        });
        // Mission 45 isn't completed yet, so the role is only announced: the pin is hidden and the
        // hall's InterfaceItem is off.
        Assert.Equal(
            (CityShopSign.State.ComingSoon, false, false), (Sign.activeState, Pin.IsActive, _hall.GetComponent<InterfaceItem>()!.Enabled));
        Player.SilentlyCompleteMission(45, save: false);
        Assert.Equal((CityShopSign.State.ClosedUntilNight, true), (Sign.activeState, Pin.IsActive));
        VisitAndHear("CONVO_DRAWER_BY_DAY");

        // Sets the clock one unit short of half the cycle, so night falls during the wait instead
        // of being set outright.
        Device.SetCurrentTime((int)(Device.fullCycleRealSeconds / 2) - 1);
        Game.RunUntil(() => Sign.activeState == CityShopSign.State.None, 5);
        FillParty(5);
        VisitAndHear("PQ-CONVO_TOURNYREQ_SIXFIGS");

        FillParty(6);
        // Emptied first, so that finding TestCity there afterwards proves that this visit stored
        // it.
        SaveUtility.SetString(CityController.SceneKey, "");
        Visit();
        Game.RunUntil(() => TournamentController.instance?.definition == Derby);
        Assert.Equal(TestCity, SaveUtility.GetString(CityController.SceneKey));
    }

    [Fact]
    public void A_visit_ends_a_mission_and_with_it_the_role()
    {
        Open(
            new CityEventData { hidesOnCompletedMissionUID = 232, completesMissionUID = 232, initialConversation = Talk("CONVO_SNAKE") },
            new CityEventData { initialConversation = Talk("CONVO_STATION_SLOT") });
        VisitAndHear("CONVO_SNAKE");

        Player.AddMission(232);
        int tokens = Player.rainbowCurrency;
        // The same tap as before, but mission 232 is now held, so the visit completes it. That
        // ends the first role, and the second one's talk starts without another tap.
        Visit();
        Assert.Equal((true, tokens + 3), (Player.HasMissionCompleted(232), Player.rainbowCurrency));
        Game.SeeRewardsThrough();
        Game.RunUntil(() => Said == "CONVO_STATION_SLOT");
    }

    [Fact]
    public void Of_two_tournaments_the_open_one_is_held_and_a_talk_announces_the_next()
    {
        TournamentDefinition cup = Resources.Load<TournamentDefinition>("Data/Tournaments/PetShopCup")!;
        Open(
            new CityEventData { hidesOnCompletedMissionUID = 45, initialConversation = Talk("CONVO_SNAKE") },
            new CityEventData { activatesTournament = cup }, new CityEventData { activatesTournament = Derby });
        Assert.Equal(cup, _hall.tournamentDef);
        Player.SilentlyCompleteMission(45, save: false);
        // Derby stands later in the list and must not replace the cup once the talk's role has
        // ended.
        Assert.Equal(cup, _hall.tournamentDef);
    }

    [Fact]
    public void What_a_role_hides_is_back_at_its_end_and_its_building_is_cleared()
    {
        Open();
        SceneObject rubble = new("Rubble");
        _hall.eventData = [new() { hidesOnCompletedMissionUID = 45, hidesChildrenWhenInvalid = true, disabledSceneObject = rubble }];
        // The roles were replaced after Open had let the hall run, so it is told to check them
        // again.
        _hall.ForceCheckShouldEnable();
        Assert.False(rubble.IsActive);
        Player.SilentlyCompleteMission(45, save: false);
        Assert.True(rubble.IsActive);
        Assert.DoesNotContain(_hall.Object.Children, child => child.IsActive);
    }

    void Open(params CityEventData[] roles)
    {
        Enter();
        _hall = Put<CityEvent>("Places/StoryHall", "Hall", new(0, 0, 0.5f));
        (_hall.eventData, _hall.closestNode) = ([.. roles], Node("Start"));
        Game.Step(3);
    }

    void Visit()
    {
        Game.RunUntil(() => City.IsStreetFree());
        Game.Tap("Hall");
    }

    void VisitAndHear(string talk)
    {
        Visit();
        Game.RunUntil(() => Said == talk, what: talk);
        HearOut();
    }

    /// <summary>
    /// Tops the party up to count: 6 after 5 adds one figure, and a party that is already large
    /// enough stays as it is.
    /// </summary>
    static void FillParty(int count)
    {
        while (Player.activeParty.Count < count) Player.AddToParty(AddFigure(GameManager.instance.characterDatabase.GetCharacter(0)!));
    }
}
