namespace Figwick.Ui;

/// <summary>Decides whether the game is paused. Whatever must stop meanwhile listens to its events.</summary>
public sealed class PauseManager : Component
{
    /// <summary>These scenes have no button that would end a pause.</summary>
    static readonly string[] _scenesWithoutPause =
    [
        ShopController.SceneName, VorlanTowerController.SceneName, RepaintController.SceneName, ConsentGate.SceneName,
        MorvaskController.SceneName, "PreBattle", "PreBattleMVK", "Tournament", "Challenge", "Init", "Loading",
        NewGameIntroController.SceneName, "Transition", "CharacterElevator",
    ];
    static readonly Living<PauseManager> _instance = new();

    readonly Holders _holders = new();

    public event Action<bool>? Paused;
    public event Action<bool>? IsEnabledChanged;

    /// <summary>None once the game quits.</summary>
    public static PauseManager? instance => _instance.GetOrMake();

    public bool isPaused { get; private set; }

    /// <summary>While it is off, the game doesn't pause. It stays off while anybody holds it.</summary>
    [NotContent]
    public bool isEnabled
    {
        get => field && !_holders.Any;
        set => Change(() => field = value);
    } = true;

    static bool IsInSceneWithoutPause => _scenesWithoutPause.Contains(Scenes.ActiveName);

    static bool IsRefused =>
        IsInSceneWithoutPause
        || CityView.IsTitleShown
        || LoadingScreenCover.isLoading
        || CityView.IsTalkShown
        || CoreGameTutorial.instance is { isActive: true };

    /// <summary>Allows no pause until the same holder lets go, whatever the scene does with <see cref="isEnabled"/> meanwhile.</summary>
    public void Hold(object holder) => Change(() => _holders.Add(holder));
    public void Release(object holder) => Change(() => _holders.Remove(holder));

    /// <summary>Does nothing where the game can't stand still, such as in a conversation.</summary>
    public void Pause()
    {
        if (IsRefused || !isEnabled || isPaused) return;
        isPaused = true;
        Paused?.Invoke(true);
    }

    public void Resume()
    {
        if (!isPaused) return;
        isPaused = false;
        Paused?.Invoke(false);
    }

    public void Toggle()
    {
        if (isPaused) Resume();
        else Pause();
    }

    void Change(Action change)
    {
        bool wasEnabled = isEnabled;
        change();
        if (isEnabled == wasEnabled) return;
        // The code that allows no pause needs the game to go on.
        if (!isEnabled) Resume();
        IsEnabledChanged?.Invoke(isEnabled);
    }

    protected override void OnStep()
    {
        // A pause that began in the very frame in which the hero reached a door has come in with him.
        if (isPaused && IsInSceneWithoutPause) Resume();
        // Tried again in each frame: a battle that was still loading when the window was minimised must not be fought unseen.
        if (World.Current.IsMinimized) Pause();
    }
}
