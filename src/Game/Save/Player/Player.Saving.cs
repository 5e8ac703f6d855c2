namespace Figwick.Save;

public sealed partial class Player
{
    /// <summary>False when there is a saved player who can't be read.</summary>
    public static bool LoadData() => instance.Load();

    public bool Load() => throw new NotSupportedException("comes with loading and saving");

    public void Save() => throw new NotSupportedException("comes with loading and saving");

    public void ResetPlayerData() => throw new NotSupportedException("comes with loading and saving");
}
