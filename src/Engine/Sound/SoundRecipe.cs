using System.Xml.Linq;

namespace Figwick.Engine;

/// <summary>How a clip is made: its length is known at once, its samples cost work and are made when they are needed.</summary>
abstract class SoundRecipe
{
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

/// <summary><c>&lt;Sound name="coin" echo=".1"&gt;bell B5,E6 .35s v.4&lt;/Sound&gt;</c></summary>
sealed class EffectRecipe : SoundRecipe
{
    const float DefaultLength = 0.2f, EchoShare = 0.35f, EchoTail = 4;

    readonly List<SoundLayer> _layers;
    readonly float _echo;

    internal EffectRecipe(XElement element)
    {
        _layers = SoundLayer.ParseAll(element.Value);
        if (_layers.Count == 0) throw new FormatException("an empty sound");
        _echo = Number(element, "echo", 0);
        Length = _layers.Max(layer => layer.Start + (layer.Length ?? DefaultLength)) + _echo * EchoTail;
    }

    internal override float Length { get; }

    internal override short[] Render()
    {
        var sound = new float[(int)(Length * Synthesizer.Rate) + 1];
        foreach (SoundLayer layer in _layers) Synthesizer.Add(sound, layer, 0, layer.Length ?? DefaultLength);
        if (_echo > 0) Synthesizer.AddEcho(sound, _echo, EchoShare);
        return Synthesizer.ToSamples(sound);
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
        int at = 0;
        foreach (string name in _play)
        {
            int steps = StepsOf(name);
            foreach (Track track in _patterns[name]) AddTrack(sound, track, at, steps);
            at += steps;
        }
        return Synthesizer.ToSamples(sound);
    }

    void AddTrack(float[] sound, Track track, int first, int steps)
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
                if (note == "x") Synthesizer.Add(sound, layer, start, length);
                else foreach (float pitch in track.Pitches[note]) Synthesizer.Add(sound, layer, start, length, new Slide(pitch, pitch));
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
