namespace Figwick.Battle;

/// <summary>One use of an ability, from the press to its end.</summary>
sealed class AbilityUse(AbilityButton button, BattleCharacter caster)
{
    public AbilityButton button { get; } = button;
    public BattleCharacter caster { get; } = caster;
    public Character figure { get; } = caster.character!;
    // The button may show another one before this one is over.
    public AbilityData ability { get; } = button.abilityData!;
    public int position { get; } = button.position;
    public bool isShiny { get; } = caster.character!.IsAbilityShiny(button.abilityData!);
    public bool isChanneled => ability.channelingData.speed > 0;

    /// <summary>In seconds; 0 for what works at once.</summary>
    public float castTime => ability.castTime * figure.castTimeModifier;

    // In a network battle both as they were on the machine of the figure's own player: the factor on its damage, and how long its bomb had
    // lain there.
    public float damageFactor, ripeTime;

    /// <summary>
    /// Sets the dice while the ability plays. They are put back at its end, so without a seed of its own the next use would draw the same.
    /// </summary>
    public int seed { get; } = Random.Range(int.MinValue, int.MaxValue);

    /// <summary>The ability ends before it has had any effect.</summary>
    public bool isOff;

    public bool HasShinyEffect(AbilityShinyEffectType type) => isShiny && ability.shinyEffect?.effectType == type;
}
