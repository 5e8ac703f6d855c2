namespace Figwick.Battle;

/// <summary>One side's bar: it fills with time and is spent on abilities.</summary>
public sealed class ActionMeter : Component
{
    /// <summary>None between two figures.</summary>
    public BattleCharacter? character { get; set; }
    public List<StatusEffect> statusEffects { get; } = [];

    /// <summary>The first effect of exactly that class.</summary>
    public T? GetStatusEffect<T>() where T : StatusEffect => (T?)statusEffects.Find(effect => effect.GetType() == typeof(T));

    /// <inheritdoc cref="GetStatusEffect"/>
    public void RemoveStatusEffect<T>() where T : StatusEffect => GetStatusEffect<T>()?.Remove();
}
