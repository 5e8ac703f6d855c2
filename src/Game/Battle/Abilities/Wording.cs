using System.Text.RegularExpressions;

namespace Figwick.Battle;

/// <summary>A text with places like "{0}", and the values that belong there.</summary>
sealed partial class Wording(string text, Func<int, string?> valueAt)
{
    /// <summary>The places for which there is no value.</summary>
    public IEnumerable<string> EmptyPlaces =>
        Placeholder.Matches(text).Where(place => ValueFor(place) is null).Select(place => place.Value);

    [GeneratedRegex(@"\{([0-9])\}")]
    private static partial Regex Placeholder { get; }

    /// <summary>A place without a value is an author's slip: it is logged, and stays empty.</summary>
    public string Fill()
    {
        foreach (string place in EmptyPlaces) Log.Error($"There is no value for {place} in \"{text}\"");
        return Placeholder.Replace(text, place => ValueFor(place) ?? "");
    }

    string? ValueFor(Match place) => valueAt(place.Groups[1].Value[0] - '0');
}
