/*
 * Cuts a label's text into parts for the layout, each with one colour and size or one picture.
 * Split walks the marks from left to right, keeps the open colours and sizes on two separate
 * stacks, and gives each part the top of both. A tag that the pattern doesn't know stays in the
 * text as letters.
 */
using System.Text.RegularExpressions;

namespace Figwick.Engine;

/// <summary>A piece of a text that looks the same throughout, or a picture in it.</summary>
readonly record struct TextPart(string Text, Color? Color, float? Size, Sprite? Icon = null, bool IsTinted = false);

/// <summary>
/// Splits a text at its marks: &lt;color=#7ad5ff&gt;, &lt;color="orange"&gt;, &lt;size=18&gt;, each up to its end mark, and
/// &lt;sprite name="x"&gt; or &lt;sprite index=0&gt;, with tint=1 in the colour of the text. Without an end mark a colour holds
/// until the next one.
/// </summary>
static partial class MarkedText
{
    const string IconSheet = "gui";

    static readonly Dictionary<string, Color> _colors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Color.White, ["black"] = Color.Black, ["grey"] = new(0.5f, 0.5f, 0.5f),
        ["red"] = new(1, 0.2f, 0.25f), ["orange"] = new(1, 0.55f, 0.1f), ["yellow"] = new(1, 0.91f, 0.35f),
        ["green"] = new(0.35f, 0.85f, 0.4f), ["blue"] = new(0.25f, 0.5f, 1), ["purple"] = new(0.65f, 0.3f, 0.95f),
    };

    /// <summary>
    /// Group 1 is the slash of an end mark, 2 the name, 3 the value with any quotes, 4 the settings
    /// of a picture.
    /// </summary>
    [GeneratedRegex("""<(?:(/)?(color|size)(?:=("[^"]*"|[^<>]*))?|sprite( [^<>]*))>""")]
    private static partial Regex Mark { get; }

    [GeneratedRegex("""(\w+)=(?:"([^"]*)"|([^\s"]+))""")]
    private static partial Regex Setting { get; }

    /// <summary>
    /// With size 18 marked around the b of "abc", the parts are a without a size, b with 18 and c
    /// without. An empty text gives an empty list.
    /// </summary>
    internal static List<TextPart> Split(string text)
    {
        var parts = new List<TextPart>();
        var colors = new Stack<Color>();
        var sizes = new Stack<float>();
        int done = 0;
        foreach (Match mark in Mark.Matches(text))
        {
            // Comes before the stacks change, since the letters up to this mark still have the old
            // style.
            AddText(mark.Index);
            done = mark.Index + mark.Length;
            bool ends = mark.Groups[1].Success;
            string value = mark.Groups[3].Value.Trim('"');
            if (mark.Groups[4].Success) AddIcon(mark.Groups[4].Value);
            else if (mark.Groups[2].Value == "color") Change(colors, ends, ReadColor(value));
            else Change(sizes, ends, ValueText.TryNumber(value, out float size) && size > 0 ? size : null);
        }
        AddText(text.Length);
        return parts;

        void AddText(int end)
        {
            if (end > done) parts.Add(new(text[done..end], Top(colors), Top(sizes)));
        }

        void AddIcon(string settings)
        {
            // A picture that isn't found adds no part, so its mark just vanishes.
            if (ReadIcon(settings, out bool isTinted) is { } icon) parts.Add(new("", Top(colors), Top(sizes), icon, isTinted));
        }
    }

    /// <summary>
    /// Null when nothing is open: the label's own colour or size then holds.
    /// </summary>
    static T? Top<T>(Stack<T> stack) where T : struct => stack.TryPeek(out T top) ? top : null;

    static void Change<T>(Stack<T> stack, bool ends, T? value) where T : struct
    {
        // A stray end mark finds the stack empty and does nothing.
        if (ends) stack.TryPop(out _);
        else if (value is { } set) stack.Push(set);
    }

    /// <summary>
    /// Unknown names turn white instead of null, so each opening colour mark pushes an entry for
    /// its end mark to take off.
    /// </summary>
    static Color ReadColor(string text) =>
        Color.TryParseHex(text, out Color color) || _colors.TryGetValue(text, out color) ? color : Color.White;

    static Sprite? ReadIcon(string settings, out bool isTinted)
    {
        Sprite? icon = null;
        isTinted = false;
        foreach (Match setting in Setting.Matches(settings))
        {
            // Only one of the two groups matches, quoted or bare; the other is empty.
            string value = setting.Groups[2].Value + setting.Groups[3].Value;
            switch (setting.Groups[1].Value)
            {
                case "name": icon = Sprite.Find(value.Contains('/') ? value : $"{IconSheet}/{value}"); break;
                case "index" when int.TryParse(value, out int number):
                    icon = Resources.Load<SpriteCollection>("Sprites/" + IconSheet)?.Find(number);
                    break;
                case "tint": isTinted = value == "1"; break;
            }
        }
        return icon;
    }
}
