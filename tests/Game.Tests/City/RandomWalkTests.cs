/*
 * Plays each city with random input from one day through a night into the next day, to find states
 * from which the hero can't go on. Walk repeats three steps: DoSomething makes one gesture,
 * WaitUntilFree clears away whatever came up, and CheckPaths inspects the net of nodes. At
 * intervals CheckThatHeCanWalk also sends him off. Test and game are seeded alike, so a failure
 * can be repeated from the seed in its message.
 */
using Figwick.City;
using Figwick.Core;

namespace Figwick.Game.Tests.City;

/// <summary><c>dotnet test -c Release --filter RandomWalk -e WALK_SEED=17</c> takes another walk.</summary>
public sealed class RandomWalkTests : CityTest
{
    /// <summary>Seconds of random taps in which any talk or screen has been got rid of.</summary>
    const float LongestWait = 120;
    const int DeedsBetweenTrials = 25;

    /// <summary>
    /// Falls back to 1 when the variable is missing or isn't a number.
    /// </summary>
    readonly int _seed = int.TryParse(Environment.GetEnvironmentVariable("WALK_SEED"), out int seed) ? seed : 1;
    readonly Dice _dice = new(0);
    readonly HashSet<string> _streetsSeen = [];

    static bool IsFree =>
        CityController.instance is { initialized: true, exitingCityScene: false } && Hero.AllowInput && !CityView.IsCovered;

    [Theory]
    [InlineData("City_MaravelNew")]
    [InlineData("City_Duskeron")]
    [InlineData("City_Solandria")]
    public void Clicks_drags_and_rolls_through_a_day_and_a_night_never_leave_the_hero_stuck(string scene)
    {
        // Catches any failure, including failed assertions, to add the seed and the frame needed
        // to repeat it.
        if (Record.Exception(() => Walk(scene)) is { } failure) Assert.Fail($"With seed {_seed}, in frame {Time.Frame}: {failure}");
        Assert.True(_streetsSeen.Count > 10, $"With seed {_seed} he has seen only {_streetsSeen.Count} nodes");
    }

    void Walk(string scene)
    {
        _dice.Seed(_seed);
        Game.Seed(_seed);
        // The random taps sometimes lead to the title's legal pages, which need this prefab.
        Resources.Load<SceneObject>("Prefabs/Services/ConsentGate")!.Copy();
        Game.Load(scene);
        bool hasBeenNight = false;
        // Ends at the first daytime after a night has been seen, so a start by day doesn't end the
        // walk at once.
        for (int deed = 1; !hasBeenNight || !Device.isDayTime; deed++)
        {
            Assert.True(Time.RealNow < 3600, "The clock doesn't get round");
            DoSomething();
            WaitUntilFree(scene);
            hasBeenNight |= !Device.isDayTime;
            // Nodes may share a path, so the position is added to tell them apart.
            _streetsSeen.Add(Hero.CurrentNode!.Object.Path + Hero.CurrentNode.Object.Position);
            CheckPaths();
            if (deed % DeedsBetweenTrials == 0) CheckThatHeCanWalk(scene);
        }
    }

    Vector2 Anywhere() => new(_dice.Range(-159f, 159f), _dice.Range(-283f, 283f));

    void DoSomething()
    {
        // Of twelve equally likely numbers six tap, three drag, one double-taps and two roll the
        // wheel, since the upper bound is left out.
        switch (_dice.Range(0, 12))
        {
            case < 6: Game.Tap(Anywhere()); break;
            case < 9: Game.Drag(Anywhere(), Anywhere()); break;
            case 9: Game.DoubleTap(Anywhere()); break;
            default: Game.RollWheel(_dice.Range(-2, 5)); break;
        }
        Game.Run(_dice.Range(0f, 1.5f));
    }

    /// <summary>Taps its way through talks and screens. Battles are another test's matter: from one it comes straight back.</summary>
    void WaitUntilFree(string scene)
    {
        for (double start = Time.RealNow; !IsFree; Game.Run(0.3f))
        {
            Assert.True(Time.RealNow - start < LongestWait, "The player doesn't get the hero back");
            List<(SceneObject Target, Vector2 Point)> offers = Game.FindAll().FindAll(offer => offer.Target.GetComponent<InterfaceItem>());
            // Having no city and no loading cover means that he ended up in some other scene, so
            // the city is loaded again. Otherwise four taps in five go to something that answers,
            // and the rest anywhere, in case no offer leads out.
            if (!CityController.instance && !LoadingScreenCover.isActive) LoadingScreenCover.LoadScene(scene);
            else Game.Tap(offers.Count > 0 && _dice.Value < 0.8f ? offers[_dice.Range(0, offers.Count)].Point : Anywhere());
        }
    }

    static void CheckPaths()
    {
        Assert.InRange(City.allNodes.Count(node => node.isTemporary), 0, 2);
        // A destroyed node converts to false, so this finds links left behind by nodes that were
        // removed.
        Assert.True(City.allNodes.TrueForAll(node => node && node.connectedNodes.TrueForAll(way => way)), "A way leads to a node that is gone");
        Assert.True(Hero.GetReachableNodes().Count > 1, $"No way leads from {Hero.CurrentNode!.Object.Path}");
    }

    void CheckThatHeCanWalk(string scene)
    {
        // Counts in the whole scene and not in City.allNodes, which also finds temporary nodes
        // that were dropped from the list but not destroyed.
        Assert.InRange(SceneObject.FindComponents<PathNode>().Count(node => node.isTemporary), 0, 2);
        Vector3 before = Hero.Object.Position;
        Hero.MoveToTappedPoint(Hero.GetReachableNodes()[^1].Object.Position);
        Game.Step(2);
        // Standing still is excused if something took over control meanwhile or the day and night
        // card is up.
        Assert.True(Hero.Object.Position != before || !IsFree || DayNightCard.instance!.isActive, $"He is stuck at {before}");
        WaitUntilFree(scene);
    }
}
