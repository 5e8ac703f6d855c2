using Figwick.Core;

namespace Figwick.Game.Tests.Core;

public sealed class ObjectPoolTests : IDisposable
{
    readonly GameDriver _game = new(typeof(ObjectPool).Assembly);
    readonly SceneObject _template = new SceneObject("Toy").AddComponent<Toy>().Object;

    public void Dispose() => _game.Dispose();

    Toy Borrow() => ObjectPool.GetObject(_template)!.GetComponent<Toy>()!;

    sealed class Toy : Component, IPoolable
    {
        public int Resets;

        public void ResetObject() => Resets++;
    }

    [Fact]
    public void The_object_idle_longest_is_lent_first_and_was_reset_on_return()
    {
        Toy first = Borrow(), second = Borrow(), third = Borrow();
        ObjectPool.PoolObject(third.Object, instant: true);
        ObjectPool.PoolObjects(first.Object, second.Object);
        Assert.True(first.Object.IsActive);
        _game.Step();

        // Those who came back at the end of the frame stand in reverse order.
        Assert.Equal([third, second, first], [Borrow(), Borrow(), Borrow()]);
        Assert.Equal((1, 1, 1), (first.Resets, second.Resets, third.Resets));
        Assert.Equal(("Toy", true, null), (first.Object.Name, first.Object.IsActive, first.Object.Parent));
        Assert.Same(_template, ObjectPool.instance!.GetPrefab("Toy"));
    }

    [Fact]
    public void A_late_return_does_not_take_an_object_from_its_next_borrower()
    {
        Toy toy = Borrow();
        ObjectPool.PoolObject(toy.Object, delay: 1);
        ObjectPool.PoolObject(toy.Object);
        ObjectPool.PoolObject(toy.Object, instant: true);
        Assert.Same(toy, Borrow());

        _game.Run(2);
        Assert.True(toy.Object.IsActive);
        Assert.Equal(1, toy.Resets);
    }

    [Fact]
    public void A_delayed_return_waits_while_time_stands_still()
    {
        Toy toy = Borrow();
        ObjectPool.PoolObject(toy.Object, delay: 1);
        Time.Hold("test");
        _game.Run(2);
        Assert.True(toy.Object.IsActive);
        Time.Release("test");
        _game.Run(1.1f);
        Assert.False(toy.Object.IsActive);
    }

    [Fact]
    public void An_unknown_object_becomes_the_template_of_its_name()
    {
        var stray = new SceneObject("Stray") { Tag = "Enemy" };
        Assert.Null(ObjectPool.GetObject("Stray"));
        ObjectPool.PoolObject(stray, instant: true);
        _game.Step();
        Assert.Same(stray, ObjectPool.GetObject("Stray"));
        Assert.Equal("Enemy", ObjectPool.GetObject("Stray")!.Tag);
    }

    [Fact]
    public void Returned_twice_or_destroyed_an_object_is_lent_only_once()
    {
        Toy twice = Borrow(), destroyed = Borrow();
        ObjectPool.PoolObjects(twice.Object, twice.Object, destroyed.Object);
        destroyed.Object.Destroy();
        _game.Step();
        Assert.Contains(Log.Lines, line => line.Text == "Object has already been pooled");
        Assert.Same(twice, Borrow());
        Assert.NotSame(twice, Borrow());
    }

    [Fact]
    public void A_type_is_topped_up_and_ends_with_its_scene()
    {
        ObjectPool pool = ObjectPool.instance!;
        pool.AddType(new SceneObject("Spark"), 3);
        pool.AddType(new SceneObject("Spark"), 2);
        Assert.Equal(3, pool.Object.Children.Count);

        _game.Load("Transition");
        Assert.False(ObjectPool.instance!.HasType("Spark"));
    }
}
