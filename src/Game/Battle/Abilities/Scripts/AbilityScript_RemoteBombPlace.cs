namespace Figwick.Battle;

/// <summary>Leaves a <see cref="RemoteBomb"/> with the other side, and nothing else: a second effect comes with the explosion.</summary>
public sealed class AbilityScript_RemoteBombPlace : AbilityScript_Default
{
    public override bool readsShine => false;
    public override bool shinesOnHit => false;

    protected override void Hit()
    {
        ProcessStatusEffect(abilityData.statusEffect);
        PayHealth();
    }
}
