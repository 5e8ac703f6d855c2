using System.Diagnostics;
using Figwick.City;
using Figwick.Core;
using Figwick.Save;

namespace Figwick.Benchmark;

/// <summary>The first city: how long it takes to load, and its frames in the street, on the map and by night.</summary>
sealed class CityFrames
{
    const string Scene = "City_MaravelNew";
    const double FrameTime = 1 / 60.0;
    const int Frames = 360;

    GameWindow _window = null!;

    static CityController City => CityController.instance!;

    public void Run()
    {
        using var game = new GameDriver(typeof(GameManager).Assembly);
        using (_window = new GameWindow(game.World, "Benchmark"))
        {
            SaveUtility.SetInt(CityController.OpeningPlayedKey, 1);
            // As in the game, the interface has been shown before the city is.
            Load("Test/City");
            Play(Frames);
            Report.Line("a frame of an empty city, to compare with", $"{Median(Play(Frames)):0.0} ms");
            Report.Line("loading the city, to its first picture", $"{Load(Scene):0} ms", "< 1000 ms");
            Play(Frames);
            WalkTo("Drawer_Door");
            Tell("a frame of the city's streets, walking", Play(Frames));

            City.pinchZoomer.ZoomOut(70, playSFX: false);
            Tell("a frame of the first look at the map", Play(30));
            Tell("a frame of the map, panning", Play(Frames, static () => City.pinchZoomer.targetPosition += new Vector3(0.01f, 0, 0)));

            City.pinchZoomer.ZoomIn(playSFX: false);
            DayNightCard.instance!.UpdateForTimeOfDay(dayTime: false);
            Play(60);
            WalkTo("Tower_Door");
            Tell("a frame of the streets by night, walking", Play(Frames));
        }
    }

    static void WalkTo(string node) => City.cityCharacter.MoveToNode(SceneObject.Find(node)!.GetComponent<PathNode>()!);

    static void Tell(string what, List<double> frames)
    {
        Report.Line(what, $"{Median(frames):0.0} ms", "< 16.6 ms");
        Report.Line("  99 of 100 take at most", $"{frames.Order().ElementAt(frames.Count * 99 / 100):0.0} ms", "< 16.6 ms");
    }

    static double Median(List<double> frames) => frames.Order().ElementAt(frames.Count / 2);

    /// <summary>A scene changes at the end of one frame, and is seen in the next.</summary>
    double Load(string scene)
    {
        Scenes.Load(scene);
        return Play(2).Sum();
    }

    List<double> Play(int frames, Action? eachFrame = null)
    {
        var milliseconds = new List<double>();
        for (int i = 0; i < frames; i++)
        {
            eachFrame?.Invoke();
            long start = Stopwatch.GetTimestamp();
            _window.Step(FrameTime);
            milliseconds.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return milliseconds;
    }
}
