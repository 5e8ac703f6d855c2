using System.Collections.Concurrent;
using System.Reflection;
using System.Xml.Linq;

namespace Figwick.Engine;

/// <summary>
/// For a class with fields like "intValue1", which mean something else from one kind of record to the next. Content writes names that
/// tell what a value is, and whatever else stands in the element decides which field takes it.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public abstract class ValueNamesAttribute : Attribute
{
    static readonly ConcurrentDictionary<Type, ValueNamesAttribute?> _known = new();

    /// <summary>The fields that take the values of such an element, by the names that content writes.</summary>
    /// <exception cref="FormatException">Nobody reads an element of this kind.</exception>
    public abstract IReadOnlyDictionary<string, string> NamesFor(XElement written);

    /// <summary>Whether content reaches that field only by such a name.</summary>
    public abstract bool IsNameless(string field);

    /// <summary>Values without which an element of this kind does nothing, and which it doesn't write.</summary>
    public virtual IEnumerable<string> FindMissing(XElement written) => [];

    internal static ValueNamesAttribute? Of(Type type) =>
        _known.GetOrAdd(type, static type => type.GetCustomAttribute<ValueNamesAttribute>());
}
