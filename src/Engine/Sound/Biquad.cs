namespace Figwick.Engine;

/// <summary>The usual filter of second order, by its five coefficients.</summary>
struct Biquad(double b0, double b1, double b2, double a1, double a2)
{
    double _x1, _x2, _y1, _y2;

    /// <param name="quality">How much it lifts what lies at the cut-off: 0.71 is flat.</param>
    internal static Biquad HighPass(double cutoff, double quality)
    {
        double angle = Math.Tau * cutoff / Synthesizer.Rate, cos = Math.Cos(angle), width = Math.Sin(angle) / (2 * quality);
        double a0 = 1 + width, passed = (1 + cos) / 2 / a0;
        return new(passed, -2 * passed, passed, -2 * cos / a0, (1 - width) / a0);
    }

    internal double Next(double x)
    {
        double y = b0 * x + b1 * _x1 + b2 * _x2 - a1 * _y1 - a2 * _y2;
        (_x2, _x1, _y2, _y1) = (_x1, x, _y1, y);
        return y;
    }
}
