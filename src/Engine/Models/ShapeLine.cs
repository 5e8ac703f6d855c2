namespace Figwick.Engine;

/// <summary>
/// The points that a shape is drawn along, in text form: numbers split at spaces, points at commas. Missing numbers are 0.
/// </summary>
public sealed class ShapeLine : IEquatable<ShapeLine>
{
    public static readonly ShapeLine None = new("", []);

    readonly string _text;

    ShapeLine(string text, Vector4[] points)
    {
        _text = text;
        Points = points;
    }

    internal Vector4[] Points { get; }

    public static ShapeLine Parse(string text) => new(text, Array.ConvertAll(text.Split(','), ParsePoint));

    public static ShapeLine Through(IEnumerable<Vector2> points) =>
        Parse(string.Join(',', points.Select(static point => FormattableString.Invariant($"{point.X:0.###} {point.Y:0.###}"))));

    static Vector4 ParsePoint(string text)
    {
        string[] numbers = ValueText.Split(text);
        bool isPoint = numbers.Length is >= 2 and <= 4;
        Vector4 point = default;
        for (int i = 0; i < numbers.Length && isPoint; i++)
        {
            isPoint = ValueText.TryNumber(numbers[i], out float number);
            point[i] = number;
        }
        return isPoint ? point : throw new FormatException("points such as \"0 0, .5 .2\"");
    }

    public bool Equals(ShapeLine? other) => other is not null && other._text == _text;
    public override bool Equals(object? other) => Equals(other as ShapeLine);
    public override int GetHashCode() => _text.GetHashCode();
    public override string ToString() => _text;
}
