/*
 * Checks how effects on one action meter replace, refresh, join and leave each other, using probes
 * that write down which of their hooks run. No duel is needed: a bare meter is copied from its
 * prefab. AddTwo adds two effects of one type through StatusEffectManager, and the lists in Told
 * then show what became of each.
 */
using Figwick.Battle;

namespace Figwick.Game.Tests.Battle;

public sealed class StatusEffectTests : IDisposable
{
    readonly GameDriver _game = new(typeof(ActionMeter).Assembly);
    /// <summary>
    /// Must stay below _game: initialisers run from top to bottom, so the driver exists before the
    /// prefab is loaded.
    /// </summary>
    readonly ActionMeter _meter = Resources.Load<SceneObject>("Prefabs/GUI/Battle/ActionMeter")!.Copy().GetComponent<ActionMeter>()!;

    public void Dispose() => _game.Dispose();

    class Probe : StatusEffect
    {
        public readonly List<string> Told = [];

        public Probe() : base(null) { }

        protected override void InitEffect() => Told.Add("init");
        protected override void ResetEffect() => Told.Add("reset");
        protected override void RemoveEffect() => Told.Add("remove");
        protected override void CleanUp() => Told.Add("clean");
        public override void UpdateEffect() => Told.Add("step");
    }

    sealed class Refreshed : Probe
    {
        public override bool isResettable => true;
    }

    sealed class Stacked : Probe
    {
        public override bool isStackable => true;
    }

    [Fact]
    public void A_second_effect_replaces_refreshes_or_joins_the_first()
    {
        (Probe old, Probe young) = AddTwo<Probe>();
        Assert.Equal(["init", "remove", "clean"], old.Told);
        Assert.Equal([young], _meter.statusEffects);

        (old, young) = AddTwo<Refreshed>();
        // The old effect is kept and reset, while the young one is dropped without even its
        // InitEffect.
        Assert.Equal(["init", "reset"], old.Told);
        Assert.Empty(young.Told);

        (old, young) = AddTwo<Stacked>();
        Assert.Equal(old.uid + 1, young.uid);
        // One Probe, one Refreshed and two Stacked: effects of different types do not replace each
        // other.
        Assert.Equal(4, _meter.statusEffects.Count);
    }

    [Fact]
    public void An_effect_may_end_itself_while_all_are_stepped()
    {
        var lasting = new Stacked();
        var ending = new Ending();
        StatusEffectManager.instance.AddActionMeterStatusEffect(_meter, lasting);
        StatusEffectManager.instance.AddActionMeterStatusEffect(_meter, ending);

        _game.Step();

        Assert.Equal([lasting], _meter.statusEffects);
        // Exactly one step, although a neighbour left the list during the same pass.
        Assert.Equal(["init", "step"], lasting.Told);
    }

    sealed class Ending : Probe
    {
        public override void UpdateEffect() => Remove();
    }

    (Probe Old, Probe Young) AddTwo<T>() where T : Probe, new()
    {
        (T old, T young) = (new(), new());
        StatusEffectManager.instance.AddActionMeterStatusEffect(_meter, old);
        StatusEffectManager.instance.AddActionMeterStatusEffect(_meter, young);
        return (old, young);
    }
}
