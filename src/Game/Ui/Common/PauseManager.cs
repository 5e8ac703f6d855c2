namespace Figwick.Ui;

/// <summary>Decides whether the game is paused.</summary>
public sealed class PauseManager : Component
{
    static readonly WorldValue<PauseManager?> _instance = new();

    public event Action<bool>? Paused;
    public event Action<bool>? IsEnabledChanged;

    /// <summary>None once the game quits.</summary>
    public static PauseManager? instance => throw new NotSupportedException("comes with the common interface");

    public bool isPaused { get; private set; }
    /// <summary>While it is off, the game neither pauses nor resumes.</summary>
    public bool isEnabled
    {
        get => throw new NotSupportedException("comes with the common interface");
        set => throw new NotSupportedException("comes with the common interface");
    }

    public void Pause() => throw new NotSupportedException("comes with the common interface");
    public void Resume() => throw new NotSupportedException("comes with the common interface");
    public void Toggle() => throw new NotSupportedException("comes with the common interface");
}
