namespace Figwick.Battle;

/// <summary>One of the things that an ability may throw.</summary>
public sealed class TossObjectData
{
    public string path { get; init; } = "";
    public int damage { get; init; } = 3;
    public RangedInt damageRange { get; init; } = new(3, 3);
    /// <summary>Its chance of being picked, measured against the others'.</summary>
    public int weight { get; init; } = 50;
}
