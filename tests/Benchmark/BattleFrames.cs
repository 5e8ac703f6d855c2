using System.Diagnostics;
using Figwick.Battle;
using Figwick.Core;

namespace Figwick.Benchmark;

/// <summary>A battle as the player sees it, and what each part of its picture costs.</summary>
sealed class BattleFrames
{
    const int Frames = 120, Rounds = 5;
    const double FrameTime = 1 / 60.0;

    public void Run()
    {
        using var game = new GameDriver(typeof(GameManager).Assembly);
        using (var window = new GameWindow(game.World, "Benchmark", hidden: true)) MeasurePicture(game, window);
        Report.Line("  all that is no picture", $"{Measure(() => game.World.Step(FrameTime)):0.00} ms", "< 2 ms");
    }

    static void MeasurePicture(GameDriver game, GameWindow window)
    {
        game.Load("Battle");
        while (BattleController.instance is not { battleStarted: true }) window.Step(FrameTime);
        BattleController battle = BattleController.instance!;

        long allocated = GC.GetAllocatedBytesForCurrentThread();
        double whole = Measure(() => window.Step(FrameTime));
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Report.Line("a frame of a battle", $"{whole:0.0} ms", "< 16.6 ms");
        Report.Line("  allocated in it", $"{allocated / Frames / Rounds} B");

        Camera[] sides = [battle.playerBattleCamera.camera, battle.enemyBattleCamera.camera], flat = [.. Camera.All.ToArray().Except(sides)];
        Part("the figures", () => Switch(sides, Layer.Character, false), () => Switch(sides, Layer.Character, true));
        Part("the arena", () => Switch(sides, Layer.Default, false), () => Switch(sides, Layer.Default, true));
        Part("both halves with their skies", () => Enable(sides, false), () => Enable(sides, true));
        Part("the interface", () => Enable(flat, false), () => Enable(flat, true));

        void Part(string name, Action hide, Action show)
        {
            hide();
            Report.Line($"  {name}", $"{whole - Measure(() => window.Step(FrameTime)):0.0} ms");
            show();
        }
    }

    static void Enable(Camera[] cameras, bool on) => Array.ForEach(cameras, camera => camera.Enabled = on);

    static void Switch(Camera[] cameras, Layer layer, bool on) =>
        Array.ForEach(cameras, camera => camera.Mask = on ? camera.Mask.With(layer) : camera.Mask.Without(layer));

    /// <summary>Milliseconds; of the quickest round, since other programs only ever cost time.</summary>
    static double Measure(Action step)
    {
        double best = double.MaxValue;
        for (int round = 0; round < Rounds; round++)
        {
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < Frames; i++) step();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames);
        }
        return best;
    }
}
