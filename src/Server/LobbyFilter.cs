using System.Globalization;
using System.Text.RegularExpressions;

namespace Figwick.Server;

/// <summary>A search for numbers within bounds, such as "C0 >= 3 AND C0 &lt;= 9". Nothing else is understood.</summary>
sealed partial class LobbyFilter
{
    readonly List<(string Key, bool IsLeast, int Bound)> _bounds = [];

    /// <summary>None when it is no such search. An empty one finds every room.</summary>
    public static LobbyFilter? Parse(string text)
    {
        var filter = new LobbyFilter();
        if (text.Length == 0) return filter;
        foreach (string part in text.Split(" AND "))
        {
            GroupCollection bound = Bound().Match(part).Groups;
            if (!int.TryParse(bound["bound"].ValueSpan, CultureInfo.InvariantCulture, out int number)) return null;
            filter._bounds.Add((bound["key"].Value, bound["sign"].Value == ">=", number));
        }
        return filter;
    }

    public bool Fits(Dictionary<string, int> numbers) => _bounds.TrueForAll(bound =>
        numbers.TryGetValue(bound.Key, out int number) && (bound.IsLeast ? number >= bound.Bound : number <= bound.Bound));

    [GeneratedRegex("^(?<key>C[01]) (?<sign>>=|<=) (?<bound>-?[0-9]+)$")]
    private static partial Regex Bound();
}
