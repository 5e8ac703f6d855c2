namespace Figwick.Battle;

// Most thoughts come to nothing, which leaves the player time. The others look for an ability that makes sense.
public partial class PlayerAI
{
    const float HealChance = 0.25f, LooksAtHealsChance = 0.5f;
    /// <summary>Filling the bar any further would be a waste.</summary>
    const float NearlyFull = 0.85f;
    /// <summary>Sums of steps may miss 1 by a hair.</summary>
    const float NearlyOne = 0.9999f;

    int _abilitiesSinceSwap, _abilitiesBeforeSwap;

    /// <summary>Everything that the figure can do is lit. It gets no fuller while a waffle lies on it.</summary>
    bool IsBarFull => meter.progress > NearlyOne * meter.maxScaleFactor;

    /// <summary>The chance that a thought swaps the figure, once that has used its share of abilities.</summary>
    protected virtual float swapChance => Config.swapProbability;

    /// <summary>The figure has done enough to be swapped for no reason.</summary>
    protected virtual bool CheckForSwap() => side.portraits.isEnabled && _abilitiesSinceSwap >= _abilitiesBeforeSwap;

    void MakeDecision()
    {
        if (SwapsOnAWhim()) return;
        if (side.accessoryButton.currentFillAmount >= 1) side.accessoryButton.ClickAccessory();
        // The accessory's entrance holds the bar: a press would do nothing, and still count as one.
        if (meter.isPaused) return;
        List<AbilityButton> lit = meter.GetActivatedAbilityButtons();
        if (lit.Count == 0 || Hesitates()) return;
        if (Choose(lit) is { } button)
        {
            if (IsSecondTofu(button.abilityData!)) Log.Info("Tofu Pickup already exists, so not using Tofu ability");
            else PressButton(button);
        }
        else if (GetSwapCharacter() is { } next) side.portraits.SelectCharacter(next);
        else if (IsBarFull || HasNoOtherAbility()) _lastAbility = null;
    }

    /// <summary>A figure that can save up no further acts at once. A bar that something holds down isn't full.</summary>
    bool Hesitates() => !_mustAct && Random.Value <= Config.brainFartProbability && meter.progress < NearlyOne;

    AbilityButton? Choose(List<AbilityButton> lit)
    {
        List<AbilityButton> choice = lit.FindAll(button => button.abilityData!.type != AbilityType.Heal);
        if (IsPartyHurt(Config.healthThreshold))
        {
            List<AbilityButton> heals = lit.FindAll(button => button.abilityData!.type == AbilityType.Heal);
            if (heals.Count > 0 && Random.Value <= HealChance && DrawUsable(heals) is { } heal) return heal;
        }
        else if (IsPartyHurt(1) && Random.Value < LooksAtHealsChance) choice = lit;
        choice.RemoveAll(button => IsPointless(button.abilityData!));
        return DrawUsable(choice);
    }

    /// <summary>Anybody who still stands has less than this part of their health.</summary>
    bool IsPartyHurt(float threshold) => side.party.Exists(character => character.isAlive && character.hitPointsRatio < threshold);

    AbilityButton? DrawUsable(List<AbilityButton> choice)
    {
        while (choice.Count > 0)
        {
            int index = Random.Range(0, choice.Count);
            if (CanUseAbility(choice[index].abilityData!)) return choice[index];
            choice.RemoveAt(index);
        }
        return null;
    }

    bool IsPointless(AbilityData ability) => ability switch
    {
        { type: AbilityType.ActionMeter, actionMeterEffect: ActionMeterEffect.Fill } => meter.progress >= NearlyFull,
        { type: AbilityType.StatusEffect, statusEffect: StatusEffectName.ActionMeterSpeedModifier, bonus: > 0 } =>
            meter.GetStatusEffect<ActionMeterSpeedModifier>() is { isBonus: true },
        { type: AbilityType.StatusEffect, statusEffect: StatusEffectName.ProtectionBubble } => meter.HasStatusEffect<ProtectionBubble>(),
        { script: AbilityScript_Nuhuh } => !Has(side.other, StatusEffectType.Buff) && !Has(side, StatusEffectType.Debuff),
        _ => false,
    };

    static bool Has(BattleSide side, StatusEffectType type) =>
        side.meter.HasStatusEffect(type) || side.character.character is { } figure && figure.HasStatusEffect(type);

    static bool IsSecondTofu(AbilityData ability) =>
        ability.script is AbilityScript_Tofu && BattleObjectManager.instance.GetAllObjects<TofuPickup>().Exists(tofu => !tofu.isPlayerTofu);

    void PressButton(AbilityButton button)
    {
        button.Press();
        _mustAct = false;
        Remember(button.abilityData!);
        _abilitiesSinceSwap++;
        _timeToThought += Config.abilityDelay.GetRandomValue();
    }

    bool SwapsOnAWhim()
    {
        if (!CheckForSwap() || swapChance <= 0) return false;
        if (Random.Value > swapChance || GetSwapCharacter() is not { } next) return false;
        side.portraits.SelectCharacter(next);
        return true;
    }

    Character? GetSwapCharacter()
    {
        if (!side.portraits.isEnabled) return null;
        return side.party.FindAll(character => character != _figure && character is { isDead: false, isKnockedOut: false }).GetRandomItem();
    }
}
