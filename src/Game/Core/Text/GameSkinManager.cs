namespace Figwick.Core;

/// <summary>Dresses the interface for the hero whom the player walks the city as.</summary>
public sealed class GameSkinManager : Component
{
    static readonly WorldValue<GameSkinManager?> _instance = new();

    public event Action? OnSkinChange;

    /// <summary>None once the game quits.</summary>
    public static GameSkinManager? instance => throw new NotSupportedException("comes with the skins");

    /// <summary>The hero's name in capitals.</summary>
    public string CurrentSkinName
    {
        get => throw new NotSupportedException("comes with the skins");
        set => throw new NotSupportedException("comes with the skins");
    }

    public void ChangeGameSkin(string newSkinName) => throw new NotSupportedException("comes with the skins");
}
