/*
 * Refuses debuffs for a side while its time runs, and shields the figure's action from interrupts
 * that no damage has caused. The base gets its test from IsRefused and its message from
 * ShowRefusal; Attach and Detach add the interrupt handler to a figure and take it off again.
 * InitEffect puts up the bar and particle visuals, which RemoveEffect clears.
 */
namespace Figwick.Battle;

/// <summary>Keeps new debuffs away from a side. Those that it has already stay.</summary>
public sealed class Immunity(ActionMeter targetMeter, float duration, Accessory? casterAccessory)
    : RefusingStatusEffect(targetMeter, duration, casterAccessory)
{
    BarCleanse? _barCleanse;
    SceneObject? _particleCleanse;

    public override StatusEffectType type => StatusEffectType.Buff;

    protected override void InitEffect()
    {
        base.InitEffect();
        _barCleanse = ObjectPool.GetObjectFromResource<BarCleanse>("Prefabs/FX/Cleanse_Bar_FX", isActive: false);
        _barCleanse?.ShowOn(targetMeter);
        // Stays null when nobody stands for the side at the start.
        _particleCleanse = targetMeter.character?.TakeAround("Prefabs/FX/CleanseFX_Particle System");
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        _barCleanse?.PlayOutro();
        ObjectPool.PoolObject(_particleCleanse);
    }

    protected override void Attach(Character figure, BattleCharacter model)
    {
        base.Attach(figure, model);
        figure.IncomingInterrupt += HandleIncomingInterrupt;
    }

    protected override void Detach(Character figure, BattleCharacter model)
    {
        base.Detach(figure, model);
        figure.IncomingInterrupt -= HandleIncomingInterrupt;
    }

    /// <summary>
    /// Looks at the type alone, so a debuff that can't be cleansed is refused too.
    /// </summary>
    protected override bool IsRefused(StatusEffect effect) => effect.type == StatusEffectType.Debuff;

    protected override void ShowRefusal(BattleCharacter model) => BattleDisplayManager.instance.ShowMessage(Texts.Get("IMMUNE"), model);

    // A stun that it throws off must not cost the figure what it was about to do.
    void HandleIncomingInterrupt(InterruptResult interrupt)
    {
        // An interrupt that comes from damage keeps its effect even now.
        if (isRefusing && !interrupt.isCausedByDamage) interrupt.isInterrupted = false;
    }
}
