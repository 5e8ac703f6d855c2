namespace Figwick.Save;

public static partial class SaveUtility
{
    /// <summary>Writes the store to its file. A save that begins while another one runs is dropped.</summary>
    public static void Save() => throw new NotSupportedException("comes with the save file");

    public static void LoadSaveFile() => throw new NotSupportedException("comes with the save file");
}
