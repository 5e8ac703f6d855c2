namespace Figwick.Economy;

/// <summary>A reward screen covers even a talk, and so the pause screen too: it steps aside for as long as the game is paused.</summary>
public sealed class RewardCamera : Component
{
    Camera _camera;

    protected override void OnCreated() => _camera = GetComponent<Camera>()!;

    protected override void OnLateStep() => _camera.Enabled = PauseManager.instance is not { isPaused: true };
}
