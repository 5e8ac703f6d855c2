namespace Figwick.Engine;

/// <summary>
/// How letters are painted. Labels share it: what is changed here shows on all of them. Lengths count in font sizes, so one
/// style fits small and large letters.
/// </summary>
public sealed class TextStyle : Resource
{
    static readonly WorldValue<TextStyle> _default = new(static () => new TextStyle());

    /// <summary>White with a thick dark violet outline: what labels have unless they ask for another.</summary>
    public static TextStyle Default => _default.Value;

    /// <summary>Multiplies the colour of the label. Marked words have their own colour instead.</summary>
    public Color FaceColor { get; set => Set(ref field, value); } = Color.White;
    /// <summary>The colour at the foot of the letters. From <see cref="FaceColor"/> at their top it runs to this one.</summary>
    public Color? FaceColorBelow { get; set => Set(ref field, value); }
    /// <summary>By how much letters grow on all sides.</summary>
    public float Thickening { get; set => Set(ref field, value); }

    public Color OutlineColor { get; set => Set(ref field, value); } = new(0x23 / 255f, 0x16 / 255f, 0x3a / 255f);
    public float OutlineWidth { get; set => Set(ref field, value); } = 0.1f;

    /// <summary>Of the letters with their outline; clear for none.</summary>
    public Color ShadowColor { get; set => Set(ref field, value); } = Color.Clear;
    public Vector2 ShadowOffset { get; set => Set(ref field, value); } = new(0, -0.08f);

    /// <summary>Counts up with every change.</summary>
    internal int Version { get; private set; }

    public TextStyle Copy() => (TextStyle)MemberwiseClone();

    void Set<T>(ref T place, T value)
    {
        if (EqualityComparer<T>.Default.Equals(place, value)) return;
        place = value;
        Version++;
    }
}
