/*
 * Measures the time and the allocation of a frame in which 1000 objects each count a step, move by
 * a tween and resume a routine. The same number of frames runs twice, and only the second run is
 * measured.
 */
using System.Diagnostics;

namespace Figwick.Benchmark;

/// <summary>Objects that all do something in every frame, without a picture.</summary>
sealed class BusyObjects
{
    const int Count = 1000, Frames = 1000;

    public void Run()
    {
        using var game = new GameDriver();
        for (int i = 0; i < Count; i++)
        {
            var o = new SceneObject("Busy");
            o.AddComponent<Busy>();
            // Seven durations from 1.0 to 1.6 keep the tweens from all turning at the same moment;
            // looping keeps them busy to the end.
            o.MoveLocalXTo(100, 1 + i % 7 * 0.1f).Loops(thereAndBack: true);
        }
        // Unmeasured, so that starting the objects and compiling code for the first time don't
        // count.
        for (int i = 0; i < Frames; i++) game.World.Step(1 / 60.0);

        long allocated = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        for (int i = 0; i < Frames; i++) game.World.Step(1 / 60.0);
        double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames;
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Report.Line($"{Count} objects with a step, a tween and a routine: a frame", $"{milliseconds:0.000} ms", "< 2 ms");
        Report.Line("  allocated in a frame", $"{allocated / Frames} B", "0 B");
    }

    sealed class Busy : Component
    {
        int _steps, _turns;

        protected override void OnStart() => StartRoutine(Turn());
        protected override void OnStep() => _steps++;

        IEnumerator<Wait> Turn()
        {
            while (true)
            {
                _turns++;
                yield return Wait.Frame;
            }
        }
    }
}
