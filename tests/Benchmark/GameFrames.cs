using System.Diagnostics;
using Figwick.Battle;
using Figwick.Core;

namespace Figwick.Benchmark;

/// <summary>The game as the player sees it: the street, and a fight in which the computer plays both sides.</summary>
sealed class GameFrames
{
    const double FrameTime = 1 / 60.0;
    /// <summary>A start has hitches of its own: pictures and machine code are made.</summary>
    const int FirstFrames = 300;
    const int StreetFrames = 900, MostBattleFrames = 5400;

    public void Run()
    {
        Tell(PlayStreet, "the street");
        Tell(PlayBattle, "a battle");
    }

    static void Tell(Action<GameDriver, Action> play, string where)
    {
        List<Frame> seen = Measure(play, hasWindow: true), thought = Measure(play, hasWindow: false);
        Report.Line($"a frame of {where}", $"{At(seen, 0.5):0.0} ms", "< 16.6 ms");
        Report.Line("  99 of 100 take at most", $"{At(seen, 0.99):0.0} ms", "< 16.6 ms");
        Report.Line("  allocated in it", $"{seen.Select(frame => frame.Bytes).Order().ElementAt(seen.Count / 2)} B", "0 B");
        Report.Line("  all that is no picture", $"{At(thought, 0.5):0.000} ms", "< 2 ms");
        Report.Line("  99 of 100 take at most", $"{At(thought, 0.99):0.000} ms", "< 2 ms");
    }

    static double At(List<Frame> frames, double part) =>
        frames.Select(frame => frame.Milliseconds).Order().ElementAt((int)(frames.Count * part));

    static List<Frame> Measure(Action<GameDriver, Action> play, bool hasWindow)
    {
        using var game = new GameDriver(typeof(GameManager).Assembly);
        using GameWindow? window = hasWindow ? new GameWindow(game.World, "Benchmark") : null;
        var frames = new List<Frame>();
        play(game, Step);
        return frames[FirstFrames..];

        void Step()
        {
            long allocated = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            if (window is null) game.World.Step(FrameTime);
            else window.Step(FrameTime);
            double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            frames.Add(new(milliseconds, GC.GetAllocatedBytesForCurrentThread() - allocated));
        }
    }

    static void PlayStreet(GameDriver game, Action step)
    {
        Save.SaveUtility.SetInt(City.CityController.OpeningPlayedKey, 1);
        game.Load("City_MaravelNew");
        for (int i = 0; i < StreetFrames; i++) step();
    }

    static void PlayBattle(GameDriver game, Action step)
    {
        game.Load("Battle");
        BattleController.instance!.playerActionMeter.Object.AddComponent<PlayerAI>();
        for (int i = 0; i < MostBattleFrames && BattleController.battleResult is null; i++) step();
    }

    readonly record struct Frame(double Milliseconds, long Bytes);
}
