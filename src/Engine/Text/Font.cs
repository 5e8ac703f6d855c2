using System.Collections.Concurrent;
using SkiaSharp;

namespace Figwick.Engine;

/// <summary>Letters by one name. What its first file lacks comes from the next one: Cyrillic, Korean.</summary>
public sealed class Font : Resource
{
    const string Usual = "Fonts/Main";

    static readonly WorldValue<Font> _default = new(static () => Resources.Load<Font>(Usual) ?? new Font());

    // Reading a typeface takes a while, and it never changes: worlds and fonts share them.
    static readonly ConcurrentDictionary<string, Lazy<SKTypeface?>> _read = new();

    readonly Dictionary<int, SKTypeface> _faceOf = [];
    SKTypeface[]? _faces;

    /// <summary>Below content/Fonts, with their endings.</summary>
    public string[] Files { get; init; } = [];

    /// <summary>What labels have unless they ask for another.</summary>
    public static Font Default => _default.Value;

    /// <summary>The typeface that has the character; the first one when none has it.</summary>
    internal SKTypeface FaceOf(int character)
    {
        if (_faceOf.TryGetValue(character, out SKTypeface? face)) return face;
        _faces ??= ReadFaces();
        return _faceOf[character] = Array.Find(_faces, one => Has(one, character)) ?? _faces[0];
    }

    static bool Has(SKTypeface face, int character)
    {
        using var font = new SKFont(face);
        return font.ContainsGlyph(character);
    }

    static SKTypeface? Read(string path) => _read.GetOrAdd(path, static path => new(() => SKTypeface.FromFile(path))).Value;

    SKTypeface[] ReadFaces()
    {
        var faces = new List<SKTypeface>();
        foreach (string file in Files)
        {
            string path = Path.Combine(World.Current.Settings.ContentFolder, "Fonts", file);
            if (Read(path) is { } face) faces.Add(face);
            else Log.Error($"The font {Name} has no file \"{file}\"");
        }
        return faces.Count > 0 ? [.. faces] : [SKTypeface.Default];
    }
}
