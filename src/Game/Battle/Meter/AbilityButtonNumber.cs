namespace Figwick.Battle;

/// <summary>What an ability would do right now, below its button. Its colour tells what buffs make of it.</summary>
public sealed class AbilityButtonNumber : Component
{
    /// <summary>Buffs raise it.</summary>
    public bool isBonus => throw new NotSupportedException("comes with the ability buttons");
    /// <summary>Something weakens the figure. Repeated use doesn't count here.</summary>
    public bool isReduced => throw new NotSupportedException("comes with the ability buttons");
    public bool hasDiminishingReturns => throw new NotSupportedException("comes with the ability buttons");

    /// <param name="controller">None outside a battle.</param>
    /// <param name="abilityPosition">In percent of the bar.</param>
    public void Init(AbilityData abilityData, Character character, BattleController? controller, float abilityPosition) =>
        throw new NotSupportedException("comes with the ability buttons");
}
