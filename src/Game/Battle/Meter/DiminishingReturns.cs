namespace Figwick.Battle;

/// <summary>Weakens an ability that a side uses again and again.</summary>
public sealed class DiminishingReturns
{
    static readonly WorldValue<DiminishingReturns?> _instance = new();

    /// <summary>The present battle's, or the last one's. None before the first battle.</summary>
    public static DiminishingReturns? instance => _instance.Value;

    public event Action? DiminishedAbilityUpdated;

    public DiminishingReturns(BattleController battleController) => throw new NotSupportedException("comes with the diminishing returns");

    /// <summary>Listens no longer.</summary>
    public void Dispose() => throw new NotSupportedException("comes with the diminishing returns");

    /// <summary>The part that is lost, from 0 to 1.</summary>
    public float GetDiminishingReturnsFactor(Character character, AbilityData ability) =>
        throw new NotSupportedException("comes with the diminishing returns");

    /// <param name="minValueReduction">What is lost at least, where anything is lost at all.</param>
    public float GetDiminishedValue(
        float initialValue, Character character, AbilityData ability, float minValueReduction, float minPossibleValue) =>
        throw new NotSupportedException("comes with the diminishing returns");

    /// <inheritdoc cref="GetDiminishedValue(float, Character, AbilityData, float, float)"/>
    public int GetDiminishedValue(int initialValue, Character character, AbilityData ability, int minValueReduction, int minPossibleValue) =>
        throw new NotSupportedException("comes with the diminishing returns");
}
