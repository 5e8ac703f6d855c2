namespace Figwick.Battle;

/// <summary>
/// A button's colour tells what its ability is for, like the disc of its icon. The shade changes along the bar, so that two
/// neighbours of one kind are still told apart.
/// </summary>
public sealed class AbilityColors
{
    /// <summary>In percent of the bar: where the first shade and the last are reached.</summary>
    const float Cheap = 30, Dear = 78;

    // Two shades or more each, from the cheap end of the bar to the dear one.
    public List<Color> hits = [];
    public List<Color> heals = [];
    public List<Color> hinders = [];
    public List<Color> hurries = [];
    public List<Color> strengthens = [];
    public List<Color> protects = [];
    /// <summary>For a button that mustn't tell what it is.</summary>
    public Color hacked;

    public Color Of(AbilityData ability, int position)
    {
        List<Color> shades = ShadesOf(ability);
        float along = Math.Clamp((position - Cheap) / (Dear - Cheap), 0, 1) * (shades.Count - 1);
        int before = Math.Min((int)along, shades.Count - 2);
        return Color.Lerp(shades[before], shades[before + 1], along - before);
    }

    List<Color> ShadesOf(AbilityData ability) => ability switch
    {
        { type: AbilityType.Attack } or { statusEffect: StatusEffectName.AttackDrone or StatusEffectName.AttackMinion } => hits,
        { type: AbilityType.Heal } or { statusEffect: StatusEffectName.HealOverTime } => heals,
        { statusEffect: StatusEffectName.BuffDropper, beatBoxType: BeatBoxType.Heal } => heals,
        { targetType: TargetType.Enemy, targetCount: not TargetCount.Self } => hinders,
        { type: AbilityType.ActionMeter } or { statusEffect: StatusEffectName.ActionMeterSpeedModifier } => hurries,
        { type: AbilityType.DropBuff } or { scriptName: nameof(AbilityScript_Tofu) } => strengthens,
        { statusEffect: StatusEffectName.TeamStatBuff or StatusEffectName.CharacterStatBuff or StatusEffectName.BuffDropper }
            and not { statType: CharacterStatType.Dodge } => strengthens,
        _ => protects,
    };
}
