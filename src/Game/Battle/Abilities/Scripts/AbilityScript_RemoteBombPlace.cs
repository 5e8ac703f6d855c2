namespace Figwick.Battle;

/// <summary>Leaves a <see cref="RemoteBomb"/> with the other side, and nothing else: what comes on top comes when it goes off.</summary>
public sealed class AbilityScript_RemoteBombPlace : AbilityScript_Default
{
    protected override void Hit()
    {
        ProcessStatusEffect(abilityData.statusEffect);
        PayHealth();
    }
}
