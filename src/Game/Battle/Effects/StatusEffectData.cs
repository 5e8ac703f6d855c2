namespace Figwick.Battle;

/// <summary>What an effect needs to know.</summary>
public sealed class StatusEffectData : EffectValues
{
    /// <summary>From 0, never, to 1.</summary>
    public float probability { get; init; } = 1;
    /// <summary>Lands even when the hit that carries it was dodged.</summary>
    public bool ignoresDodge { get; init; } = true;

    public float duration => floatValue1;
}
