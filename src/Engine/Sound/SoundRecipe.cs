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

    /// <summary>
    /// Whether it comes a little faster or slower each time: a blow or a cry that never changes is heard to be a recording.
    /// </summary>
    internal virtual bool Varies => false;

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
    const float LongestToVary = 2;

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

    // What is written in notes must stay in tune with the music, and what is long may have to keep time with a picture.
    internal override bool Varies => Length <= LongestToVary && !_layers.Exists(static layer => layer.IsInNotes);

    internal override short[] Render()
    {
        var sound = new float[(int)(Length * Synthesizer.Rate) + 1];
        foreach (SoundLayer layer in _layers)
            Synthesizer.Add(sound, Synthesizer.Play(layer, layer.Length ?? DefaultLength), layer.Start);
        if (_echo > 0) Synthesizer.AddEcho(sound, _echo, EchoShare);
        return Synthesizer.ToSamples(sound, EffectLoudness + (int)_presence - Loudness.OfPeak(sound));
    }
}
