namespace Figwick.Battle;

/// <summary>
/// Values without a name of their own. Each kind of effect reads them in its own way, and the <see cref="EffectValueNamesAttribute"/> has
/// the names by which content knows them.
/// </summary>
[EffectValueNames]
public abstract class EffectValues
{
    public int intValue1 { get; set; }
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
    public BeatBoxType beatBoxType { get => (BeatBoxType)intValue2; init => intValue2 = (int)value; }
    public MinionType minionType { get => (MinionType)intValue2; init => intValue2 = (int)value; }

    protected EffectValues() { }

    protected EffectValues(EffectValues other)
    {
        intValue1 = other.intValue1;
        intValue2 = other.intValue2;
        floatValue1 = other.floatValue1;
        floatValue2 = other.floatValue2;
        stringValue1 = other.stringValue1;
        stringValue2 = other.stringValue2;
        rangedIntValue1 = other.rangedIntValue1;
        rangedIntValue2 = other.rangedIntValue2;
        rangedFloatValue1 = other.rangedFloatValue1;
        rangedFloatValue2 = other.rangedFloatValue2;
        rangedFloatValue3 = other.rangedFloatValue3;
        rangedFloatValue4 = other.rangedFloatValue4;
        boolValue1 = other.boolValue1;
    }
}
