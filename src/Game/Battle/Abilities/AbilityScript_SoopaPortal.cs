namespace Figwick.Battle;

/// <summary>Drops the target through one hole after the other, with a blow each time.</summary>
public sealed class AbilityScript_SoopaPortal : AbilityScript
{
    int _smallHitDamage, _mainHitDamage;

    public override IEnumerator<Wait> Play()
    {
        PlayState(string.IsNullOrEmpty(abilityData.animName) ? "soopa portal" : abilityData.animName);
        (_smallHitDamage, int rest) = Math.DivRem(GetTotalDamage(), Math.Max(1, abilityData.numHits));
        _mainHitDamage = _smallHitDamage + rest;
        yield break;
    }

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        switch (evt.Text)
        {
            case "lowerTarget": target.Object.MoveLocalYTo(-2.5f, evt.Whole / 60f).Ease(Ease.InCubic); break;
            case "resetTarget": target.Object.LocalPosition = target.Object.LocalPosition with { Y = 0 }; break;
            case "smallHit": Strike(isLast: false); break;
            case "hit":
                bool hasLanded = Strike(isLast: true);
                PayHealth();
                if (hasLanded) CheckForItemSpawns(allowTofu: true);
                break;
        }
    }

    /// <returns>False when the target has dodged.</returns>
    bool Strike(bool isLast)
    {
        DamageResult hit = isLast
            ? GetDamageResult(target.character!, _mainHitDamage, ImpactType.Normal, isKillingBlow: true)
            : GetDamageResult(target.character!, _smallHitDamage, ImpactType.Small, isKillingBlow: false);
        if (isLast) hit.damage = Weaken(hit.damage);
        if (!Land(hit)) return false;
        ShakeCamera(isLast ? 0.4f : 0.2f, isLast ? 0.5f : 0.25f);
        if (FiresShinyEffect(AbilityShinyEffectTriggerType.OnHit)) ProcessShinyEffect();
        return true;
    }
}
