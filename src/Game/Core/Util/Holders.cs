namespace Figwick.Core;

/// <summary>
/// Those who keep something from working, each for a reason of its own: a stun, a lesson, the waiting battle. It works
/// again when the last one has let go, in whatever order they do.
/// </summary>
public sealed class Holders
{
    readonly Dictionary<object, bool> _holders = new(ReferenceEqualityComparer.Instance);

    public bool Any => _holders.Count > 0;
    /// <summary>At least one of them wants it to look switched off.</summary>
    public bool AnyVisible => _holders.ContainsValue(true);

    public bool Has(object holder) => _holders.ContainsKey(holder);

    /// <summary>False for one who holds it already.</summary>
    public bool Add(object holder, bool isVisible = true) => _holders.TryAdd(holder, isVisible);

    /// <summary>False for one who doesn't hold it.</summary>
    public bool Remove(object holder) => _holders.Remove(holder);
}
