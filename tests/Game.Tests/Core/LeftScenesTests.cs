using System.Runtime.CompilerServices;
using Figwick.Battle;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Versus;

namespace Figwick.Game.Tests.Core;

public sealed class LeftScenesTests : IDisposable
{
    const int Rounds = 4;

    readonly GameDriver _game = new(typeof(GameManager).Assembly);
    readonly List<WeakReference<Component>> _met = [];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_memory_of_scenes_is_free_once_they_are_left()
    {
        int[] alive = new int[Rounds];
        for (int round = 0; round < Rounds; round++)
        {
            foreach (string scene in (string[])["Test/City", "Battle", ShopController.SceneName, VorlanTowerController.SceneName, MorvaskController.SceneName])
                Visit(scene);
            alive[round] = CountAlive();
        }
        // Something may remember the last of its kind, but nothing may remember all.
        Assert.Equal(alive[1], alive[^1]);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void Visit(string scene)
    {
        // A battle that is broken off here would leave its figures listening.
        BattleController.battleDefinition = null;
        _game.Load(scene);
        _game.Run(2);
        foreach (Component component in SceneObject.FindComponents<Component>()) _met.Add(new(component));
    }

    int CountAlive()
    {
        _game.Load("Test/Empty");
        Resources.ReleaseUnused();
        _game.Step(2);
        GC.Collect();
        var alive = new HashSet<Component>(ReferenceEqualityComparer.Instance);
        foreach (WeakReference<Component> one in _met)
            if (one.TryGetTarget(out Component? component)) alive.Add(component);
        return alive.Count;
    }
}
