using System.Text;
using SkiaSharp;
using Topten.RichTextKit;
using Topten.RichTextKit.Utils;

namespace Figwick.Engine;

/// <summary>Letters of one style, to be moved by <see cref="Offset"/> from where the line breaker put them.</summary>
readonly record struct PlacedRun(FontRun Run, LetterRunStyle Style, SKPoint Offset, float Baseline);

/// <summary>A picture amid the text; <see cref="Character"/> is its place in the text.</summary>
readonly record struct PlacedIcon(Sprite Sprite, Color? Color, bool IsTinted, Rect Place, int Character);

/// <summary>Where everything of a text stands: in units, from its upper left corner, y downwards.</summary>
sealed class TextLayout
{
    /// <summary>Of the bundled letters. Lines are centred on their capitals, which is what the eye takes for the middle.</summary>
    const float CapHeight = 0.73f;
    /// <summary>From the accent on a capital down to the lowest hook.</summary>
    const float FullHeight = 1.2f;
    const float IconHeight = 1.2f;
    /// <summary>Free on both sides of a picture.</summary>
    const float IconGap = 0.08f;
    /// <summary>Stands for a picture while lines are broken: numbers and words keep it by their side.</summary>
    const string IconLetter = "M";

    readonly TextBlock _block;
    readonly List<PlacedRun> _runs = [];
    readonly List<PlacedIcon> _icons = [];
    readonly (float Top, float Height, float Shift)[] _lines;

    internal TextLayout(List<TextPart> parts, Font font, float size, float? width, float letterSpacing, float lineSpacing, float align)
    {
        FontSize = size;
        Overhang = 0.06f + Math.Max(0, FullHeight - lineSpacing) / 2;
        _block = new TextBlock { FontMapper = LetterRunStyle.Mapper.Instance, MaxWidth = width };
        foreach (TextPart part in parts) Add(part, font, part.Size ?? size, letterSpacing);
        _block.Layout();
        EndLinesAtPhrases();
        _lines = new (float, float, float)[_block.Lines.Count];
        float widest = 0, top = 0;
        foreach (TextLine line in _block.Lines) widest = Math.Max(widest, line.Width);
        for (int i = 0; i < _lines.Length; i++)
        {
            TextLine line = _block.Lines[i];
            float tallest = 0;
            foreach (FontRun run in line.Runs) tallest = Math.Max(tallest, run.Style.FontSize);
            _lines[i] = (top, tallest * lineSpacing, (widest - line.Width) * align);
            Place(line, tallest, _lines[i].Shift, top + tallest * (lineSpacing + CapHeight) / 2);
            top += _lines[i].Height;
        }
        Size = new(widest, top);
    }

    internal float FontSize { get; }
    /// <summary>By how much letters may stand out of the layout, in font sizes.</summary>
    internal float Overhang { get; }
    internal Vector2 Size { get; }
    internal List<PlacedRun> Runs => _runs;
    internal List<PlacedIcon> Icons => _icons;
    internal int LineCount => _lines.Length;
    internal int CharacterCount => _block.Length;
    internal Rune CharacterAt(int index) => new(_block.CodePoints[index]);

    internal IEnumerable<string> Lines =>
        _block.Lines.Select(line => Utf32Utils.FromUtf32(_block.CodePoints.SubSlice(line.Start, line.Length)).TrimEnd());

    /// <summary>Whether a word was too long for the line and had to be cut.</summary>
    internal bool CutsWords
    {
        get
        {
            for (int i = 1; i < _block.Lines.Count; i++)
            {
                int start = _block.Lines[i].Start;
                if (PhraseEnds.IsWithinWord(_block.CodePoints[start - 1], _block.CodePoints[start])) return true;
            }
            return false;
        }
    }

    /// <summary>The cell of a character; behind the last one an empty cell.</summary>
    internal Rect PlaceOf(int character)
    {
        if (_block.Length == 0) return default;
        int index = Math.Clamp(character, 0, _block.Length - 1);
        FontRun run = _block.FontRuns[_block.FindFontRunForCodePointIndex(index)];
        (float top, float height, float shift) = _lines[IndexOf(run.Line)];
        float left = run.GetXCoordOfCodePointIndex(index);
        float right = index + 1 < run.End ? run.GetXCoordOfCodePointIndex(index + 1) : run.XCoord + run.Width;
        return character < _block.Length ? new(left + shift, top, right - left, height) : new(right + shift, top, 0, height);
    }

    int IndexOf(TextLine line)
    {
        for (int i = 0; ; i++)
            if (_block.Lines[i] == line) return i;
    }

    void Add(TextPart part, Font font, float size, float letterSpacing)
    {
        if (part.Icon is { } icon)
        {
            SKTypeface face = font.FaceOf(IconLetter[0]);
            using var measure = new SKFont(face, size);
            float width = (icon.Size.X * IconHeight / icon.Size.Y + IconGap * 2) * size;
            _block.AddText(IconLetter, new LetterRunStyle(part, face, size, width - measure.MeasureText(IconLetter)));
            return;
        }
        int start = 0;
        SKTypeface? current = null;
        for (int i = 0; i < part.Text.Length; i += char.IsSurrogatePair(part.Text, i) ? 2 : 1)
        {
            int character = char.IsSurrogatePair(part.Text, i) ? char.ConvertToUtf32(part.Text, i) : part.Text[i];
            // Blanks and the like stay with the word before them.
            SKTypeface face = current is not null && character <= ' ' ? current : font.FaceOf(character);
            if (current is not null && face != current)
            {
                AddRun(start, i);
                start = i;
            }
            current = face;
        }
        AddRun(start, part.Text.Length);

        void AddRun(int from, int to)
        {
            if (from == to) return;
            _block.AddText(part.Text.AsSpan(from, to - from), new LetterRunStyle(part, current!, size, letterSpacing * size));
        }
    }

    void EndLinesAtPhrases()
    {
        for (int i = 1; i < _block.Lines.Count; i++)
        {
            int cut = _block.Lines[i].Start, end = PhraseEnds.FindLast(_block.CodePoints, _block.Lines[i - 1].Start, cut);
            if (end == cut) continue;
            _block.InsertText(end, "\n", _block.GetStyleAtOffset(end - 1));
            _block.Layout();
        }
    }

    void Place(TextLine line, float tallest, float shift, float baseline)
    {
        foreach (FontRun run in line.Runs)
        {
            if (run.RunKind == FontRunKind.TrailingWhitespace || run.Glyphs.Length == 0) continue;
            var style = (LetterRunStyle)run.Style;
            if (style.Part.Icon is { } icon)
            {
                float height = style.FontSize * IconHeight, gap = style.FontSize * IconGap;
                float top = baseline - (tallest * CapHeight + height) / 2;
                var place = new Rect(run.XCoord + shift + gap, top, run.Width - gap * 2, height);
                _icons.Add(new(icon, style.Part.Color, style.Part.IsTinted, place, run.Start));
            }
            else _runs.Add(new(run, style, new(shift, baseline - line.YCoord - line.BaseLine), baseline));
        }
    }
}
