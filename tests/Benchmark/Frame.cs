using System.Diagnostics;

namespace Figwick.Benchmark;

/// <summary>What one frame has cost.</summary>
readonly record struct Frame(double Milliseconds, long Bytes)
{
    public const double Seconds = 1 / 60.0;

    public static Frame Measure(Action step)
    {
        long allocated = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        step();
        return new(Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - allocated);
    }

    /// <summary>The time that this part of the frames doesn't exceed.</summary>
    public static double TimeOf(List<Frame> frames, double part) =>
        frames.Select(static frame => frame.Milliseconds).Order().ElementAt((int)(frames.Count * part));

    public static long UsualBytes(List<Frame> frames) => frames.Select(static frame => frame.Bytes).Order().ElementAt(frames.Count / 2);
}
