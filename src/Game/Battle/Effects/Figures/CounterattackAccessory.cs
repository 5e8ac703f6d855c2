namespace Figwick.Battle;

/// <summary>An accessory's item hits back whenever a side's figure is hurt. All hits of one ability get one answer.</summary>
/// <param name="attackAnimation">The item's. The answer lands at its "hit".</param>
public sealed class CounterattackAccessory(
    ActionMeter targetMeter, float duration, int attackDamage, string attackAnimation, string onTickSoundEffect, Accessory casterAccessory)
    : SideStatusEffect(targetMeter, duration, casterAccessory)
{
    /// <summary>An answer to an answer is half as strong each time, or two of them would never be done with each other.</summary>
    float _strength = 1;
    bool _owesAnswer;

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isResettable => true;

    BattleSide Opponent => battle.SideOf(targetMeter).other;

    protected override void InitEffect()
    {
        base.InitEffect();
        targetMeter.AbilityUsed += HandleAbilityUsed;
        Opponent.meter.AbilityUsed += HandleAbilityUsed;
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        targetMeter.AbilityUsed -= HandleAbilityUsed;
        Opponent.meter.AbilityUsed -= HandleAbilityUsed;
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

    void HandleAbilityUsed(ActionMeter meter, Character figure, AbilityData ability) => _strength = 1;

    void HandleDamageReceived(DamageResult hit)
    {
        if (hit.isDodged || hit.isCounter || hit.totalDamage < 1 || _owesAnswer) return;
        _strength = hit.isCutenessDamage ? _strength / 2 : 1;
        if (_strength * attackDamage < 1) return;
        _owesAnswer = true;
        // An answer that is on its way doesn't need the effect any more, but it does need the item.
        battle.PlayInterlude(Answer(), isWanted: () => casterAccessory!.isAtWork);
    }

    IEnumerator<Wait> Answer()
    {
        AccessoryBattleItem item = casterAccessory!.accessoryBattleItem;
        bool hasHit = false;
        item.animatorEventListener.EventTriggered += NoteHit;
        try
        {
            item.PlayAnimation(attackAnimation, allowBattleWaitingPause: false, forcePlay: true);
            WXAudioManager.PlaySound(onTickSoundEffect);
            yield return Wait.Frame;
            yield return Wait.Until(() => hasHit || !item.animator.IsName(attackAnimation));
            if (Opponent.character.character is not { isAlive: true } victim) yield break;
            int damage = (int)MathF.Round(_strength * attackDamage);
            victim.DoDamage(new(damage, ImpactType.Small, isKillingBlow: true) { isCutenessDamage = true });
        }
        finally
        {
            item.animatorEventListener.EventTriggered -= NoteHit;
            _owesAnswer = false;
        }

        void NoteHit(AnimationEvent evt) => hasHit |= evt.Text == "hit";
    }
}
