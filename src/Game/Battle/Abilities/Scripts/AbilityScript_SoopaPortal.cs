/*
 * Splits the ability's damage over several blows, which the animation sets off by its events. Play
 * works out the two damage values before any "smallHit" or "hit" can use them. In between,
 * "lowerTarget" and "resetTarget" move the target down and back up, with the running tween kept in
 * _fall so that CleanUp can undo it.
 */
namespace Figwick.Battle;

/// <summary>Drops the target through one hole after the other, with a blow each time.</summary>
public sealed class AbilityScript_SoopaPortal : AbilityScript
{
    int _smallHitDamage, _mainHitDamage;
    /// <summary>None while the target stands on the ground.</summary>
    Tween? _fall;

    public override string[] awaitedWords => ["lowerTarget", "resetTarget", "hit"];
    protected override string usualState => "soopa portal";

    public override IEnumerator<Wait> Play()
    {
        // For 100 damage and 3 hits, a small hit deals 33 and the main one 33 + 1 = 34. Math.Max
        // keeps a count of 0 from dividing by zero.
        PlayState(state);
        (_smallHitDamage, int rest) = Math.DivRem(GetTotalDamage(), Math.Max(1, abilityData.numHits));
        _mainHitDamage = _smallHitDamage + rest;
        yield break;
    }

    /// <summary>Nobody stays in the hole, even if the ability was cut off.</summary>
    public override void CleanUp()
    {
        base.CleanUp();
        RaiseTarget();
    }

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        switch (evt.Text)
        {
            case "lowerTarget": _fall = target.Object.MoveLocalYTo(-2.5f, SecondsOf(evt)).Ease(Ease.InCubic); break;
            case "resetTarget": RaiseTarget(); break;
            case "smallHit": Strike(isLast: false); break;
            case "hit":
                bool hasLanded = Strike(isLast: true);
                PayHealth();
                if (hasLanded) CheckForItemSpawns(allowTofu: true);
                break;
        }
    }

    void RaiseTarget()
    {
        if (_fall is null) return;
        // The tween has to stop first, or it would go on pulling the target down after the reset.
        _fall.Kill();
        _fall = null;
        target.Object.LocalPosition = target.Object.LocalPosition with { Y = 0 };
    }

    /// <returns>False when the target has dodged.</returns>
    bool Strike(bool isLast)
    {
        DamageResult hit = isLast
            ? GetDamageResult(target.character!, _mainHitDamage, ImpactType.Normal, isKillingBlow: true)
            : GetDamageResult(target.character!, _smallHitDamage, ImpactType.Small, isKillingBlow: false);
        if (isLast) hit.damage = Weaken(hit.damage);
        // A dodged blow ends here, without a shake or a shine.
        if (!Land(hit)) return false;
        ShakeCamera(isLast ? 0.4f : 0.2f, isLast ? 0.5f : 0.25f);
        if (FiresShinyEffect(AbilityShinyEffectTriggerType.OnHit)) ProcessShinyEffect();
        return true;
    }
}
