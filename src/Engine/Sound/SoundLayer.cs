namespace Figwick.Engine;

enum Wave { Sine, Triangle, Square, Pulse, Saw, Noise, Bell, Pluck, Voice }

/// <summary>A value that may slide from one end of a sound to the other: "440>880".</summary>
readonly record struct Slide(float From, float To)
{
    /// <summary>Pitches and cut-offs are heard in ratios, so they slide in ratios too.</summary>
    internal float At(float part) => From == To ? From : From * MathF.Pow(To / From, part);
}

/// <summary>
/// One voice of a sound recipe, written as words: <c>pulse C5,E5,G5 .3s v.4 lp4000>800</c>.
/// A wave comes first, then in any order: a pitch (Hz or notes, sliding with &gt;, stepping with commas), a length ("s"),
/// a start (@), volume (v), attack (a), low-pass (lp), high-pass (hp), vibrato (vib rate:semitones), "hold" for a tone that
/// doesn't fade, and for voices the vowels they speak ("ah>ee").
/// </summary>
sealed record SoundLayer
{
    static readonly Dictionary<string, Vector2> _vowels = new()
    {
        ["ah"] = new(730, 1090), ["eh"] = new(530, 1840), ["ee"] = new(280, 2250), ["oh"] = new(570, 840), ["oo"] = new(310, 870),
    };

    internal Wave Wave { get; private init; }
    internal IReadOnlyList<Slide>? Pitches { get; private set; }
    /// <summary>Written as C5 and the like, not in Hertz.</summary>
    internal bool IsInNotes { get; private set; }
    internal float? Length { get; private set; }
    internal float Start { get; private set; }
    internal float Volume { get; private set; } = 0.5f;
    internal float Attack { get; private set; } = 0.004f;
    internal bool Holds { get; private set; }
    internal Slide? LowPass { get; private set; }
    internal Slide? HighPass { get; private set; }
    internal float VibratoRate { get; private set; }
    internal float VibratoDepth { get; private set; }
    internal Vector2 VowelFrom { get; private set; } = _vowels["ah"];
    internal Vector2 VowelTo { get; private set; } = _vowels["ah"];

    /// <summary>Layers are separated by "|". Throws <see cref="FormatException"/> with the word that makes no sense.</summary>
    internal static List<SoundLayer> ParseAll(string text) =>
        [.. text.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(Parse)];

    static SoundLayer Parse(string text)
    {
        string[] words = ValueText.Split(text);
        if (words.Length == 0 || !Enum.TryParse(words[0], ignoreCase: true, out Wave wave) || char.IsDigit(words[0][0]))
        {
            string waves = string.Join(", ", Enum.GetNames<Wave>()).ToLowerInvariant();
            throw new FormatException($"a sound starts with a wave ({waves}), not \"{words.FirstOrDefault()}\"");
        }
        var layer = new SoundLayer { Wave = wave };
        foreach (string word in words.AsSpan(1)) layer.Read(word);
        return layer;
    }

    void Read(string word)
    {
        if (word == "hold") Holds = true;
        else if (_vowels.ContainsKey(word.Split('>')[0])) (VowelFrom, VowelTo) = Vowels(word);
        else if (word[0] == '@') Start = Number(word[1..], word);
        else if (word.StartsWith("vib"))
        {
            string[] parts = word[3..].Split(':');
            VibratoRate = Number(parts[0], word);
            VibratoDepth = parts.Length > 1 ? Number(parts[1], word) : 0.3f;
        }
        else if (word.StartsWith("lp")) LowPass = ParseSlide(word[2..], word);
        else if (word.StartsWith("hp")) HighPass = ParseSlide(word[2..], word);
        else if (word[0] == 'v') Volume = Number(word[1..], word);
        else if (word[0] == 'a') Attack = Number(word[1..], word);
        else if (word[^1] == 's') Length = Number(word[..^1], word);
        else
        {
            Pitches = [.. word.Split(',').Select(pitch => ParseSlide(pitch, word))];
            IsInNotes = IsNote(word);
        }
    }

    static (Vector2 From, Vector2 To) Vowels(string word)
    {
        string[] parts = word.Split('>');
        bool isVowel = _vowels.TryGetValue(parts[^1], out Vector2 to);
        return isVowel ? (_vowels[parts[0]], to) : throw new FormatException($"no vowel \"{parts[^1]}\"");
    }

    static Slide ParseSlide(string text, string word)
    {
        string[] parts = text.Split('>');
        float from = Pitch(parts[0], word);
        return new(from, parts.Length > 1 ? Pitch(parts[1], word) : from);
    }

    static float Number(string text, string word) =>
        ValueText.TryNumber(text, out float value)
            ? value
            : throw new FormatException($"\"{word}\" is no part of a sound");

    static bool IsNote(string text) => text.Length >= 2 && text[0] is >= 'A' and <= 'G';

    /// <summary>Hertz, or a note such as A4, C#5 or Eb3.</summary>
    internal static float Pitch(string text, string word)
    {
        if (!IsNote(text)) return Number(text, word);
        int tone = text[0] switch { 'C' => 0, 'D' => 2, 'E' => 4, 'F' => 5, 'G' => 7, 'A' => 9, _ => 11 };
        int at = 1;
        if (text[at] == '#') (tone, at) = (tone + 1, 2);
        else if (text[at] == 'b') (tone, at) = (tone - 1, 2);
        return 440 * MathF.Pow(2, (tone - 9 + 12 * (Number(text[at..], word) - 4)) / 12);
    }
}
