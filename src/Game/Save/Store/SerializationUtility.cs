using System.Runtime.Serialization;

namespace Figwick.Save;

/// <summary>Turns records into the bytes that travel between two players, and back.</summary>
public static class SerializationUtility
{
    /// <summary>Far more than any party takes.</summary>
    const int MostBytes = 16 * 1024;

    public static byte[] SerializeToBytes<T>(T item) where T : notnull => RecordWriter.Write(item);

    /// <summary>The other side may send anything: what isn't a <typeparamref name="T"/> through and through is refused.</summary>
    /// <exception cref="SerializationException"/>
    public static T DeserializeFromBytes<T>(byte[] bytes) where T : class => (T)DeserializeFromBytes(bytes, typeof(T));

    /// <summary>For a record that may be of one of several classes. Whatever else arrives is refused.</summary>
    /// <exception cref="SerializationException"/>
    public static object DeserializeFromBytes(byte[] bytes, params Type[] kinds) =>
        bytes.Length <= MostBytes
            ? RecordReader.Read(bytes, kinds)
            : throw new SerializationException($"{bytes.Length} bytes are too many");
}
