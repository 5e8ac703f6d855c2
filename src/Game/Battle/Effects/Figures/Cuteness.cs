namespace Figwick.Battle;

/// <summary>A kitten answers whatever hurts a side's figure, with half of it. All hits of one ability get one answer.</summary>
/// <param name="stunDuration">Each answer also stuns for so many seconds; 0 for not at all.</param>
public sealed class Cuteness(ActionMeter targetMeter, float duration, float stunDuration, Accessory? casterAccessory)
    : SideStatusEffect(targetMeter, duration, casterAccessory)
{
    /// <summary>
    /// Smaller hits aren't answered if they come while the battle waits, or two kittens would answer each other's 1 with 1 for ever.
    /// </summary>
    const int LeastSummedHit = 2;
    const int BurstDepth = -200;

    int _counterDamage;
    SceneObject? _kittenParticle;

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isResettable => true;

    protected override void InitEffect()
    {
        base.InitEffect();
        battle.WaitingEnded += AnswerHits;
        _kittenParticle = targetMeter.character?.TakeAround("Prefabs/FX/KittenHead_Particle");
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        battle.WaitingEnded -= AnswerHits;
        RemoveParticles(_kittenParticle);
    }

    protected override void Attach(Character figure, BattleCharacter model)
    {
        figure.DamageReceived += HandleDamageReceived;
        model.LookCute(this);
    }

    protected override void Detach(Character figure, BattleCharacter model)
    {
        figure.DamageReceived -= HandleDamageReceived;
        model.StopLookingCute(this);
    }

    void HandleDamageReceived(DamageResult hit)
    {
        if (hit.isDodged || hit.isCounter || battle.waiting && hit.totalDamage < LeastSummedHit) return;
        _counterDamage += hit.totalDamage;
        if (!battle.waiting) AnswerHits();
    }

    // An answer that is on its way doesn't need the effect any more.
    void AnswerHits()
    {
        BattleSide other = battle.SideOf(targetMeter).other;
        // The answer is kept for whoever comes next.
        if (other.character.character is not { isAlive: true }) return;
        int damage = Cute.AnswerTo(_counterDamage);
        _counterDamage = 0;
        if (damage >= 1) battle.PlayInterlude(Pounce(other, damage), isWanted: () => !battle.battleEnded);
    }

    IEnumerator<Wait> Pounce(BattleSide side, int damage)
    {
        BattleCharacter victim = side.character;
        Vector3 place = BattleDisplayManager.instance.GetPositionInGUICamera(victim, victim.middle);
        SceneObject? kitten = ObjectPool.GetObjectFromResource("Prefabs/FX/KittenHead_Activate", place with { Z = BurstDepth });
        yield return Wait.Until(() => kitten is not { IsActive: true });

        Character figure = victim.character!;
        if (figure.isDead) yield break;
        figure.DoDamage(new(damage, ImpactType.Small, isKillingBlow: true) { isCutenessDamage = true });
        if (stunDuration <= 0 || figure.isDead || ActionMeterDisabler.IsResistedBy(victim)) yield break;
        var stun = new ActionMeterDisabler(side.meter, side.portraits, stunDuration, null);
        StatusEffectManager.instance.AddActionMeterStatusEffect(side.meter, stun);
    }
}
