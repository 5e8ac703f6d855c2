namespace Figwick.Battle;

/// <summary>
/// Values without a name of their own. Each kind of effect reads them in its own way, and the <see cref="EffectValueNamesAttribute"/> has
/// the names by which content knows them.
/// </summary>
[EffectValueNames]
public abstract class EffectValues
{
    public int intValue1 { get; init; }
    public int intValue2 { get; init; }
    public float floatValue1 { get; init; }
    public float floatValue2 { get; init; }
    public string stringValue1 { get; init; } = "";
    public string stringValue2 { get; init; } = "";
    public RangedInt rangedIntValue1 { get; init; }
    public RangedInt rangedIntValue2 { get; init; }
    public RangedFloat rangedFloatValue1 { get; init; }
    public RangedFloat rangedFloatValue2 { get; init; }
    public RangedFloat rangedFloatValue3 { get; init; }
    public RangedFloat rangedFloatValue4 { get; init; }
    public bool boolValue1 { get; init; }

    public CharacterStatType statType { get => (CharacterStatType)intValue2; init => intValue2 = (int)value; }
    /// <summary>The same: an ability's own values know it by this name.</summary>
    public CharacterStatType ownStatType { get => statType; init => statType = value; }
    public BeatBoxType beatBoxType { get => (BeatBoxType)intValue2; init => intValue2 = (int)value; }
    public MinionType minionType { get => (MinionType)intValue2; init => intValue2 = (int)value; }
}
