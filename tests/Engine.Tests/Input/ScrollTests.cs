namespace Figwick.Engine.Tests;

/// <summary>A window 200 high in the middle of the screen, on ten rows of 50.</summary>
public sealed class ScrollTests : IDisposable
{
    readonly GameDriver _game = new();
    readonly ScrollArea _area;
    readonly ScrollBar _bar;

    public ScrollTests()
    {
        new SceneObject("Camera") { LocalPosition = new(0, 0, -100) }.AddComponent<Camera>().FitsInterface = true;
        var list = new SceneObject("List");
        list.SetActive(false);
        list.AddComponent<FlatCollider>().Size = new(200, 200);
        var rows = new SceneObject("Rows", list) { LocalPosition = new(0, 100, -1) };
        for (int i = 0; i < 10; i++)
        {
            var row = new SceneObject($"row{i}", rows) { LocalPosition = new(0, -25 - 50 * i, 0) };
            row.AddComponent<FlatCollider>().Size = new(200, 50);
            row.AddComponent<InterfaceItem>().Clicked += item => Journal.Write(item.Object.Name);
        }
        _bar = new SceneObject("Bar", list) { LocalPosition = new(120, 100, -2) }.AddComponent<ScrollBar>();
        (_bar.Length, _bar.Track, _bar.Thumb) = (200, PartOfBar(), PartOfBar());
        _bar.Track.Object.AddComponent<FlatCollider>();
        _area = list.AddComponent<ScrollArea>();
        (_area.Content, _area.Bar, _area.ContentLength) = (rows, _bar, 500);
        list.SetActive(true);
        _game.Step();
    }

    public void Dispose() => _game.Dispose();

    SlicedSprite PartOfBar()
    {
        var part = new SceneObject("Part", _bar.Object).AddComponent<SlicedSprite>();
        (part.Size, part.Pivot) = (new(12, 12), new(0.5f, 1));
        return part;
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_drag_moves_the_list_and_clicks_no_row_and_what_has_left_the_window_takes_no_tap(bool keepsPresses)
    {
        if (keepsPresses) _area.Object.AddComponent<KeepsPresses>();
        _game.Press(new Vector2(0, -75));
        _game.MoveTo(new Vector2(0, 25));
        _game.Run(0.5f);
        _game.Release();
        _game.Run(1);
        Assert.Equal(100, _area.Offset, 0.5f);

        foreach (float height in new[] { 125, 75, -125 }) _game.Tap(new Vector2(0, height));
        Assert.Equal("row2", Journal.Read());
    }

    [Fact]
    public void The_wheel_turns_only_the_list_that_it_is_over_and_stops_at_its_end()
    {
        _game.MoveTo(new Vector2(0, 200));
        _game.TurnWheel(-1);
        _game.Run(1);
        Assert.Equal(0, _area.Offset);

        _game.MoveTo(Vector2.Zero);
        _game.TurnWheel(-1);
        _game.Run(1);
        Assert.Equal(48, _area.Offset, 1f);
        _game.TurnWheel(-20);
        _game.Run(1);
        Assert.Equal(300, _area.Offset);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_bar_shows_the_part_in_view_drags_the_list_and_goes_when_all_is_seen(bool keepsPresses)
    {
        if (keepsPresses) _area.Object.AddComponent<KeepsPresses>();
        Assert.Equal(80, _bar.Thumb.Height);
        _game.Drag(new Vector2(120, 90), new Vector2(120, 30));
        Assert.Equal(0.5f, _area.Value, 0.01f);

        _area.ContentLength = 5000;
        Assert.Equal(30, _bar.Thumb.Height);
        _area.ContentLength = 150;
        Assert.Equal((false, 0), (_bar.Thumb.Object.IsActive, _area.Offset));
    }
}
