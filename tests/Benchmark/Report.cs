/*
 * Prints the benchmark's results to the console in columns of fixed width. Line writes a single
 * figure beside its aim, while FramesHead, Loading and Of share one format, so that their rows
 * form a table under the same head.
 */
namespace Figwick.Benchmark;

static class Report
{
    /// <summary>
    /// A name of 34 characters and seven columns of 9. A call must give eight values, empty ones
    /// too, or formatting throws.
    /// </summary>
    const string Frames = "{0,-34}{1,9}{2,9}{3,9}{4,9}{5,9}{6,9}{7,9}";

    public static void Line(string what, string measured, string aim = "") => Console.WriteLine($"{what,-64}{measured,12}{aim,12}");

    public static void Sound(Microphone microphone)
    {
        Line("  its sound", $"{microphone.Loudness:0.0} LUFS", "-28 to -20");
        Line("  its highest sample", $"{microphone.Peak:0.00}", "< 1");
    }

    public static void FramesHead()
    {
        Console.WriteLine();
        Console.WriteLine(Frames, "milliseconds", "loading", "a frame", "99 %", "longest", "logic", "work", "bytes");
        Console.WriteLine(Frames, "  aim", "< 1000", "< 16.6", "< 16.6", "(aim)", "< 2", "", "0");
    }

    public static void Loading(string place, double first, double later)
    {
        Console.WriteLine(Frames, $"{place}, for the first time", $"{first:0}", "", "", "", "", "", "");
        Console.WriteLine(Frames, "  later", $"{later:0}", "", "", "", "", "", "");
    }

    /// <summary>
    /// Frames are told by their median and 99th percentile, but work by its average. The aim
    /// follows the longest in brackets if it is above 0, as in "41 (33)". The list must not be
    /// empty, as Max throws then.
    /// </summary>
    public static void Of(string what, List<Frame> frames, int longest) => Console.WriteLine(
        Frames, "  " + what, "", $"{Frame.TimeOf(frames, 0.5, Whole):0.0}", $"{Frame.TimeOf(frames, 0.99, Whole):0.0}",
        $"{frames.Max(Whole):0}{(longest > 0 ? $" ({longest})" : "")}",
        $"{Frame.TimeOf(frames, 0.5, static frame => frame.Logic):0.00}", $"{frames.Average(static frame => frame.Work):0.0}",
        Frame.UsualBytes(frames));

    public static void Memory(string when, string resident, string managed) => Console.WriteLine($"{when,-52}{resident,12}{managed,12}");

    static double Whole(Frame frame) => frame.Milliseconds;
}
