using Figwick.Battle;
using Figwick.Figures;

namespace Figwick.Balance;

/// <summary>Plays by habits, and knows only what the screen shows.</summary>
sealed class SimulatedPlayer
{
    /// <summary>Waiting any longer would waste what flows into the bar.</summary>
    const float NearlyFull = 0.95f;
    /// <summary>A figure with less health than this may soon fall, and what is in its bar would be lost with it.</summary>
    const float NearlyFallen = 0.4f;
    /// <summary>From here on the opponent's bar holds a great blow.</summary>
    const float Threatening = 0.7f;
    /// <summary>The part that a figure's only attack may lose before something else is worth a turn.</summary>
    const float Worn = 0.3f;

    readonly BattleSide _side;
    readonly Habits _habits;
    AbilityData? _last;

    public SimulatedPlayer(BattleSide side, Habits habits)
    {
        (_side, _habits) = (side, habits);
        if (Has(Habits.Computer)) side.meter.Object.AddComponent<PlayerAI>();
        side.meter.AbilityUsed += (_, _, ability) => _last = ability;
    }

    ActionMeter Meter => _side.meter;
    ActionMeter OtherMeter => _side.other.meter;
    Character Figure => _side.character.character!;
    Character Opponent => _side.other.character.character!;
    /// <summary>Even the careless don't do two harmless things in a row.</summary>
    bool MayIdle => _last is null || Hurts(_last);

    /// <summary>One look at the screen, and what follows from it.</summary>
    public void Act()
    {
        if (Has(Habits.Collects)) Collect();
        if (Has(Habits.Computer) || Meter.isPaused || Meter.isCasting || Meter.isChanneling) return;
        if (Has(Habits.Swaps) && FindBetterClass() is { } better) _side.portraits.SelectCharacter(better);
        else if (Choose(Meter.abilityButtons.FindAll(IsUsable)) is { isActivated: true } button) button.Press();
    }

    /// <summary>The other side sees it coming, or sees that it had better wait.</summary>
    public static bool CanBeRead(AbilityData ability) => TakesTime(ability) || IsShield(ability);

    bool Has(Habits habit) => _habits.HasFlag(habit);

    void Collect()
    {
        BattleObjectManager objects = BattleObjectManager.instance;
        objects.GetAllObjects<FloatingPickup>().Find(pickup => pickup.boxCollider2D.Enabled)?.ForceCollect();
        objects.GetObject<TofuBubble>()?.Pressed();
        if (!Meter.isPaused && _side.accessoryButton.currentFillAmount >= 1) _side.accessoryButton.ClickAccessory();
    }

    Character? FindBetterClass() => !_side.portraits.isEnabled ? null : _side.party
        .Where(figure => figure is { isAlive: true, isKnockedOut: false } && Advantage(figure) > Advantage(Figure)).MaxBy(Advantage);

    int Advantage(Character figure) =>
        AbilityScript.IsStrongAgainst(figure.characterClass, Opponent.characterClass) ? 1
        : AbilityScript.IsStrongAgainst(Opponent.characterClass, figure.characterClass) ? -1 : 0;

    /// <returns>The button that it presses, or waits for.</returns>
    AbilityButton? Choose(List<AbilityButton> buttons)
    {
        AbilityButton? planned = Plan(buttons);
        if (!Has(Habits.Reads)) return planned;

        AbilityButton? jab = buttons.Find(button => button.isActivated && HitsAtOnce(button.abilityData!));
        if (OtherMeter.isCasting || OtherMeter.isChanneling) return jab ?? buttons.Find(IsLitShield);
        bool needsShield = OtherMeter.progress >= Threatening && MayIdle && !IsGuarded(_side);
        if (needsShield && buttons.Find(IsLitShield) is { } shield) return shield;

        // While the player waited for the planned ability, the bar may have reached a stronger blow: then that one is used.
        planned = buttons.FindLast(button => button.isActivated && button.position > planned?.position && HitsAtOnce(button.abilityData!))
            ?? planned;
        bool canWait = Meter.progress < NearlyFull * Meter.maxScaleFactor && Figure.hitPointsRatio >= NearlyFallen;
        if (!canWait || planned is null || Finishes(planned)) return planned;
        bool keepsJab = jab is not null && OtherMeter.GetActivatedAbilityButtons().Exists(button => TakesTime(button.abilityData!))
            && Meter.progress * 100 < planned.position + jab.position;
        return IsGuarded(_side.other) || keepsJab ? null : planned;
    }

    AbilityButton? Plan(List<AbilityButton> buttons)
    {
        List<AbilityButton> attacks = buttons.FindAll(button => Hurts(button.abilityData!));
        // What covers the only attack wears off, but for a waffle: that stays until something else is used.
        if (attacks.Count == 0) return Meter.progress >= NearlyFull * Meter.maxScaleFactor ? buttons.FirstOrDefault() : null;
        if (Has(Habits.SavesUp) && attacks.Find(button => button.isActivated && Finishes(button)) is { } last) return last;
        if (Has(Habits.Varies))
        {
            if (attacks.Count > 1) attacks.RemoveAll(button => Loss(button) > 0);
            else if (attacks is [var only] && Loss(only) > Worn) return buttons.Find(button => button != only) ?? only;
        }
        if (Has(Habits.SavesUp)) return attacks.LastOrDefault();
        return (MayIdle && !Has(Habits.Varies) ? buttons : attacks).FirstOrDefault();
    }

    bool IsUsable(AbilityButton button) => button is { abilityData: { } ability, canActivate: true, isUsedUp: false }
        && button.position <= Meter.maxScaleFactor * 100 && 2 * ability.GetHealthCost(Figure) < Figure.hitPoints;

    bool Finishes(AbilityButton button) =>
        HitsAtOnce(button.abilityData!) && button.abilityData!.targetCount != TargetCount.All
        && Damage(button) * (1 - Loss(button)) >= Opponent.hitPoints;

    float Loss(AbilityButton button) => DiminishingReturns.instance!.GetDiminishingReturnsFactor(Figure, button.abilityData!);

    int Damage(AbilityButton button) => VYGAbilityCalculator.CalculateDamage(
        button.abilityData!, Figure, button.position, useAttackStat: true, useAttackModifier: true, useTempBonus: true,
        Figure.IsAbilityShiny(button.abilityData!), useRangedIntValue2: false, minDamage: 1);

    static bool Hurts(AbilityData ability) => ability.type == AbilityType.Attack
        || ability.statusEffect is StatusEffectName.Poison or StatusEffectName.AttackDrone or StatusEffectName.RemoteBomb;

    static bool TakesTime(AbilityData ability) => ability.castTime > 0 || ability.channelingData.speed > 0;

    static bool HitsAtOnce(AbilityData ability) => ability is { type: AbilityType.Attack, numChargesRequired: 0 } && !TakesTime(ability);

    static bool IsLitShield(AbilityButton button) => button.isActivated && IsShield(button.abilityData!);

    static bool IsShield(AbilityData ability) => ability is
        { statusEffect: StatusEffectName.ProtectionBubble or StatusEffectName.Smokescreen or StatusEffectName.Counterattack }
        or { statusEffect: StatusEffectName.Flight or StatusEffectName.Cute or StatusEffectName.Cuteness };

    /// <summary>A hit would be wasted, or come back.</summary>
    static bool IsGuarded(BattleSide side) => side.character.character!.tempDodgeBonus > 0
        || side.meter.statusEffects.Concat(side.character.character.statusEffects).Any(effect =>
            effect is ProtectionBubble or Counterattack or Flight or Cute or Cuteness);
}
