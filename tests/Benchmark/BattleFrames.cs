/*
 * Measures how long a frame of a battle takes, first with a hidden window and then without any
 * window, where only the world is stepped. With the window it also finds the cost of single parts
 * of the picture, by hiding a part and comparing the times. Both runs reach the battle through
 * `BeginBattle`, and their times come from `MeasureOnce`, which averages over a round of frames.
 */
using System.Diagnostics;
using Figwick.Battle;
using Figwick.Core;

namespace Figwick.Benchmark;

/// <summary>A battle as the player sees it, and what each part of its picture costs.</summary>
sealed class BattleFrames
{
    // So few that the battle is still on at the end, against a player who does nothing.
    const int Frames = 20, Rounds = 6;
    /// <summary>
    /// The battle moves on by this fixed step, however long a frame really takes.
    /// </summary>
    const double FrameTime = 1 / 60.0;

    public void Run()
    {
        // Window and game are closed at the end of this statement, before the second game is made.
        using (GameDriver seen = new(typeof(GameManager).Assembly))
        using (GameWindow window = new(seen.World, "Benchmark", hidden: true))
            MeasurePicture(seen, window);
        using GameDriver unseen = new(typeof(GameManager).Assembly);
        BeginBattle(unseen, unseen.World.Step);
        Report.Line("  all that is no picture", $"{Measure(unseen.World.Step):0.000} ms", "< 2 ms");
    }

    static BattleController BeginBattle(GameDriver game, Action<double> step)
    {
        // The caller's own step is used for waiting, so the same code serves a window and a bare
        // world.
        game.Load("Battle");
        while (BattleController.instance is not { battleStarted: true }) step(FrameTime);
        return BattleController.instance;
    }

    /// <summary>
    /// The whole picture takes 6 rounds of 20 frames, and each of the four parts 12 rounds: 1080
    /// frames, or 18 seconds of battle.
    /// </summary>
    static void MeasurePicture(GameDriver game, GameWindow window)
    {
        BattleController battle = BeginBattle(game, window.Step);
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        Report.Line("a frame of a battle", $"{Measure(window.Step):0.0} ms", "< 16.6 ms");
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        // An average over all 120 frames, unlike the time, which is that of the quickest round.
        Report.Line("  allocated in it", $"{allocated / Frames / Rounds} B");

        // The two battle cameras draw the halves; whatever other cameras exist now count as the
        // interface.
        Camera[] sides = [battle.playerBattleCamera.camera, battle.enemyBattleCamera.camera], flat = [.. Camera.All.ToArray().Except(sides)];
        Part("the figures", on => Switch(sides, Layer.Character, on));
        Part("the arena", on => Switch(sides, Layer.Default, on));
        Part("both halves with their skies", on => Enable(sides, on));
        Part("the interface", on => Enable(flat, on));

        // Every round ends with the part shown again, so the next part is measured against the
        // full picture. The parts overlap: the halves include figures and arena, so the costs
        // don't add up to a frame.
        void Part(string name, Action<bool> show)
        {
            double with = double.MaxValue, without = double.MaxValue;
            // By turns, since the battle goes on.
            for (int round = 0; round < Rounds; round++)
            {
                with = Math.Min(with, MeasureOnce(window.Step));
                show(false);
                without = Math.Min(without, MeasureOnce(window.Step));
                show(true);
            }
            // The quickest rounds are compared: 5.0 ms with the part and 3.8 ms without it give
            // 1.2 ms. Noise can push a tiny cost below zero.
            Report.Line($"  {name}", $"{with - without:0.0} ms");
        }
    }

    static void Enable(Camera[] cameras, bool on) => Array.ForEach(cameras, camera => camera.Enabled = on);

    static void Switch(Camera[] cameras, Layer layer, bool on) =>
        Array.ForEach(cameras, camera => camera.Mask = on ? camera.Mask.With(layer) : camera.Mask.Without(layer));

    /// <summary>Milliseconds; of the quickest round, since other programs only ever cost time.</summary>
    static double Measure(Action<double> step) => Enumerable.Range(0, Rounds).Min(_ => MeasureOnce(step));

    static double MeasureOnce(Action<double> step)
    {
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < Frames; i++) step(FrameTime);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames;
    }
}
