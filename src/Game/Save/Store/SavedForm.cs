using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Figwick.Save;

readonly record struct SavedMember(string Name, Type Type, object? Value);

/// <summary>
/// How records look in a stream: the names of their classes, and their members. Players' files hold these names, so a saved
/// field keeps its name for ever.
/// </summary>
static class SavedForm
{
    /// <summary>The format wants to know where a class lives. Readers go by its name alone.</summary>
    internal const string Library = "Figwick";
    const string SystemLibrary = "mscorlib, Version=4.0.0.0, Culture=neutral, PublicKeyToken=b77a5c561934e089";

    static readonly ConcurrentDictionary<Type, FieldInfo[]> _fields = [];
    static readonly ConcurrentDictionary<Type, HashSet<string>> _classes = [];

    internal static SavedMember[] MembersOf(object item)
    {
        switch (item)
        {
            case Enum: return [new("value__", typeof(int), Convert.ToInt32(item))];
            case KeyValuePair<CityName, int> pair: return [new("key", typeof(CityName), pair.Key), new("value", typeof(int), pair.Value)];
            case IList list:
                Array items = Array.CreateInstance(list.GetType().GetGenericArguments()[0], list.Count);
                list.CopyTo(items, 0);
                return [new("_items", items.GetType(), items), new("_size", typeof(int), list.Count), new("_version", typeof(int), 0)];
            default:
                return Array.ConvertAll(FieldsOf(item.GetType()), field =>
                    new SavedMember(field.Name, field.FieldType, IsEvent(field.FieldType) ? null : field.GetValue(item)));
        }
    }

    internal static FieldInfo[] FieldsOf(Type type) => _fields.GetOrAdd(type, static type =>
        [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).OrderBy(field => field.MetadataToken)]);

    internal static string NameOf(Type type)
    {
        if (type == typeof(StoredGameData)) return nameof(GameData);
        if (type.GetElementType() is { } element) return NameOf(element) + "[]";
        if (type.IsGenericType)
        {
            IEnumerable<string> arguments = type.GetGenericArguments()
                .Select(argument => $"[{NameOf(argument)}, {(IsOwn(argument) ? Library : SystemLibrary)}]");
            return $"{type.GetGenericTypeDefinition().FullName}[{string.Join(',', arguments)}]";
        }
        if (!IsOwn(type)) return type.FullName!;
        return type.DeclaringType is { } outer ? $"{NameOf(outer)}+{type.Name}" : type.Name;
    }

    /// <summary>One of the game's own classes, or an array of them.</summary>
    internal static bool IsOwn(Type type) => (type.GetElementType() ?? type).Assembly == typeof(SavedForm).Assembly;

    /// <summary>The names of all classes that a graph with this root can hold. No others are ever read.</summary>
    internal static HashSet<string> ClassesBelow(Type root) => _classes.GetOrAdd(root, static root =>
    {
        HashSet<string> names = [];
        Gather(root);
        return names;

        void Gather(Type type)
        {
            if (IsEvent(type)) return;
            if (type.GetElementType() is { } element) Gather(element);
            else if (type.IsGenericType)
            {
                names.Add(type.GetGenericTypeDefinition().FullName!);
                foreach (Type argument in type.GetGenericArguments()) Gather(argument);
            }
            else if (IsOwn(type) && names.Add(NameOf(type)))
                foreach (FieldInfo field in FieldsOf(type)) Gather(field.FieldType);
        }
    });

    // Listeners belong to the run. Events have their place in the stream all the same, always empty.
    static bool IsEvent(Type type) => type.IsAssignableTo(typeof(Delegate));
}
