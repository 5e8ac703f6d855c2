using System.Diagnostics;
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Ui;

namespace Figwick.Benchmark;

/// <summary>
/// The game from the program's start on, as a great collector passes through it. It must run first: later on, most code has been compiled.
/// </summary>
static class GameFrames
{
    const int Figures = 200;

    /// <param name="launch">What the program took to reach its first line.</param>
    /// <param name="places">The first is the city that the game begins with.</param>
    public static void Run(TimeSpan launch, Place[] places, Predicate<Place> isChosen)
    {
        var watch = Stopwatch.StartNew();
        using var game = new MeasuredGame();
        game.Step();
        Report.Line("from the program's start to its first picture", $"{(launch + watch.Elapsed).TotalMilliseconds:0} ms", "< 1500 ms");

        double[] firstTimes = [Begin(game, places[0].Scene), .. places[1..].Select(place => isChosen(place) ? Enter(game, place) : 0)];
        Report.FramesHead();
        foreach ((Place place, double first) in places.Zip(firstTimes))
        {
            if (!isChosen(place)) continue;
            Report.Loading(place.Name, first, Enter(game, place));
            game.Microphone = new(game.World);
            place.Visit(game, Report.Of);
            Report.Sound(game.Microphone);
        }
    }

    /// <summary>From the first picture to the street; tells what loading it took.</summary>
    public static double Begin(MeasuredGame game, string city)
    {
        Player.standIn = Resources.Load<PlayerTestData>("Data/Test/Collector");
        SaveUtility.SetString(CityController.SceneKey, city);
        double milliseconds = game.Arrive(city);
        TitleScreenController.instance!.HideTitleScreen();
        game.RunUntil(static () => CityController.instance!.initialized);
        List<CharacterDefinition> kinds = GameManager.instance.characterDatabase.characters;
        // Otherwise lessons would begin in the middle of a visit, and wait for the player.
        foreach (Tutorial.Tutorial lesson in Resources.LoadAll<Tutorial.Tutorial>("Data/Tutorials")) lesson.CompleteTutorial();
        foreach (string lesson in (string[])["tutorialTofu", "tutorialSquadFull"]) Player.instance.SetTrigger(lesson);
        for (int i = Player.instance.characters.Count; i < Figures; i++) Player.instance.AddCharacter(kinds[i % kinds.Count]);
        return milliseconds;
    }

    /// <inheritdoc cref="MeasuredGame.Enter"/>
    public static double Enter(MeasuredGame game, Place place)
    {
        place.Prepare();
        return game.Enter(place.Scene);
    }
}
