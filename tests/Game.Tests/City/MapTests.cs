/*
 * Exercises the city map and its landmark icons by playing: each test places nodes and landmarks,
 * feeds taps, drags, swipes and wheel rolls through Game, lets game time run, then reads the
 * camera, the icons and the hero. Node, Home, At, TapGround, Swipe, Hero, Zoomer and City come
 * from the base class, while OpenMap, Shop and Notches here shorten the usual preparations. Icons
 * are made while the game runs, so a test has to run some frames after Shop before it reads
 * shop.icon. Holds on zoom, swipes and waypoints are taken and released with the test object
 * itself as key.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.City;

public sealed class MapTests : HeroTest
{
    /// <summary>
    /// Reads the target rather than the camera's present place, so a test can check it straight
    /// after a wheel turn. The camera's Z is negative, hence the sign.
    /// </summary>
    static float Distance => -Zoomer.targetPosition.Z;

    /// <summary>
    /// The 1.5 seconds let the zoom finish, so that screen points taken afterwards no longer shift.
    /// </summary>
    void OpenMap()
    {
        Game.Tap("MagnifyingGlass_Button");
        Game.Run(1.5f);
    }

    /// <summary>
    /// Sets the sprite and the map settings before a frame has run. zoomedInSettings keeps its
    /// default, so a test that needs the icon in the street sets it before running the game.
    /// </summary>
    static Landmark Shop(float x, float z)
    {
        Landmark shop = new SceneObject("Shop") { Position = At(x, z) }.AddComponent<Landmark>();
        shop.spriteName = "gui_citynotifiers_shop";
        shop.zoomedOutSettings = new() { showTail = true, hideAtMinScale = false };
        return shop;
    }

    /// <summary>
    /// Makes separate rolls of one notch each, where the sign gives the direction: -20 becomes
    /// twenty calls of RollWheel(-1), which is not the same gesture as one RollWheel(-20). Zero
    /// does nothing.
    /// </summary>
    void Notches(int count)
    {
        for (int i = 0; i < Math.Abs(count); i++) Game.RollWheel(Math.Sign(count));
    }

    [Fact]
    public void Single_notches_zoom_within_a_level_and_a_quick_roll_changes_it()
    {
        // However many single notches come, the street keeps the distance between 10 and 14 and
        // the level stays the same.
        Notches(20);
        Assert.Equal(10, Distance);
        Notches(-20);
        Assert.Equal((14, false), (Distance, Zoomer.isZoomedOut));

        // Three notches in one roll change the level. On the map single notches then move between
        // 30 and 70, and a roll of 3 the other way lands at 14, the far end of the street's range.
        Game.RollWheel(-3);
        Game.Run(0.4f);
        Assert.Equal(75, Zoomer.Object.LocalEuler.X, 0.01f);
        Notches(-20);
        Assert.Equal(70, Distance);
        Notches(20);
        Assert.Equal((30, true), (Distance, Zoomer.isZoomedOut));
        Game.RollWheel(3);
        Assert.Equal((14, false), (Distance, Zoomer.isZoomedOut));
    }

    [Fact]
    public void A_pinch_that_is_forbidden_midway_still_ends()
    {
        Node(3, 0, Home);
        Game.TurnWheel(-1);
        Zoomer.HoldZoom(this);
        // With zoom held this roll must not open the map. That the hero then walks on a swipe
        // shows that the pinch begun above no longer blocks swipes.
        Game.RollWheel(-3);
        Swipe(0);
        Assert.Equal((false, true), (Zoomer.isZoomedOut, Hero.IsMoving));
    }

    [Fact]
    public void A_pinch_that_ends_during_a_talk_gives_him_no_swipes()
    {
        Node(3, 0, Home);
        Game.TurnWheel(-1);
        // The hold begins after the wheel has turned and outlasts it by a second. The first swipe
        // must fail and the same swipe must work after the release, so the node at (3, 0) is there
        // to give him a way to go.
        City.swipeManager.Hold(this);
        Game.Run(1);
        Swipe(0);
        Assert.False(Hero.IsMoving);
        City.swipeManager.Release(this);
        Swipe(0);
        Assert.True(Hero.IsMoving);
    }

    [Fact]
    public void The_ground_stays_below_the_pointer_and_only_a_flick_glides_on()
    {
        OpenMap();
        var goal = new Vector2(20, 120);
        Game.Press(Game.PointOf(At(-1, -1)));
        Game.MoveTo(goal);
        // Holding still before letting go takes the speed out of the drag. The ground point (-1,
        // -1) must then stay within half a unit of the pointer.
        Game.Run(0.2f);
        Game.Release();
        Game.Run(0.5f);
        Assert.True(Vector2.Distance(goal, Game.PointOf(At(-1, -1))) < 0.5f);

        // This drag is let go in motion, so the camera glides on by more than 1 to the left. After
        // a second it has stopped, which the equal positions half a second apart show.
        Game.Drag(new Vector2(-80, 0), new Vector2(80, 0));
        float released = Zoomer.Object.Position.X;
        Game.Run(1);
        float glided = Zoomer.Object.Position.X;
        Game.Run(0.5f);
        Assert.True(glided < released - 1);
        Assert.Equal(glided, Zoomer.Object.Position.X);

        // Enough flicks to reach the border of the map. The exact comparison shows that a glide
        // ends on panMinX and not beyond it.
        for (int i = 0; i < 8; i++) Game.Drag(new Vector2(-80, 0), new Vector2(80, 0));
        Game.Run(1);
        Assert.Equal(Zoomer.panMinX, Zoomer.Object.Position.X);
    }

    [Fact]
    public void A_click_sets_the_waypoint_and_a_double_click_only_returns()
    {
        PathNode near = Node(1.5f, 1.5f, Home);
        OpenMap();
        // Both clicks fall on a spot where a single click could set a waypoint, so the inactive
        // flag and the hero still at (0, 0) show that neither click counted as one.
        Game.DoubleTap(Game.PointOf(At(1.5f, 1.5f)));
        Game.Run(1.5f);
        Assert.Equal((false, false), (Zoomer.isZoomedOut, City.wayPointIcon!.Object.IsActive));
        AssertNear(At(0, 0), Hero.Object.Position);

        OpenMap();
        // The tap misses the node by 0.1 on both axes, yet the waypoint has to lie exactly at the
        // node.
        TapGround(1.6f, 1.6f);
        Game.Run(0.5f);
        Assert.True(City.wayPointIcon.isSelectedLandmarkWayPoint);
        AssertNear(near.Object.Position, City.wayPoint!.Position);
    }

    [Fact]
    public void A_click_on_an_icon_gives_no_mark_back_that_a_lesson_forbids()
    {
        Landmark shop = Shop(15, 0);
        OpenMap();
        // The hold forbids waypoints on the ground but not the choice of an icon. The tap on the
        // ground must therefore leave the shop chosen instead of moving the mark to the flag.
        City.HoldManualWayPoint(this);
        Game.Tap(shop.icon!.holder.LocalPosition.AsVector2());
        Game.Run(1);
        TapGround(12, 3);
        Game.Run(0.5f);
        Assert.Equal((true, false), (shop.icon.isSelectedLandmarkWayPoint, City.wayPointIcon!.isSelectedLandmarkWayPoint));

        City.ReleaseManualWayPoint(this);
        // Once the hold is released, the same tap on the ground takes the mark.
        Game.Step(2);
        TapGround(12, 3);
        Game.Run(0.5f);
        Assert.True(City.wayPointIcon.isSelectedLandmarkWayPoint);
    }

    [Fact]
    public void An_icon_waits_at_the_edge_and_draws_the_camera_and_stays_in_sight_in_the_street()
    {
        Node(3, 0, Home);
        Landmark shop = Shop(15, 0);
        Game.Run(0.5f);
        LandmarkIcon icon = shop.icon!;
        Assert.True(icon.isHidden);

        OpenMap();
        // Screen points count from the centre, so the icon waits at the right edge, and a tail
        // turned by about 90 degrees points sideways to the shop at x = 15.
        Assert.InRange(icon.holder.LocalPosition.X, 140, 160);
        Assert.Equal(90, icon.tailSprite.Object.LocalEuler.Z, 3f);
        Game.Tap(icon.holder.LocalPosition.AsVector2());
        Game.Run(0.65f);
        AssertNear(At(15, 0), Zoomer.Object.Position);
        Assert.False(City.wayPointIcon!.isSelectedLandmarkWayPoint);
        // Lessons and films hide it for a while.
        icon.holder.SetActive(false);
        icon.holder.SetActive(true);
        Game.Run(0.5f);
        // Switching the holder off and on must not lose the animation of a chosen icon.
        Assert.Equal("Landmarkicon_select_loop", icon.animator.CurrentState);

        Game.RollWheel(3);
        Game.Run(2);
        // In the street a tap on the chosen icon sends the hero walking and leaves it chosen.
        Game.Tap(icon.holder.LocalPosition.AsVector2());
        Assert.Equal((1, true, true), (icon.sprite.Color.A, icon.isSelectedLandmarkWayPoint, Hero.IsMoving));
        shop.Object.Destroy();
        Game.Step(2);
        Assert.DoesNotContain(icon, City.landmarkIcons);
        // A destroyed object converts to false, so this checks that the icon itself went with its
        // landmark and not just its entry in the list.
        Assert.False(icon);
    }

    [Fact]
    public void In_the_street_an_icon_points_to_what_the_interface_covers_but_not_to_what_is_in_sight()
    {
        Node(3, 0, Home);
        Landmark shop = Shop(0, 0);
        shop.zoomedInSettings = new() { showTail = true, hideWhenInView = true, hideAtMinScale = false };
        // Height 0.5 is the middle of the view, where the shop is in plain sight and needs no
        // icon. At 0.1 it is still within the view but behind the interface at the bottom, so the
        // icon has to show.
        Assert.Equal((true, false), (IsHiddenAt(0.5f), IsHiddenAt(0.1f)));

        bool IsHiddenAt(float height)
        {
            shop.Object.Position = Camera.Main!.ViewportToWorld(new(0.5f, height, 10));
            Game.Run(0.5f);
            return shop.icon!.isHidden;
        }
    }

    [Fact]
    public void The_flags_arrow_is_never_seen_where_the_flag_only_points_the_way()
    {
        City.MoveWayPointToPosition(At(15, 0));
        SpriteRenderer arrow = City.wayPointIcon!.waypointArrow;
        Game.Step(2);
        // The renderer stays switched on and transparency alone hides the arrow, so both values
        // are checked. Once a tap on the map has set the flag, alpha is 1.
        Assert.Equal((true, 0), (arrow.Visible, arrow.Color.A));
        OpenMap();
        TapGround(1, 1);
        Game.Run(0.5f);
        Assert.Equal((true, 1), (arrow.Visible, arrow.Color.A));
    }

    [Fact]
    public void An_icon_points_down_to_what_lies_behind_the_camera()
    {
        Landmark far = Shop(0, -30);
        far.zoomedInSettings = new() { hideAtMinScale = false };
        Game.Run(0.5f);
        // A negative depth confirms that the shop lies behind the camera. Perspective projection
        // turns such points upside down, so the icon's place can't be taken from it unchanged; it
        // must end in the lower part of the screen.
        Assert.True(Zoomer.thisCamera.WorldToViewport(far.Object.Position).Z < 0);
        Assert.InRange(far.icon!.holder.LocalPosition.Y, -280, -100);
    }

    [Theory]
    [InlineData("Prefabs/Characters/Folk/FolkPopsley")]
    [InlineData("Prefabs/City/Errands/Mailbox")]
    public void In_the_street_people_and_small_things_are_pointed_to_only_when_chosen(string prefab)
    {
        SceneObject nearby = Resources.Load<SceneObject>(prefab)!.Copy();
        nearby.Position = At(1.2f, 0.7f);
        // Gives the hero's streets a node beside the copy. The icon, hidden in the street at
        // first, must stay visible there after it has been chosen on the map.
        Node(1.2f, 0.7f);
        Game.Run(0.5f);
        LandmarkIcon icon = nearby.GetComponent<Landmark>()!.icon!;
        Assert.True(icon.isHidden);

        OpenMap();
        Game.Tap(icon.holder.LocalPosition.AsVector2());
        Game.RollWheel(3);
        Game.Run(2);
        Assert.False(icon.isHidden);
    }

    [Fact]
    public void A_click_on_a_house_without_an_icon_sets_the_waypoint_there()
    {
        SceneObject house = new("House") { Position = At(1.5f, 1.5f) };
        house.AddComponent<SolidCollider>().Size = new(0.5f);
        // Makes the house answer clicks although it has no Landmark, so the click lands on the
        // house and not on the ground.
        house.AddComponent<InterfaceItem>();
        Node(1.5f, 1.5f, Home);
        OpenMap();
        Game.Tap("House");
        Game.Run(0.5f);
        Assert.True(City.wayPointIcon!.isSelectedLandmarkWayPoint);
        AssertNear(house.Position, City.wayPoint!.Position);
    }

    [Fact]
    public void The_back_key_closes_the_map_before_it_pauses()
    {
        OpenMap();
        Game.PressKey(Key.Escape);
        Game.Run(0.5f);
        Assert.Equal((false, false), (CityView.IsMapShown, PauseManager.instance!.isPaused));
        // The first press was used up by the map, so it takes a second one to pause.
        Game.PressKey(Key.Escape);
        Assert.True(PauseManager.instance.isPaused);
    }

    [Fact]
    public void A_click_on_the_map_stops_him()
    {
        // The goal is far enough away that he is still walking when the map has opened, which the
        // first assertion makes sure of.
        Hero.MoveToNode(Node(20, 0, Home));
        Game.RollWheel(-3);
        Game.Run(0.5f);
        Assert.True(Hero.IsMoving);
        Game.Tap(Vector2.Zero);
        Assert.False(Hero.IsMoving);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_wheel_opens_no_map_behind_a_box(bool isHotel)
    {
        if (isHotel) GameUI.instance!.hotelDialogBox!.ShowDialogBox(null, null, allowedToConfirm: true, null);
        else PopupDialog.Show("Really?", Layer.UI);
        Game.Run(0.5f);
        // The same roll opens the map when no box is shown, so the box must be what holds it back.
        Game.RollWheel(-3);
        Assert.False(Zoomer.isZoomedOut);
    }

    [Fact]
    public void A_film_clears_the_screen_of_all_but_one_icon_and_gives_it_back()
    {
        Landmark star = Shop(1, 0), other = Shop(-1, 0);
        GameUI hud = GameUI.instance!;
        OpenMap();
        hud.HideAll(animate: false);
        hud.HideAllLandmarksBut(star.Object);
        Game.Run(0.5f);
        // FindAll lists what can be tapped now. Targets without a LandmarkIcon give null and are
        // filtered out, so exactly the star's icon may remain.
        Assert.Equal([star.icon], Game.FindAll().Select(offer => offer.Target.GetComponent<LandmarkIcon>()).Where(icon => icon));
        Assert.Throws<GameFailure>(() => Game.Find("MagnifyingGlass_Button"));
        Assert.Throws<GameFailure>(() => Game.Find("Lid"));

        // The interface and the landmarks were hidden by separate calls and each needs its own
        // call to return. The flag stays off because no waypoint was set.
        hud.ShowAll();
        hud.ShowAllLandmarks();
        Assert.True(other.icon!.IsActiveAndEnabled);
        Assert.False(City.wayPointIcon!.IsActiveAndEnabled);
        Game.Tap("Lid");
        // The map is still open from the start, so this tap closes it.
        Game.Tap("MagnifyingGlass_Button");
        Assert.False(Zoomer.isZoomedOut);
    }

    [Fact]
    public void Whoever_moves_in_while_icons_are_cleared_away_gets_theirs_afterwards()
    {
        // Null spares no icon. The order matters: shop and waypoint come after the clearing, so it
        // has to hold for newcomers too, and ShowAllLandmarks must bring both up without another
        // frame.
        GameUI.instance!.HideAllLandmarksBut(null);
        Landmark newcomer = Shop(1, 0);
        City.MoveWayPointToPosition(At(-5, 0));
        Node(-5, 0);
        Game.Run(0.5f);
        Assert.Equal((false, false), (newcomer.icon!.holder.IsActive, City.wayPointIcon!.holder.IsActive));
        GameUI.instance.ShowAllLandmarks();
        Assert.Equal((true, true), (newcomer.icon.holder.IsActive, City.wayPointIcon.Object.ActiveInHierarchy));
    }

    [Theory]
    [InlineData(false, 5, 0)]
    [InlineData(true, 0, 0.5f)]
    public void A_click_on_an_icon_at_the_edge_leads_to_its_place_unless_a_talk_waits_on_the_way(bool hasTalk, float x, float z)
    {
        // The street below the icon is a dead end.
        Node(3, 0, Home);
        // The way round runs (0, 0), (0, 0.5), (0, 5), (5, 5), (5, 0). Without a talk he reaches
        // the shop at (5, 0); with one waiting at the corner (0, 5) he stops one node before it,
        // at (0, 0.5).
        PathNode corner = Node(0, 5, Node(0, 0.5f, Home));
        corner.triggersConvo = hasTalk ? new() : null;
        Node(5, 0, Node(5, 5, corner));
        Landmark shop = Shop(5, 0);
        shop.zoomedInSettings = new() { hideAtMinScale = false };
        Game.Run(0.5f);
        Vector2 place = shop.icon!.holder.LocalPosition.AsVector2();
        Game.Tap(place);
        // The second half of a double click finds the icon gone from there.
        Game.Run(0.35f);
        Game.Tap(place);
        AssertComesToRestAt(x, z);
    }

    [Fact]
    public void A_double_click_on_an_icon_is_none_on_what_comes_into_sight_meanwhile()
    {
        Node(3, 0, Home);
        Landmark shop = Shop(0, 0);
        shop.zoomedInSettings = new() { hideAtMinScale = false };
        float distance = Vector3.Distance(Camera.Main!.Object.Position, Hero.Object.Position);
        // Puts the shop just beyond the right edge, at the hero's distance from the camera, so
        // that it comes into sight as soon as he sets off.
        shop.Object.Position = Camera.Main.ViewportToWorld(new(1.01f, 0.5f, distance));
        int visits = 0;
        shop.Object.AddComponent<InterfaceItem>().Clicked += _ => visits++;
        Game.Run(0.5f);
        Vector2 place = shop.icon!.holder.LocalPosition.AsVector2();
        Game.Tap(place);
        // Waits for the moment when the icon has joined its landmark, while a second tap still
        // counts as half of a double click. That tap falls on the shop, whose Clicked must not
        // fire.
        Game.RunUntil(() => shop.icon.isWithLandmark, 0.3f);
        Game.Tap(place);
        Assert.Equal(0, visits);
    }

    [Fact]
    public void Icons_can_be_cleared_away_but_for_shops_and_kept_from_answering()
    {
        Landmark shop = Shop(1, 0), star = Shop(-1, 0);
        shop.Object.AddComponent<CityShop>();
        GameUI hud = GameUI.instance!;
        OpenMap();
        hud.HideAllLandmarksButShops();
        Assert.Equal((true, false), (shop.icon!.holder.IsActive, star.icon!.holder.IsActive));
        // After everything has been cleared away, the milder call that spares shops must not bring
        // the shop back.
        hud.HideAllLandmarksBut(null);
        hud.HideAllLandmarksButShops();
        Assert.False(shop.icon.holder.IsActive);

        hud.DisableAllLandmarkCollidersExcept(star.icon);
        // News about a shop, or a choice that is taken back, dresses its icon again.
        shop.UpdateZoomSettings();
        // Dressing the icon again must leave its collider disabled until
        // EnableAllLandmarkColliders is called.
        Assert.Equal((false, true), (shop.icon.boxCollider.Enabled, star.icon.boxCollider.Enabled));
        hud.EnableAllLandmarkColliders();
        Assert.True(shop.icon.boxCollider.Enabled);
    }

    [Fact]
    public void A_hidden_landmark_stays_hidden_whatever_the_camera_does()
    {
        Landmark shop = Shop(1, 0);
        shop.Hide();
        OpenMap();
        // Opening the map sets icons visible by its own rules, and Hide has to win over them until
        // Show is called.
        Assert.Equal(0, shop.icon!.sprite.Color.A);
        shop.Show();
        Game.Run(0.3f);
        Assert.Equal(1, shop.icon.sprite.Color.A);
    }
}
