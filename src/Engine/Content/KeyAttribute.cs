namespace Figwick.Engine;

/// <summary>
/// On the value by which the game finds a record, or remembers it: the <see cref="ContentCheck"/> refuses a second record of the class that
/// has the same.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class KeyAttribute : Attribute
{
    /// <summary>There must be a record for each name that the value can take, except "None".</summary>
    public bool HasAll { get; init; }
}
