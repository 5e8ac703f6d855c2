namespace Figwick.Engine.Tests;

public sealed class PointerTests : IDisposable
{
    readonly GameDriver _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Of_many_clicks_during_a_slow_frame_only_the_latest_two_count()
    {
        InputState input = _game.World.Input;
        for (int x = 1; x <= 5; x++)
        {
            input.MovePointer(new(x, 0));
            input.PressPointer();
            input.ReleasePointer();
        }

        Assert.Equal("pressed held Began (4, 0)", NextFrame());
        Assert.Equal("released Ended (4, 0)", NextFrame());
        Assert.Equal("pressed held Began (5, 0)", NextFrame());
        Assert.Equal("released Ended (5, 0)", NextFrame());
        Assert.Equal("", NextFrame());
    }

    [Fact]
    public void A_press_and_its_release_never_share_a_frame()
    {
        InputState input = _game.World.Input;
        input.MovePointer(new(10, 10));
        input.PressPointer();
        input.MovePointer(new(30, 10));
        input.ReleasePointer();
        input.PressPointer();

        Assert.Equal("pressed held Began (10, 10)", NextFrame());
        Assert.Equal("released Ended (30, 10)", NextFrame());
        Assert.Equal("pressed held Began (30, 10)", NextFrame());
        Assert.Equal("held Still (30, 10)", NextFrame());
        input.MovePointer(new(31, 10));
        input.MovePointer(new(32, 10));
        Assert.Equal("held Moved (32, 10)", NextFrame());
        input.CancelPointer();
        input.ReleasePointer();
        Assert.Equal("released Cancelled (32, 10)", NextFrame());
        Assert.Equal("", NextFrame());
    }

    string NextFrame()
    {
        _game.Step();
        Touch? touch = Pointer.Touches.Count > 0 ? Pointer.Touches[0] : null;
        return string.Join(' ', new[]
        {
            Pointer.Pressed ? "pressed" : null, Pointer.Held ? "held" : null, Pointer.Released ? "released" : null,
            touch is { } t ? $"{t.Phase} ({t.Position.X}, {t.Position.Y})" : null,
        }.Where(part => part is not null));
    }

    [Fact]
    public void A_short_key_press_is_seen_for_one_frame()
    {
        _game.World.Input.Type("é");
        _game.PressKey(Key.Escape);
        Assert.Equal((true, false, "é"), (Keys.Pressed(Key.Escape), Keys.CheatPressed(Key.Escape), Keys.Typed));
        _game.Step();
        Assert.Equal((false, ""), (Keys.Pressed(Key.Escape), Keys.Typed));
    }
}
