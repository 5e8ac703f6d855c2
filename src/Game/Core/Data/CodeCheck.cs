using System.Text.RegularExpressions;

namespace Figwick.Core;

/// <summary>
/// Checks that what the code names is there: the things that it loads by their paths, and the texts that it shows by their keys.
/// </summary>
public sealed partial class CodeCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        (string File, string Code)[] sources = [.. ReadSources()];
        foreach (string path in content.FindLostPathsOfCode())
        {
            (string file, string code) = Array.Find(sources, source => source.Code.Contains($"\"{path}"));
            string mistake = $"{path}: the code needs this, and it isn't there";
            // A path that the code puts together from several texts stands in no file as a whole.
            if (file is null) Log.Error(mistake);
            else Report(file, code, code.IndexOf($"\"{path}", StringComparison.Ordinal), mistake);
        }
        foreach ((string file, string code) in sources)
            foreach (Match shown in ShownText.Matches(code))
                foreach (Capture key in shown.Groups["key"].Captures.Where(key => !Texts.Has(key.Value)))
                    Report(file, code, key.Index, $"no sheet has the text \"{key}\"");
    }

    /// <summary>The keys of a call, or those given to a label. A condition or a switch may choose between them.</summary>
    [GeneratedRegex("""
        (\bTexts\.Get\(|\.Key\ =)\s*
        (([^"(),;]|\([^()]*\))*[?:>]\s*)?"(?<key>\w+)"
        ((\s*:|,[^",;]*=>)\s*"(?<key>\w+)")*
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex ShownText { get; }

    /// <summary>None where the content lies outside the checkout.</summary>
    static IEnumerable<(string File, string Code)> ReadSources()
    {
        string checkout = Path.GetFullPath("..", World.Current.Settings.ContentFolder), game = Path.Combine(checkout, "src", "Game");
        if (!Directory.Exists(game)) return [];
        return Directory.EnumerateFiles(game, "*.cs", SearchOption.AllDirectories)
            .Select(file => (Path.GetRelativePath(checkout, file), File.ReadAllText(file)));
    }

    static void Report(string file, string code, int at, string mistake) =>
        new ContentPlace(file, 1 + code.AsSpan(0, at).Count('\n')).Report(mistake);
}
