namespace Figwick.Save;

/// <summary>Turns records into the bytes that travel between two players, and back.</summary>
public static class SerializationUtility
{
    public static byte[] SerializeToBytes<T>(T item) where T : notnull => throw new NotSupportedException("comes with the saved form");

    public static object DeserializeFromBytes(byte[] bytes) => throw new NotSupportedException("comes with the saved form");
}
