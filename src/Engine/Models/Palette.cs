namespace Figwick.Engine;

/// <summary>
/// The named paints of a model: <c>paints="skin #FFC9A0, suit #3B82F6"</c>. A repaint is a picture with one colour beside the
/// other, in the order of the names. A second colour is the paint's by night: <c>road #9FA3E0 #30317C</c>.
/// </summary>
public sealed class Palette
{
    readonly string[] _names;
    readonly Color[] _colors, _nightColors;

    Palette(string[] names, Color[] colors, Color[] nightColors)
    {
        _names = names;
        _colors = colors;
        _nightColors = nightColors;
        Texture = new(names.Length, 1);
    }

    /// <summary>Stands for the model's own colours where a repaint could stand; it needs no pixels.</summary>
    internal Texture Texture { get; }

    public int Count => _names.Length;

    internal int IndexOf(string name) => Array.IndexOf(_names, name);

    internal Color[] ColorsOf(Texture? repaint, bool isNight)
    {
        if (repaint?.DrawnPixels is not { } pixels) return isNight ? _nightColors : _colors;
        var colors = new Color[_names.Length];
        for (int i = 0; i < colors.Length; i++)
        {
            SkiaSharp.SKColor color = pixels.GetPixel((int)((i + 0.5f) / colors.Length * pixels.Width), pixels.Height / 2);
            colors[i] = new(color.Red / 255f, color.Green / 255f, color.Blue / 255f);
        }
        return colors;
    }

    public static Palette Parse(string text)
    {
        string[] paints = text.Split(',', StringSplitOptions.TrimEntries);
        var names = new string[paints.Length];
        var colors = new Color[paints.Length];
        var nightColors = new Color[paints.Length];
        for (int i = 0; i < paints.Length; i++)
        {
            if (ValueText.Split(paints[i]) is not { Length: 2 or 3 } words
                || !Color.TryParseHex(words[1], out colors[i]) || !Color.TryParseHex(words[^1], out nightColors[i]))
                throw new FormatException("paints such as \"skin #FFC9A0, suit #3B82F6\"");
            names[i] = words[0];
        }
        return new(names, colors, nightColors);
    }
}
