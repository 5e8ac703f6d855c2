namespace Figwick.Battle;

/// <summary>
/// A side's camera with all that moves it: it frames whoever stands for the side, and plays the shots of abilities, for which
/// it leaves its half of the screen and comes back. The player's bears the tag "Player".
/// </summary>
public sealed partial class BattleCamera : Component
{
    // Into a shot, and out of it again.
    public event Action? OffsetInStart;
    public event Action? OffsetInComplete;
    public event Action? OffsetOutStart;
    public event Action? OffsetOutComplete;
    /// <summary>The shot has called <see cref="Complete"/>.</summary>
    public event Action? AnimationComplete;
    public event Action<string>? AbilityAnimationPlayed;

    public SplitCameras splitCameras;
    public Camera camera;
    // They go on and off with the camera.
    public Camera? fxCamera;
    public Camera? iconCamera;
    // Those beside it, if not set.
    public Animator animator;
    public AnimatorEventListener animatorEventListener;
    /// <summary>Between the rig and its cameras: what frames the figure.</summary>
    public SceneObject offset;
    /// <summary>Added wherever the offset goes.</summary>
    public Vector3 finalOffsetPosition;

    [NotContent]
    public Character? character { get; set; }

    /// <summary>A shot plays, or the camera is on its way into or out of one. Abilities last until both cameras are done.</summary>
    public bool isPlaying => throw new NotSupportedException("comes with the battle cameras");
    [NotContent]
    public bool isFullscreen { get; set; }

    // Where the offset belongs right now; the rotation in degrees.
    public Vector3 targetOffsetPosition => throw new NotSupportedException("comes with the battle cameras");
    public Vector3 targetOffsetRotation => throw new NotSupportedException("comes with the battle cameras");

    /// <summary>Does nothing when the camera has no such state.</summary>
    public void Play(string stateName, bool isAbilityAnimation) => Play(stateName, 0, isAbilityAnimation);
    /// <inheritdoc cref="Play(string, bool)"/>
    public void Play(string stateName, float normalizedTime, bool isAbilityAnimation) =>
        throw new NotSupportedException("comes with the battle cameras");

    /// <param name="force">Also in the middle of a shot.</param>
    public void UpdateCameraOffsetPosition(float tweenDuration, bool force) => throw new NotSupportedException("comes with the battle cameras");
    public void EnableCameras(bool enable) => throw new NotSupportedException("comes with the battle cameras");

    // Called by the events of shots. The text of the first is "portrait", "fullscreen" or "merge"; whole numbers are frames.
    public void OffsetIn(AnimationEvent evt) => throw new NotSupportedException("comes with the battle cameras");
    public void OffsetOut(AnimationEvent evt) => throw new NotSupportedException("comes with the battle cameras");
    public void ShowAbstract(AnimationEvent evt) => throw new NotSupportedException("comes with the battle cameras");
    public void HideAbstract(AnimationEvent evt) => throw new NotSupportedException("comes with the battle cameras");
    public void Complete(AnimationEvent evt) => throw new NotSupportedException("comes with the battle cameras");
}
