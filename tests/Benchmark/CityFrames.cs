/*
 * Measures one continuous visit in a fixed order: start, title, street, map, night, screens, then
 * a battle and the way back. `Run` leads through these steps on one game and one window, which
 * `OpenWindow` creates. Nearly all of them advance the game through `Play`, which returns the cost
 * of each frame. Since each step goes on from the state that the one before left, their order
 * matters.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Save;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Benchmark;

/// <summary>A first visit to the city, from the program's start on. It must run first: later on, most code has been compiled.</summary>
sealed class CityFrames(string scene)
{
    const int Frames = 360, FramesOfASecond = 60;
    const int FirstMission = 44, SecondOfNightfall = 241;

    /// <summary>
    /// Both fields are set by `OpenWindow`, so nothing that plays frames may run before it.
    /// </summary>
    GameDriver _game = null!;
    GameWindow _window = null!;

    static CityController City => CityController.instance!;

    /// <param name="launch">What the program took to reach its first line.</param>
    public void Run(TimeSpan launch)
    {
        // The launch ended before this code began, so its time is added to that of opening the
        // window and drawing the first frame.
        double start = launch.TotalMilliseconds + Frame.Measure(OpenWindow).Milliseconds;
        using (_game)
        using (_window)
        {
            Report.Line("from the program's start to its first picture", $"{start:0} ms", "< 1500 ms");
            // The save is filled before `Arrive` plays on, because the game finds its own way from
            // its first scene to the city.
            SaveUtility.SetInt(CityController.OpeningPlayedKey, 1);
            CoreGameTutorial.PassFirstHour();
            SaveUtility.SetString(CityController.SceneKey, scene);
            Report.Line("loading the city for the first time", $"{Arrive(scene):0} ms", "< 1000 ms");
            LeaveTitle();
            LookAround();
            SeeNight();
            OpenScreens();
            LoadingScreenCover.LoadScene("Battle");
            Arrive("Battle");
            LoadingScreenCover.LoadScene(scene);
            Report.Line("loading the city after a battle", $"{Arrive(scene):0} ms", "< 1000 ms");
        }
    }

    void OpenWindow()
    {
        _game = new(typeof(GameManager).Assembly);
        Scenes.Load("Init");
        _window = new(_game.World, "Benchmark");
        _window.Step(Frame.Seconds);
    }

    void LeaveTitle()
    {
        TitleScreenController.instance!.HideTitleScreen();
        while (!City.initialized) Play(1);
    }

    /// <summary>How long the cover stands still: a scene is built at the end of one frame, and drawn and started in the next two.</summary>
    double Arrive(string scene)
    {
        // Keeps the cost of the frame in which the scene became active. If that took 400 ms and
        // the next two 30 and 20, the result is 450; waiting for the cover to go isn't counted. A
        // scene that is already active adds 0 for the first part.
        Frame built = default;
        while (Scenes.ActiveName != scene) built = Play(1)[0];
        double milliseconds = built.Milliseconds + Play(2).Sum(static frame => frame.Milliseconds);
        while (LoadingScreenCover.isActive) Play(1);
        return milliseconds;
    }

    void LookAround()
    {
        Report.Steady("a frame of the street, standing", Play(Frames));
        // Only sets the hero going; the walk itself takes place in the frames measured next.
        WalkFar();
        Report.Frames("a frame of the street, walking", Play(Frames));
        City.pinchZoomer.ZoomOut(70, playSFX: false);
        Report.Frames("a frame of the first look at the map", Play(FramesOfASecond / 2));
        // The target moves before each frame, by 3.6 units over the 360 frames.
        Report.Frames("a frame of the map, panning", Play(Frames, static () => City.pinchZoomer.targetPosition += new Vector3(0.01f, 0, 0)));
        Report.Steady("a frame of the map, resting", Play(Frames));
        City.pinchZoomer.ZoomIn(playSFX: false);
        // Gives the zoom a second to end before the next part walks through the street again.
        Play(FramesOfASecond);
    }

    void OpenScreens()
    {
        TellFirst("list of missions", Communicator.instance!.OnClickMissions);
        Communicator.instance.OnClickCloseMissions();
        Play(FramesOfASecond);
        TellFirst("talk", static () => City.StartRoutine(City.PlayConvo(Resources.Load<Conversation>("Data/PV2/CONVO_TUTORIAL_GAMESTART"))));
        // The talk has to be over before the reward is opened, or the two would be measured
        // together.
        HearOut();
        TellFirst("reward", static () => CityReward.instance!.ShowRewardForMission(FirstMission));
    }

    void SeeNight()
    {
        Communicator.instance!.SetCurrentTime(SecondOfNightfall);
        // These frames aren't reported; they let the change to night pass before the walk is
        // measured.
        Play(Frames);
        WalkFar();
        Report.Frames("a frame of the street by night, walking", Play(Frames));
    }

    void HearOut()
    {
        while (City.isTalking)
        {
            // Taps again every 15 frames until the talk has ended.
            _game.Tap(Vector2.Zero);
            Play(FramesOfASecond / 4);
        }
    }

    static void WalkFar()
    {
        CityCharacter hero = City.cityCharacter;
        // Takes the reachable node that is farthest in a straight line, so that the hero is still
        // walking during as many of the measured frames as possible.
        hero.MoveToNode(City.allNodes.Where(node => hero.CanReachNode(node, allowInactiveNodes: false))
            .MaxBy(node => Vector3.Distance(node.Object.Position, hero.Object.Position))!);
    }

    void TellFirst(string screen, Action open)
    {
        double opening = Frame.Measure(open).Milliseconds;
        List<Frame> frames = Play(2 * FramesOfASecond);
        // The player waits for the opening and the frame after it as one. With 30 ms for opening
        // and 12 for that frame, the longest is 42, even if a later frame took 25.
        double longest = Math.Max(opening + frames[0].Milliseconds, frames.Max(static frame => frame.Milliseconds));
        Report.Line($"a frame of the first {screen}", $"{Frame.TimeOf(frames, 0.5):0.0} ms", "< 16.6 ms");
        Report.Line("  the longest", $"{longest:0} ms");
    }

    List<Frame> Play(int count, Action? eachFrame = null)
    {
        var frames = new List<Frame>();
        for (int i = 0; i < count; i++)
        {
            // Called outside the measurement, so its own cost isn't part of the frame.
            eachFrame?.Invoke();
            frames.Add(Frame.Measure(() => _window.Step(Frame.Seconds)));
        }
        return frames;
    }
}
