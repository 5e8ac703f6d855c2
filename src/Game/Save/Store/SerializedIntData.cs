/*
 * Pairs a key with a whole number; Copy gives a separate object.
 */
namespace Figwick.Save;

public sealed class SerializedIntData
{
    public string key = "";
    public int value;

    public SerializedIntData Copy() => (SerializedIntData)MemberwiseClone();
}
