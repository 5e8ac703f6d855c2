using System.Diagnostics.CodeAnalysis;

namespace Figwick.Engine;

/// <summary>A colour of a shape: a plain one ("#FFC9A0"), or one of its model's named paints ("skin"), which a repaint changes.</summary>
public readonly record struct Paint(Color Color, string? Name = null) : IParsable<Paint>
{
    public static implicit operator Paint(Color color) => new(color);

    public static Paint Parse(string text, IFormatProvider? format = null) =>
        TryParse(text, format, out Paint paint) ? paint : throw new FormatException($"\"{text}\" is neither a colour such as #FFC9A0 nor the name of a paint");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? format, out Paint paint)
    {
        paint = default;
        if (string.IsNullOrWhiteSpace(text)) return false;
        if (text[0] == '#')
        {
            bool isColor = Color.TryParseHex(text, out Color color);
            paint = new(color);
            return isColor;
        }
        paint = new(Color.White, text);
        return !text.Contains(' ');
    }
}
