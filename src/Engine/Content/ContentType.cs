using System.Collections.Concurrent;
using System.Reflection;

namespace Figwick.Engine;

/// <summary>How content writes values of a type, and how copies take them over. Worked out once for each type.</summary>
sealed class ContentType
{
    internal enum Form
    {
        /// <summary>Nothing that content can write.</summary>
        None,
        /// <summary>A text: numbers, names, colours, curves.</summary>
        Text,
        /// <summary>An object, or a component, of the same file or of a prefab.</summary>
        Reference,
        /// <summary>Loaded by path and shared.</summary>
        Resource,
        List,
        /// <summary>Fields of its own, written in an element.</summary>
        Record,
    }

    static readonly ConcurrentDictionary<Type, ContentType> _known = new();

    readonly Lazy<bool> _isPlain;

    ContentType(Type type, ByNameAttribute? naming = null)
    {
        Type = Nullable.GetUnderlyingType(type) ?? type;
        IsName = naming is not null;
        if (ItemOf(type) is { } item) Item = naming is null ? Of(item) : new(item, naming);
        else Parse = naming is null ? ValueText.ParserOf(Type) : name => naming.NumberOf(name);
        Is = Classify();
        _isPlain = new(() => Is is Form.Text or Form.Resource or Form.None
            || Is == Form.Record && Type.IsValueType && Member.Of(Type).All(static member => member.Content.IsPlain));
    }

    internal Type Type { get; }
    internal Form Is { get; }
    /// <summary>What a list holds.</summary>
    internal ContentType? Item { get; }
    internal Func<string, object?>? Parse { get; }
    /// <summary>A number for which content writes the name of what it stands for.</summary>
    internal bool IsName { get; }
    /// <summary>Copies can have the very same value.</summary>
    internal bool IsPlain => _isPlain.Value;

    internal static ContentType Of(Type type) => _known.GetOrAdd(type, static type => new(type));

    internal static ContentType Of(MemberInfo member, Type type)
    {
        ContentType plain = Of(type);
        bool isNumber = (plain.Item ?? plain).Type == typeof(int);
        return isNumber && member.GetCustomAttribute<ByNameAttribute>(inherit: false) is { } naming ? new(type, naming) : plain;
    }

    Form Classify()
    {
        if (Item is not null) return Item.Is == Form.None ? Form.None : Form.List;
        if (Parse is not null) return Form.Text;
        if (Type.IsDefined(typeof(NotContentAttribute), false) || typeof(Delegate).IsAssignableFrom(Type)) return Form.None;
        if (typeof(Destroyable).IsAssignableFrom(Type)) return Form.Reference;
        if (typeof(Resource).IsAssignableFrom(Type)) return Form.Resource;
        if (Type.Namespace is null || Type.Namespace.StartsWith("System", StringComparison.Ordinal)) return Form.None;
        if (Type.IsInterface) return Form.Reference;
        return IsRecord() ? Form.Record : Form.None;
    }

    // A class with events takes part in the game, and isn't a record for content to write.
    bool IsRecord() =>
        !Type.IsGenericType && !Type.IsPointer && Type.GetEvents().Length == 0
        && (Type.IsValueType || Type.IsAbstract || Type.GetConstructor(Type.EmptyTypes) is not null);

    static Type? ItemOf(Type type)
    {
        if (type.IsArray) return type.GetElementType();
        if (!type.IsGenericType || type.GetGenericArguments() is not [var item]) return null;
        return type.GetGenericTypeDefinition() == typeof(List<>)
            || type.IsInterface && type.IsAssignableFrom(typeof(List<>).MakeGenericType(item)) ? item : null;
    }
}
