namespace Figwick.Engine;

/// <summary>A colour of a shape: a plain one ("#FFC9A0"), or one of its model's named paints ("skin"), which a repaint changes.</summary>
public readonly record struct Paint(Color Color, string? Name = null)
{
    public static Paint Parse(string text)
    {
        if (Color.TryParseHex(text, out Color color)) return new(color);
        return text.Length > 0 && text[0] != '#' && !text.Contains(' ') ? new(Color.White, text)
            : throw new FormatException("a colour such as #FFC9A0, or the name of a paint");
    }
}
