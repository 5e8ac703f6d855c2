using SkiaSharp;
using Topten.RichTextKit;

namespace Figwick.Engine;

/// <summary>What the layout has to know of a run of letters, and what it hands back to whoever paints them.</summary>
sealed class LetterRunStyle(TextPart part, SKTypeface face, float size, float spacing) : IStyle
{
    internal TextPart Part => part;
    internal SKTypeface Face => face;

    public float FontSize => size;
    public float LetterSpacing => spacing;

    public string FontFamily => "";
    public int FontWeight => 400;
    public SKFontStyleWidth FontWidth => SKFontStyleWidth.Normal;
    public bool FontItalic => false;
    public UnderlineStyle Underline => UnderlineStyle.None;
    public StrikeThroughStyle StrikeThrough => StrikeThroughStyle.None;
    public float LineHeight => 1;
    public SKColor TextColor => default;
    public SKColor BackgroundColor => default;
    public SKColor HaloColor => default;
    public float HaloWidth => 0;
    public float HaloBlur => 0;
    public FontVariant FontVariant => FontVariant.Normal;
    public TextDirection TextDirection => TextDirection.Auto;
    public char ReplacementCharacter => '\0';

    /// <summary>Hands the layout the typeface that we have chosen already.</summary>
    internal sealed class Mapper : FontMapper
    {
        internal static readonly Mapper Instance = new();

        public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) => ((LetterRunStyle)style).Face;
    }
}
