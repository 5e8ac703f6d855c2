namespace Figwick.Battle;

/// <summary>
/// A side's camera with all that moves it: it frames whoever stands for the side, and plays the shots of abilities, for which
/// it leaves its half of the screen and comes back. The player's bears the tag "Player".
/// </summary>
public sealed partial class BattleCamera : Component
{
    const string Hit = "hit";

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
    public CameraShake? cameraShake;
    // Added wherever the offset goes; the rotation in degrees.
    public Vector3 finalOffsetPosition;
    public Vector3 finalOffsetRotation;
    /// <summary>Where the offset goes when the other side's shot leaves only a corner; kinds of figures add to it.</summary>
    public Vector3 portraitPosition;

    /// <summary>Its own half of the arena, and who stands there.</summary>
    LayerMask _mask;
    bool _isPlaying;

    /// <summary>A shot plays, or the camera is on its way into or out of one. Abilities last until both cameras are done.</summary>
    public bool isPlaying => _isPlaying || _isAway;

    [NotContent]
    public Character? character
    {
        get;
        set
        {
            if (value == field) return;
            if (field is { } old)
            {
                old.DamageReceived -= HandleDamageReceived;
                old.StatusEffectAdded -= HandleStatusEffectChanged;
                old.StatusEffectRemoved -= HandleStatusEffectChanged;
            }
            field = value;
            if (value is null) return;
            value.DamageReceived += HandleDamageReceived;
            value.StatusEffectAdded += HandleStatusEffectChanged;
            value.StatusEffectRemoved += HandleStatusEffectChanged;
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

    /// <summary>Shots end with it.</summary>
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

    public void EnableCameras(bool enable)
    {
        camera.Enabled = enable;
        fxCamera?.Enabled = enable;
        iconCamera?.Enabled = enable;
    }

    // Called by shots: another world takes the arena's place for a moment.
    public void ShowAbstract(AnimationEvent evt)
    {
        camera.Mask = _mask.Without(Layer.Default).Without(Layer.Background).Without(Layer.Buildings);
        AbstractCamera.instance?.Show(evt.Template!);
    }

    public void HideAbstract(AnimationEvent evt)
    {
        camera.Mask = _mask;
        AbstractCamera.instance?.Hide();
    }

    protected override void OnCreated()
    {
        animator ??= GetComponent<Animator>()!;
        animatorEventListener ??= GetComponent<AnimatorEventListener>()!;
        _mask = camera.Mask;
    }

    protected override void OnStart()
    {
        Side.meter.StatusEffectAdded += HandleStatusEffectChanged;
        Side.meter.StatusEffectRemoved += HandleStatusEffectChanged;
        Side.accessoryButton.AccessoryDestroyed += HandleAccessoryDestroyed;
    }

    // The rest of the scene goes together with it.
    protected override void OnDestroyed() => character = null;

    void HandleStatusEffectChanged(StatusEffect effect) => UpdateCameraOffsetPosition(1, force: false);
    void HandleAccessoryDestroyed() => UpdateCameraOffsetPosition(1, force: false);

    void HandleDamageReceived(DamageResult result)
    {
        if (result is not { isDodged: false, impactType: ImpactType.Normal, totalDamage: > 0 } || character!.isDead) return;
        // The ability that its own shot belongs to would end too early, and a camera that is away never come home.
        if (!isPlaying || !_isAway && animator.IsName(Hit)) Play(Hit, isAbilityAnimation: false);
    }
}
