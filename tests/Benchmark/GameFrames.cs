using Figwick.Battle;
using Figwick.Core;

namespace Figwick.Benchmark;

/// <summary>A fight in which the computer plays both sides, and what it and the city cost without their pictures.</summary>
sealed class GameFrames(string city)
{
    /// <summary>A start has hitches of its own: pictures and machine code are made.</summary>
    const int FirstFrames = 300;
    const int FramesOfAView = 900, MostBattleFrames = 5400;

    public void Run()
    {
        Report.Steady("a frame of a battle", Measure(PlayBattle, hasWindow: true));
        TellLogic(PlayBattle, "a battle");
        TellLogic(PlayCity, "street and map");
    }

    static void TellLogic(Action<GameDriver, Action> play, string where)
    {
        List<Frame> thought = Measure(play, hasWindow: false);
        Report.Line($"all that is no picture in a frame of {where}", $"{Frame.TimeOf(thought, 0.5):0.000} ms", "< 2 ms");
        Report.Line("  99 of 100 take at most", $"{Frame.TimeOf(thought, 0.99):0.000} ms", "< 2 ms");
    }

    static List<Frame> Measure(Action<GameDriver, Action> play, bool hasWindow)
    {
        using var game = new GameDriver(typeof(GameManager).Assembly);
        using GameWindow? window = hasWindow ? new GameWindow(game.World, "Benchmark") : null;
        var frames = new List<Frame>();
        Action step = window is null ? () => game.World.Step(Frame.Seconds) : () => window.Step(Frame.Seconds);
        play(game, () => frames.Add(Frame.Measure(step)));
        return frames[FirstFrames..];
    }

    void PlayCity(GameDriver game, Action step)
    {
        Save.SaveUtility.SetInt(City.CityController.OpeningPlayedKey, 1);
        game.Load(city);
        for (int i = 0; i < FramesOfAView; i++) step();
        City.CityController.instance!.pinchZoomer.ZoomOut(70, playSFX: false);
        for (int i = 0; i < FramesOfAView; i++) step();
    }

    static void PlayBattle(GameDriver game, Action step)
    {
        game.Load("Battle");
        BattleController.instance!.playerActionMeter.Object.AddComponent<PlayerAI>();
        for (int i = 0; i < MostBattleFrames && BattleController.battleResult is null; i++) step();
    }
}
