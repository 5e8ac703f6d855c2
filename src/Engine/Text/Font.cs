using System.Collections.Concurrent;
using SkiaSharp;

namespace Figwick.Engine;

/// <summary>Letters by one name. What its first file lacks comes from the next one: Cyrillic, Korean.</summary>
public sealed class Font : Resource
{
    static readonly WorldValue<Font> _default = new(static () => Resources.Load<Font>("Fonts/Main") ?? new Font());

    // Reading a typeface takes a while, and it never changes: worlds and fonts share them.
    static readonly ConcurrentDictionary<string, Lazy<SKTypeface?>> _read = new();

    readonly string _folder;
    readonly Dictionary<int, SKTypeface> _faceOf = [];
    SKTypeface[]? _faces;

    public Font() : this(World.Current.Settings.ContentFolder) { }

    internal Font(string contentFolder) => _folder = Path.Combine(contentFolder, "Fonts");

    /// <summary>What labels have unless they ask for another.</summary>
    public static Font Default => _default.Value;

    /// <summary>Below content/Fonts, with their endings.</summary>
    public string[] Files { get; init; } = [];

    /// <summary>The typeface that has the character; the first one when none has it.</summary>
    internal SKTypeface FaceOf(int character)
    {
        if (_faceOf.TryGetValue(character, out SKTypeface? face)) return face;
        _faces ??= ReadFaces();
        return _faceOf[character] = Array.Find(_faces, one => Has(one, character)) ?? _faces[0];
    }

    /// <summary>Whether one of its files has the character. Without files the machine's own letters stand in, and they differ.</summary>
    internal bool Draws(int character) => Files.Length == 0 || Has(FaceOf(character), character);

    static bool Has(SKTypeface face, int character)
    {
        using var font = new SKFont(face);
        return font.ContainsGlyph(character);
    }

    SKTypeface[] ReadFaces()
    {
        var faces = new List<SKTypeface>();
        foreach (string file in Files)
        {
            string path = Path.Combine(_folder, file);
            if (_read.GetOrAdd(path, static path => new(() => SKTypeface.FromFile(path))).Value is { } face) faces.Add(face);
            else new ContentPlace($"Fonts/{Name}.xml", 1).Report($"\"{file}\" is missing, or no font");
        }
        return faces.Count > 0 ? [.. faces] : [SKTypeface.Default];
    }
}
