/*
 * Keeps a figure's health and status effects, and takes in damage, healing, buffs and interrupts.
 * DoDamage and DoHeal first let listeners alter the result, then set hitPoints, then report what
 * happened. The hitPoints setter limits the value, announces the change and hands a loss to
 * Suffer, which clears the effects and announces death. A status effect leaves through its own
 * Remove, and its Removed event brings control back to HandleStatusEffectRemoved, which takes it
 * off the list.
 */
namespace Figwick.Figures;

public sealed partial class Character
{
    int _hitPoints;
    /// <summary>Its death has been announced. Who hears of a wound may deal the next one, and a figure dies only once.</summary>
    bool _isDefeated;

    public int hitPoints
    {
        get => _hitPoints;
        set
        {
            if (value == _hitPoints) return;
            int before = _hitPoints;
            // Only the setting holds health to the maximum: at 90 of 100, healing 30 gives 100
            // with the cap and 120 without it. The floor of 0 holds either way, so 10 less 25
            // becomes 0.
            int now = GameManager.instance.gameSettings.healthCapEnabled ? Math.Min(value, maxHitPoints) : value;
            _hitPoints = now = Math.Max(now, 0);
            if (now > 0) _isDefeated = false;
            // Listeners may set hitPoints again during this call, so the comparison below uses the
            // two locals and not the field. A heal at full, capped health raises only this update,
            // since now equals before.
            OnUpdated();
            if (now > before) Healed?.Invoke();
            else if (now < before) Suffer();
        }
    }

    /// <summary>
    /// The cast avoids whole-number division: 30 of 40 gives 0.75, not 0. Without the health cap
    /// the ratio can pass 1.
    /// </summary>
    public float hitPointsRatio => hitPoints / (float)maxHitPoints;
    public bool isDead => hitPoints < 1;
    public bool isAlive => hitPoints > 0;
    public bool isKnockedOut { get; set => Change(ref field, value); }

    public List<StatusEffect> statusEffects { get; } = [];

    public void DoDamage(DamageResult damageResult)
    {
        // The source's listeners come first, then the target's. Both run before isDodged and
        // totalDamage are read, so what they change still counts.
        damageResult.source?.OutgoingDamage?.Invoke(damageResult);
        IncomingDamage?.Invoke(damageResult);
        // A dodged hit costs no health and interrupts nothing, yet DamageReceived and DamageDealt
        // below are still raised for it.
        if (damageResult.isDodged) Dodged?.Invoke(damageResult);
        else
        {
            int damage = damageResult.totalDamage;
            Log.Info($"<color=yellow>[Character::DoDamage]</color> - Doing {damage} damage to {characterDefinition.characterName}");
            hitPoints -= damage;
            // Comes after the loss of health, so the figure may already be dead and stripped of
            // its effects when the interrupt is heard. A hit of 0 doesn't interrupt.
            if (damage > 0) DoInterrupt(new(isInterrupted: true, isCausedByDamage: true));
        }
        DamageReceived?.Invoke(damageResult);
        damageResult.source?.DamageDealt?.Invoke(damageResult);
    }

    public void DoHeal(HealResult healResult)
    {
        healResult.source?.OutgoingHeal?.Invoke(healResult);
        IncomingHeal?.Invoke(healResult);
        // The amount is read after the listeners have run. The setter applies the cap, and
        // HealReceived follows even if health didn't move.
        hitPoints += healResult.amount;
        HealReceived?.Invoke(healResult);
        healResult.source?.HealDealt?.Invoke(healResult);
    }

    /// <summary>A buff is taken away by giving its opposite.</summary>
    public void DoBuff(BuffResult buffResult)
    {
        IncomingBuff?.Invoke(buffResult);
        // A bonus is a whole number added to a temporary stat. Otherwise the amount is added to a
        // factor that starts at 1: 0.25 makes it 1.25, and a later -0.25 brings it back to 1.
        if (buffResult.isBonus) AddTempBonus(buffResult.statType, buffResult.amount);
        else AddModifier(buffResult.statType, buffResult.modifier);
        BuffReceived?.Invoke(buffResult);
    }

    public void DoInterrupt(InterruptResult result)
    {
        // Nothing of the figure's own state changes here; the effect of an interrupt lies with
        // those who listen.
        IncomingInterrupt?.Invoke(result);
        InterruptReceived?.Invoke(result);
    }

    /// <summary>Only for the <see cref="StatusEffectManager"/>, which knows what may be added.</summary>
    public void AddStatusEffect(StatusEffect effect)
    {
        // Subscribed before the effect is announced, so that one removed by a StatusEffectAdded
        // listener still leaves the list.
        effect.Removed += HandleStatusEffectRemoved;
        statusEffects.Add(effect);
        StatusEffectAdded?.Invoke(effect);
        OnUpdated();
    }

    // Whoever asks for a class gets effects of exactly that class, not of classes derived from it.
    public void RemoveStatusEffect<T>() where T : StatusEffect => RemoveStatusEffect(typeof(T));

    public void RemoveStatusEffect(Type type)
    {
        // Takes only the first effect of that exact class. The list entry itself goes in
        // HandleStatusEffectRemoved.
        if (GetStatusEffect(type) is not { } effect) return;
        effect.Remove();
        OnUpdated();
    }

    public T? GetStatusEffect<T>() where T : StatusEffect => (T?)GetStatusEffect(typeof(T));
    public StatusEffect? GetStatusEffect(Type type) => statusEffects.Find(effect => effect.GetType() == type);
    public bool HasStatusEffect<T>() where T : StatusEffect => HasStatusEffect(typeof(T));
    public bool HasStatusEffect(Type type) => GetStatusEffect(type) is not null;

    public bool HasStatusEffect(StatusEffectType type) => statusEffects.Exists(effect => effect.type == type);
    public bool HasZoomedOutStatusEffect() => statusEffects.Exists(effect => effect.isZoomedOut);

    /// <param name="isCleanse">Spares what can't be cleansed.</param>
    public void RemoveAllStatusEffectsByType(StatusEffectType type, bool isCleanse = false) =>
        RemoveStatusEffects(effect => effect.type == type && (effect.isCleansable || !isCleanse));

    public void RemoveAllStatusEffects() => RemoveStatusEffects(_ => true);

    /// <summary>
    /// The index is checked against the count again on each pass. If removing number 4 of five
    /// effects also takes two others, two are left, so 3 and 2 are skipped and the walk goes on at
    /// 1.
    /// </summary>
    void RemoveStatusEffects(Predicate<StatusEffect> isMeant)
    {
        // From the newest to the oldest, since one that goes may take others along.
        for (int i = statusEffects.Count - 1; i >= 0; i--)
            if (i < statusEffects.Count && isMeant(statusEffects[i])) statusEffects[i].Remove();
        OnUpdated();
    }

    void HandleStatusEffectRemoved(StatusEffect effect)
    {
        effect.Removed -= HandleStatusEffectRemoved;
        // Off the list before the event, so that listeners who ask HasStatusEffect no longer find
        // it.
        statusEffects.Remove(effect);
        StatusEffectRemoved?.Invoke(effect);
        OnUpdated();
    }

    void Suffer()
    {
        // Listeners may heal the figure here, so life is checked only afterwards: one brought back
        // above 0 doesn't die.
        Hurt?.Invoke();
        if (isAlive || _isDefeated) return;
        // Set before the effects go and death is announced, because both call out to code that may
        // wound the figure again.
        _isDefeated = true;
        RemoveAllStatusEffects();
        Death?.Invoke();
        DeathCharacter?.Invoke(this);
    }

    /// <summary>
    /// Stats without a case, such as HitPoints, are left as they are; the same holds for
    /// AddModifier.
    /// </summary>
    void AddTempBonus(CharacterStatType type, int amount)
    {
        switch (type)
        {
            case CharacterStatType.Attack: tempAttackBonus += amount; break;
            case CharacterStatType.Speed: tempSpeedBonus += amount; break;
            case CharacterStatType.Luck: tempLuckBonus += amount; break;
            case CharacterStatType.Dodge: tempDodgeBonus += amount; break;
        }
    }

    void AddModifier(CharacterStatType type, float modifier)
    {
        switch (type)
        {
            case CharacterStatType.Attack: attackModifier += modifier; break;
            case CharacterStatType.Speed: speedModifier += modifier; break;
            case CharacterStatType.Dodge: dodgeModifier += modifier; break;
            case CharacterStatType.Luck:
                luckModifier += modifier;
                Log.Info($"Modified Luck Modifier by {modifier}. New luckModifier value is {luckModifier}");
                break;
        }
    }
}
