namespace Figwick.Engine;

/// <summary>
/// Resources that aren't records in XML say here how they are made from their path. Their loader returns none when there
/// is nothing at that path; name and identity are the store's care.
/// </summary>
sealed record ResourceKind(Type Type, Func<string, Resource?> Load)
{
    static readonly ResourceKind[] _all =
    [
    ];

    /// <summary>None for prefabs and records.</summary>
    internal static ResourceKind? Of(Type wanted)
    {
        foreach (ResourceKind kind in _all)
            if (kind.Type == wanted) return kind;
        return null;
    }
}
