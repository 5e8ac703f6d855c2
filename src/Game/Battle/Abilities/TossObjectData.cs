namespace Figwick.Battle;

/// <summary>One of the things that an ability may throw.</summary>
public sealed class TossObjectData
{
    [Needed] public string path { get; init; } = "";
    public RangedInt damageRange { get; init; } = new(3, 3);
    /// <summary>Its chance of being picked, measured against the others'.</summary>
    public int weight { get; init; } = 50;
}
