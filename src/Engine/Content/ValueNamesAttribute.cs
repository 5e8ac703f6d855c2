using System.Collections.Concurrent;
using System.Reflection;
using System.Xml.Linq;

namespace Figwick.Engine;

/// <summary>
/// For a class with fields like "intValue1", whose meaning differs from one kind of record to the next. Content writes telling names
/// instead. Which field such a name stands for depends on what else the element says.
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

    /// <summary>The names of values that an element of this kind needs, but hasn't been given.</summary>
    public virtual IEnumerable<string> FindMissing(XElement written) => [];

    internal static ValueNamesAttribute? Of(Type type) =>
        _known.GetOrAdd(type, static type => type.GetCustomAttribute<ValueNamesAttribute>());
}
