using Kind = System.Formats.Nrbf.SerializationRecordType;

namespace Figwick.Save;

/// <summary>
/// Writes a graph of records in the published binary form [MS-NRBF]: the root first, then each object once, in the order in
/// which they are met.
/// </summary>
sealed class RecordWriter
{
    const int RootId = 1;
    const int LibraryId = 2;

    enum MemberKind : byte { Primitive = 0, Text = 1, SystemClass = 3, Class = 4, TextArray = 6, PrimitiveArray = 7 }

    readonly MemoryStream _bytes = new();
    readonly BinaryWriter _out;
    readonly Queue<object> _waiting = [];
    readonly Dictionary<object, int> _ids = new(ReferenceEqualityComparer.Instance);
    /// <summary>The first object of each class, which tells the members of all others.</summary>
    readonly Dictionary<Type, int> _firstOfClass = [];
    int _lastId = LibraryId;

    RecordWriter() => _out = new(_bytes);

    internal static byte[] Write(object root)
    {
        var writer = new RecordWriter();
        writer.WriteGraph(root);
        return writer._bytes.ToArray();
    }

    void WriteGraph(object root)
    {
        Begin(Kind.SerializedStreamHeader, RootId);
        // -1 for no remote call, then 1.0, the version of the form.
        foreach (int number in (int[])[-1, 1, 0]) _out.Write(number);
        Begin(Kind.BinaryLibrary, LibraryId);
        _out.Write(SavedForm.Library);

        _ids[root] = RootId;
        _waiting.Enqueue(root);
        while (_waiting.TryDequeue(out object? next)) WriteObject(next, _ids[next]);
        _out.Write((byte)Kind.MessageEnd);
    }

    void WriteObject(object item, int id)
    {
        switch (item)
        {
            case int[] numbers:
                Begin(Kind.ArraySinglePrimitive, id);
                _out.Write(numbers.Length);
                WriteDetails(typeof(int));
                foreach (int number in numbers) _out.Write(number);
                break;
            case string?[] texts:
                Begin(Kind.ArraySingleString, id);
                _out.Write(texts.Length);
                WriteItems(texts);
                break;
            case Array records:
                Begin(Kind.BinaryArray, id);
                // A plain array, with one dimension.
                _out.Write((byte)0);
                _out.Write(1);
                _out.Write(records.Length);
                Type type = records.GetType().GetElementType()!;
                _out.Write((byte)KindOf(type));
                WriteDetails(type);
                WriteItems(records);
                break;
            default:
                WriteMembers(item, id);
                break;
        }
    }

    void WriteMembers(object item, int id)
    {
        SavedMember[] members = SavedForm.MembersOf(item);
        if (_firstOfClass.TryAdd(item.GetType(), id)) Describe(item.GetType(), id, members);
        else
        {
            Begin(Kind.ClassWithId, id);
            _out.Write(_firstOfClass[item.GetType()]);
        }
        foreach (SavedMember member in members) WriteValue(member.Value);
    }

    void Describe(Type type, int id, SavedMember[] members)
    {
        bool isOwn = SavedForm.IsOwn(type);
        Begin(isOwn ? Kind.ClassWithMembersAndTypes : Kind.SystemClassWithMembersAndTypes, id);
        _out.Write(SavedForm.NameOf(type));
        _out.Write(members.Length);
        foreach (SavedMember member in members) _out.Write(member.Name);
        foreach (SavedMember member in members) _out.Write((byte)KindOf(member.Type));
        foreach (SavedMember member in members) WriteDetails(member.Type);
        if (isOwn) _out.Write(LibraryId);
    }

    void WriteValue(object? value)
    {
        switch (value)
        {
            case null: _out.Write((byte)Kind.ObjectNull); break;
            case int number: _out.Write(number); break;
            case bool flag: _out.Write(flag); break;
            case DateTime time: _out.Write((ulong)time.Ticks | (ulong)time.Kind << 62); break;
            case string text:
                Begin(Kind.BinaryObjectString, ++_lastId);
                _out.Write(text);
                break;
            // Enumerations and pairs are written right here. All other objects are written later, and only referred to here.
            case ValueType small: WriteMembers(small, ++_lastId); break;
            default: Begin(Kind.MemberReference, IdOf(value)); break;
        }
    }

    int IdOf(object item)
    {
        if (_ids.TryGetValue(item, out int id)) return id;
        _waiting.Enqueue(item);
        return _ids[item] = ++_lastId;
    }

    void WriteItems(Array items)
    {
        int nulls = 0;
        foreach (object? item in items)
        {
            if (item is null)
            {
                nulls++;
                continue;
            }
            WriteNulls(nulls);
            nulls = 0;
            WriteValue(item);
        }
        WriteNulls(nulls);
    }

    void WriteNulls(int count)
    {
        if (count == 1) _out.Write((byte)Kind.ObjectNull);
        else if (count > byte.MaxValue) Begin(Kind.ObjectNullMultiple, count);
        else if (count > 0)
        {
            _out.Write((byte)Kind.ObjectNullMultiple256);
            _out.Write((byte)count);
        }
    }

    void Begin(Kind kind, int number)
    {
        _out.Write((byte)kind);
        _out.Write(number);
    }

    static MemberKind KindOf(Type type)
    {
        if (type == typeof(string)) return MemberKind.Text;
        if (type == typeof(string[])) return MemberKind.TextArray;
        if (type == typeof(int[])) return MemberKind.PrimitiveArray;
        if (SavedForm.IsOwn(type)) return MemberKind.Class;
        return type.IsPrimitive || type == typeof(DateTime) ? MemberKind.Primitive : MemberKind.SystemClass;
    }

    void WriteDetails(Type type)
    {
        switch (KindOf(type))
        {
            case MemberKind.Primitive or MemberKind.PrimitiveArray: _out.Write(PrimitiveCode(type)); break;
            case MemberKind.SystemClass: _out.Write(SavedForm.NameOf(type)); break;
            case MemberKind.Class:
                _out.Write(SavedForm.NameOf(type));
                _out.Write(LibraryId);
                break;
        }
    }

    static byte PrimitiveCode(Type type)
    {
        if (type == typeof(bool)) return 1;
        if (type == typeof(int) || type == typeof(int[])) return 8;
        if (type == typeof(DateTime)) return 13;
        throw new NotSupportedException($"Records can't hold a {type.Name}: neither this nor older versions could read it");
    }
}
