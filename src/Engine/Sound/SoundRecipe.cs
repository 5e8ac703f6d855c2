using System.Xml.Linq;

namespace Figwick.Engine;

/// <summary>
/// How a clip is made: its length is known at once, its samples cost work and are made when they are needed. All come out equally
/// loud to the ear, so the volumes in a sheet only balance the layers of one sound.
/// </summary>
abstract class SoundRecipe
{
    internal const float EffectLoudness = -21, MusicLoudness = -28;

    internal abstract float Length { get; }
    internal abstract short[] Render();

    internal static SoundRecipe Read(XElement element) => element.Name.LocalName switch
    {
        "Sound" => new EffectRecipe(element),
        "Music" => new MusicRecipe(element),
        var other => throw new FormatException($"a sound sheet holds Sound and Music, not {other}"),
    };

    protected static float Number(XElement element, string name, float otherwise)
    {
        string? text = (string?)element.Attribute(name);
        if (text is null) return otherwise;
        return ValueText.TryNumber(text, out float value)
            ? value
            : throw new FormatException($"{name}=\"{text}\" is no number");
    }
}

/// <summary>How an effect stands out from the others, in decibels.</summary>
enum Presence { Faint = -10, Soft = -5, Plain = 0, Loud = 4 }

/// <summary><c>&lt;Sound name="coin" presence="Soft" echo=".1"&gt;bell B5,E6 .35s v.4&lt;/Sound&gt;</c></summary>
sealed class EffectRecipe : SoundRecipe
{
    const float DefaultLength = 0.2f, EchoShare = 0.35f, EchoTail = 4;

    readonly List<SoundLayer> _layers;
    readonly float _echo;
    readonly Presence _presence = Presence.Plain;

    internal EffectRecipe(XElement element)
    {
        if ((string?)element.Attribute("presence") is { } word && !Enum.TryParse(word, out _presence))
            throw new FormatException($"presence=\"{word}\" is none of {string.Join(", ", Enum.GetNames<Presence>())}");
        _layers = SoundLayer.ParseAll(element.Value);
        if (_layers.Count == 0) throw new FormatException("an empty sound");
        _echo = Number(element, "echo", 0);
        Length = _layers.Max(layer => layer.Start + (layer.Length ?? DefaultLength)) + _echo * EchoTail;
    }

    internal override float Length { get; }

    internal override short[] Render()
    {
        var sound = new float[(int)(Length * Synthesizer.Rate) + 1];
        foreach (SoundLayer layer in _layers)
            Synthesizer.Add(sound, Synthesizer.Play(layer, layer.Length ?? DefaultLength), layer.Start);
        if (_echo > 0) Synthesizer.AddEcho(sound, _echo, EchoShare);
        return Synthesizer.ToSamples(sound, EffectLoudness + (int)_presence - Loudness.OfPeak(sound));
    }
}

/// <summary>
/// A loop made of patterns:
/// <c>&lt;Music tempo="150" play="A A B"&gt;&lt;Pattern name="A"&gt;&lt;Track voice="saw v.3" notes="C3 . E3 -"/&gt;…</c>
/// Notes stand on half beats: "." rests, "-" holds the note before, "C4+E4" is a chord, "x" strikes a voice with its own pitch.
/// A short line repeats until its pattern ends.
/// </summary>
sealed class MusicRecipe : SoundRecipe
{
    const int StepsPerBeat = 2;
    const float RoomShare = 0.08f;

    readonly Dictionary<string, List<Track>> _patterns = [];
    readonly string[] _play;
    readonly float _step, _swing;

    internal MusicRecipe(XElement element)
    {
        _step = 60 / Number(element, "tempo", 120) / StepsPerBeat;
        _swing = Number(element, "swing", 0) * _step;
        foreach (XElement pattern in element.Elements("Pattern"))
            _patterns[(string?)pattern.Attribute("name") ?? ""] = [.. pattern.Elements("Track").Select(track => new Track(track))];
        _play = ((string?)element.Attribute("play") ?? string.Join(' ', _patterns.Keys)).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        foreach (string name in _play)
            if (!_patterns.TryGetValue(name, out List<Track>? tracks) || tracks.Count == 0)
                throw new FormatException($"there is no pattern \"{name}\" with tracks");
        Length = _play.Sum(name => StepsOf(name)) * _step;
    }

    internal override float Length { get; }

    int StepsOf(string pattern) => _patterns[pattern].Max(track => track.Notes.Length);

    internal override short[] Render()
    {
        var sound = new float[(int)(Length * Synthesizer.Rate)];
        var tones = new Dictionary<(SoundLayer, float Length, float? Pitch), float[]>();
        int at = 0;
        foreach (string name in _play)
        {
            int steps = StepsOf(name);
            foreach (Track track in _patterns[name]) AddTrack(track, at, steps, Add);
            at += steps;
        }
        Synthesizer.AddRoom(sound, RoomShare);
        return Synthesizer.ToSamples(sound, MusicLoudness - Loudness.OfWhole(sound));

        // Most of a tune are the same few strokes and notes.
        void Add(SoundLayer layer, float start, float length, float? pitch)
        {
            if (!tones.TryGetValue((layer, length, pitch), out float[]? tone))
                tones[(layer, length, pitch)] = tone = Synthesizer.Play(layer, length, pitch);
            Synthesizer.Add(sound, tone, start + layer.Start);
        }
    }

    void AddTrack(Track track, int first, int steps, Action<SoundLayer, float, float, float?> add)
    {
        for (int i = 0; i < steps; i++)
        {
            string note = track.Notes[i % track.Notes.Length];
            if (note is "." or "-") continue;
            int held = 1;
            while (i + held < steps && track.Notes[(i + held) % track.Notes.Length] == "-") held++;
            float start = (first + i) * _step + (i % 2 == 1 ? _swing : 0);
            foreach (SoundLayer layer in track.Voice)
            {
                float length = layer.Length ?? held * _step;
                if (note == "x") add(layer, start, length, null);
                else foreach (float pitch in track.Pitches[note]) add(layer, start, length, pitch);
            }
        }
    }

    sealed class Track
    {
        internal readonly List<SoundLayer> Voice;
        internal readonly string[] Notes;
        internal readonly Dictionary<string, float[]> Pitches = [];

        internal Track(XElement element)
        {
            Voice = SoundLayer.ParseAll((string?)element.Attribute("voice") ?? "");
            Notes = ValueText.Split(((string?)element.Attribute("notes") ?? "").Replace('|', ' '));
            if (Voice.Count == 0 || Notes.Length == 0) throw new FormatException("a track needs a voice and notes");
            foreach (string note in Notes)
                if (note is not ("." or "-" or "x"))
                    Pitches[note] = [.. note.Split('+').Select(pitch => SoundLayer.Pitch(pitch, note))];
        }
    }
}
