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
        Report.Steady("a frame of a battle", Measure(PlayBattle));
        TellLogic(PlayBattle, "a battle");
        TellLogic(PlayCity, "street and map");
    }

    static void TellLogic(Action<GameDriver, Action> play, string where)
    {
        using var game = new GameDriver(typeof(GameManager).Assembly);
        var microphone = new Microphone(game.World);
        var thought = new List<Frame>();
        play(game, () =>
        {
            thought.Add(Frame.Measure(() => game.World.Step(Frame.Seconds)));
            microphone.Record(Frame.Seconds);
        });
        thought.RemoveRange(0, FirstFrames);
        Report.Line($"all that is no picture in a frame of {where}", $"{Frame.TimeOf(thought, 0.5):0.000} ms", "< 2 ms");
        Report.Line("  99 of 100 take at most", $"{Frame.TimeOf(thought, 0.99):0.000} ms", "< 2 ms");
        Report.Sound(microphone);
    }

    static List<Frame> Measure(Action<GameDriver, Action> play)
    {
        using var game = new GameDriver(typeof(GameManager).Assembly);
        using var window = new GameWindow(game.World, "Benchmark");
        var frames = new List<Frame>();
        play(game, () => frames.Add(Frame.Measure(() => window.Step(Frame.Seconds))));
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
