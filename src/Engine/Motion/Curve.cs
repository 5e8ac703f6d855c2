namespace Figwick.Engine;

/// <summary>
/// How one property moves, in one line: what, which property, and its keys as time:value.
/// <code>ArmLeft,-ArmRight  turn.x  0:30 0.4:-30 0.8:30</code>
/// Several objects can share a line; a minus mirrors. A plus before the property (+at.y) adds to what the prefab has. A
/// word between two keys names the ease of the way between them, or "hold"; one before the first key is for all. Without
/// it the way is smooth.
/// </summary>
public sealed class Curve
{
    const Ease SmoothWay = (Ease)(-1), HoldWay = (Ease)(-2);

    readonly string _line;
    readonly string[] _objects;
    readonly string _property;
    readonly List<Key> _keys = [];
    Vector4[] _slopes = [];

    Curve(string line, string[] words)
    {
        _line = line;
        _objects = words[0].Split(',', StringSplitOptions.RemoveEmptyEntries);
        _property = words[1];
        Ease usual = SmoothWay;
        foreach (string word in words.AsSpan(2))
        {
            if (!char.IsLetter(word[0])) _keys.Add(KeyOf(word) with { Way = usual });
            else if (_keys.Count == 0) usual = WayOf(word);
            else _keys[^1] = _keys[^1] with { Way = WayOf(word) };
        }
        if (_keys.Count == 0) throw new FormatException("it has no keys");
        Parts = _keys.Min(static key => key.Parts);
        for (int i = 1; i < _keys.Count; i++)
            if (_keys[i].Time <= _keys[i - 1].Time) throw new FormatException($"the key at {_keys[i].Time} is out of order");
    }

    Curve(Curve model, float stretch)
    {
        _line = model._line;
        _objects = model._objects;
        _property = model._property;
        Parts = model.Parts;
        _keys = model._keys.ConvertAll(key => key with { Time = key.Time * stretch });
    }

    internal int KeyCount => _keys.Count;
    internal float LastKey => _keys[^1].Time;
    /// <summary>How many parts of a vector it gives, the others staying as they are; 0 when its keys are names.</summary>
    internal int Parts { get; }

    public static Curve Parse(string line)
    {
        string[] words = ValueText.Split(line);
        if (words.Length < 3) throw new FormatException("an object, a property and keys, like \"Head turn.x 0:0 0.5:20\"");
        return new(line, words);
    }

    public override string ToString() => _line;

    internal Curve Stretched(float stretch) => new(this, stretch);

    /// <summary>A looping curve goes through its seam as smoothly as through its other keys.</summary>
    internal void Smooth(bool loops, float length)
    {
        int last = _keys.Count - 1;
        _slopes = new Vector4[_keys.Count];
        for (int i = 1; i < last; i++) _slopes[i] = Between(Rise(i - 1), Rise(i));
        if (loops && last > 0 && _keys[0].Time <= 0 && LastKey >= length) _slopes[0] = _slopes[last] = Between(Rise(last - 1), Rise(0));

        Vector4 Rise(int i) => (_keys[i + 1].Value - _keys[i].Value) / (_keys[i + 1].Time - _keys[i].Time);
    }

    internal Vector4 At(float time)
    {
        int i = KeyAt(time);
        Key key = _keys[i];
        if (i == _keys.Count - 1 || time <= key.Time || key.Way == HoldWay) return key.Value;
        Key next = _keys[i + 1];
        float length = next.Time - key.Time;
        float t = (time - key.Time) / length;
        if (key.Way != SmoothWay) return Vector4.Lerp(key.Value, next.Value, Easing.At(key.Way, t));
        float s = 1 - t;
        return key.Value * (s * s * (1 + 2 * t)) + _slopes[i] * (length * t * s * s)
            + next.Value * (t * t * (3 - 2 * t)) - _slopes[i + 1] * (length * t * t * s);
    }

    /// <summary>The last key that has been reached.</summary>
    internal int KeyAt(float time)
    {
        int i = _keys.Count - 1;
        while (i > 0 && _keys[i].Time > time) i--;
        return i;
    }

    internal string TextAt(int key) => _keys[key].Text;

    internal IEnumerable<Channel> Channels(Func<string, string, int> numberOf)
    {
        bool isAdded = _property[0] == '+';
        string property = _property.TrimStart('+');
        int part = PartOf(ref property);
        foreach (string o in _objects) yield return new(this, numberOf(o.TrimStart('-'), property), part, o[0] == '-' ? -1 : 1, isAdded);
    }

    /// <summary>"turn.x" is the first part of "turn"; -1 means all of it.</summary>
    static int PartOf(ref string property)
    {
        int dot = property.LastIndexOf('.');
        if (dot < 0 || dot == property.IndexOf('.') && char.IsUpper(property[0])) return -1;
        int part = property[(dot + 1)..] switch
        {
            "x" or "r" => 0,
            "y" or "g" => 1,
            "z" or "b" or "width" => 2,
            "w" or "a" or "height" => 3,
            _ => -1,
        };
        if (part >= 0) property = property[..dot];
        return part;
    }

    // The slope at a key: at most twice the flatter rise beside it, and 0 where the curve turns. So it never leaves the range of its keys.
    static Vector4 Between(Vector4 before, Vector4 after)
    {
        return new(Part(before.X, after.X), Part(before.Y, after.Y), Part(before.Z, after.Z), Part(before.W, after.W));

        static float Part(float a, float b) => a * b <= 0 ? 0 : 2 * a * b / (a + b);
    }

    static Ease WayOf(string word)
    {
        if (word == "hold") return HoldWay;
        if (word == "smooth") return SmoothWay;
        if (Enum.TryParse(word, ignoreCase: true, out Ease ease)) return ease;
        throw new FormatException($"\"{word}\" is neither a key like 0.5:20 nor an ease");
    }

    static Key KeyOf(string word)
    {
        int colon = word.IndexOf(':');
        if (colon < 0 || !ValueText.TryNumber(word.AsSpan(0, colon), out float time))
            throw new FormatException($"\"{word}\" is no key: write time:value");
        string text = word[(colon + 1)..];
        (Vector4 value, int parts) = ValueOf(text);
        return new(time, text, value, parts, SmoothWay);
    }

    /// <summary>One number stands for all parts of a vector. Names are no numbers, and need none.</summary>
    static (Vector4 Value, int Parts) ValueOf(string text)
    {
        if (Color.TryParseHex(text, out Color color)) return (new(color.R, color.G, color.B, color.A), 4);
        if (ValueText.TryNumber(text, out float all)) return (new(all), 4);
        string[] parts = text.Split(',');
        Vector4 value = default;
        for (int i = 0; i < parts.Length; i++)
        {
            if (i == 4 || !ValueText.TryNumber(parts[i], out float part)) return (default, 0);
            value[i] = part;
        }
        return (value, parts.Length);
    }

    readonly record struct Key(float Time, string Text, Vector4 Value, int Parts, Ease Way);
}

/// <summary>What a curve does to one place.</summary>
sealed record Channel(Curve Curve, int Place, int Part, float Sign, bool IsAdded)
{
    internal Vector4 Apply(Vector4 rest, Vector4 present, float time)
    {
        Vector4 value = Curve.At(time) * Sign;
        if (Part >= 0)
        {
            present[Part] = IsAdded ? rest[Part] + value.X : value.X;
            return present;
        }
        if (IsAdded) value += rest;
        for (int i = Curve.Parts; i < 4; i++) value[i] = rest[i];
        return value;
    }
}
