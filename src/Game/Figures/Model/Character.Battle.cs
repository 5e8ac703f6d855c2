namespace Figwick.Figures;

public sealed partial class Character
{
    public int hitPoints
    {
        get => throw new NotSupportedException("comes with the figures in battle");
        set => throw new NotSupportedException("comes with the figures in battle");
    }

    public float hitPointsRatio => hitPoints / (float)maxHitPoints;
    public bool isDead => hitPoints < 1;
    public bool isAlive => hitPoints > 0;
    public bool isKnockedOut { get; set => Change(ref field, value); }

    public List<StatusEffect> statusEffects { get; } = [];

    public void DoDamage(DamageResult damageResult) => throw new NotSupportedException("comes with the figures in battle");
    public void DoHeal(HealResult healResult) => throw new NotSupportedException("comes with the figures in battle");
    public void DoBuff(BuffResult buffResult) => throw new NotSupportedException("comes with the figures in battle");
    public void DoInterrupt(InterruptResult result) => throw new NotSupportedException("comes with the figures in battle");

    /// <summary>Only for the <see cref="StatusEffectManager"/>, which knows what may be added.</summary>
    public void AddStatusEffect(StatusEffect effect) => throw new NotSupportedException("comes with the figures in battle");

    // A class stands for itself only, not for what derives from it.
    public void RemoveStatusEffect<T>() where T : StatusEffect => RemoveStatusEffect(typeof(T));
    public void RemoveStatusEffect(Type type) => throw new NotSupportedException("comes with the figures in battle");
    public T? GetStatusEffect<T>() where T : StatusEffect => (T?)GetStatusEffect(typeof(T));
    public StatusEffect? GetStatusEffect(Type type) => throw new NotSupportedException("comes with the figures in battle");
    public bool HasStatusEffect<T>() where T : StatusEffect => HasStatusEffect(typeof(T));
    public bool HasStatusEffect(Type type) => GetStatusEffect(type) is not null;

    public bool HasStatusEffect(StatusEffectType type) => throw new NotSupportedException("comes with the figures in battle");
    public bool HasZoomedOutStatusEffect() => throw new NotSupportedException("comes with the figures in battle");

    /// <param name="isCleanse">Spares what can't be cleansed.</param>
    public void RemoveAllStatusEffectsByType(StatusEffectType type, bool isCleanse = false) =>
        throw new NotSupportedException("comes with the figures in battle");
    public void RemoveAllStatusEffects() => throw new NotSupportedException("comes with the figures in battle");
}
