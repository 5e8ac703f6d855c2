using System.Xml.Linq;

namespace Figwick.Engine;

/// <summary>How far a tune stands above its accompaniment, in decibels, in the pattern where it is worst.</summary>
/// <param name="OverAll">Above all other tracks together.</param>
/// <param name="OverFaintest">Above the faintest that plays notes.</param>
public readonly record struct TuneBalance(float OverAll, float OverFaintest)
{
    const float Drowns = -6, HidesOthers = 20;

    public string? Mistake =>
        OverAll < Drowns ? "drowns its tune" : OverFaintest > HidesOthers ? "has a harmony that nobody hears" : null;
}

/// <summary>
/// A loop made of patterns:
/// <c>&lt;Music tempo="150" play="A A B"&gt;&lt;Pattern name="A"&gt;&lt;Track voice="saw v.3" notes="C3 . E3 -"/&gt;…</c>
/// Notes stand on half beats: "." rests, "-" holds the note before, "C4+E4" is a chord, "x" strikes a voice with its own pitch.
/// A short line repeats until its pattern ends. "|" ends a bar, on whose first note players lean. A pattern's first track has the tune.
/// </summary>
sealed class MusicRecipe : SoundRecipe
{
    const int StepsPerBeat = 2, UsualBar = 4 * StepsPerBeat;
    /// <summary>How strong a note is that isn't the first of its bar.</summary>
    const float OnBeat = 0.85f, BetweenBeats = 0.72f;

    readonly Dictionary<string, List<Track>> _patterns = [];
    readonly string[] _play;
    readonly float _step, _swing;
    readonly int _bar;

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
        _bar = _patterns.Values.SelectMany(static tracks => tracks).Max(static track => track.Bar) ?? UsualBar;
        Length = LengthOf(Played);
    }

    internal override float Length { get; }

    IEnumerable<List<Track>> Played => _play.Select(name => _patterns[name]);

    internal TuneBalance MeasureBalance()
    {
        var tones = new Tones();
        var balance = new TuneBalance(float.MaxValue, float.MinValue);
        foreach (List<Track> tracks in _patterns.Values.Where(static tracks => tracks.Count > 1))
        {
            float tune = LoudnessOf(tracks[..1]);
            float[] harmony = [.. tracks[1..].Where(static track => track.Pitches.Count > 0).Select(track => LoudnessOf([track]))];
            balance = new(Math.Min(balance.OverAll, tune - LoudnessOf(tracks[1..])),
                Math.Max(balance.OverFaintest, tune - harmony.DefaultIfEmpty(tune).Min()));
        }
        return balance;

        float LoudnessOf(List<Track> tracks) => Loudness.OfWhole(Play([tracks], tones));
    }

    internal override short[] Render()
    {
        float[] sound = Play(Played, new Tones());
        return Synthesizer.ToSamples(sound, MusicLoudness - Loudness.OfWhole(sound));
    }

    float LengthOf(IEnumerable<List<Track>> patterns) => patterns.Sum(StepsOf) * _step;

    static int StepsOf(List<Track> tracks) => tracks.Max(static track => track.Notes.Length);

    float[] Play(IEnumerable<List<Track>> patterns, Tones tones)
    {
        var sound = new float[(int)(LengthOf(patterns) * Synthesizer.Rate)];
        int at = 0;
        foreach (List<Track> tracks in patterns)
        {
            int steps = StepsOf(tracks);
            foreach (Track track in tracks) AddTrack(track, at, steps, Add);
            at += steps;
        }
        return sound;

        void Add(SoundLayer layer, float start, float length, float? pitch, float strength) =>
            Synthesizer.Add(sound, tones.Play(layer, length, pitch), start + layer.Start, strength);
    }

    void AddTrack(Track track, int first, int steps, Action<SoundLayer, float, float, float?, float> add)
    {
        for (int i = 0; i < steps; i++)
        {
            string note = track.Notes[i % track.Notes.Length];
            if (note is "." or "-") continue;
            int held = 1;
            while (i + held < steps && track.Notes[(i + held) % track.Notes.Length] == "-") held++;
            float start = (first + i) * _step + (i % StepsPerBeat == 0 ? 0 : _swing), strength = StrengthOf(i, held);
            foreach (SoundLayer layer in track.Voice)
            {
                float length = layer.Length ?? held * _step;
                if (note == "x") add(layer, start, length, null, strength);
                else foreach (float pitch in track.Pitches[note]) add(layer, start, length, pitch, strength);
            }
        }
    }

    /// <summary>A note that comes early and is held over a beat is as strong as one on that beat.</summary>
    float StrengthOf(int step, int held)
    {
        return Reaches(_bar) ? 1 : Reaches(StepsPerBeat) ? OnBeat : BetweenBeats;

        bool Reaches(int every) => step % every == 0 || (step + held - 1) / every > step / every;
    }

    /// <summary>Most of a tune are the same few strokes and notes, so each is made once.</summary>
    sealed class Tones
    {
        readonly Dictionary<(SoundLayer, float Length, float? Pitch), float[]> _known = [];

        internal float[] Play(SoundLayer layer, float length, float? pitch)
        {
            if (!_known.TryGetValue((layer, length, pitch), out float[]? tone))
                _known[(layer, length, pitch)] = tone = Synthesizer.Play(layer, length, pitch);
            return tone;
        }
    }

    sealed class Track
    {
        internal readonly List<SoundLayer> Voice;
        internal readonly string[] Notes;
        /// <summary>In steps; null where it has no bar lines.</summary>
        internal readonly int? Bar;
        internal readonly Dictionary<string, float[]> Pitches = [];

        internal Track(XElement element)
        {
            Voice = SoundLayer.ParseAll((string?)element.Attribute("voice") ?? "");
            string notes = (string?)element.Attribute("notes") ?? "";
            Notes = ValueText.Split(notes.Replace('|', ' '));
            string[] bars = notes.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (bars.Length > 1) Bar = ValueText.Split(bars[0]).Length;
            if (Voice.Count == 0 || Notes.Length == 0) throw new FormatException("a track needs a voice and notes");
            foreach (string note in Notes)
                if (note is not ("." or "-" or "x"))
                    Pitches[note] = [.. note.Split('+').Select(pitch => SoundLayer.Pitch(pitch, note))];
        }
    }
}
