namespace Figwick.Engine;

/// <summary>Records what a game without a window would play.</summary>
public sealed class Microphone
{
    readonly World _world;
    readonly List<float> _heard = [];

    public Microphone(World world)
    {
        _world = world;
        world.Mixer.OpenWithoutCard();
    }

    /// <summary>In LUFS, without the pauses.</summary>
    public float Loudness => Engine.Loudness.OfWhole(_heard.ToArray());

    /// <summary>Above 1 the voices together are more than a sound card can play, and are rounded off.</summary>
    public float Peak => _heard.Max(Math.Abs);

    /// <summary>To be called after each frame.</summary>
    public void Record(double seconds)
    {
        _world.Mixer.AwaitSamples();
        var mix = new float[(int)(seconds * Synthesizer.Rate)];
        _world.Mixer.Mix(mix);
        _heard.AddRange(mix);
    }
}
