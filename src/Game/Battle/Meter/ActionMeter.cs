namespace Figwick.Battle;

/// <summary>One side's bar: it fills with time and is spent on abilities.</summary>
public sealed class ActionMeter : Component
{
    /// <summary>None between two figures.</summary>
    [NotContent]
    public BattleCharacter? character { get; set; }
    public List<StatusEffect> statusEffects { get; } = [];

    /// <summary>Only for the <see cref="StatusEffectManager"/>, which knows what may be added.</summary>
    public void AddStatusEffect(StatusEffect effect)
    {
        effect.Removed += HandleStatusEffectRemoved;
        statusEffects.Add(effect);
    }

    /// <summary>The first effect of exactly that class.</summary>
    public T? GetStatusEffect<T>() where T : StatusEffect => (T?)statusEffects.Find(effect => effect.GetType() == typeof(T));

    /// <inheritdoc cref="GetStatusEffect"/>
    public void RemoveStatusEffect<T>() where T : StatusEffect => GetStatusEffect<T>()?.Remove();

    void HandleStatusEffectRemoved(StatusEffect effect)
    {
        effect.Removed -= HandleStatusEffectRemoved;
        statusEffects.Remove(effect);
    }
}
