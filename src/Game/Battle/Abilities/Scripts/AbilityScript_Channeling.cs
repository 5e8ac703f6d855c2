namespace Figwick.Battle;

/// <summary>Begins like any ability. The meter keeps it after its clean-up, and lets it tick as long as the channel lasts.</summary>
public sealed class AbilityScript_Channeling : AbilityScript_Default
{
    /// <summary>Seconds between two drops. A channel hits so often that it would bury the arena in coins.</summary>
    const float DropInterval = 2;

    double _lastDropTime = double.NegativeInfinity;

    /// <summary>It works by the clock.</summary>
    public override string[] awaitedWords => [];
    public bool isTargetDead => target.character is { isDead: true };

    protected override bool ShowsHitsInFlight => true;

    public override IEnumerator<Wait> Play()
    {
        // Paying counts as damage, which would break off the channel once that has begun.
        PayHealth();
        return base.Play();
    }

    /// <summary>
    /// Strikes or heals once, as strongly as the ability's first channeling step says. False when the caster has left the arena.
    /// </summary>
    public bool Tick()
    {
        if (caster.character is null) return false;
        target = targetSide.character;
        if (target.character is null || StopsAtBlocker()) return true;
        if (abilityData.type == AbilityType.Heal) Heal(givesEachAPoint: false);
        else if (abilityData.type == AbilityType.Attack && Attack(ImpactType.Small)) DropNowAndThen();
        return true;
    }

    void DropNowAndThen()
    {
        if (Time.Now <= _lastDropTime + DropInterval) return;
        _lastDropTime = Time.Now;
        CheckForItemSpawns(allowTofu: false);
    }
}
