/*
 * Plays a throw whose damage comes from the thing thrown, not from the ability. Play starts the
 * animation, draws the thing and hangs it into a pooled tosser, then ends at once. The rest
 * follows from the animation's events: "launch" may set off the shiny effect, and "hit" strikes.
 * CleanUp gives both objects back to the pool.
 */
namespace Figwick.Battle;

/// <summary>Throws one of several things, picked by chance. Each does damage of its own.</summary>
public sealed class AbilityScript_BurpSurprise : AbilityScript
{
    const string TosserPath = "Prefabs/FX/WubbetObjectTosser";
    const float ThrownScale = 0.1f;

    TossObjectData? _chosen;
    ObjectTosser? _tosser;
    SceneObject? _thrown;

    public override string[] awaitedWords => ["launch", "hit"];
    /// <summary>
    /// Strike's damage calculation is given the chosen thing and no shiny flag.
    /// </summary>
    public override bool readsShine => false;
    public override bool shinesOnHit => false;
    protected override string usualState => "burp surprise";

    public override IEnumerator<Wait> Play()
    {
        PlayState(state);
        _tosser = ObjectPool.GetObjectFromResource<ObjectTosser>(TosserPath)!;
        _tosser.Object.LocalScale = caster.Object.LocalScale;
        _chosen = Choose(abilityData.tossObjects);
        _thrown = _chosen is null ? null : ObjectPool.GetObjectFromResource(_chosen.path);
        _thrown?.SetParent(_tosser.objectContainer);
        _thrown?.SetLocalPlace(Vector3.Zero, Quaternion.Identity, new(ThrownScale));
        yield break;
    }

    public override void CleanUp()
    {
        base.CleanUp();
        // The base has stopped listening by now, so no late event can reach objects that are back
        // in the pool.
        ObjectPool.PoolObjects(_thrown, _tosser?.Object);
    }

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        if (evt.Text == "launch" && FiresShinyEffect(AbilityShinyEffectTriggerType.OnLaunch)) ProcessShinyEffect();
        if (evt.Text != "hit") return;
        // With nothing to throw it is a blow like any other.
        if (_chosen is null) ProcessAbility();
        else Strike(_chosen);
    }

    static TossObjectData? Choose(List<TossObjectData> choice)
    {
        // Weights below 0 count as 0, so -5 and 2 always pick the second. If all are 0 the first
        // is taken, and an empty list gives null.
        return choice.Count < 2 || choice.Sum(WeightOf) == 0 ? choice.FirstOrDefault() : choice.PickByWeight(WeightOf, BattleDice.Current);

        static int WeightOf(TossObjectData one) => Math.Max(0, one.weight);
    }

    void Strike(TossObjectData chosen)
    {
        int damage = VYGAbilityCalculator.CalculateTossObjectDamage(
            chosen, caster.character!, abilityPosition, useAttackStat: true, useAttackModifier: true, useTempBonus: true);
        bool hasLanded = Land(GetDamageResult(target.character!, damage, ImpactType.Normal, isKillingBlow: true));
        // The caster pays even if the blow doesn't land.
        PayHealth();
        if (!hasLanded) return;
        if (_thrown?.GetComponent<TossObject>() is { } thing) ShakeCamera(thing.shakeIntensity);
        CheckForItemSpawns(allowTofu: true);
    }
}
