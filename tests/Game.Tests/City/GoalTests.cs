using Figwick.City;
using Figwick.Game.Tests.Story;
using Figwick.Story;

namespace Figwick.Game.Tests.City;

public sealed class GoalTests : CommunicatorTest
{
    static readonly Vector3 _far = new(9, 0, 9);

    static Landmark Mark => City.goalMark!;

    static Mission MissionTo(string place, MissionType type)
    {
        Mission mission = Side(1000);
        (mission.type, mission.missionHintType, mission.missionLocation) = (type, MissionHintType.Position, place);
        return mission;
    }

    [Theory]
    [InlineData(MissionType.Story, "gui_citynotifiers_star")]
    [InlineData(MissionType.Side, "gui_citynotifiers_star_side")]
    public void A_place_without_a_pin_gets_a_star_in_place_of_the_players_flag_for_as_long_as_its_mission_is_pinned(
        MissionType type, string star)
    {
        Player.AddMission(MissionTo("Hatch", type).uid);
        Player.AddMission(Side(1001).uid);
        EnterCity();
        _ = new SceneObject("Hatch") { Position = _far };
        Player.PinMission(1001);
        Player.PinMission(1000);
        City.MoveWayPointToPosition(_far);
        Game.Run(0.5f);
        Assert.Equal((false, _far, true), (Mark.icon!.isHidden, Mark.Object.Position, City.wayPointIcon!.isHidden));
        City.pinchZoomer.ZoomOut();
        Assert.Equal(star, Mark.icon.sprite.SpriteName);
        City.pinchZoomer.ZoomIn();

        City.MoveWayPointToPosition(-_far);
        Player.PinMission(1001);
        Game.Run(0.5f);
        Assert.Equal((true, false), (Mark.icon.isHidden, City.wayPointIcon.isHidden));
    }

    [Theory]
    [InlineData(MissionType.Story, "gui_citynotifiers_star")]
    [InlineData(MissionType.Side, "gui_citynotifiers_star_side")]
    public void Its_own_pin_becomes_a_star_in_the_street_but_not_while_there_is_news(MissionType type, string star)
    {
        Player.AddMission(MissionTo("Shop", type).uid);
        EnterCity();
        Landmark shop = new SceneObject("Shop") { Position = _far }.AddComponent<Landmark>();
        shop.spriteName = "gui_citynotifiers_shop";
        Game.Run(0.5f);
        Assert.Equal((false, star), (shop.icon!.isHidden, shop.icon.sprite.SpriteName));
        City.pinchZoomer.ZoomOut();
        Assert.Equal("gui_citynotifiers_shop", shop.icon.sprite.SpriteName);
        City.pinchZoomer.ZoomIn();
        NewsFlashMark.Put(shop, new());
        Assert.Equal(Landmark.NewsFlashSpriteName, shop.icon.sprite.SpriteName);
        shop.Object.Position = Hero.Object.Position;
        City.pinchZoomer.ZoomOut();
        Game.Run(1);
        Assert.False(shop.icon.isHidden);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_click_on_the_star_over_a_place_is_one_on_that_place(bool hasPin)
    {
        Player.AddMission(MissionTo("Hatch", MissionType.Side).uid);
        EnterCity();
        SceneObject hatch = new("Hatch") { Position = Hero.Object.Position + new Vector3(0.6f, 0, 0) };
        int clicks = 0;
        hatch.AddComponent<InterfaceItem>().Clicked += item =>
        {
            clicks++;
            // As a thing does that has been picked up. The click isn't one on the street, for all that.
            item.Enabled = false;
        };
        Landmark pin = hasPin ? hatch.AddComponent<Landmark>() : Mark;
        City.ReconsiderGoal();
        Game.Run(0.5f);
        Game.Tap(pin.icon!.holder.LocalPosition.AsVector2());
        Assert.Equal((1, false), (clicks, Hero.IsMoving));
    }

    [Fact]
    public void Only_the_story_has_a_red_star_over_somebody()
    {
        Player.AddMission(Side(1000).uid);
        Side(1001).type = MissionType.Story;
        EnterCity();
        var mark = Put<CityEntityEvent>("Population/MissionMark", "Mark", _far);
        // The last state that holds is the active one.
        mark.states = [.. new[] { 1001, 1000 }.Select(static uid => new CityEntityStateEvent
        {
            missionConditions = [new() { missionUID = uid, state = CityEntityState.MissionState.Active }],
        })];
        Game.Step();
        SpriteRenderer star = mark.GetComponent<MissionMark>()!.star;
        Assert.Equal("mission_mark_side", star.SpriteName);
        Player.AddMission(1001);
        Assert.Equal("mission_mark", star.SpriteName);
    }
}
