using System.Diagnostics.CodeAnalysis;

namespace Figwick.Battle;

/// <summary>
/// A side's camera with all that moves it: it frames whoever stands for the side, and plays the shots of abilities, for which
/// it leaves its half of the screen and comes back. The player's bears the tag "Player".
/// </summary>
public sealed partial class BattleCamera : Component
{
    const string Hit = "hit";
    /// <summary>The height that a wide frame holds, for a figure with companions and for a whole team.</summary>
    const float ZoomedOutHeight = 4, TeamHeight = 4.2f;
    /// <summary>More height for a figure that flies.</summary>
    const float FlightRoom = 1.3f;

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
    // Found on the camera's own object, if content doesn't set them.
    [AllowNull] public Animator animator;
    [AllowNull] public AnimatorEventListener animatorEventListener;
    /// <summary>Between the rig and its cameras: what frames the figure.</summary>
    public SceneObject offset;
    public CameraShake? cameraShake;
    // In its half: alone, and with companions or its team. Kinds of figures may add offsets of their own.
    public Framing standing;
    public Framing wide;
    // In its own shots, and in the strip that the other side's "portrait" leaves.
    public Framing portrait;
    public Framing fullscreen;
    public Framing aside;

    bool _isPlaying;

    /// <summary>A shot plays, or the camera is on its way into or out of one. Abilities last until both cameras are done.</summary>
    public bool isPlaying => _isPlaying || IsInOwnShot;

    [NotContent]
    public Character? character
    {
        get;
        set
        {
            if (value == field) return;
            field?.DamageReceived -= HandleDamageReceived;
            field?.StatusEffectAdded -= HandleStatusEffectChanged;
            field?.StatusEffectRemoved -= HandleStatusEffectChanged;
            field = value;
            field?.DamageReceived += HandleDamageReceived;
            field?.StatusEffectAdded += HandleStatusEffectChanged;
            field?.StatusEffectRemoved += HandleStatusEffectChanged;
        }
    }

    bool IsPlayers => Object.Tag == "Player";
    BattleSide Side => IsPlayers ? BattleController.instance!.playerSide : BattleController.instance!.enemySide;

    /// <summary>Does nothing when the camera has no such state.</summary>
    public void Play(string stateName, bool isAbilityAnimation) => Play(stateName, 0, isAbilityAnimation);

    /// <inheritdoc cref="Play(string, bool)"/>
    public void Play(string stateName, float normalizedTime, bool isAbilityAnimation)
    {
        if (!animator.HasState(stateName)) return;
        animator.Play(stateName, normalizedTime);
        _isPlaying = true;
        if (isAbilityAnimation) AbilityAnimationPlayed?.Invoke(stateName);
    }

    /// <summary>Called by each shot as it ends.</summary>
    public void Complete(AnimationEvent evt)
    {
        _isPlaying = false;
        AnimationComplete?.Invoke();
    }

    /// <summary>It stays where it is for good, even in the middle of a shot.</summary>
    public void Freeze()
    {
        animator.Enabled = false;
        _way?.Kill();
        Tween.Kill(offset);
        Tween.Kill(Object);
    }

    public void EnableCameras(bool enable) => camera.Enabled = enable;

    protected override void OnCreated()
    {
        animator ??= GetComponent<Animator>()!;
        animatorEventListener ??= GetComponent<AnimatorEventListener>()!;
    }

    protected override void OnStart()
    {
        Side.meter.StatusEffectAdded += HandleStatusEffectChanged;
        Side.meter.StatusEffectRemoved += HandleStatusEffectChanged;
        Side.accessoryButton.AccessoryDestroyed += HandleAccessoryDestroyed;
        Screen.Changed += HandleScreenChanged;
    }

    protected override void OnLateStep() => SeeItsHalf();

    // All else that it listens to is destroyed together with it.
    protected override void OnDestroyed()
    {
        character = null;
        Screen.Changed -= HandleScreenChanged;
    }

    void HandleScreenChanged() => UpdateCameraOffsetPosition(0, force: false);
    void HandleStatusEffectChanged(StatusEffect effect) => UpdateCameraOffsetPosition(1, force: false);
    void HandleAccessoryDestroyed() => UpdateCameraOffsetPosition(1, force: false);

    void HandleDamageReceived(DamageResult result)
    {
        if (result is not { isDodged: false, impactType: ImpactType.Normal, totalDamage: > 0 } || character!.isDead) return;
        bool isShaking = !IsInOwnShot && animator.IsName(Hit);
        // In the middle of an ability's shot it would end the ability too early, and the camera would never come home.
        if (!isPlaying || isShaking) Play(Hit, isAbilityAnimation: false);
    }
}
