using System.Diagnostics;
using Figwick.Core;

namespace Figwick.Benchmark;

/// <summary>The whole game in its window, from the program's first scene on, with each frame measured.</summary>
sealed class MeasuredGame : GameDriver
{
    readonly GameWindow _window;
    readonly List<Frame> _frames = [];
    long _frameStart;
    double _logic;

    public MeasuredGame() : base(typeof(GameManager).Assembly)
    {
        Scenes.Load("Init");
        _window = new(World, "Benchmark");
        World.LateStepsDone += () => _logic = Stopwatch.GetElapsedTime(_frameStart).TotalMilliseconds;
    }

    /// <summary>One frame in so many is drawn.</summary>
    public int FramesAPicture { get; set; } = 1;

    /// <summary>Hears what is played from now on.</summary>
    public Microphone? Microphone { get; set; }

    public List<Frame> Play(float seconds, Action? eachFrame = null)
    {
        _frames.Clear();
        for (double end = World.Clock.RealNow + seconds; World.Clock.RealNow < end;)
        {
            eachFrame?.Invoke();
            Step();
        }
        return [.. _frames];
    }

    /// <summary>
    /// How many milliseconds the cover stands still on the way to a scene: it is built at the end of one frame, and drawn and started
    /// in the next two.
    /// </summary>
    public double Enter(string scene)
    {
        LoadingScreenCover.LoadScene(scene);
        RunUntil(static () => Scenes.ActiveName == "Transition");
        return Arrive(scene);
    }

    /// <inheritdoc cref="Enter"/>
    public double Arrive(string scene)
    {
        RunUntil(() => Scenes.ActiveName == scene, atMost: 60);
        Step(2);
        double milliseconds = _frames.TakeLast(3).Sum(static frame => frame.Milliseconds);
        RunUntil(static () => !LoadingScreenCover.isActive, atMost: 60);
        return milliseconds;
    }

    public override void Dispose()
    {
        _window.Dispose();
        base.Dispose();
    }

    protected override void PlayFrame()
    {
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        TimeSpan worked = Environment.CpuUsage.TotalTime;
        _frameStart = Stopwatch.GetTimestamp();
        // Between two scenes every frame is drawn: the graphics card lets go of the old scene's memory only with the next picture.
        _window.Step(FrameTime, isDrawn: World.Clock.Frame % FramesAPicture == 0 || Scenes.ActiveName == "Transition");
        _frames.Add(new(
            Stopwatch.GetElapsedTime(_frameStart).TotalMilliseconds, _logic, (Environment.CpuUsage.TotalTime - worked).TotalMilliseconds,
            GC.GetAllocatedBytesForCurrentThread() - allocated));
        Microphone?.Record(FrameTime);
    }
}
