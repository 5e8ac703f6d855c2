namespace Figwick.Battle;

/// <summary>Deals its damage in parts, one for each "smallHit" of the animation and the last one for its "hit".</summary>
public sealed class AbilityScript_MultiHit : AbilityScript
{
    int[] _hitDamages = [];
    int _hitCount;
    /// <summary>Something weakens the caster. Then even hits for 0 show their number, or the player would miss them.</summary>
    bool _isAttackReduced;

    public override IEnumerator<Wait> Play()
    {
        if (!string.IsNullOrEmpty(abilityData.animName))
        {
            _hitDamages = SplitDamage(Weaken(GetTotalDamage()), Math.Max(1, abilityData.numHits));
            _isAttackReduced = casterSide.meter.GetAbilityButton(abilityData) is { abilityButtonNumber.isReduced: true };
        }
        return PlayAnimation(pause: 0.25f);
    }

    /// <summary>The last ones are the largest.</summary>
    internal static int[] SplitDamage(int damage, int hits)
    {
        int[] parts = new int[hits];
        Array.Fill(parts, damage / hits);
        if (damage >= hits) parts[^1] += damage % hits;
        else Array.Fill(parts, 1, hits - damage, damage);
        return parts;
    }

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        (string what, string argument) = Split(evt);
        if (what is not ("smallHit" or "hit")) return;
        bool isLast = what == "hit";
        if (isLast) LetOthersFall();
        int damage = _hitDamages.ElementAtOrDefault(_hitCount++);
        bool hasLanded = abilityData.targetCount == TargetCount.All
            ? StrikeTeam(damage, isLast) : Strike(target.character!, damage, isLast);
        if (isLast) PayHealth();
        if (!hasLanded) return;

        if (argument == "shake") ShakeCamera(evt.Number);
        if (FiresShinyEffect(AbilityShinyEffectTriggerType.OnHit) && (isLast || !AddsTeamBuff)) ProcessShinyEffect();
        if (isLast) CheckForItemSpawns(allowTofu: true);
    }

    /// <summary>A team's buff comes once for the whole ability, and not with each hit.</summary>
    bool AddsTeamBuff => abilityData.shinyEffect is
        { effectType: AbilityShinyEffectType.AddStatusEffect, statusEffect: StatusEffectName.TeamStatBuff };

    /// <returns>False when the target has dodged.</returns>
    bool StrikeTeam(int damage, bool isLast)
    {
        bool hasLanded = true;
        foreach ((Character member, int part) in ShareAmongTeam(damage))
            if (!Strike(member, part, isLast) && member == target.character) hasLanded = false;
        return hasLanded;
    }

    bool Strike(Character member, int damage, bool isLast)
    {
        DamageResult hit = GetDamageResult(member, damage, isLast ? ImpactType.Normal : ImpactType.Small, isKillingBlow: isLast);
        if (!isLast && hit.damage < 1 && !_isAttackReduced) hit.showDamage = false;
        bool hasLanded = Land(hit);
        if (isLast && member == target.character && CarriesSecondaryEffect(hit, !hasLanded)) RollSecondaryEffect();
        return hasLanded;
    }
}
