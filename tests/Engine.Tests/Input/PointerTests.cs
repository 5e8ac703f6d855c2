namespace Figwick.Engine.Tests;

public sealed class PointerTests : IDisposable
{
    readonly GameDriver _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1, "pressed held Began (3, 0)")]
    [InlineData(1 / 60f, "pressed held Began (1, 0)")]
    public void Of_many_clicks_during_a_slow_frame_only_the_last_counts(float seconds, string seen)
    {
        InputState input = _game.World.Input;
        for (int x = 1; x <= 3; x++)
        {
            input.MovePointer(new(x, 0));
            input.PressPointer();
            input.ReleasePointer();
        }
        _game.World.Step(seconds);
        Assert.Equal(seen, Seen);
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
        return Seen;
    }

    static string Seen
    {
        get
        {
            Touch? touch = Pointer.Touches.Count > 0 ? Pointer.Touches[0] : null;
            return string.Join(' ', new[]
            {
                Pointer.Pressed ? "pressed" : null, Pointer.Held ? "held" : null, Pointer.Released ? "released" : null,
                touch is { } t ? $"{t.Phase} ({t.Position.X}, {t.Position.Y})" : null,
            }.Where(part => part is not null));
        }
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
