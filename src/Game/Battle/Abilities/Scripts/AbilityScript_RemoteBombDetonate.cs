namespace Figwick.Battle;

/// <summary>Sets off the caster's <see cref="RemoteBomb"/>. It is gone then, even if the target dodges.</summary>
public sealed class AbilityScript_RemoteBombDetonate : AbilityScript_Default
{
    public override bool shinesOnHit => false;

    protected override void Hit()
    {
        if (RemoteBomb.Of(caster.character!) is { } bomb) Detonate(bomb);
        // There is nothing to set off, and the button must not go on offering it.
        else if (GameManager.instance.abilityDatabase.GetAbility(abilityData.intValue1) is { } placing)
            casterSide.meter.GetAbilityButton(abilityData)?.SwapAbility(placing, () => true);
        PayHealth();
    }

    void Detonate(RemoteBomb bomb)
    {
        // The explosion comes from the pool, and a drone that used it last may have turned it.
        ObjectPool.GetObjectFromResource(abilityData.stringValue1, bomb.explosionPoint)?.LocalRotation = Quaternion.Identity;
        WXAudioManager.PlaySound(abilityData.stringValue2);
        int damage = bomb.GetDamage(abilityPosition, withBuffs: true);
        DamageResult hit = GetDamageResult(target.character!, damage, ImpactType.Normal, isKillingBlow: true);
        hit.damage = Weaken(hit.damage);
        Land(hit);
        bomb.Remove();
        RollSecondaryEffect();
    }
}
