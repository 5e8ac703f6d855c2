namespace Figwick.Battle;

/// <summary>Makes the caster take up a stance. No camera plays a shot for that, so the battle doesn't wait for the animation.</summary>
public sealed class AbilityScript_Counterattack : AbilityScript
{
    /// <summary>Only the strike is filmed, and hits somebody.</summary>
    public override string[] states => [abilityData.stringValue1];

    public override IEnumerator<Wait> Play()
    {
        bool hasStance = !string.IsNullOrEmpty(abilityData.animName);
        if (hasStance) caster.Play(abilityData.animName!, isAbilityAnimation: true);
        ProcessAbility();
        if (!hasStance) yield return Wait.Frame;
    }
}
