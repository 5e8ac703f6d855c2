namespace Figwick.Core;

/// <summary>Covers the screen while one scene gives way to another. Every scene change after the start goes through it.</summary>
public sealed class LoadingScreenCover : Component
{
    static readonly WorldValue<string?> _prevScene = new();
    static readonly WorldValue<string?> _nextScene = new();
    static readonly WorldValue<string?> _lastScene = new();
    static readonly WorldValue<IEnumerator<Wait>?> _finalWait = new();
    static readonly WorldValue<bool> _isActive = new();
    static readonly WorldValue<bool> _showCover = new(() => true);
    static readonly WorldValue<bool> _isLoading = new();
    static readonly WorldValue<bool> _allowInit = new(() => true);
    static readonly WorldValue<bool> _outroFinished = new(() => true);

    /// <summary>During a change the scene that is left, afterwards the one that was loaded.</summary>
    public static string? prevScene { get => _prevScene.Value; private set => _prevScene.Value = value; }
    /// <summary>Empty when no change is under way.</summary>
    public static string? nextScene { get => _nextScene.Value; private set => _nextScene.Value = value; }
    /// <summary>The scene in which the last change was asked for.</summary>
    public static string? lastScene { get => _lastScene.Value; private set => _lastScene.Value = value; }
    /// <summary>Runs to its end before the new scene is uncovered.</summary>
    public static IEnumerator<Wait>? finalWait { get => _finalWait.Value; private set => _finalWait.Value = value; }
    public static bool isActive { get => _isActive.Value; private set => _isActive.Value = value; }
    public static bool showCover { get => _showCover.Value; private set => _showCover.Value = value; }
    public static bool isLoading { get => _isLoading.Value; private set => _isLoading.Value = value; }
    /// <summary>Controllers of scenes wait for it before they set up.</summary>
    public static bool allowInit { get => _allowInit.Value; private set => _allowInit.Value = value; }
    public static bool outroFinished { get => _outroFinished.Value; private set => _outroFinished.Value = value; }

    public static void LoadScene(
        string sceneName, bool showLoadingScreen = true, string previousScene = "", bool showDefaultSkin = false,
        IEnumerator<Wait>? finalWait = null) => throw new NotSupportedException("comes with the scene changes");

    public static void ReloadActiveScene(bool showLoadingScreen) => throw new NotSupportedException("comes with the scene changes");
}
