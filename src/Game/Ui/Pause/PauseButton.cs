using System.Diagnostics.CodeAnalysis;

namespace Figwick.Ui;

/// <summary>Pauses the game. It is gone while the game is paused.</summary>
public sealed class PauseButton : Component
{
    PauseManager? _manager;

    /// <summary>The one beside it, if not set.</summary>
    [AllowNull] public InterfaceItem uiItem;
    public SpriteRenderer sprite;

    protected override void OnCreated() => uiItem ??= GetComponent<InterfaceItem>()!;

    protected override void OnEnabled() => uiItem.Pressed += HandleDown;
    protected override void OnDisabled() => uiItem.Pressed -= HandleDown;

    protected override void OnStart()
    {
        _manager = PauseManager.instance;
        if (!_manager) return;
        _manager.Paused += HandlePaused;
        _manager.IsEnabledChanged += HandlePauseManagerIsEnabledChanged;
        HandlePauseManagerIsEnabledChanged(_manager.isEnabled);
    }

    protected override void OnDestroyed()
    {
        if (!_manager) return;
        _manager.Paused -= HandlePaused;
        _manager.IsEnabledChanged -= HandlePauseManagerIsEnabledChanged;
    }

    void HandleDown(InterfaceItem _)
    {
        PauseManager.instance?.Pause();
        WXAudioManager.PlaySound("Audio/SFX/sfx_gui_pausebutton");
    }

    void HandlePaused(bool paused) => Object.SetActive(!paused);
    void HandlePauseManagerIsEnabledChanged(bool enabled) => sprite.Color = VYGColors.OfControl(enabled);
}
