/*
 * Packs values into bytes and unpacks them again. Each value is one byte with its TypeCode,
 * followed by its BinaryWriter form. No count stands in front, so Read goes on until the bytes
 * end: 5 and true become 9, 5, 0, 0, 0, 3, 1. Properties are packed singly, one array per key, and
 * Apply unpacks them into a dictionary. Write throws on a type it doesn't know, whereas Read
 * answers unreadable bytes with null. A new type needs a case in both.
 */
namespace Figwick.Versus;

/// <summary>What machines tell each other: whole numbers, floats, doubles, switches, texts and bytes.</summary>
static class WireValues
{
    internal static byte[] Write(ReadOnlySpan<object> values)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        foreach (object value in values)
        {
            // A byte[] has the code Object, as other classes do, but those end in the default
            // below. An enum has the code of its underlying type, yet fits no case and throws too.
            writer.Write((byte)Type.GetTypeCode(value.GetType()));
            switch (value)
            {
                case int number: writer.Write(number); break;
                case float number: writer.Write(number); break;
                case double number: writer.Write(number); break;
                case bool flag: writer.Write(flag); break;
                case string text: writer.Write(text); break;
                case byte[] block: writer.Write(block.Length); writer.Write(block); break;
                default: throw new ArgumentException($"{value.GetType().Name} can't be sent");
            }
        }
        return bytes.ToArray();
    }

    /// <summary>Each under its key.</summary>
    internal static Dictionary<string, byte[]> Write(params ReadOnlySpan<(string Key, object Value)> properties)
    {
        Dictionary<string, byte[]> written = [];
        foreach ((string key, object value) in properties) written[key] = Write([value]);
        return written;
    }

    /// <summary>Takes over what can be read, and tells which keys that were.</summary>
    internal static List<string> Apply(Dictionary<string, byte[]> changes, Dictionary<string, object> properties)
    {
        List<string> keys = [];
        foreach ((string key, byte[] bytes) in changes)
        {
            // An array that holds no value, or more than one, is skipped like an unreadable one,
            // and the key keeps its old value.
            if (Read(bytes) is not [object value]) continue;
            properties[key] = value;
            keys.Add(key);
        }
        return keys;
    }

    static bool IsFinite(object value) => value switch
    {
        float number => float.IsFinite(number),
        double number => double.IsFinite(number),
        _ => true,
    };

    /// <summary>None when they are no such values. Numbers are finite.</summary>
    internal static object[]? Read(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        List<object> values = [];
        try
        {
            while (reader.BaseStream.Position < bytes.Length)
            {
                object? value = (TypeCode)reader.ReadByte() switch
                {
                    TypeCode.Int32 => reader.ReadInt32(),
                    TypeCode.Single => reader.ReadSingle(),
                    TypeCode.Double => reader.ReadDouble(),
                    TypeCode.Boolean => reader.ReadBoolean(),
                    TypeCode.String => reader.ReadString(),
                    TypeCode.Object => ReadBlock(reader),
                    _ => null,
                };
                // One bad value rejects the whole array, so callers never get only a part of it.
                if (value is null || !IsFinite(value)) return null;
                values.Add(value);
            }
        }
        catch (Exception error) when (error is IOException or FormatException or ArgumentException)
        {
            // Bytes that end in the middle of a value arrive here as an EndOfStreamException,
            // which is an IOException.
            return null;
        }
        return [.. values];
    }

    static byte[]? ReadBlock(BinaryReader reader)
    {
        int length = reader.ReadInt32();
        // The length is checked first because ReadBytes returns a shorter array when the stream
        // ends early. A length of 10 with 4 bytes left gives null, as does a negative one.
        return length >= 0 && length <= reader.BaseStream.Length - reader.BaseStream.Position ? reader.ReadBytes(length) : null;
    }
}
