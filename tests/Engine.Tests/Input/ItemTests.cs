namespace Figwick.Engine.Tests;

public sealed class ItemTests : IDisposable
{
    readonly GameDriver _game = new();
    readonly SceneObject _world = new("World");
    readonly SceneObject _screen = new("Screen");

    public ItemTests()
    {
        AddCamera("world camera", 0, Layer.Default).Orthographic = false;
        AddCamera("interface camera", 1, Layer.UI).FitsInterface = true;
    }

    public void Dispose() => _game.Dispose();

    static Camera AddCamera(string name, float depth, Layer layer)
    {
        var camera = new SceneObject(name) { LocalPosition = new(0, 0, -100) }.AddComponent<Camera>();
        (camera.Depth, camera.Mask) = (depth, LayerMask.Of(layer));
        return camera;
    }

    /// <summary>A square button of 40 units that writes down what happens to it.</summary>
    InterfaceItem AddButton(string name, Vector3 at, SceneObject? parent = null)
    {
        var o = new SceneObject(name, parent ?? _screen) { LocalPosition = at, Layer = Layer.UI };
        o.AddComponent<FlatCollider>().Size = new(40, 40);
        var item = o.AddComponent<InterfaceItem>();
        item.Pressed += item => Journal.Write($"{item.Object.Name} down");
        item.Left += item => Journal.Write($"{item.Object.Name} left");
        item.Released += item => Journal.Write($"{item.Object.Name} released");
        item.Clicked += item => Journal.Write($"{item.Object.Name} clicked");
        return item;
    }

    [Fact]
    public void A_tap_presses_releases_and_clicks_also_while_time_stands_still()
    {
        AddButton("play", new(100, -50, 0));
        Time.Hold("pause");
        _game.Tap("play");
        Assert.Equal("play down, play released, play clicked", Journal.Read());
        _game.Tap(new Vector2(100, 0));
        Assert.Equal("", Journal.Read());
    }

    [Fact]
    public void Dragging_off_leaves_the_item_and_its_release_still_reaches_it()
    {
        InterfaceItem slot = AddButton("slot", default);
        _game.Press("slot");
        Assert.Same(slot, InterfaceItem.PressedNow);
        _game.MoveTo(new Vector2(60, 0));
        slot.Enabled = false;
        _game.Release();
        Assert.Equal("slot down, slot left, slot released", Journal.Read());
        Assert.Null(InterfaceItem.PressedNow);

        slot.Enabled = true;
        _game.Press("slot");
        _game.MoveTo(new Vector2(60, 0));
        _game.MoveTo(new Vector2(5, 5));
        _game.Release();
        Assert.Equal("slot down, slot left, slot released, slot clicked", Journal.Read());
    }

    [Fact]
    public void What_was_pressed_is_known_until_the_release_even_if_it_is_gone()
    {
        InterfaceItem closing = AddButton("closing", default);
        _game.Press("closing");
        closing.Object.Destroy();
        _game.Step();
        _game.Release();
        Assert.NotNull(Pointer.PressedOn);
        _game.Step();
        Assert.Null(Pointer.PressedOn);
    }

    [Fact]
    public void A_window_that_keeps_its_presses_lets_nobody_else_see_them()
    {
        SceneObject window = new("window", _screen);
        window.AddComponent<KeepsPresses>();
        AddButton("answer", default, window);
        _game.Press("answer");
        Assert.Equal((false, false, 0), (Pointer.Pressed, Pointer.Held, Pointer.Touches.Count));
        // The answer has closed the window, but the press is still the same.
        window.Destroy();
        _game.Step();
        Assert.False(Pointer.Held);
        _game.Release();
        Assert.Equal((false, 0), (Pointer.Released, Pointer.Touches.Count));
        // The second half of a double click.
        _game.Press(Vector2.Zero);
        Assert.False(Pointer.Pressed);
        _game.Release();

        _game.Run(0.5f);
        _game.Press(Vector2.Zero);
        Assert.Equal((true, true, 1), (Pointer.Pressed, Pointer.Held, Pointer.Touches.Count));
    }

    [Fact]
    public void A_press_that_the_system_takes_away_is_no_click()
    {
        AddButton("play", default);
        _game.Press("play");
        _game.World.Input.CancelPointer();
        _game.Step();
        Assert.Equal("play down, play released", Journal.Read());
    }

    // Each click opens a new page, and the next one comes so many seconds later, so far away.
    [Theory]
    [InlineData(QuickClicks.Own, 0.3f, 0, false)]
    [InlineData(QuickClicks.Own, 0.3f, 18, true)]
    [InlineData(QuickClicks.Own, 0.5f, 0, true)]
    [InlineData(QuickClicks.All, 0.3f, 0, true)]
    public void The_second_half_of_a_double_click_presses_nothing_that_the_first_has_brought(
        QuickClicks taken, float seconds, float away, bool isTaken)
    {
        AddButton("open", default).Clicked += _ => AddButton("page", new(0, 0, -1)).QuickClicks = taken;
        _game.Tap("open");
        _game.Run(seconds - 0.1f);
        Assert.Equal("open down, open released, open clicked", Journal.Read());
        _game.Tap(new Vector2(away, 0));
        Assert.Equal(isTaken ? "page down, page released, page clicked" : "", Journal.Read());
        Assert.Equal("page", Pointer.PressedOn?.Object.Name);
    }

    [Fact]
    public void Only_a_click_that_something_came_of_is_the_first_half_of_a_double_one()
    {
        // A curtain takes clicks only to keep them from what lies below.
        SceneObject curtain = new("curtain", _screen) { LocalPosition = new(0, 0, -1), Layer = Layer.UI };
        curtain.AddComponent<FlatCollider>().Size = new(300, 300);
        curtain.AddComponent<InterfaceItem>();
        AddButton("play", default);
        _game.Tap(Vector2.Zero);
        curtain.Destroy();
        _game.Tap("play");
        Assert.Equal("play down, play released, play clicked", Journal.Read());
    }

    [Fact]
    public void A_double_click_by_which_the_game_goes_on_presses_nothing_below_afterwards()
    {
        AddButton("below", default);
        _game.Press("below");
        Pointer.NoteAnswer();
        _game.Release();
        Journal.Read();
        _game.Tap(Vector2.Zero);
        Assert.Equal("", Journal.Read());
    }

    [Fact]
    public void A_button_that_a_second_click_would_undo_takes_one_in_half_a_second()
    {
        AddButton("map", default).QuickClicks = QuickClicks.First;
        for (int i = 0; i < 4; i++)
        {
            _game.Tap(Vector2.Zero);
            _game.Run(0.1f);
        }
        Assert.Equal("map down, map released, map clicked, map down, map released, map clicked", Journal.Read());
    }

    // What lies on the button "below", and whether that gets the tap all the same.
    [Theory]
    [InlineData("nothing", true)]
    [InlineData("a disabled item", false)]
    [InlineData("a collider without item", false)]
    [InlineData("a disabled collider", true)]
    [InlineData("an inactive object", true)]
    [InlineData("a destroyed object", true)]
    [InlineData("an object of another layer", true)]
    [InlineData("an item behind it", true)]
    [InlineData("an item that has faded", true)]
    public void An_enabled_collider_blocks_what_lies_behind_it(string cover, bool isReached)
    {
        AddButton("below", default);
        InterfaceItem item = AddButton("cover", new(0, 0, cover == "an item behind it" ? 1 : -1));
        SceneObject o = item.Object;
        if (cover == "nothing") o.LocalPosition = new(100, 0, 0);
        if (cover == "a disabled item") item.Enabled = false;
        if (cover == "a collider without item") item.Destroy();
        if (cover == "a disabled collider") o.GetComponent<Collider>()!.Enabled = false;
        if (cover == "an inactive object") o.SetActive(false);
        if (cover == "a destroyed object") o.Destroy();
        if (cover == "an object of another layer") o.Layer = Layer.UI2;
        if (cover == "an item that has faded") o.GetComponent<Collider>()!.IsSeeThrough = true;
        _game.Tap(Vector2.Zero);
        Assert.Equal(isReached ? "below down, below released, below clicked" : "", Journal.Read());
    }

    [Fact]
    public void What_has_faded_takes_no_tap_also_where_nothing_lies_behind_it()
    {
        AddButton("house", default).GetComponent<Collider>()!.IsSeeThrough = true;
        _game.Tap(Vector2.Zero);
        Assert.Equal("", Journal.Read());
    }

    [Fact]
    public void The_interface_covers_the_world_behind_it()
    {
        SceneObject figure = new("figure", _world);
        figure.AddComponent<SolidCollider>().Size = new(30, 30, 30);
        figure.AddComponent<InterfaceItem>().Clicked += item => Journal.Write($"{item.Object.Name} clicked");
        _game.Tap("figure");
        Assert.Equal("figure clicked", Journal.Read());

        _game.Run(0.5f);
        AddButton("button", default);
        _game.Tap(Vector2.Zero);
        Assert.Equal("button down, button released, button clicked", Journal.Read());
        Assert.Contains("\"Screen/button\" covers it", Assert.Throws<GameFailure>(() => _game.Tap("figure")).Message);
    }

    [Fact]
    public void The_hand_of_tests_taps_what_is_seen_and_fails_where_that_doesnt_answer()
    {
        SceneObject door = AddButton("door", default).Object;
        var mat = new SceneObject("mat", door) { LocalPosition = new(0, -15, 0), Layer = Layer.UI };
        mat.AddComponent<Label>().Text = "Welcome";
        Assert.InRange(_game.Find("door").Y, -16, -14);
        mat.LocalPosition = new(0, -30, 0);
        Assert.Contains("nothing answers where it is seen", Assert.Throws<GameFailure>(() => _game.Tap("door")).Message);
        Assert.Empty(_game.FindAll());
        AddButton("step", new(0, -40, 0));
        Assert.Contains("\"Screen/step\" covers it", Assert.Throws<GameFailure>(() => _game.Tap("door")).Message);
    }

    [Fact]
    public void A_parent_item_shares_presses_and_stays_pressed_when_its_child_is_let_go()
    {
        InterfaceItem grid = AddButton("grid", default), tile = AddButton("tile", new(0, 0, -1));
        tile.ParentItem = grid;
        _game.Tap("tile");
        Assert.Equal("tile down, grid down, tile released, grid released, tile clicked", Journal.Read());

        tile.Pressed += item => item.LetGo();
        _game.Press("tile");
        Assert.Equal("tile down, tile released, grid down", Journal.Read());
        Assert.Same(grid, InterfaceItem.PressedNow);
        _game.Release();
        Assert.Equal("grid released", Journal.Read());
    }

    [Fact]
    public void A_handler_may_destroy_what_was_tapped()
    {
        InterfaceItem row = AddButton("row", default);
        row.Released += item => item.Object.Destroy();
        _game.Tap("row");
        Assert.Equal("row down, row released", Journal.Read());
        Assert.False(row);

        InterfaceItem pressed = AddButton("pressed", new(100, 0, 0));
        _game.Press("pressed");
        pressed.Object.Destroy();
        _game.Step();
        _game.Release();
        Assert.Equal("pressed down", Journal.Read());
    }

    [Fact]
    public void Content_names_what_a_tap_does()
    {
        using var content = new ContentFolder(("Scenes/Menu.xml", """
            <Scene>
              <Object name="Eye" at="0 0 -100">
                <Camera fitsInterface="true" mask="UI" />
                <Object name="Corner" at="0 0 100">
                  <Anchor point="LowerLeft" offset="30 30" />
                  <Menu />
                  <Object name="Play" layer="UI"><FlatCollider size="40 40" /><InterfaceItem click="Menu.Play" parentItem="Back" /></Object>
                  <Object name="Back" layer="UI" at="0 0 5"><FlatCollider size="50 50" /><InterfaceItem press="Menu.Hold" release="Menu.Hold" /></Object>
                </Object>
              </Object>
            </Scene>
            """));
        using var game = new GameDriver(content.Settings);
        game.Load("Menu");
        game.Tap(new Vector2(-130, -254));
        Assert.Equal("hold Back, hold Back, play", Journal.Read());
    }

    public sealed class Menu : Component
    {
        public void Play() => Journal.Write("play");
        public void Hold(InterfaceItem item) => Journal.Write($"hold {item.Object.Name}");
    }

    [Fact]
    public void A_toggle_group_has_one_button_on_and_tells_only_real_changes()
    {
        var group = _screen.AddComponent<ToggleGroup>();
        group.Changed += group => Journal.Write($"now {group.Index}");
        ToggleButton[] tabs = [.. Enumerable.Range(0, 3).Select(i => AddButton($"tab{i}", new(50 * i, 0, 0)).Object.AddComponent<ToggleButton>())];
        group.SetButtons(tabs);
        Journal.Read();
        _game.Tap("tab2");
        _game.Tap("tab2");
        group.Index = 2;
        Assert.Equal("tab2 down, tab2 released, tab2 clicked, now 2, tab2 down, tab2 released, tab2 clicked", Journal.Read());
        Assert.Equal([false, false, true], tabs.Select(tab => tab.IsOn));
        group.Index = 7;
        Assert.DoesNotContain(tabs, tab => tab.IsOn);
    }
}
