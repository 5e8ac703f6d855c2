namespace Figwick.Engine;

/// <summary>
/// The echoes of a small room round the music, so that no note ends in dead silence. Two of its walls stand on the left and two on the
/// right: that makes music wide, though tunes have one channel, since two would take twice the memory. The bass stays dry, or it would
/// blur.
/// </summary>
sealed class Reverb
{
    const int Remembered = 2048;
    const float Middle = 0.08f, Side = 0.14f, Bass = 0.04f, Muffled = 0.5f, Returned = 0.8f;
    /// <summary>Never heard, but denormal numbers, to which an echo would fade, take a processor a hundred times longer.</summary>
    const float AboveDenormals = 1e-15f;

    readonly Vector4[] _thrown = new Vector4[Remembered];
    Vector4 _muffled;
    float _bass;
    int _now;

    /// <returns>What the room adds in the middle, and what it adds on the left and takes away on the right.</returns>
    internal (float Middle, float Side) Next(float dry)
    {
        _bass += (dry + AboveDenormals - _bass) * Bass;
        // At these distances of the walls, echoes lift or weaken no note of the scale by more than 3 dB. At most others, some ring out.
        var heard = new Vector4(Thrown(1259).X, Thrown(1447).Y, Thrown(1567).Z, Thrown(1733).W);
        _muffled += (heard - _muffled) * Muffled;
        Thrown(0) = new Vector4(dry - _bass + AboveDenormals) + _muffled * Returned;
        _now++;
        return (Vector4.Dot(heard, new(Middle)), Vector4.Dot(heard, new(Side, -Side, Side, -Side)));
    }

    ref Vector4 Thrown(int samplesAgo) => ref _thrown[(_now - samplesAgo) & (Remembered - 1)];
}
