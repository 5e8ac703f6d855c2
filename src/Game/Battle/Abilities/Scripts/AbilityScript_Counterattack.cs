namespace Figwick.Battle;

/// <summary>Takes up a stance. The camera doesn't play, so nobody waits for the animation.</summary>
public sealed class AbilityScript_Counterattack : AbilityScript
{
    public override IEnumerator<Wait> Play()
    {
        bool hasStance = !string.IsNullOrEmpty(abilityData.animName);
        if (hasStance) caster.Play(abilityData.animName!, isAbilityAnimation: true);
        ProcessAbility();
        if (!hasStance) yield return Wait.Frame;
    }
}
