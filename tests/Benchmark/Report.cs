namespace Figwick.Benchmark;

static class Report
{
    public static void Line(string what, string measured, string aim = "") => Console.WriteLine($"{what,-64}{measured,12}{aim,12}");

    public static void Frames(string what, List<Frame> frames)
    {
        Line(what, $"{Frame.TimeOf(frames, 0.5):0.0} ms", "< 16.6 ms");
        Line("  99 of 100 take at most", $"{Frame.TimeOf(frames, 0.99):0.0} ms", "< 16.6 ms");
    }

    public static void Sound(Microphone microphone)
    {
        Line("  its sound", $"{microphone.Loudness:0.0} LUFS", "-28 to -20");
        Line("  its highest sample", $"{microphone.Peak:0.00}", "< 1");
    }

    /// <summary>For frames in which nothing happens, and so nothing may be allocated.</summary>
    public static void Steady(string what, List<Frame> frames)
    {
        Frames(what, frames);
        Line("  allocated in it", $"{Frame.UsualBytes(frames)} B", "0 B");
    }
}
