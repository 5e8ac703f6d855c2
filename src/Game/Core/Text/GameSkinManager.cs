namespace Figwick.Core;

/// <summary>Dresses the interface for the hero whom the player walks the city as.</summary>
public sealed class GameSkinManager : Component
{
    const string SaveKey = "GAME_SKIN_NAME";
    const string FirstSkin = "DOVREL";

    static readonly Living<GameSkinManager> _instance = new();

    public event Action? OnSkinChange;

    /// <summary>None once the game quits.</summary>
    public static GameSkinManager? instance => _instance.GetOrMake();

    /// <summary>The hero's name in capitals.</summary>
    public string CurrentSkinName
    {
        get
        {
            // Old saves don't have the name: it was a preference of the machine then.
            if (!SaveUtility.HasKey(SaveKey)) SaveUtility.SetString(SaveKey, Preferences.GetString(SaveKey, FirstSkin));
            return SaveUtility.GetString(SaveKey) ?? FirstSkin;
        }
        set => SaveUtility.SetString(SaveKey, value);
    }

    public void ChangeGameSkin(string newSkinName)
    {
        CurrentSkinName = newSkinName;
        OnSkinChange?.Invoke();
    }
}
