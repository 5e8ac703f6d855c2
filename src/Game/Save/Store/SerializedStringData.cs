/*
 * Pairs a key with a text that may be null; Copy gives a separate object.
 */
namespace Figwick.Save;

public sealed class SerializedStringData
{
    public string key = "";
    public string? value;

    public SerializedStringData Copy() => (SerializedStringData)MemberwiseClone();
}
