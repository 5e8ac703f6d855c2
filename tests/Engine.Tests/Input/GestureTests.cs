using System.Globalization;

namespace Figwick.Engine.Tests;

public sealed class GestureTests : IDisposable
{
    readonly GameDriver _game = new();
    readonly List<string> _heard = [];
    readonly TapGesture _taps;

    public GestureTests()
    {
        var hand = new SceneObject("Hand");
        _taps = hand.AddComponent<TapGesture>();
        _taps.Tapped += _ => _heard.Add("tap");
        _taps.DoubleTapped += _ => _heard.Add("double");
        PanGesture pan = hand.AddComponent<PanGesture>();
        pan.Completed += () => _heard.Add("pan");
        PinchGesture pinch = hand.AddComponent<PinchGesture>();
        pinch.Started += () => _heard.Add("pinch");
        pinch.Scaled += inches => _heard.Add($"{inches}");
        pinch.Completed += () => _heard.Add("lifted");
        _game.Step();
    }

    public void Dispose() => _game.Dispose();

    // An inch is 129 units of the interface.
    [Theory]
    [InlineData(12, "tap")]
    [InlineData(14, "pan")]
    public void A_press_that_has_strayed_is_a_drag_even_if_it_comes_back(float stray, string meaning)
    {
        _game.Press(Vector2.Zero);
        _game.MoveTo(new Vector2(stray, 0));
        _game.MoveTo(Vector2.Zero);
        _game.Release();
        Assert.Equal([meaning], _heard);
    }

    [Fact]
    public void A_click_waits_for_a_second_one_in_the_same_place()
    {
        _taps.AwaitsSecondTap = true;
        _game.Tap(Vector2.Zero);
        _game.Run(0.25f);
        Assert.Empty(_heard);
        _game.Run(0.1f);
        _game.DoubleTap(Vector2.Zero);
        _game.Tap(Vector2.Zero);
        _game.Tap(new Vector2(50, 0));
        _game.Run(1);
        Assert.Equal(["tap", "double", "tap", "tap"], _heard);
    }

    [Fact]
    public void A_press_that_the_window_loses_is_no_tap()
    {
        _game.Press(Vector2.Zero);
        _game.Minimize();
        Assert.Empty(_heard);
    }

    [Fact]
    public void Notches_in_quick_succession_are_one_pinch()
    {
        _game.RollWheel(2);
        _game.RollWheel(-1);
        Assert.Equal(["pinch", "0.16", "0.16", "lifted", "pinch", "-0.16", "lifted"], _heard);
    }

    [Fact]
    public void Two_fingers_spread_and_turn_and_the_press_of_the_first_is_no_tap()
    {
        float turned = 0;
        _taps.Object.AddComponent<TwistGesture>().Twisted += degrees => turned += degrees;
        _game.Press(Vector2.Zero);
        _game.PutFingers(Vector2.Zero, new(60, 0));
        _game.PutFingers(Vector2.Zero, new(0, 80));
        _game.Release();
        _game.LiftFingers();
        Assert.Equal(["pinch", "lifted"], [_heard[0], _heard[^1]]);
        Assert.Equal(20 / 129f, float.Parse(_heard[1], CultureInfo.InvariantCulture), 0.01f);
        Assert.Equal(90, turned, 0.1f);
    }
}
