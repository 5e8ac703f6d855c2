using System.Globalization;
using System.Reflection;

namespace Figwick.Engine;

/// <summary>Values as content writes them. Parsers throw a <see cref="FormatException"/> that tells what was expected.</summary>
static class ValueText
{
    static readonly CultureInfo _plain = CultureInfo.InvariantCulture;

    static readonly Dictionary<Type, Func<string, object?>> _parsers = new()
    {
        [typeof(string)] = static text => text,
        [typeof(bool)] = static text => bool.TryParse(text, out bool value) ? value : throw new FormatException("true or false"),
        [typeof(int)] = static text => WholeNumber(text),
        [typeof(float)] = static text => Number(text),
        [typeof(Vector2)] = static text => new Vector2(Numbers(text, 2)),
        [typeof(Vector3)] = static text => Vector(text, 0),
        [typeof(Vector4)] = static text => new Vector4(Numbers(text, 4)),
        [typeof(Quaternion)] = static text => Maths.FromEuler(Vector(text, 0)),
        [typeof(Color)] = static text =>
            Color.TryParseHex(text, out Color color) ? color : throw new FormatException("a colour like #FFC9A0 or #FFC9A080"),
        [typeof(LayerMask)] = static text => Mask(text),
    };

    /// <summary>None when the type isn't written as one text.</summary>
    internal static Func<string, object?>? ParserOf(Type type)
    {
        if (_parsers.TryGetValue(type, out var known)) return known;
        if (type.IsEnum) return text => Name(type, text);
        if (type.IsInterface || type.IsAbstract || type.ContainsGenericParameters) return null;
        if (OwnParser(type) is { } own) return own;
        return type.IsValueType && !type.IsPrimitive ? PartsParser(type) : null;
    }

    /// <summary>Two numbers leave z at <paramref name="z"/>; a single one stands for all three.</summary>
    internal static Vector3 Vector(string text, float z)
    {
        string[] parts = Split(text);
        return parts.Length switch
        {
            1 => new(Number(parts[0])),
            2 => new(Number(parts[0]), Number(parts[1]), z),
            3 => new(Number(parts[0]), Number(parts[1]), Number(parts[2])),
            _ => throw new FormatException("three numbers like \"0 1.5 -2\""),
        };
    }

    internal static string[] Split(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    internal static object Name(Type type, string text)
    {
        // TryParse takes whole numbers too, which would hide what is meant.
        if (text.Length > 0 && char.IsLetter(text[0]) && Enum.TryParse(type, text, out object? value)) return value;
        string[] names = Enum.GetNames(type);
        throw new FormatException(names.Length > 12 ? $"a {type.Name}{Nearest.Hint(text, names)}" : $"one of {string.Join(", ", names)}");
    }

    static int WholeNumber(string text)
    {
        bool isWhole = int.TryParse(text, NumberStyles.AllowLeadingSign, _plain, out int value);
        return isWhole ? value : throw new FormatException("a whole number");
    }

    /// <summary>Written alike in all countries. What is too large for a number isn't one, and neither is "NaN".</summary>
    internal static bool TryNumber(ReadOnlySpan<char> text, out float number) =>
        float.TryParse(text, NumberStyles.Float, _plain, out number) && float.IsFinite(number);

    static float Number(string text) => TryNumber(text, out float value) ? value : throw new FormatException("a number");

    static float[] Numbers(string text, int count)
    {
        string[] parts = Split(text);
        return parts.Length == count ? Array.ConvertAll(parts, Number) : throw new FormatException($"{count} numbers");
    }

    static LayerMask Mask(string text)
    {
        if (text == nameof(LayerMask.Everything)) return LayerMask.Everything;
        LayerMask mask = LayerMask.Nothing;
        if (text == nameof(LayerMask.Nothing)) return mask;
        foreach (string name in Split(text)) mask = mask.With((Layer)Name(typeof(Layer), name));
        return mask;
    }

    static Func<string, object?>? OwnParser(Type type)
    {
        MethodInfo? parse = type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]);
        return parse?.ReturnType != type ? null : text => parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], _plain);
    }

    // Small structures of simple values are written as their values in order: "0.2 0.5".
    static Func<string, object?>? PartsParser(Type type)
    {
        IReadOnlyList<Member> parts = Member.Of(type);
        if (parts.Count == 0 || parts.Any(static part => !part.Type.IsPrimitive && !part.Type.IsEnum)) return null;
        return text =>
        {
            string[] texts = Split(text);
            if (texts.Length != parts.Count) throw new FormatException($"\"{string.Join(' ', parts.Select(static part => part.Name))}\"");
            object value = Activator.CreateInstance(type)!;
            for (int i = 0; i < texts.Length; i++) parts[i].Set(value, parts[i].Content.Parse!(texts[i]));
            return value;
        };
    }
}
