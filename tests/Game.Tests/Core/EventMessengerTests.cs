using Figwick.Core;

namespace Figwick.Game.Tests.Core;

public sealed class EventMessengerTests
{
    sealed class Tapped : GameEvent;

    [Fact]
    public void The_class_named_in_the_call_decides_who_hears()
    {
        var bus = new EventMessenger();
        var heard = new List<string>();
        bus.AddListener<Tapped>(_ => heard.Add("tap"));
        bus.AddListener<GameEvent>(_ => heard.Add("any"));

        bus.Raise(new Tapped());
        bus.Raise<GameEvent>(new Tapped());

        Assert.Equal(["tap", "any"], heard);
    }

    [Fact]
    public void Listeners_may_come_and_go_while_an_event_is_told()
    {
        var bus = new EventMessenger();
        var heard = new List<string>();
        EventMessenger.EventDelegate<Tapped> second = _ => heard.Add("second");
        bus.AddListener<Tapped>(_ =>
        {
            heard.Add("first");
            bus.RemoveListener(second);
            bus.AddListener<Tapped>(_ => heard.Add("late"));
        });
        bus.AddListener(second);

        bus.Raise(new Tapped());
        Assert.Equal(["first", "second"], heard);

        heard.Clear();
        bus.Raise(new Tapped());
        Assert.Equal(["first", "late"], heard);
    }
}
