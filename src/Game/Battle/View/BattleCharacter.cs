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
    // The rest of the model, if it moves by itself. It has the same states.
    public Animator? faceAnimator;
    public Animator? faceAnimatorSecondary;
    public Animator? extrasAnimator;
    // Those beside the animators, if not set.
    public AnimatorEventListener animatorEventListener;
    public AnimatorEventListener? faceAnimatorEventListener;
    public AnimatorEventListener? extrasAnimatorEventListener;
    public SceneObject top;
    public SceneObject? center;
    public SceneObject? tofuAnchor;
    /// <summary>What the side's camera does for this kind of figure: a state for each of its abilities, and "hit".</summary>
    [CameraShots]
    public StateMachine cameraController;

    /// <summary>None in the pool.</summary>
    [NotContent]
    public Character? character { get; set; }
    public CharacterDefinition? characterDefinition => character?.characterDefinition;

    // How strongly the layers of its animators show, from 0 to 1.
    [NotContent]
    public float dizzyWeight { get; set; }
    [NotContent]
    public float dancingWeight { get; set; }
    [NotContent]
    public float straightLookWeight { get; set; }
    [NotContent]
    public float cuteWeight { get; set; }

    /// <summary>What hits tint by "_TintColor".</summary>
    public Material sharedMat => throw new NotSupportedException("comes with the battle figures");
    public Material? sharedFaceMat => throw new NotSupportedException("comes with the battle figures");

    /// <summary>From the start. False when the model has no such state.</summary>
    public bool Play(string stateName, bool isAbilityAnimation) => Play(stateName, 0, isAbilityAnimation);
    /// <param name="normalizedTime">Where it begins, from 0 to 1.</param>
    public bool Play(string stateName, float normalizedTime, bool isAbilityAnimation) =>
        throw new NotSupportedException("comes with the battle figures");

    public void PlayHit() => throw new NotSupportedException("comes with the battle figures");
    public void PlaySmallHit() => throw new NotSupportedException("comes with the battle figures");
    public void PlayDeath() => throw new NotSupportedException("comes with the battle figures");
    public void PlayRevive() => throw new NotSupportedException("comes with the battle figures");

    /// <summary>On all its animators.</summary>
    public void SetFloatParameter(string paramName, float value) => throw new NotSupportedException("comes with the battle figures");

    /// <summary>An id without a slot brings the kind's own colours back.</summary>
    public void RepaintCharacter(int repaintColorID) => throw new NotSupportedException("comes with the battle figures");

    public void ResetObject() => throw new NotSupportedException("comes with the battle figures");
}
