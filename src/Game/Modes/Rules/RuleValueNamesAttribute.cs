using System.Xml.Linq;

namespace Figwick.Modes;

/// <summary>Which values each rule reads, and under what names authors know them. Times are in seconds.</summary>
public sealed class RuleValueNamesAttribute : ValueNamesAttribute
{
    static readonly Dictionary<string, string> _none = [];
    static readonly Dictionary<ChallengeModeType, Dictionary<string, string>> _names = new()
    {
        [ChallengeModeType.ChatteringTeeth] = new()
        {
            ["interval"] = nameof(ChallengeModeValues.timer), ["duration"] = nameof(ChallengeModeValues.floatValue1),
            ["biteInterval"] = nameof(ChallengeModeValues.floatValue2), ["damage"] = nameof(ChallengeModeValues.intValue1),
        },
        [ChallengeModeType.CrazyTofu] = new() { ["interval"] = nameof(ChallengeModeValues.timer) },
        [ChallengeModeType.DanceParty] = new() { ["steps"] = nameof(ChallengeModeValues.intValue1) },
        [ChallengeModeType.SkillChill] = new() { ["duration"] = nameof(ChallengeModeValues.floatValue1) },
        [ChallengeModeType.HotPotato] = new()
        {
            ["shortestFuse"] = nameof(ChallengeModeValues.floatValue1), ["longestFuse"] = nameof(ChallengeModeValues.floatValue2),
        },
        [ChallengeModeType.BossFight] = new()
        {
            ["interval"] = nameof(ChallengeModeValues.floatValue1), ["extraHealth"] = nameof(ChallengeModeValues.intValue1),
        },
        [ChallengeModeType.KeepItClassy] = new()
        {
            ["bonusPart"] = nameof(ChallengeModeValues.floatValue1), ["swapPause"] = nameof(ChallengeModeValues.floatValue2),
        },
    };

    public override bool IsNameless(string field) => field is nameof(ChallengeModeValues.timer)
        or nameof(ChallengeModeValues.floatValue1) or nameof(ChallengeModeValues.floatValue2) or nameof(ChallengeModeValues.intValue1);

    public override IReadOnlyDictionary<string, string> NamesFor(XElement written) =>
        Enum.TryParse((string?)written.Parent!.Attribute("challengeModeType"), out ChallengeModeType rule)
            ? _names.GetValueOrDefault(rule, _none) : _none;

    public override IEnumerable<string> FindMissing(XElement written) =>
        NamesFor(written).Keys.Where(name => written.Attribute(name) is null);
}
