/*
 * Keeps a speed bonus of its own on both action meters and strips other speed buffs as they are
 * added. OnStep renews a missing bonus, while HandleStatusEffectAdded uses _dances to tell the
 * rule's own effects from foreign ones.
 */
namespace Figwick.Modes;

/// <summary>Both bars fill faster all the time, and nothing else may hurry them. A side that is cursed sits the dance out.</summary>
public sealed class DancePartyRule : ChallengeRule
{
    readonly Dictionary<ActionMeter, StatusEffect> _dances = [];

    protected override void OnEnabled()
    {
        foreach (BattleSide side in sides) side.meter.StatusEffectAdded += HandleStatusEffectAdded;
    }

    protected override void OnDisabled()
    {
        foreach (BattleSide side in sides) side.meter.StatusEffectAdded -= HandleStatusEffectAdded;
    }

    protected override void OnStep()
    {
        if (!IsBattleFree || Values is not { } values) return;
        foreach (BattleSide side in sides)
        {
            // A removed dance counts as missing, so it is replaced on the first free step on which
            // the side may dance.
            if (_dances.GetValueOrDefault(side.meter) is { isRemoved: false } || !MayDance(side)) continue;
            // Stored before it is added, since the handler would remove a buff it can't find in
            // _dances.
            _dances[side.meter] = new ActionMeterSpeedModifier(side.meter, bonus: values.intValue1, duration: -1, casterAccessory: null);
            AddEffect(side.meter, _dances[side.meter]);
        }
    }

    /// <summary>
    /// Immunity is looked for on the opponent's meter, curses on the side's own.
    /// </summary>
    static bool MayDance(BattleSide side) =>
        !side.meter.statusEffects.Exists(IsCurse) && !side.other.meter.statusEffects.Exists(static effect => effect is Immunity);

    static bool IsCurse(StatusEffect effect) => effect is HealBuffBlocker or ActionMeterSpeedModifier { type: StatusEffectType.Debuff };

    void HandleStatusEffectAdded(StatusEffect effect)
    {
        if (effect is ActionMeterSpeedModifier { type: StatusEffectType.Buff } && !_dances.ContainsValue(effect)) effect.Remove();
    }
}
