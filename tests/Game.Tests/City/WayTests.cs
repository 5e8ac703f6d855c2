using Figwick.City;
using Figwick.Core;
using Figwick.Game.Tests.Story;
using Figwick.Story;

namespace Figwick.Game.Tests.City;

/// <summary>The waypoint leads to the place of the pinned mission.</summary>
public sealed class WayTests : CommunicatorTest
{
    static readonly Vector3 _far = new(9, 0, 9), _elsewhere = new(-9, 0, 2);

    static LandmarkIcon Flag => City.wayPointIcon!;

    static void AddMissionTo(int uid, string place)
    {
        Mission mission = Side(uid);
        (mission.missionHintType, mission.missionLocation) = (MissionHintType.Position, place);
        Player.AddMission(uid);
    }

    public enum End { None, HeroComesThere, TakenOff, OtherMission, ShowMe }

    [Theory]
    [InlineData(End.None)]
    [InlineData(End.HeroComesThere)]
    [InlineData(End.TakenOff)]
    [InlineData(End.OtherMission)]
    [InlineData(End.ShowMe)]
    public void It_comes_unasked_and_makes_way_for_the_players_own_mark(End end)
    {
        AddMissionTo(1000, "Hatch");
        AddMissionTo(1001, "(9, 0, 9)");
        Player.PinMission(1001);
        Player.PinMission(1000);
        EnterCity();
        SceneObject hatch = new("Hatch") { Position = _far };
        City.ReconsiderWay();
        Game.Run(0.5f);
        Assert.Equal((true, false, _far), (Flag.isSelectedLandmarkWayPoint, Flag.isHidden, City.wayPoint!.Position));

        City.MoveWayPointToPosition(_elsewhere);
        hatch.Position = 2 * _far;
        Player.UpdateMission(1000);
        Game.Run(0.5f);
        Assert.Equal(_elsewhere, City.wayPoint.Position);
        switch (end)
        {
            case End.HeroComesThere: Hero.Object.Position = _elsewhere; break;
            case End.TakenOff: City.LandmarkWayPointClicked(Flag, unselectSelected: true, manualWayPointClick: false); break;
            case End.OtherMission: Player.PinMission(1001); break;
            case End.ShowMe: City.MarkPlaceOf(GameManager.instance.communicatorDatabase.GetMission(1000)!); break;
        }
        Game.Run(0.5f);
        Vector3 expected = end switch { End.None => _elsewhere, End.OtherMission => _far, _ => 2 * _far };
        Assert.Equal((true, false, expected), (Flag.isSelectedLandmarkWayPoint, Flag.isHidden, City.wayPoint.Position));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_mark_on_somebody_ends_when_they_go_or_when_the_next_mission_leads_to_the_same_place_as_the_last(bool isLeaving)
    {
        AddMissionTo(1000, "Hatch");
        AddMissionTo(1001, "Hatch");
        EnterCity();
        _ = new SceneObject("Hatch") { Position = _far };
        Landmark friend = new SceneObject("Friend") { Position = _elsewhere }.AddComponent<Landmark>();
        friend.spriteName = "gui_citynotifiers_npc";
        City.ReconsiderWay();
        Game.Run(0.5f);
        City.LandmarkWayPointClicked(friend.icon, unselectSelected: true, manualWayPointClick: false);
        Game.Run(0.5f);
        Assert.Equal((true, false), (friend.icon!.isSelectedLandmarkWayPoint, Flag.isSelectedLandmarkWayPoint));
        if (isLeaving) friend.Object.SetActive(false);
        else Player.PinMission(1001);
        Game.Run(0.5f);
        Assert.Equal((false, true, _far), (friend.icon.isSelectedLandmarkWayPoint, Flag.isSelectedLandmarkWayPoint, City.wayPoint!.Position));
    }

    [Fact]
    public void A_place_without_an_icon_has_the_flag_and_nothing_is_marked_when_the_mission_is_done()
    {
        AddMissionTo(1000, "Hall");
        EnterCity();
        Landmark pin = new SceneObject("Pin", new SceneObject("Hall") { Position = _far }).AddComponent<Landmark>();
        pin.spriteName = "gui_citynotifiers_arena";
        Game.Run(0.5f);
        Assert.Equal((true, false, false), (pin.icon!.isSelectedLandmarkWayPoint, pin.icon.isHidden, Flag.isSelectedLandmarkWayPoint));
        pin.Object.SetActive(false);
        Game.Run(0.5f);
        Assert.Equal((true, _far), (Flag.isSelectedLandmarkWayPoint, City.wayPoint!.Position));
        Player.CompleteMission(1000, autoCollect: false);
        Game.Run(0.5f);
        Assert.False(Flag.Object.IsActive);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_person_in_view_has_the_flag_unless_a_star_tells_enough(bool hasStar)
    {
        Mission visit = Side(1000);
        (visit.missionHintType, visit.missionHintNPC) = (MissionHintType.NPC, "popsley");
        Player.AddMission(1000);
        EnterCity();
        var person = Put<CityEntityNPC>("Population/Person", "Popsley", new(0, 0, 0.6f));
        person.npcGuid = "popsley";
        person.states = [new()];
        if (hasStar)
        {
            var star = Put<CityEntityEvent>("Population/MissionMark", "Star", default);
            star.states = [new() { missionConditions = [new() { missionUID = 1000, state = CityEntityState.MissionState.Active }] }];
            star.Object.SetParent(person.Object, keepWorldPlace: false);
        }
        Game.Run(0.5f);
        Assert.Equal((!hasStar, true), (Flag.isSelectedLandmarkWayPoint, person.cityNPC!.landmark!.icon!.isHidden));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_click_on_the_icon_over_a_place_is_one_on_that_place(bool hasPin)
    {
        AddMissionTo(1000, "Hatch");
        EnterCity();
        SceneObject hatch = new("Hatch") { Position = Hero.Object.Position + new Vector3(0.6f, 0, 0) };
        int clicks = 0;
        hatch.AddComponent<InterfaceItem>().Clicked += item =>
        {
            clicks++;
            // As a thing does that has been picked up. The click isn't one on the street, for all that.
            item.Enabled = false;
        };
        Landmark pin = hasPin ? hatch.AddComponent<Landmark>() : City.wayPoint!.GetComponent<Landmark>()!;
        pin.spriteName = "gui_citynotifiers_waypoint";
        City.ReconsiderWay();
        Game.Run(1);
        Game.Tap(pin.icon!.holder.LocalPosition.AsVector2());
        Assert.Equal((1, false), (clicks, Hero.IsMoving));
    }
}
