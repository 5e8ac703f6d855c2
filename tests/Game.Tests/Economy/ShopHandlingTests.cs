/*
 * Plays the shops through simulated pointer and key input and checks the boxes, the camera rig,
 * the cart and the till. Enter opens a shop with racks built by Rack or GlassCase, a balance of
 * 100 and a uniform price, after which Boxes lists the stock in the order of the racks. Gestures
 * only start movements, so tests run the game for a set time or call Settle before they check a
 * result. View, SwipeIntoCart and AssertInItsPlace are the common steps: take a box close, send it
 * down to the cart, and prove it is back on its hook. Shop, Rig and Till read static instances, so
 * they are usable only once a shop is open.
 */
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Save;
using Figwick.Tutorial;

namespace Figwick.Game.Tests.Economy;

/// <summary>By the pointer alone, in the real shops, with a stock of the test's own.</summary>
public sealed class ShopHandlingTests : PlayerTest
{
    const int Zizzet = 5;
    /// <summary>Between the columns of hooks, and beside a box that is held close.</summary>
    static readonly Vector2 _wall = new(0, 60), _beside = new(-150, 60), _closeUp = new(0, 60);

    static ShopController Shop => ShopController.instance!;
    static ShopCart Rig => ShopCart.instance!;
    static ShopUI Till => ShopUI.instance!;
    static List<ShopToyBox> Boxes => Shop.allToyBoxes;
    static float RigX => Rig.Object.Position.X;

    /// <summary>
    /// Each argument is one hanger and its value the number of figures on it, so Rack(0, 0, 2) has
    /// two empty hangers and a third with two boxes.
    /// </summary>
    static ShopRack Rack(params int[] boxesOnHangers) => new()
    {
        hangers =
        [
            .. boxesOnHangers.Select(count => new ShopHanger
            {
                figures = [.. Enumerable.Range(0, count).Select(_ => new ShopFigure { characterUID = Zizzet })],
            }),
        ],
    };

    static ShopRack GlassCase() => new() { glassCase = true, hangers = Rack(1).hangers };

    /// <summary>Enters a shop with 100 coins. Each box costs 10.</summary>
    void Enter(ShopType type, params List<ShopRack> racks)
    {
        // Emptying the purse first makes the balance exactly 100, whatever the player started
        // with.
        Player.RemoveCurrency(Player.currency);
        Player.AddCurrency(100);
        Game.OpenShop(type, racks);
        Game.Run(1);
        // The boxes exist only after the shop has opened, so prices are set last; a test that
        // needs others overwrites them after Enter.
        foreach (ShopToyBox box in Boxes) box.figureData.cost = 10;
    }

    void Enter(params List<ShopRack> racks) => Enter(ShopType.PembrysToyShop, racks);

    void Flick(Vector2 from, float x, float y = 0) => Game.Flick(from, new(x, y));

    /// <summary>
    /// Waits for both the move and the turn, since either can end later than the other.
    /// </summary>
    void Settle() => Game.RunUntil(() => Shop.finishedMove && Shop.finishedRotate, atMost: 2);

    void View(ShopToyBox box)
    {
        Game.Tap(Game.PointOnBox(box));
        Settle();
        Assert.True(Shop.viewingFigure);
        Assert.Same(box, Shop.currentBox);
    }

    /// <summary>
    /// Does not check that the box arrived, because tests also use it for boxes the cart must
    /// refuse.
    /// </summary>
    void SwipeIntoCart(ShopToyBox box)
    {
        View(box);
        Flick(_closeUp, 0, -100);
        Settle();
    }

    static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 0.06f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"{actual} is not {expected}");

    /// <summary>
    /// The three seconds let a flight end and the swinging die down. The position has a wider
    /// tolerance than the scale, as a box on a hook may still hang slightly off.
    /// </summary>
    void AssertInItsPlace(ShopToyBox box)
    {
        Game.Run(3);
        Assert.False(Shop.viewingFigure || box.inCart || box.moving || box.viewing || Rig.darknessSprite.Object.IsActive);
        AssertNear(box.shelfPosition, box.Object.Position, 0.15f);
        AssertNear(Vector3.UnitZ, box.Object.Forward);
        AssertNear(Vector3.One, box.Object.Scale, 0.001f);
    }

    [Fact]
    public void A_flick_moves_one_rack_and_a_drag_settles_on_the_nearest()
    {
        Enter(Rack(1), Rack(1), Rack(1), Rack(1));
        Flick(_wall, -60);
        Game.Run(0.2f);
        // After 0.2 seconds the rig is well on its way but short of the rack, and after 0.3 it
        // must stand on it exactly.
        Assert.InRange(RigX, 3, Shop.RackCenter(1) - 0.01f);
        Game.Run(0.1f);
        Assert.Equal(Shop.RackCenter(1), RigX);

        // Dragging 405 units to the left carries the rig from rack 1 to rack 3. The two checks
        // after the release pin the settling time between 0.4 and 0.5 seconds.
        Game.Press(new Vector2(155, 60));
        Game.MoveTo(new Vector2(-250, 60), 0.5f);
        Game.Release();
        Game.Run(0.4f);
        Assert.NotEqual(Shop.RackCenter(3), RigX);
        Game.Run(0.1f);
        Assert.Equal(Shop.RackCenter(3), RigX);

        // Rack 3 is the last of the four, so another flick to the left stays there, while one to
        // the right goes back to 2.
        foreach ((float way, int rack) in new[] { (-60, 3), (60, 2) })
        {
            Flick(_wall, way);
            Settle();
            Assert.Equal(Shop.RackCenter(rack), RigX);
        }

        Flick(_wall, 60);
        Game.Run(0.1f);
        // Pressing 0.1 seconds into the move catches the rig between racks 2 and 1, and it must
        // stay there for as long as the finger rests.
        Game.Press(_wall);
        Game.Run(0.5f);
        Assert.InRange(RigX, Shop.RackCenter(1) + 0.1f, Shop.RackCenter(2));
        // A drag far beyond the screen is stopped half a rack spacing before the first rack, whose
        // centre is at 0.
        Game.MoveTo(new Vector2(2000, 60));
        Assert.Equal(-Shop.shopSetup.rackSpacing / 2, RigX);
    }

    [Fact]
    public void A_drag_across_the_window_goes_from_any_stop_of_the_lock_up_to_the_next_and_back()
    {
        Enter(ShopType.Lockuppy, Rack(1), Rack(1), Rack(1), Rack(1));
        Vector2 left = new(-155, -150), right = left with { X = 155 };
        // Four racks have the indices 0 to 3, yet the fourth drag ends at 4: here the rig has one
        // more stop past the last rack. Each drag of 310 units moves it by exactly one stop.
        foreach ((Vector2 from, Vector2 to, int rack) in new[]
        {
            (right, left, 1), (right, left, 2), (right, left, 3), (right, left, 4),
            (left, right, 3), (left, right, 2), (left, right, 1), (left, right, 0),
        })
        {
            Game.Press(from);
            Game.MoveTo(to, 0.5f);
            Game.Release();
            Game.Run(0.6f);
            Assert.Equal(Shop.RackCenter(rack), RigX);
        }
    }

    [Fact]
    public void A_drag_that_had_to_wait_for_a_flying_box_takes_the_racks_along_without_a_jump()
    {
        Enter(Rack(1), Rack(1));
        View(Boxes[0]);
        Flick(_closeUp, 0, -100);
        // The press comes while the box is still flying to the cart, so the first 100 units of the
        // drag must not move the rig.
        Game.Press(_wall);
        Game.MoveTo(_wall + new Vector2(-100, 0), 0.3f);
        Settle();
        Game.Run(0.1f);
        Assert.Equal(0, RigX, 0.001f);
        // Only these last 50 units count; adding the 100 made during the wait would be the jump
        // that the upper limit rules out.
        Game.MoveTo(_wall + new Vector2(-150, 0), 0.1f);
        Assert.InRange(RigX, 0.5f, 1.5f);
    }

    [Fact]
    public void A_box_that_is_held_close_while_the_others_are_paid_waits_for_the_receipt_to_close()
    {
        Enter(Rack(1, 1));
        Player.AcquireCharacter(Zizzet);
        foreach (ShopToyBox box in Boxes) SwipeIntoCart(box);
        // Tapping a box in the cart takes it out again, so the checkout that follows pays for the
        // first box alone.
        View(Boxes[1]);
        Game.Run(0.5f);
        // Noted before the receipt opens, so that the same point can be tapped beneath it and
        // again after it has closed.
        Vector2 buy = Game.Find("IntoCart");
        Game.Tap(Game.Find(Till.checkoutButton.Name));
        Game.Run(0.1f);
        Assert.True(Till.receiptGroup.IsActive);
        Game.Tap(buy);
        Game.Run(1);
        Assert.False(Boxes[1].inCart);
        Game.Tap(Game.Find("Continue"));
        Game.Run(0.5f);
        Game.Tap(buy);
        // One box is paid, 100 - 10 = 90. The second is only in the cart, so the purse stays at 90
        // while the change shows 80.
        Assert.Equal((90, "80"), (Player.currency, Till.changeText.Text));
    }

    [Fact]
    public void A_held_box_points_at_the_finger_and_stays_on_its_hook()
    {
        Enter(Rack(0, 0, 1));
        ShopToyBox box = Boxes[0];
        Game.Press(Game.PointOnBox(box));
        foreach (Vector3 direction in new[] { Vector3.UnitX, Vector3.UnitY, -Vector3.UnitX })
        {
            // The target lies four units from the hook in each direction; the lower end of the
            // box, its negative up axis, must turn towards it while its position stays.
            Game.MoveTo(Game.PointOf(box.shelfPosition + 4 * direction));
            Game.Run(0.5f);
            AssertNear(direction, -box.Object.Up, 0.15f);
            AssertNear(box.shelfPosition, box.Object.Position);
        }
        // Minimizing has to end the hold without a release of the pointer, and the box then hangs
        // straight again.
        Game.Minimize();
        Assert.False(box.touched);
        AssertInItsPlace(box);
        Assert.Equal(0, RigX);
    }

    [Fact]
    public void A_box_that_is_pushed_swings_on_its_hook()
    {
        Enter(Rack(0, 0, 1));
        for (int i = 0; i < 10; i++) Boxes[0].RandomShakeForce();
        Game.Run(0.1f);
        // The sideways part of the up axis shows the tilt; it must exceed 0.01 soon after the
        // pushes and be gone once the box is at rest.
        Assert.NotEqual(0, Boxes[0].Object.Up.X, 0.01f);
        AssertInItsPlace(Boxes[0]);
    }

    /// <summary>
    /// Both cases cover the same distance. The first takes a whole second and is no throw; the
    /// second rests for two seconds and then moves in a quarter of one, so the speed at the end
    /// decides and not the length of the hold.
    /// </summary>
    [Theory]
    [InlineData(0, 1, false)]
    [InlineData(2, 0.25f, true)]
    public void A_box_flies_off_when_it_is_flung_in_the_end(float held, float seconds, bool flies)
    {
        Enter(Rack(0, 0, 1));
        List<ShopToyBox> tossed = [];
        Shop.FigureTossed += tossed.Add;
        Vector2 box = Game.PointOnBox(Boxes[0]);
        Game.Press(box);
        Game.Run(held);
        Game.MoveTo(box + new Vector2(80, 30), seconds);
        Game.Release();
        Assert.Equal(flies, tossed.Count == 1);
    }

    [Fact]
    public void A_tossed_box_falls_out_of_the_shop_and_uncovers_the_next()
    {
        Enter(Rack(0, 0, 2));
        (ShopToyBox behind, ShopToyBox front) = (Boxes[0], Boxes[1]);
        List<ShopToyBox> tossed = [];
        Shop.FigureTossed += tossed.Add;
        Assert.False(behind.CanSelectBox());

        Flick(Game.PointOnBox(front), 80, 30);
        Game.Run(0.3f);
        Assert.Equal([front], tossed);
        Assert.True(front.Object.Position.X > front.shelfPosition.X + 2);
        // The next box can be viewed while the tossed one is still falling; that one is switched
        // off at the end of its fall.
        View(behind);
        Game.RunUntil(() => !front.Object.IsActive, atMost: 3);
        Assert.Equal(0, RigX);
    }

    [Fact]
    public void A_slow_click_brings_a_box_close_a_swipe_flips_it_and_a_click_on_its_buttons_leaves_it_there()
    {
        Enter(Rack(0, 0, 1));
        ShopToyBox box = Boxes[0];
        ClickSlowly(Game.PointOnBox(box));
        AssertNear(Rig.viewingTransform.Position, box.Object.Position);
        Assert.True(Rig.darknessSprite.Object.IsActive);

        Flick(_closeUp, 40);
        Game.Run(0.3f);
        // The flip is still under way after 0.3 seconds and complete after 0.4, when the box shows
        // its back.
        Assert.False(Shop.finishedRotate);
        Game.Run(0.1f);
        AssertNear(-Vector3.UnitZ, box.Object.Forward, 0.001f);

        // The slash keeps the box itself out, so only targets beneath it are tapped. The points
        // are collected before the first tap.
        List<Vector2> buttons = [.. Game.FindAll().Where(one => one.Target.Path.StartsWith(box.Object.Path + "/")).Select(one => one.Point)];
        Assert.NotEmpty(buttons);
        foreach (Vector2 button in buttons) Game.Tap(button);
        Assert.True(box.viewing);

        // A slow, steep drag, 250 units down and 10 across, neither flips the box nor puts it
        // away.
        Game.Press(new Vector2(0, 150));
        Game.MoveTo(new Vector2(10, -100), 0.6f);
        Game.Release();
        Game.Run(0.3f);
        AssertNear(-Vector3.UnitZ, box.Object.Forward, 0.001f);
        // Turns the front to the viewer again, so that the slow drag below has to flip it to reach
        // the back.
        Flick(_closeUp, -40);
        Settle();
        // Slowly, as the lesson's hand shows it.
        Game.Press(_closeUp + new Vector2(40, 0));
        Game.MoveTo(_closeUp - new Vector2(40, 0), 0.6f);
        Game.Release();
        Game.Run(0.3f);
        AssertNear(-Vector3.UnitZ, box.Object.Forward, 0.001f);
        // The box is put away with its back showing, and the check for its place demands that it
        // faces forward again.
        ClickSlowly(_closeUp);
        AssertInItsPlace(box);

        void ClickSlowly(Vector2 point)
        {
            // Holding for 0.7 seconds without moving still counts as a click.
            Game.Press(point);
            Game.Run(0.7f);
            Game.Release();
            Settle();
        }
    }

    [Theory]
    [InlineData(ShopType.PembrysToyShop)]
    [InlineData(ShopType.Tidewaddle)]
    [InlineData(ShopType.VerdonexsShop)]
    public void A_box_that_is_sent_back_at_any_moment_of_its_flight_finds_its_place(ShopType type)
    {
        Enter(type, Rack(1));
        // From the very moment of the tap, through two points of the flight, to a box that has
        // arrived. Every round starts from the place the last one restored.
        foreach (float flown in new[] { 0, 0.1f, 0.25f, 1 })
        {
            Game.Tap(Game.PointOnBox(Boxes[0]));
            Game.Run(flown);
            Assert.True(Shop.viewingFigure);
            Game.Tap(_beside);
            AssertInItsPlace(Boxes[0]);
        }
    }

    [Theory]
    [InlineData(ShopType.PembrysToyShop)]
    [InlineData(ShopType.Tidewaddle)]
    public void A_double_click_opens_and_closes_a_box_as_a_single_one_does(ShopType type)
    {
        Enter(type, Rack(1));
        Vector2 place = Game.PointOnBox(Boxes[0]);
        DoubleClick(place);
        Assert.Same(Boxes[0], Shop.heldBox);
        DoubleClick(place);
        AssertInItsPlace(Boxes[0]);

        void DoubleClick(Vector2 point)
        {
            Game.Tap(point);
            // With 0.35 seconds between the taps, the second falls into the movement the first has
            // started and must not reverse it.
            Game.Run(0.35f);
            Game.Tap(point);
            Game.Run(1);
        }
    }

    [Fact]
    public void A_quick_hand_fills_the_cart_without_waiting_for_the_boxes()
    {
        Enter(Rack(1, 1, 1));
        View(Boxes[0]);
        // The button's point can only be looked up while a box is close, so one is opened and put
        // back before the quick part begins.
        Vector2 intoCart = Game.Find("IntoCart");
        Game.Tap(_beside);
        Settle();
        Game.Run(0.5f);
        foreach (ShopToyBox box in Boxes)
        {
            Game.Tap(Game.PointOnBox(box));
            Game.Run(0.2f);
            // Tapped 0.2 seconds after the box was picked, and twice, yet each box must end up in
            // the cart exactly once.
            Game.DoubleTap(intoCart);
            Game.Run(0.1f);
        }
        Settle();
        Assert.Equal((3, false), (Shop.itemsInCartCount, Shop.viewingFigure));
        foreach (ShopToyBox box in Boxes) AssertNear(Rig.figureCartPositions[box.itemCartNumber].Position, box.Object.Position);
    }

    [Fact]
    public void The_back_key_leaves_the_shop_only_once_no_box_comes_or_is_held()
    {
        Enter(Rack(1));
        // With a box on its way or held, the key only sends it back; the next press, with none
        // out, starts the loading screen.
        foreach (float flown in new[] { 0.1f, 1 })
        {
            Game.Tap(Game.PointOnBox(Boxes[0]));
            Game.Run(flown);
            Game.PressKey(Key.Escape);
            AssertInItsPlace(Boxes[0]);
            Assert.False(LoadingScreenCover.isLoading);
        }

        Game.PressKey(Key.Escape);
        Game.RunUntil(() => LoadingScreenCover.isLoading, atMost: 1);
    }

    [Fact]
    public void The_cart_takes_what_the_change_covers_and_no_more_than_five()
    {
        Enter(Rack(1, 1, 1, 1, 1, 1));
        // The first two cost 30 + 50 = 80 and leave 20, so the third at 21 is one coin too dear
        // and stays close. The fourth at 20 then fits exactly.
        foreach ((ShopToyBox box, int cost) in Boxes.Zip([30, 50, 21, 20, 0, 0])) box.figureData.cost = cost;
        SwipeIntoCart(Boxes[0]);
        SwipeIntoCart(Boxes[1]);
        Assert.Equal("20", Till.changeText.Text);

        SwipeIntoCart(Boxes[2]);
        Assert.Equal((Texts.Get("NOTENOUGHCHANGE"), new Color(1, 0.16f, 0.16f)), (Till.msgText.Text, Till.msgText.Color));
        Assert.True(Boxes[2].viewing);
        Flick(_closeUp, 0, 100);
        Settle();

        foreach (ShopToyBox box in Boxes[3..]) SwipeIntoCart(box);
        Assert.Equal((5, 100, "0"), (Shop.itemsInCartCount, Shop.TotalInCart(), Till.changeText.Text));
        // At no cost the change would cover it, so the refusal can only come from the five boxes
        // already in the cart.
        Boxes[2].figureData.cost = 0;
        SwipeIntoCart(Boxes[2]);
        Assert.Equal((Texts.Get("FULLCART"), Color.White), (Till.msgText.Text, Till.msgText.Color));
        Assert.False(Boxes[2].inCart);
        // Filling the cart spends nothing; only the change shown goes down.
        Assert.Equal(100, Player.currency);
    }

    [Fact]
    public void A_box_flicked_out_of_the_cart_takes_the_rig_to_its_rack_and_frees_its_place()
    {
        Enter(Rack(1, 1, 1), Rack(1), Rack(1));
        SwipeIntoCart(Boxes[0]);
        View(Boxes[1]);
        // A tap on the cart itself also puts the held box into it.
        Game.Tap(Game.PointOf(Rig.cartGroup.Position) + new Vector2(0, 30));
        Settle();
        for (int i = 0; i < 2; i++)
        {
            Flick(_wall, -60);
            Settle();
        }

        // Pulled upwards out of the cart while the rig stands at rack 2, the box returns to its
        // shelf and the rig goes with it to 0. One box is still in the cart, hence 90.
        Flick(Game.PointOnBox(Boxes[0]), 5, 120);
        AssertInItsPlace(Boxes[0]);
        Assert.Equal((0, "90"), (RigX, Till.changeText.Text));
        SwipeIntoCart(Boxes[2]);
        // The freed place 0 is filled first, and the box that stayed keeps its number 1.
        Assert.Equal((0, 1), (Boxes[2].itemCartNumber, Boxes[1].itemCartNumber));

        View(Boxes[1]);
        // A box taken from the cart for viewing no longer counts as being in it.
        Assert.Equal([Boxes[2]], Shop.FiguresInCart());
        Game.Tap(_beside);
        AssertInItsPlace(Boxes[1]);
        Flick(_wall, -60);
        Settle();
        Assert.Equal(1, Shop.CurrentRack);
    }

    [Fact]
    public void A_double_click_counts_a_box_under_glass_once_and_it_can_go_back_into_its_case()
    {
        Enter(ShopType.Gemmora, GlassCase());
        ShopToyBox box = Boxes[0];
        Vector3 glass = box.glassObject!.LocalPosition;
        View(box);
        // Under glass the box stays where it is and the camera moves up to it, unlike on the
        // racks, where the box comes to the viewer.
        AssertNear(box.shelfPosition, box.Object.Position);
        AssertNear(Rig.glassViewingTransform.Position, Rig.camera.Object.Position);

        // The first tap puts the box into the cart; the second must neither count it again nor
        // take it out.
        Game.DoubleTap(Game.PointOnBox(box));
        Game.Run(1);
        Assert.Equal((1, "90"), (Shop.itemsInCartCount, Till.changeText.Text));
        AssertNear(Rig.figureCartPositions[0].Position, box.Object.Position);
        AssertNear(Rig.mainCameraPostion.Position, Rig.camera.Object.Position);

        View(box);
        // Once the box has come from the cart, a tap on it sends it back into its case, and the
        // glass has to return to where it was.
        Game.Tap(_closeUp);
        AssertInItsPlace(box);
        AssertNear(glass, box.glassObject.LocalPosition, 0.001f);

        // One more than the 100 coins, so the tap cannot buy it; the box stays in its case and the
        // camera goes back.
        box.figureData.cost = 101;
        View(box);
        Game.Tap(Game.PointOnBox(box));
        AssertInItsPlace(box);
        AssertNear(Rig.mainCameraPostion.Position, Rig.camera.Object.Position);
    }

    [Theory]
    [InlineData(720, 960)]
    [InlineData(405, 900)]
    public void In_any_window_a_rack_fits_and_the_cart_stands_at_the_lower_edge(int width, int height)
    {
        // Resized before entering, so the shop sets itself up for this window.
        Game.Resize(width, height);
        Enter(Rack(1));
        Assert.InRange(Game.PointOf(new(Shop.shopSetup.rackSpacing / 2, 0, 0)).X, 80, Screen.InterfaceWidth / 2);
        // Adding half the height turns a point measured from the middle into a height above the
        // lower edge.
        Assert.InRange(Game.PointOf(Rig.cartGroup.Position).Y + Screen.InterfaceHeight / 2, 0, 20);
    }

    [Fact]
    public void The_key_for_coins_is_for_developers_only()
    {
        Enter(Rack(1));
        Game.PressKey(Key.B);
        Assert.Equal(100, Player.currency);
    }
}
