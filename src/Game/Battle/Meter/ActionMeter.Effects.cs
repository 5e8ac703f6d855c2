namespace Figwick.Battle;

// Effects that hold whoever stands for the side. Whoever asks for a class gets effects of exactly that class, not of classes derived from
// it.
public sealed partial class ActionMeter
{
    /// <summary>In the order in which they came.</summary>
    public List<StatusEffect> statusEffects { get; } = [];

    /// <summary>Only for the <see cref="StatusEffectManager"/>, which knows what may be added.</summary>
    public void AddStatusEffect(StatusEffect effect)
    {
        effect.Removed += HandleStatusEffectRemoved;
        statusEffects.Add(effect);
        StatusEffectAdded?.Invoke(effect);
    }

    public T? GetStatusEffect<T>() where T : StatusEffect => (T?)GetStatusEffect(typeof(T));
    public StatusEffect? GetStatusEffect(Type type) => statusEffects.Find(effect => effect.GetType() == type);
    public List<T> GetStatusEffects<T>() where T : StatusEffect =>
        [.. statusEffects.OfType<T>().Where(effect => effect.GetType() == typeof(T))];
    public bool HasStatusEffect<T>() where T : StatusEffect => GetStatusEffect(typeof(T)) is not null;
    public bool HasStatusEffect(StatusEffectType type) => statusEffects.Exists(effect => effect.type == type);
    public bool HasZoomedOutStatusEffect() => statusEffects.Exists(effect => effect.isZoomedOut);

    public void RemoveStatusEffect<T>() where T : StatusEffect => RemoveStatusEffect(typeof(T));

    public void RemoveStatusEffect(Type type)
    {
        if (GetStatusEffect(type) is { } effect) RemoveStatusEffects([effect]);
    }

    public void RemoveAllStatusEffects() => RemoveStatusEffects(statusEffects);

    /// <param name="isCleanse">Spares what can't be cleansed.</param>
    public void RemoveAllStatusEffectsByType(StatusEffectType type, bool isCleanse) =>
        RemoveStatusEffects(statusEffects.FindAll(effect => effect.type == type && (effect.isCleansable || !isCleanse)));

    // The newest first, as they may rest upon each other.
    void RemoveStatusEffects(List<StatusEffect> removed)
    {
        foreach (StatusEffect effect in removed.AsEnumerable().Reverse().ToArray()) effect.Remove();
        Updated?.Invoke(_fill / maxWidth);
    }

    void HandleStatusEffectRemoved(StatusEffect effect)
    {
        effect.Removed -= HandleStatusEffectRemoved;
        statusEffects.Remove(effect);
        StatusEffectRemoved?.Invoke(effect);
    }
}
