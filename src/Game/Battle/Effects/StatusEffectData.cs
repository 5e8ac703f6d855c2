namespace Figwick.Battle;

/// <summary>What an effect needs to know. Each kind of effect reads the values in its own way.</summary>
public sealed class StatusEffectData
{
    /// <summary>From 0, never, to 1.</summary>
    public float probability { get; init; } = 1;
    /// <summary>Lands even when the hit that carries it was dodged.</summary>
    public bool ignoresDodge { get; init; } = true;
    public int intValue1 { get; set; }
    public int intValue2 { get; set; }
    public float floatValue1 { get; set; }
    public float floatValue2 { get; set; }
    public string? stringValue1 { get; set; }
    public string? stringValue2 { get; set; }
    public RangedInt rangedIntValue1 { get; set; }
    public RangedInt rangedIntValue2 { get; set; }
    public RangedFloat rangedFloatValue1 { get; set; }
    public RangedFloat rangedFloatValue2 { get; set; }
    public RangedFloat rangedFloatValue3 { get; set; }
    public RangedFloat rangedFloatValue4 { get; set; }
    public bool boolValue1 { get; set; }

    public float duration => floatValue1;
    public CharacterStatType statType => (CharacterStatType)intValue2;
    public BeatBoxType beatBoxType => (BeatBoxType)intValue2;

    public StatusEffectData() { }

    /// <summary>
    /// Made once an effect has landed, to be changed for the one use. Chance and dodging have been settled by then and
    /// start anew.
    /// </summary>
    public StatusEffectData(StatusEffectData other)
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
