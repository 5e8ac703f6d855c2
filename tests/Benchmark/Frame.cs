using System.Diagnostics;

namespace Figwick.Benchmark;

/// <summary>What one frame has cost.</summary>
/// <param name="Logic">Milliseconds until its picture was begun.</param>
/// <param name="Work">Milliseconds of all processors together, which say more than the others while the machine has much else to do.</param>
readonly record struct Frame(double Milliseconds, double Logic, double Work, long Bytes)
{
    /// <summary>The time that this part of the frames doesn't exceed.</summary>
    public static double TimeOf(List<Frame> frames, double part, Func<Frame, double> time) =>
        frames.Select(time).Order().ElementAt((int)(frames.Count * part));

    public static long UsualBytes(List<Frame> frames) => frames.Select(static frame => frame.Bytes).Order().ElementAt(frames.Count / 2);
}
