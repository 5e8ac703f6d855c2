using System.Diagnostics.CodeAnalysis;

namespace Figwick.Battle;

/// <summary>
/// The model that stands for a figure in the arena. It shows what happens to the figure, plays states on all its animators
/// together, and knows where things are to be put around it. It comes from the pool and goes back there.
/// </summary>
public sealed partial class BattleCharacter : Component, IPoolable
{
    /// <summary>The figure has taken another form.</summary>
    public event Action? Transformed;
    /// <summary>The defeat has played out, and the model is out of sight.</summary>
    public event Action? DeathCompleted;
    public event Action<string>? AbilityAnimationPlayed;
    /// <summary>None for the kind's own colours.</summary>
    public event Action<RepaintColorSlot?>? Repainted;

    public SceneObject model;
    [MustSend("deathComplete", "death"), MustSend("complete", "swap in", "swap out")]
    public Animator animator;
    /// <summary>Moves what the figure carries along for some of its states.</summary>
    public Animator? extrasAnimator;
    // Found on the animators' objects, if content doesn't set them.
    [AllowNull] public AnimatorEventListener animatorEventListener;
    public AnimatorEventListener? extrasAnimatorEventListener;
    public SceneObject top;
    public SceneObject? center;
    public SceneObject? tofuAnchor;
    /// <summary>What the side's camera does for this kind of figure: a state for each of its abilities, and "hit".</summary>
    [CameraShots]
    public StateMachine cameraController;

    /// <summary>None in the pool.</summary>
    [NotContent]
    public Character? character
    {
        get;
        set
        {
            if (value == field) return;
            field?.DamageReceived -= HandleDamageReceived;
            field?.HealReceived -= HandleHealReceived;
            field?.BuffReceived -= HandleBuffReceived;
            field?.Transformed -= HandleTransformed;
            field = value;
            field?.DamageReceived += HandleDamageReceived;
            field?.HealReceived += HandleHealReceived;
            field?.BuffReceived += HandleBuffReceived;
            field?.Transformed += HandleTransformed;
        }
    }

    /// <summary>Of the model at rest: its width, and its height from the ground.</summary>
    public Vector2 size => field == default ? field = Measure() : field;

    /// <summary>Its top, for a model that names no centre.</summary>
    public SceneObject middle => center ? center : top;
    /// <summary>Where things hang that float beside or over the figure.</summary>
    public SceneObject floatAnchor => tofuAnchor ? tofuAnchor : top;

    public CharacterDefinition? characterDefinition => character?.characterDefinition;

    /// <summary>As it was before anybody borrowed it; only its colours stay.</summary>
    public void ResetObject()
    {
        // It may still be sinking into the ground.
        Tween.Kill(Object);
        Object.LocalScale = Vector3.One;
        Object.LocalPosition = Vector3.Zero;
        ShowModel(true);
        StopFlash();
        character = null;
        ClearEffects();
    }

    protected override void OnCreated()
    {
        animatorEventListener ??= animator.GetComponent<AnimatorEventListener>()!;
        extrasAnimatorEventListener ??= extrasAnimator?.GetComponent<AnimatorEventListener>();
        TakeOwnMaterials();
    }

    protected override void OnEnabled() => animatorEventListener.EventTriggered += HandleAnimationEvent;
    protected override void OnDisabled() => animatorEventListener.EventTriggered -= HandleAnimationEvent;
    protected override void OnDestroyed() => character = null;

    Vector2 Measure()
    {
        // Hidden, as after its fall, it has no size, and is measured again the next time.
        if (model.GetComponentBelow<Model>() is not { Bounds: var bounds }) return default;
        return new(bounds.Size.X, bounds.Max.Y - model.Position.Y);
    }

    void HandleTransformed() => Transformed?.Invoke();
}
