using System.Text;

namespace Figwick.Engine;

/// <summary>
/// Shows a text. It is laid out when it changes, so that its bounds are right at once, and painted when it is next seen.
/// Lengths are in units, spacings in font sizes.
/// </summary>
public sealed partial class Label : Renderer, ITinted
{
    string _text = "", _key = "";
    /// <summary>In which the key was looked up; none while it still has to be.</summary>
    Language? _language;
    TextLayout? _layout;

    /// <summary>May have marks for colour, size and pictures. Setting another one lets go of the key.</summary>
    public string Text
    {
        get
        {
            if (_key.Length > 0 && _language != Texts.Language) ReadKey();
            return _text;
        }
        set
        {
            if (value == Text) return;
            _text = value;
            _key = "";
            _layout = null;
        }
    }

    /// <summary>Shows the text of that key, in whatever language is spoken.</summary>
    public string Key
    {
        get => _key;
        set
        {
            _key = value;
            _language = null;
        }
    }

    /// <summary>Where the key is looked up first.</summary>
    public string Sheets
    {
        get;
        set
        {
            field = value;
            _language = null;
        }
    } = Texts.InterfaceSheets;

    /// <summary>Takes marks for letters: for what other players have written.</summary>
    public bool IsPlain { get; set => Change(ref field, value); }

    public Font Font { get; set => Change(ref field, value); } = Font.Default;
    public float Size { get; set => Change(ref field, value); } = 16;
    public LetterStyles Letters { get; set => Change(ref field, value); }
    /// <summary>Which point of the text stands on the object's position.</summary>
    public AnchorPoint Align { get; set => Change(ref field, value); } = AnchorPoint.MiddleCenter;
    public float LetterSpacing { get; set => Change(ref field, value); }
    /// <summary>From line to line.</summary>
    public float LineSpacing { get; set => Change(ref field, value); } = 1.2f;

    /// <summary>Lines are broken at its width; 0 for no limit.</summary>
    public Vector2 Box { get; set => Change(ref field, value); }
    public bool Wraps { get; set => Change(ref field, value); } = true;
    /// <summary>Takes the largest size with which the text fits into the box, between the two limits.</summary>
    public bool FitsBox { get; set => Change(ref field, value); }
    public float SmallestSize { get; set => Change(ref field, value); } = 8;
    public float LargestSize { get; set => Change(ref field, value); } = 24;

    /// <summary>Of the laid-out text, before the object's scale.</summary>
    public Vector2 TextSize => Layout.Size;
    public int LineCount => Layout.LineCount;
    /// <summary>Without marks; a picture counts as one.</summary>
    public int CharacterCount => Layout.CharacterCount;
    public Rune CharacterAt(int index) => Layout.CharacterAt(index);

    public override Bounds Bounds => LocalBounds.Transformed(Object.ToWorld);

    internal override Bounds LocalBounds
    {
        get
        {
            Rect whole = FromObject(new(0, 0, Layout.Size.X, Layout.Size.Y));
            return new(new(whole.X, whole.Y, 0), new(whole.Right, whole.Top, 0));
        }
    }

    /// <summary>Where a character stands, as seen from the label's object. Behind the last one is the place for the next.</summary>
    public Rect PlaceOf(int character) => FromObject(Layout.PlaceOf(character));

    protected internal override void OnDisabled() => DropPicture();

    TextLayout Layout
    {
        get
        {
            string text = Text;
            return _layout ??= Arrange(text);
        }
    }

    Rect FromObject(Rect place) => new(Corner.X + place.X, Corner.Y - place.Top, place.Width, place.Height);

    /// <summary>The upper left corner of the text, as seen from the object.</summary>
    Vector2 Corner => new(-Layout.Size.X * Across, Layout.Size.Y * (1 - (int)Align / 3 / 2f));
    float Across => (int)Align % 3 / 2f;

    void ReadKey()
    {
        _language = Texts.Language;
        string text = Texts.Get(_key, Sheets);
        if (text == _text) return;
        _text = text;
        _layout = null;
    }

    void Change<T>(ref T place, T value)
    {
        if (EqualityComparer<T>.Default.Equals(place, value)) return;
        place = value;
        _layout = null;
    }

    TextLayout Arrange(string text)
    {
        _isPainted = false;
        List<TextPart> parts = IsPlain ? [new(text, null, null)] : MarkedText.Split(text);
        if ((Letters & LetterStyles.Capitals) != 0)
            parts = parts.ConvertAll(static part => part with { Text = Texts.ToCapitals(part.Text) });
        _hasOwnColors = parts.Exists(static part => part.Color is not null);
        return Balance(parts, FitsBox ? Fit(parts) : Arrange(parts, Size));
    }

    TextLayout Arrange(List<TextPart> parts, float size) => Arrange(parts, size, Wraps && Box.X > 0 ? Box.X : null);

    TextLayout Arrange(List<TextPart> parts, float size, float? width) =>
        new(parts, Font, size, width, LetterSpacing, LineSpacing, Across);

    TextLayout Fit(List<TextPart> parts)
    {
        const float Precision = 0.25f;
        TextLayout best = Arrange(parts, LargestSize);
        if (Fits(best)) return best;
        float fits = SmallestSize, tooLarge = LargestSize;
        best = Arrange(parts, fits);
        while (tooLarge - fits > Precision)
        {
            float size = (fits + tooLarge) / 2;
            TextLayout tried = Arrange(parts, size);
            if (Fits(tried)) (fits, best) = (size, tried);
            else tooLarge = size;
        }
        return best;
    }

    /// <summary>
    /// Makes the lines of a centred text about equally long, so that no single word is left for the last one. Japanese ones end at phrases
    /// instead.
    /// </summary>
    TextLayout Balance(List<TextPart> parts, TextLayout layout)
    {
        if (layout.LineCount == 1 || Across != 0.5f || Texts.Language == Language.JA) return layout;
        float tooNarrow = layout.Size.X / layout.LineCount, size = layout.FontSize;
        while (layout.Size.X - tooNarrow > size / 4)
        {
            float width = (tooNarrow + layout.Size.X) / 2;
            TextLayout tried = Arrange(parts, size, width);
            if (tried.LineCount == layout.LineCount && !tried.CutsWords) layout = tried;
            else tooNarrow = width;
        }
        return layout;
    }

    bool Fits(TextLayout layout) =>
        (Box.X <= 0 || layout.Size.X <= Box.X) && (Box.Y <= 0 || layout.Size.Y <= Box.Y) && !layout.CutsWords;
}
