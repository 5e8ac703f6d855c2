using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Figwick.Engine;

/// <summary>
/// The points that a shape is drawn along, in text form: numbers split at spaces, points at commas. Missing numbers are 0.
/// </summary>
public sealed class ShapeLine : IParsable<ShapeLine>, IEquatable<ShapeLine>
{
    public static readonly ShapeLine None = new("", []);

    readonly string _text;

    ShapeLine(string text, Vector4[] points) => (_text, Points) = (text, points);

    internal Vector4[] Points { get; }

    public static ShapeLine Parse(string text, IFormatProvider? format = null) =>
        TryParse(text, format, out ShapeLine? line) ? line : throw new FormatException($"\"{text}\" is no list of points such as \"0 0, .5 .2\"");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? format, [MaybeNullWhen(false)] out ShapeLine line)
    {
        line = null;
        string[] parts = (text ?? "").Split(',', StringSplitOptions.TrimEntries);
        var points = new Vector4[parts.Length];
        for (int i = 0; i < parts.Length; i++)
        {
            string[] numbers = parts[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (numbers.Length is < 2 or > 4) return false;
            for (int k = 0; k < numbers.Length; k++)
            {
                if (!float.TryParse(numbers[k], NumberStyles.Float, CultureInfo.InvariantCulture, out float number)) return false;
                points[i][k] = number;
            }
        }
        line = new(text!, points);
        return true;
    }

    public bool Equals(ShapeLine? other) => other is not null && other._text == _text;
    public override bool Equals(object? other) => Equals(other as ShapeLine);
    public override int GetHashCode() => _text.GetHashCode();
    public override string ToString() => _text;
}
