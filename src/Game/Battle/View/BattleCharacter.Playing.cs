namespace Figwick.Battle;

// All animators of a model do the same thing together.
public sealed partial class BattleCharacter
{
    // How strongly the layers of its animators show, from 0 to 1.
    [NotContent]
    public float dizzyWeight { get; set => SetLayer("Dizzy", ref field, value); }
    [NotContent]
    public float dancingWeight { get; set => SetLayer("Dancing", ref field, value); }
    [NotContent]
    public float straightLookWeight { get; set => SetLayer("Straight Look", ref field, value); }
    [NotContent]
    public float cuteWeight { get; set => SetLayer("Cute", ref field, value); }

    IEnumerable<Animator> Animators => extrasAnimator ? [animator, extrasAnimator] : [animator];

    /// <summary>From the start. False when the model has no such state.</summary>
    public bool Play(string stateName, bool isAbilityAnimation) => Play(stateName, 0, isAbilityAnimation);

    /// <inheritdoc cref="Play(string, bool)"/>
    /// <param name="normalizedTime">Where it begins, from 0 to 1.</param>
    public bool Play(string stateName, float normalizedTime, bool isAbilityAnimation)
    {
        if (!animator.HasState(stateName)) return false;
        ShowModel(true);
        // Props that have no part in it are put away.
        foreach (Animator each in Animators) each.Play(each.HasState(stateName) ? stateName : "idle", normalizedTime);
        if (isAbilityAnimation) AbilityAnimationPlayed?.Invoke(stateName);
        return true;
    }

    /// <summary>False once the state has ended, or another has taken its place.</summary>
    public bool IsPlaying(string stateName) => animator.IsName(stateName) && animator.NormalizedTime < 1;

    /// <summary>On all its animators.</summary>
    public void SetFloatParameter(string paramName, float value)
    {
        foreach (Animator each in Animators) each.SetFloat(paramName, value);
    }

    void ShowModel(bool isShown)
    {
        foreach (Animator each in Animators) each.Object.SetActive(isShown);
    }

    void SetLayer(string name, ref float held, float weight)
    {
        if (weight == held) return;
        held = weight;
        if (!animator.Object.ActiveInHierarchy || animator.LayerNumber(name) is not (>= 0 and var layer)) return;
        animator.SetLayerWeight(layer, weight);
        extrasAnimator?.SetLayerWeight(layer, weight);
    }
}
