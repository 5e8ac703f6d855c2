namespace Figwick.Save;

/// <summary>
/// A saved record that has grown since players began to save. Records are read without running a constructor; this gives
/// them what older saves lack.
/// </summary>
public interface IVersionedRecord
{
    /// <summary>Runs before the first stored member is read.</summary>
    void HandleSerializationVersioning();
}
