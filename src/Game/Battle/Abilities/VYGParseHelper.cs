/*
 * Builds each description as a Wording, which joins a text with a function that gives the value
 * for a numbered place, and the public methods return it filled. For abilities, PositionOf settles
 * the place on the bar and VYGAbilityCalculator supplies the numbers, with and without the shine
 * where a gain is wanted. For chips and accessories, InTextOrder sorts the effects by their places
 * in the text, and their values go into a list in that order. A value of null means that there is
 * no number to tell.
 */
using System.Globalization;

namespace Figwick.Battle;

/// <summary>
/// Puts abilities, chips and accessories into words, with the numbers that they have in play.
/// </summary>
public static class VYGParseHelper
{
    /// <param name="slotPosition">In percent of the action bar, since an ability's strength depends on its place there; below 0 for the
    /// place where the figure's kind has it.</param>
    public static string GetAbilityEffectText(AbilityData ability, Character character, int slotPosition) =>
        EffectOf(ability, character, slotPosition).Fill();

    internal static Wording EffectOf(AbilityData ability, Character character, int slotPosition)
    {
        // Without a key, the ability's own effectDescription is taken as it stands, with no
        // lookup.
        string text = ability.effectDescriptionKey == "" ? ability.effectDescription : Look(ability.effectDescriptionKey);
        int? amount = GetAmount(ability, character, PositionOf(ability, character, slotPosition));
        bool stealsLife = ability is { type: AbilityType.Attack, damageType: DamageType.LifeSteal };
        // An attack that steals life has the stolen amount at place 1 and its damage at the
        // others. With 50 damage, a part of 0.25 and a least amount of 5, place 1 shows 12; with a
        // least amount of 20 it shows 20. An attack's amount is never null, so reading its value
        // can't fail here.
        return new(text, place => stealsLife && place == 1
            ? $"{Math.Max(ability.minLifeSteal, (int)MathF.Floor(ability.lifeStealPercent * amount!.Value))}" : amount?.ToString());
    }

    public static string GetShinyEffectDescription(AbilityData ability, Character character) => ShineOf(ability, character).Fill();

    /// <summary>
    /// Each place in the text gets the same gain, measured at the position where this character has
    /// the ability.
    /// </summary>
    internal static Wording ShineOf(AbilityData ability, Character character) => new(
        ability.shinyEffectDescriptionKey == "" ? "" : Look(ability.shinyEffectDescriptionKey),
        _ => GetShinyGain(ability, character, PositionOf(ability, character, character.GetAbilityPosition(ability))));

    public static string GetModChipDescription(ModChipDefinition modChip) => WordingOf(modChip).Fill();

    internal static Wording WordingOf(ModChipDefinition modChip) =>
        Describe(modChip, [.. InTextOrder(modChip.effects).Select(shown => GetChipValue(shown.Effect, shown.Place))]);

    public static string GetAccessoryDescription(AccessoryItemDefinition accessory) => WordingOf(accessory).Fill();

    /// <summary>
    /// One effect may give two values here, so the list can be longer than the number of effects
    /// shown.
    /// </summary>
    internal static Wording WordingOf(AccessoryItemDefinition accessory) =>
        Describe(accessory, [.. InTextOrder(accessory.effects).SelectMany(shown => GetAccessoryValues(shown.Effect, shown.Place))]);

    static string Look(string key) => Texts.Get(key, Sheets.Abilities).Trim();

    /// <summary>
    /// Values are picked by their index in the list, and an index past its end gives null instead
    /// of throwing.
    /// </summary>
    static Wording Describe(ItemDefinition item, List<string> values) => new(Look(item.itemDescriptionKey), values.ElementAtOrDefault);

    // Seven digits hide the rounding errors of floats.
    static string Number(float value) => value.ToString("G7", CultureInfo.InvariantCulture);
    /// <summary>
    /// Takes a fraction: 0.125 becomes "12.5%".
    /// </summary>
    static string Percent(float part) => $"{Number(part * 100)}%";

    /// <summary>
    /// A negative position is replaced by that of the character's slot for the ability, or by 0 if
    /// there is no such slot.
    /// </summary>
    static int PositionOf(AbilityData ability, Character character, int slotPosition) =>
        slotPosition < 0 ? character.GetAbilitySlot(ability)?.position ?? 0 : slotPosition;

    /// <summary>None for what can't be told in a number.</summary>
    static int? GetAmount(AbilityData ability, Character character, int position) => ability switch
    {
        { type: AbilityType.Attack } => Damage(ability, character, position, isShiny: false),
        { type: AbilityType.Heal } => Heal(ability, character, position, isShiny: false),
        { type: AbilityType.StatusEffect, statusEffect: StatusEffectName.TeamStatBuff } =>
            VYGAbilityCalculator.CalculateTeamStatBonus(ability.GetStatusEffectData(), character, position),
        { type: AbilityType.ActionMeter, actionMeterEffect: ActionMeterEffect.Fill } => Math.Abs(ability.GetHealthCost(character)),
        _ => null,
    };

    /// <summary>
    /// Tells a gain only for changed values and for ActionMeterDepleter, whose value is a fraction:
    /// 0.25 at this position reads "25%".
    /// </summary>
    static string? GetShinyGain(AbilityData ability, Character character, int position) => ability.shinyEffect switch
    {
        { effectType: AbilityShinyEffectType.ModifyAbilityValues } shiny => GetDifference(ability, shiny, character, position),
        { effectType: AbilityShinyEffectType.AddStatusEffect, statusEffect: StatusEffectName.ActionMeterDepleter }
            and { statusEffectData: { } data } =>
            $"{(int)MathF.Round(data.rangedFloatValue1.GetInterpolatedValue(position / 100f) * 100)}%",
        _ => null,
    };

    static string? GetDifference(AbilityData ability, AbilityShinyEffect shiny, Character character, int position)
    {
        // An AttackDrone's damage is compared only if the shine has another range, so an unchanged
        // one gives null and not "0".
        return ability switch
        {
            { type: AbilityType.Attack } => MoreDamage(),
            { type: AbilityType.Heal } =>
                Between(Heal(ability, character, position, isShiny: true), Heal(ability, character, position, isShiny: false)),
            { type: AbilityType.StatusEffect, statusEffect: StatusEffectName.AttackDrone } =>
                ability.rangedIntValue1 != shiny.rangedIntValue1 ? MoreDamage() : null,
            { type: AbilityType.StatusEffect, statusEffect: StatusEffectName.Poison } => MorePoison(),
            _ => null,
        };

        // How much the shine changes the poison: its duration or, if that stays the same, its damage, or else its interval.
        string? MorePoison()
        {
            if (ability.floatValue1 != shiny.floatValue1) return Between(ability.floatValue1, shiny.floatValue1);
            if (ability.intValue1 != shiny.intValue1) return MoreDamage();
            return ability.floatValue2 != shiny.floatValue2 ? Between(ability.floatValue2, shiny.floatValue2) : null;
        }

        string MoreDamage() =>
            Between(Damage(ability, character, position, isShiny: true), Damage(ability, character, position, isShiny: false));

        // Drops the sign, so that a shorter interval also reads as a gain: 2 and 1.5 give "0.5".
        static string Between(float one, float other) => Number(Math.Abs(one - other));
    }

    /// <summary>
    /// Counts all that strengthens the character, with at least 1 before a channel takes its part.
    /// CalculateDamage itself leaves the temporary bonus out for abilities that hurt over time.
    /// </summary>
    static int Damage(AbilityData ability, Character character, int position, bool isShiny) =>
        VYGAbilityCalculator.CalculateDamage(
            ability, character, position, useAttackStat: true, useAttackModifier: true, useTempBonus: true, isShiny,
            useRangedIntValue2: false, minDamage: 1);

    /// <summary>
    /// Unlike damage, healing leaves out the character's attackModifier.
    /// </summary>
    static int Heal(AbilityData ability, Character character, int position, bool isShiny) =>
        VYGAbilityCalculator.CalculateHealAmount(
            ability, character, position, useAttackStat: true, useAttackModifier: false, useTempBonus: true, isShiny);

    /// <summary>
    /// The effects whose values the description shows, each with the number of its place there. No place has a higher number than there are
    /// effects.
    /// </summary>
    static IEnumerable<(ModChipEffect Effect, int Place)> InTextOrder(IReadOnlyList<ModChipEffect> effects)
    {
        // Goes by place and not by list order. Of two effects, one with its int at place 0 and its
        // float at place 1 comes twice, once for each value. If two effects claim the same place,
        // the first in the list wins.
        for (int place = 0; place < effects.Count; place++)
            if (effects.FirstOrDefault(effect => effect.effectOrderIntVal == place || effect.effectOrderFloatVal == place) is { } shown)
                yield return (shown, place);
    }

    static string GetChipValue(ModChipEffect effect, int place)
    {
        // The probability goes before either value, whatever the effect's type.
        if (effect.useProbabilityInDescription) return Percent(effect.probability);
        // The place tells which value is meant: the int if its order matches, otherwise the float.
        float value = effect.effectOrderIntVal == place ? effect.intValue : effect.floatValue;
        return effect.effectType switch
        {
            // The text says whether that is sooner or later.
            ModChipEffectType.AccessoryChargeTimeMultiplier => Percent(Math.Abs(value)),
            ModChipEffectType.InstantCastChance => Percent(value),
            _ => ValueFor(effect, value),
        };
    }

    /// <summary>The effect's own value. If figures of a faction get another one, the description has it in the next place.</summary>
    static IEnumerable<string> GetAccessoryValues(ModChipEffect effect, int place)
    {
        // An effect at place 0 gives its own value first. If one of its faction overrides has
        // order 1, that one's value follows, so the text can name both.
        yield return ValueFor(effect, effect.effectOrderIntVal == place ? effect.intValue : effect.floatValue);
        int next = place + 1;
        if (effect.factionOverrides.Find(one => one.effectOrderIntVal == next || one.effectOrderFloatVal == next) is { } other)
            yield return ValueFor(effect, other.effectOrderIntVal == next ? other.intValue : other.floatValue);
    }

    /// <summary>
    /// Multipliers are stored as fractions and read as percentages, so 0.5 becomes "50%"; for other
    /// types the same value stays "0.5".
    /// </summary>
    static string ValueFor(ModChipEffect effect, float value) =>
        effect.effectType is ModChipEffectType.StatMultiplier or ModChipEffectType.CastTimeMultiplier ? Percent(value) : Number(value);
}
