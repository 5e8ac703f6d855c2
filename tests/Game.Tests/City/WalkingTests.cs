/*
 * Checks how clicks, drags and direct orders move the hero along a net of nodes. Each test builds
 * its own streets by linking nodes to Home, where he starts, gives an input and then mostly waits
 * with AssertComesToRestAt for the place he stops at. Coordinates count from Home, and angles of a
 * swipe from the direction of growing x, so 90 leads towards growing z.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Save;

namespace Figwick.Game.Tests.City;

public sealed class WalkingTests : HeroTest
{
    static IEnumerable<TapWaypointIndicator> Markers =>
        SceneObject.FindComponents<TapWaypointIndicator>().Where(marker => marker.IsActiveAndEnabled);

    /// <summary>
    /// The click lies 0.2 beside the street from Home to (0, 3) and is moved onto it, to (0, 1.2).
    /// </summary>
    [Fact]
    public void A_click_beside_a_street_marks_the_place_on_it_and_he_runs_there()
    {
        Node(-3, 0, Home);
        Node(0, 3, Home);
        TapGround(-0.2f, 1.2f);
        AssertNear(At(0, 1.2f), Assert.Single(Markers).Object.Position);
        Assert.Equal("run_back", Hero.animator!.currentClip!.name);
        AssertComesToRestAt(0, 1.2f);
        // The saved text holds world coordinates: the streets of the test begin at 100, so 1.2
        // along z becomes 101.2.
        Assert.Equal("(100.0, 0.0, 101.2)", SaveUtility.GetString(CityController.PositionKey));
        Game.Run(1);
        Assert.Empty(Markers);

        // Within the street he goes straight there, not by way of its end.
        TapGround(0, 0.7f);
        Game.RunUntil(() => !Hero.IsMoving, atMost: 0.5f);
        AssertComesToRestAt(0, 0.7f);
        Hero.MoveToTappedPoint(At(-1, -0.3f));
        AssertComesToRestAt(-1, 0);
        // A stop within a street needs a node of its own. After three such walks only the one he
        // stands on may be left.
        Assert.Equal(1, TemporaryNodes);
    }

    /// <summary>
    /// The limit lies between the two distances: a click 0.3 away leaves him where he is, one at
    /// 0.4 moves him.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 0)]
    [InlineData(0.4f, 0.4f)]
    public void A_click_right_beside_him_sends_him_nowhere(float clicked, float reached)
    {
        Node(3, 0, Home);
        TapGround(clicked, 0);
        AssertComesToRestAt(reached, 0);
    }

    [Theory]
    [InlineData(-85, false)]
    [InlineData(97, false)]
    // The map's button isn't there yet.
    [InlineData(97, true)]
    [InlineData(132, true)]
    public void No_click_gets_through_between_the_buttons_unless_one_is_missing(float x, bool isFirstHour)
    {
        Node(3, 0, Home);
        if (isFirstHour) GameUI.instance!.ShowOnlyMapButton();
        Game.Step();
        // Points count from the middle of the screen, so this is 30 above its lower edge, at the
        // height of the buttons.
        Game.Tap(new Vector2(x, 30 - Screen.InterfaceHeight / 2));
        Assert.Equal(isFirstHour, Hero.IsMoving);
    }

    [Fact]
    public void Where_clicks_may_not_move_him_drags_still_do()
    {
        Node(3, 0, Home);
        Hero.AllowTapToMove = false;
        TapGround(2, 0);
        AssertComesToRestAt(0, 0);
        Swipe(0);
        Assert.True(Hero.IsMoving);
    }

    /// <summary>
    /// Nodes lie at 1 to 4 and the one at 2 is closed. A click at 3.5 therefore ends at 1, the last
    /// open node before it. Home is closed as well, but he may still leave a node on which he
    /// already stands.
    /// </summary>
    [Fact]
    public void A_click_behind_a_barrier_takes_him_as_far_as_he_may_go_even_from_a_node_that_has_closed()
    {
        PathNode barrier = Node(2, 0, Node(1, 0, Home));
        Node(4, 0, Node(3, 0, barrier));
        barrier.isActive = Home.isActive = false;
        Hero.MoveToTappedPoint(At(3.5f, 0));
        AssertComesToRestAt(1, 0);
    }

    /// <summary>
    /// The street runs at angle 0. The two cases enclose the largest deviation at which a drag
    /// still counts as meant for it.
    /// </summary>
    [Theory]
    [InlineData(22.4f, true)]
    [InlineData(23, false)]
    public void A_drag_takes_the_street_that_goes_its_way(float angle, bool walks)
    {
        Hero.moveSwipeType = MoveSwipeType.Screen;
        Node(3, 0, Home);
        Swipe(angle);
        Assert.Equal(walks, Hero.IsMoving);
    }

    [Fact]
    public void A_trail_of_light_follows_a_swipe_or_if_so_set_a_finger()
    {
        Swipe(0);
        SwipeTrail trail = Assert.Single(SceneObject.FindComponents<SwipeTrail>());
        Game.Run(1);
        Assert.False(trail.Object.IsActive);

        GameManager.instance.gameSettings.useSwipeFXOnlyOnSwipe = false;
        // Getting the very same object shows that a trail that has gone out returns to the pool.
        Assert.Same(trail, ObjectPool.GetObject<SwipeTrail>("SwipeTrail"));
        Game.Press(Vector2.Zero);
        trail.SetTargetTouch(Pointer.Touches[0].Id);
        Game.MoveTo(new Vector2(50, 0), 0.2f);
        Assert.Equal(50, trail.Object.Position.X, 1f);
        Game.Release();
        Game.Run(0.5f);
        Assert.False(trail.Object.IsActive);
    }

    /// <summary>
    /// The same drag can mean two streets. One that points as the drag looks on the screen comes
    /// first, and only without it is the drag read as a direction on the ground, which leads north.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_drag_counts_as_it_looks_on_the_screen_and_else_as_it_runs_on_the_ground(bool hasSuchStreet)
    {
        PathNode north = Node(0, 3, Home);
        Vector2 start = Game.PointOf(At(0, 0)), end = Game.PointOf(At(0, 1));
        // The camera looks at the streets askew. So this one points on a map where the first does on the screen.
        Vector2 drag = 3 * Vector2.Normalize(end - start);
        PathNode? askew = hasSuchStreet ? Node(drag.X, drag.Y, Home) : null;
        Game.Drag(start, end);
        Assert.Equal(askew ?? north, Hero.CurrentNode);
    }

    /// <summary>
    /// At (1, 0) there is just one way on, so he takes the bend by himself. At (1, 1) there are
    /// two, and he waits for a choice.
    /// </summary>
    [Fact]
    public void He_follows_bends_and_waits_at_a_fork()
    {
        PathNode fork = Node(1, 1, Node(1, 0, Home));
        Node(0, 1, fork);
        Node(2, 1, fork);
        Swipe(0);
        AssertComesToRestAt(1, 1);
    }

    /// <summary>
    /// He swipes ahead and then at once to the side. With the corner 6.5 away the turn is forgotten
    /// and he runs on to (8, 0), and with 4.5 he takes it and ends at (4.5, 1).
    /// </summary>
    [Theory]
    [InlineData(6.5f, 8, 0)]
    [InlineData(4.5f, 4.5f, 1)]
    public void A_turn_is_remembered_within_five_units_of_the_corner(float cornerX, float endX, float endZ)
    {
        PathNode corner = Node(cornerX, 0, Home);
        Node(8, 0, corner);
        Node(cornerX, 1, corner);
        Swipe(0);
        Swipe(90);
        AssertComesToRestAt(endX, endZ);
    }

    /// <summary>
    /// He would run on to 9 if the swipe replaced the order of the click.
    /// </summary>
    [Fact]
    public void A_swipe_along_the_way_to_a_clicked_place_leaves_him_stopping_there()
    {
        Node(9, 0, Home);
        Hero.MoveToTappedPoint(At(4, 0));
        Game.Run(0.5f);
        Swipe(0);
        AssertComesToRestAt(4, 0);
    }

    /// <summary>
    /// The marked place had a temporary node, which must go together with the marker when he gives
    /// up the way.
    /// </summary>
    [Fact]
    public void He_turns_back_at_once_and_forgets_the_marker()
    {
        Node(9, 0, Home);
        Hero.MoveToTappedPoint(At(8, 0));
        Game.Run(1);
        Swipe(180);
        Game.Run(0.5f);
        Assert.Empty(Markers);
        AssertComesToRestAt(0, 0);
        Assert.Equal(0, TemporaryNodes);
    }

    /// <summary>
    /// He stands at Home and swipes towards a street that starts at the corner. A corner 0.3 away
    /// is near enough and one at 0.4 isn't, unless Home's own table allows 0.5 for it.
    /// </summary>
    [Theory]
    [InlineData(0.3f, false, 0.3f, 1)]
    [InlineData(0.4f, false, 0, 0)]
    [InlineData(0.4f, true, 0.4f, 1)]
    public void Standing_near_a_corner_he_takes_its_streets(float cornerX, bool isForgiven, float endX, float endZ)
    {
        PathNode corner = Node(cornerX, 0, Home);
        Node(cornerX, 1, corner);
        Home.overrideTurningForgiveness = isForgiven;
        Home.turningForgivenessOverrideData = [new() { pathNode = corner, turningForgiveness = 0.5f }];
        Swipe(90);
        AssertComesToRestAt(endX, endZ);
    }

    [Fact]
    public void A_route_passes_the_stops_that_a_swipe_halts_at_and_calls_back_also_where_he_stands()
    {
        PathNode stop = Node(1, 0, Home), door = Node(7, 0, stop);
        stop.forceStop = door.forceStop = true;
        Swipe(0);
        AssertComesToRestAt(1, 0);

        int calls = 0;
        Hero.SetPosition(Home);
        Assert.True(Hero.MoveToInteractiveNode(door, () => calls++));
        AssertComesToRestAt(7, 0);
        // He is at the door already, so there is no way to go, and the call must come before the
        // next assertion without a frame in between.
        Assert.True(Hero.MoveToInteractiveNode(door, () => calls++));
        Assert.Equal(2, calls);

        // An errand that he was called away from is forgotten.
        Hero.MoveToInteractiveNode(stop, () => calls++);
        Game.Run(0.5f);
        Hero.StopMove();
        Game.Step();
        // A plain walk to the same node, which would set off the old call if StopMove had left it
        // behind.
        Hero.MoveToNode(stop);
        AssertComesToRestAt(1, 0);
        Assert.Equal(2, calls);
    }

    /// <summary>
    /// It is day. Somebody who is out at both times makes him stop at 1, while for somebody of the
    /// night he runs on to 2.
    /// </summary>
    [Theory]
    [InlineData(TimeOfDay.Both, 1)]
    [InlineData(TimeOfDay.Night, 2)]
    public void By_day_he_stops_only_for_somebody_who_is_out(TimeOfDay hours, float endX)
    {
        PathNode stop = Node(1, 0, Home);
        Node(2, 0, stop);
        // Only the hours count, so the person needn't wake up.
        var person = new SceneObject("Person");
        person.SetActive(false);
        person.AddComponent<CityNPC>().timeOfDay = hours;
        (stop.forceStop, stop.uiItem) = (true, person.AddComponent<InterfaceItem>());
        Swipe(0);
        AssertComesToRestAt(endX, 0);
    }

    [Fact]
    public void A_node_changes_the_view_on_the_way_and_sets_its_trigger_on_arrival()
    {
        // Two seconds away at his speed, so the checks after one second find him halfway, with the
        // trigger not yet set.
        PathNode lookout = Node(2 * Hero.moveSpeed, 0, Home);
        (lookout.adjustCameraFOV, lookout.targetCameraFOV, lookout.setTrigger, lookout.triggerName) = (true, 20, true, "LOOKED");
        Hero.MoveToNode(lookout);
        Game.Run(1);
        Assert.Equal(16, Zoomer.cameraFollow.targetFOV, 0.1f);
        Assert.False(Player.HasTriggered("LOOKED"));
        Game.Run(3);
        Assert.Equal(20, Zoomer.thisCamera.FieldOfView, 0.1f);
        Assert.True(Player.HasTriggered("LOOKED"));
    }

    [Fact]
    public void One_node_teleports_him_and_another_leads_to_a_scene()
    {
        PathNode pad = Node(1, 0, Home), farPad = Node(10, 10), door = Node(11, 10, farPad);
        (pad.teleportToNode, pad.teleportNode) = (true, farPad);
        (door.loadScene, door.loadSceneName, door.startAtNodeNamed) = (true, TestCity, "North");
        Swipe(0);
        Game.Run(3);
        AssertComesToRestAt(10, 10);

        Swipe(0);
        // The node counts as false once it is destroyed with its scene. Without this wait,
        // WaitForCity could be content with the old city.
        Game.RunUntil(() => !door);
        WaitForCity();
        Assert.Equal(Node("North"), Hero.CurrentNode);
    }

    [Fact]
    public void No_click_or_drag_on_the_interface_walks()
    {
        Node(-4, 4, Home);
        Node(4, 0, Home);
        Game.Tap("Lid");
        Assert.True(GameUI.instance!.mySquad.isOpen);
        Game.Drag(Game.Find("MagnifyingGlass_Button"), Vector2.Zero);
        Assert.False(GameUI.instance.mySquad.isOpen);
        Game.Tap("PauseButton");
        Game.Tap(new Vector2(120, 150));
        Game.Tap(GameUI.instance.pauseScreen.playButton.Object.Path);
        Game.Run(0.5f);
        Assert.Equal(1, Time.Scale);
        AssertNear(At(0, 0), Hero.Object.Position);
    }

    /// <summary>
    /// Person and house share one place, and the larger box of the house encloses the person's. The
    /// click must still reach the person, while a drag that begins there moves the hero and adds no
    /// click.
    /// </summary>
    [Fact]
    public void A_person_takes_a_click_through_the_box_of_a_house_but_no_drag()
    {
        int clicks = 0;
        var person = new SceneObject("Person") { Position = At(0.5f, 0) };
        person.AddComponent<SolidCollider>().Size = new(0.4f);
        person.AddComponent<InterfaceItem>().Clicked += _ => clicks++;
        new SceneObject("House") { Position = person.Position, Layer = Layer.Buildings }.AddComponent<SolidCollider>().Size = new(1);
        Node(3, 0, Home);

        Game.Tap("Person");
        Assert.Equal((1, false), (clicks, Hero.IsMoving));
        Game.Drag(Game.Find("Person"), Game.Find("Person") + new Vector2(20, 0));
        Assert.Equal((1, true), (clicks, Hero.IsMoving));
    }

    [Fact]
    public void Another_hero_takes_over_facing_the_same_way()
    {
        List<CityCharacterType> told = [];
        CityCharacter.CharacterTypeChanged += told.Add;
        // Turns him first, so that the flipped picture checked at the end must have been carried
        // over to the new model.
        Hero.FaceTarget(Node(1, 0).Object);
        Hero.SwitchToCharacter(CityCharacterType.Vessin);
        Game.Step();
        Assert.Equal([CityCharacterType.Vessin], told);
        Assert.Equal(("Vessin", "VESSIN"), (Assert.Single(Hero.model.Children).Name, GameSkinManager.instance!.CurrentSkinName));
        Assert.True(Hero.animator!.isFlipped);
    }
}
