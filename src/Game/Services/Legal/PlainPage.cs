/*
 * Turns HTML into a flat list of paragraphs in one pass, made by the constructor. Text between
 * tags gathers in _words until a block or heading tag, or the end of the page, makes EndParagraph
 * flush it. Anchors are kept as indexes into that list, so PageView can lay out Paragraphs and
 * scroll to ParagraphAt.
 */
using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Figwick.Services;

/// <summary>The words of a web page, paragraph by paragraph. Nothing in the page is run, fetched or obeyed.</summary>
public sealed partial class PlainPage
{
    /// <summary>Each paragraph becomes one picture, which mustn't outgrow what a graphics card takes.</summary>
    const int LongestParagraph = 1000;

    static readonly HashSet<string> _blocks =
        ["p", "div", "br", "hr", "li", "ul", "ol", "dt", "dd", "tr", "td", "th", "section", "article", "header", "footer", "blockquote"];
    static readonly HashSet<string> _unseen = ["script", "style", "title", "template"];

    readonly List<(string Text, bool IsHeading)> _paragraphs = [];
    /// <summary>
    /// The index is the number of paragraphs finished when the tag was met, so it equals the list's
    /// length if no text follows.
    /// </summary>
    readonly Dictionary<string, int> _anchors = [];
    readonly StringBuilder _words = new();
    bool _isInHeading;

    public PlainPage(string html)
    {
        int done = 0;
        for (Match tag = Tag.Match(html); tag.Success; tag = Tag.Match(html, done))
        {
            _words.Append(html, done, tag.Index - done);
            done = tag.Index + tag.Length;
            string name = tag.Groups["name"].Value.ToLowerInvariant();
            bool opens = !tag.Groups["end"].Success;
            // The flag passed on describes the text after the tag. Other blocks pass the present
            // one, so a div inside an h2 stays a heading.
            if (name is ['h', >= '1' and <= '6']) EndParagraph(headingFollows: opens);
            else if (_blocks.Contains(name)) EndParagraph(_isInHeading);
            if (!opens) continue;
            // Must come after EndParagraph, so that the anchor of a p tag points at the paragraph
            // it opens and not the one before. The first of two equal anchors wins.
            foreach (Match anchor in AnchorName.Matches(tag.Value)) _anchors.TryAdd(anchor.Groups[1].Value, _paragraphs.Count);
            // Stops before the closing tag, which the next match consumes. Without one, the rest
            // of the page is dropped.
            if (_unseen.Contains(name)) done = EndOf(name, html, done);
        }
        _words.Append(html, done, html.Length - done);
        EndParagraph(headingFollows: false);
    }

    public IReadOnlyList<(string Text, bool IsHeading)> Paragraphs => _paragraphs;

    [GeneratedRegex(
        "<!--.*?(?:-->|$)|<![^-<>][^<>]*>|<(?<end>/)?(?<name>[a-zA-Z][a-zA-Z0-9]*)(?:[ \t\r\n/][^<>]*)?>", RegexOptions.Singleline)]
    private static partial Regex Tag { get; }

    [GeneratedRegex("""\s(?:id|name)\s*=\s*["']?([^"'\s>]+)""", RegexOptions.IgnoreCase)]
    private static partial Regex AnchorName { get; }

    /// <summary>The first one, when the page has no such anchor.</summary>
    public int ParagraphAt(string anchor) => _anchors.GetValueOrDefault(anchor);

    static int EndOf(string element, string html, int from) =>
        html.IndexOf($"</{element}", from, StringComparison.OrdinalIgnoreCase) is >= 0 and int end ? end : html.Length;

    void EndParagraph(bool headingFollows)
    {
        // Decoded only after the tags are cut out, so that "&lt;p&gt;" shows as text. Splitting at
        // white space also leaves nothing to add for a blank stretch.
        string[] words = WebUtility.HtmlDecode(_words.ToString()).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        for (ReadOnlySpan<char> rest = string.Join(' ', words); !rest.IsEmpty;)
        {
            // Never zero here, so the loop ends. If the last space within the first 1000
            // characters is at 990, the piece has 990 and TrimStart drops the space.
            int length = LengthOfParagraph(rest);
            _paragraphs.Add((rest[..length].ToString(), _isInHeading));
            rest = rest[length..].TrimStart();
        }
        _words.Clear();
        _isInHeading = headingFollows;
    }

    /// <summary>A long one is cut between two words, if it has any.</summary>
    static int LengthOfParagraph(ReadOnlySpan<char> text)
    {
        if (text.Length <= LongestParagraph) return text.Length;
        int lastGap = text[..LongestParagraph].LastIndexOf(' ');
        return lastGap > 0 ? lastGap : LongestParagraph;
    }
}
