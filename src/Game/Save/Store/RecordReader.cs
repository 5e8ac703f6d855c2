using System.Formats.Nrbf;
using System.Reflection;
using System.Reflection.Metadata;
using System.Runtime.CompilerServices;
using System.Runtime.Serialization;

namespace Figwick.Save;

/// <summary>
/// Makes records from a stream. The class that is wanted decides what is made, never the stream: one that holds anything
/// else is refused.
/// </summary>
sealed class RecordReader
{
    readonly int _mostItems;
    readonly Dictionary<SerializationRecordId, object> _made = [];

    RecordReader(int mostItems) => _mostItems = mostItems;

    /// <exception cref="SerializationException">It can't be read. Whatever is wrong with a stream, this is what is thrown.</exception>
    internal static T Read<T>(byte[] stream) where T : class => (T)Read(stream, typeof(T));

    /// <param name="kinds">One of them must be the root.</param>
    /// <exception cref="SerializationException"/>
    internal static object Read(byte[] stream, params Type[] kinds)
    {
        try
        {
            SerializationRecord root = NrbfDecoder.Decode(new MemoryStream(stream), out var records);
            Type type = Array.Find(kinds, kind => IsNamed(root.TypeName, kind)) ?? kinds[0];
            HashSet<string> known = SavedForm.ClassesBelow(type);
            foreach (ClassRecord record in records.Values.OfType<ClassRecord>())
                if (!known.Contains(ClassOf(record.TypeName)))
                    throw new SerializationException($"{record.TypeName.FullName} has no place here");
            // In a few bytes a stream can claim more missing items than memory has room for. All other items take at least a byte each,
            // hence the limit.
            return new RecordReader(mostItems: stream.Length).Make(root, type);
        }
        catch (Exception error) when (error is not SerializationException)
        {
            throw new SerializationException(error.Message, error);
        }
    }

    object Make(SerializationRecord record, Type type)
    {
        if (!IsNamed(record.TypeName, type))
            throw new SerializationException($"{record.TypeName.FullName} stands where {type.Name} should");
        if (_made.TryGetValue(record.Id, out object? made)) return made;
        return record switch
        {
            ArrayRecord items => _made[record.Id] = MakeArray(items, type.GetElementType()!),
            ClassRecord value when type.IsEnum => Enum.ToObject(type, value.GetInt32("value__")),
            ClassRecord pair when type == typeof(KeyValuePair<CityName, int>) => new KeyValuePair<CityName, int>(
                (CityName)Make(pair.GetClassRecord("key")!, typeof(CityName)), pair.GetInt32("value")),
            ClassRecord list when type.IsGenericType => _made[record.Id] = MakeList(list, type),
            ClassRecord members => MakeRecord(members, type),
            _ => throw new SerializationException($"Unexpected {record.RecordType}"),
        };
    }

    object MakeRecord(ClassRecord record, Type type)
    {
        object made = _made[record.Id] = RuntimeHelpers.GetUninitializedObject(type);
        (made as IVersionedRecord)?.HandleSerializationVersioning();
        foreach (FieldInfo field in SavedForm.FieldsOf(type))
        {
            if (!record.HasMember(field.Name) || record.GetRawValue(field.Name) is not { } value) continue;
            field.SetValue(made, value is SerializationRecord inner ? Make(inner, field.FieldType) : value);
        }
        return made;
    }

    object MakeList(ClassRecord record, Type type)
    {
        Type itemType = type.GetGenericArguments()[0];
        var stored = (Array)Make(record.GetArrayRecord("_items")!, itemType.MakeArrayType());
        // Lists keep room for more than they hold.
        int count = record.GetInt32("_size");
        if (count > stored.Length) throw new SerializationException($"A list of {stored.Length} claims {count} items");
        Array items = Array.CreateInstance(itemType, count);
        Array.Copy(stored, items, count);
        return Activator.CreateInstance(type, items)!;
    }

    Array MakeArray(ArrayRecord record, Type itemType)
    {
        if (record.Lengths[0] > _mostItems) throw new SerializationException($"An array claims {record.Lengths[0]} items");
        if (record is SZArrayRecord<int> numbers) return numbers.GetArray();
        if (record is SZArrayRecord<string> texts) return texts.GetArray();
        SerializationRecord?[] stored = ((SZArrayRecord<SerializationRecord>)record).GetArray();
        Array items = Array.CreateInstance(itemType, stored.Length);
        for (int i = 0; i < stored.Length; i++)
            if (stored[i] is { } item) items.SetValue(Make(item, itemType), i);
        return items;
    }

    static string ClassOf(TypeName name) => (name.IsConstructedGenericType ? name.GetGenericTypeDefinition() : name).FullName;

    // Libraries have been renamed, and may be again, so they don't count.
    static bool IsNamed(TypeName name, Type type)
    {
        if (type.GetElementType() is { } itemType) return name.IsSZArray && IsNamed(name.GetElementType(), itemType);
        if (!type.IsGenericType) return name.FullName == SavedForm.NameOf(type);
        return name.IsConstructedGenericType && ClassOf(name) == type.GetGenericTypeDefinition().FullName
            && name.GetGenericArguments().Zip(type.GetGenericArguments(), IsNamed).All(isNamed => isNamed);
    }
}
