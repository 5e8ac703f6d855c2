/*
 * Compares a single click with a double one for the buttons of many screens. A way names a scene
 * and the clicks that lead on from it; FindButtons opens it once to collect the buttons, and Click
 * then opens it afresh for every trial. Each trial ends in a list of strings that describes the
 * outcome, and any difference between the lists is reported. All trials of a way are run before
 * the test fails, so one failure shows every button concerned.
 */
using System.Collections.Concurrent;
using Figwick.City;
using Figwick.Core;
using Figwick.Save;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Ui;

/// <summary>Many people click everything twice, out of habit. The second click mustn't do anything that the first one didn't.</summary>
public sealed class DoubleClickTests
{
    /// <summary>
    /// For these a second click rightly goes one step further. They are matched by the object's
    /// exact name, so an arrow with another name would be tested like any other button.
    /// </summary>
    static readonly string[] _arrows = ["Next", "Previous", "NextFigure", "PreviousFigure", "Left", "Right"];

    /// <summary>The scene, and the clicks that lead to the screen. "Taxi" talks to the driver.</summary>
    [Theory]
    [InlineData("Test/City")]
    [InlineData("Test/City MagnifyingGlass_Button")]
    [InlineData("Test/City Right")]
    [InlineData("Test/City Left")]
    [InlineData("Test/City Taxi")]
    [InlineData("VorlanTower")]
    [InlineData("VorlanTower Toybox")]
    [InlineData("VorlanTower Toybox Party1")]
    [InlineData("VorlanTower Toybox Party1 Repaint")]
    [InlineData("VorlanTower Toybox Party1 Enhance")]
    [InlineData("VorlanTower Toybox Party1 ModChip")]
    [InlineData("VorlanTower Accessories")]
    [InlineData("VorlanTower Library")]
    [InlineData("RepaintShop")]
    public void A_double_click_ends_where_a_click_does(string way)
    {
        (string Name, Vector2 Place)[] buttons = FindButtons(way);
        // Without this a way that leads to no buttons would pass, as the loop would have nothing
        // to compare.
        Assert.NotEmpty(buttons);
        // Buttons are tried in parallel, and several threads may add at once, which a plain list
        // doesn't allow.
        ConcurrentBag<string> differences = [];
        Parallel.ForEach(buttons, button =>
        {
            string[] once = Click(way, button.Place);
            // The shorter pause tries a second click soon after the first, the longer one a click
            // when the screen may have moved on further.
            foreach (float pause in new[] { 0.15f, 0.35f })
            {
                string[] twice = Click(way, button.Place, pause);
                if (once.SequenceEqual(twice)) continue;
                (string lost, string added) = (string.Join(", ", once.Except(twice)), string.Join(", ", twice.Except(once)));
                // Left of the arrow stands what only the single click led to, right of it what
                // only the double click did.
                differences.Add($"{button.Name} after {pause} s: {lost} => {added}");
            }
        });
        Assert.True(differences.IsEmpty, string.Join('\n', differences));
    }

    /// <summary>One card of a grid stands for all.</summary>
    static (string Name, Vector2 Place)[] FindButtons(string way)
    {
        using GameDriver game = Open(way);
        // DistinctBy keeps the first of several things with the same path, and its point is the
        // one clicked later.
        return
        [
            .. ThingsIn(game).Where(static one => MeansOneThing(one.Target))
                .Select(static one => (one.Target.Path, one.Point)).DistinctBy(static one => one.Path),
        ];
    }

    /// <summary>Not so arrows, switches and exits; and two clicks on the map lead back to the street.</summary>
    static bool MeansOneThing(SceneObject target) =>
        target.GetComponent<InterfaceItem>() is { Enabled: true }
        && !target.GetComponent<ToggleButton>() && target.GetComponent<BackKeyListener>() is not { Enabled: true }
        && !target.GetComponentAbove<LandmarkIcon>() && !_arrows.Contains(target.Name);

    /// <summary>
    /// Builds a new game and walks the way again, so no trial sees what another one changed. The
    /// player's data is assigned before the scene loads, and a second passes after each step. The
    /// caller owns the game and has to dispose of it.
    /// </summary>
    static GameDriver Open(string way)
    {
        string[] steps = way.Split(' ');
        var game = new GameDriver(isNewPlayer: false);
        Player.standIn = Resources.Load<PlayerTestData>("Data/Test/Collector");
        Cities.SkipOpening();
        game.Load(steps[0]);
        game.RunUntil(() => !LoadingScreenCover.isActive);
        game.Run(1);
        foreach (string step in steps.Skip(1))
        {
            if (step == "Taxi") CallTaxi(game);
            else game.Tap(step);
            game.Run(1);
        }
        return game;
    }

    static void CallTaxi(GameDriver game)
    {
        // Marks every city as visited before the driver is spoken to.
        foreach (CityName visited in Enum.GetValues<CityName>()) Player.instance.SetTrigger($"visited_{visited}");
        // The person is fetched inactive, so its guid and states are in place before it is
        // switched on. Only when it has an active state is the talk started, and the exit button
        // marks the talk as ready.
        SceneObject place = ObjectPool.GetObjectFromResource("Prefabs/City/Population/Person", isActive: false)!;
        CityEntityNPC driver = place.GetComponent<CityEntityNPC>()!;
        (driver.npcGuid, driver.states) = ("velocaro", [new()]);
        place.SetActive(true);
        game.RunUntil(() => driver.activeState is not null);
        CityController city = CityController.instance!;
        city.StartRoutine(city.ShowNPCDialogueSystem(driver));
        game.RunUntil(() => DialogueTree.instance is { exitButton.Enabled: true });
    }

    /// <summary>What has come of it two seconds after the first click.</summary>
    /// <param name="pause">Seconds to the second click, if there is one.</param>
    static string[] Click(string way, Vector2 place, float? pause = null)
    {
        using GameDriver game = Open(way);
        // The end is fixed before the first tap. With or without a second click, the outcome is
        // then read at the same moment, two seconds on.
        double end = Time.RealNow + 2;
        game.Tap(place);
        if (pause is { } seconds)
        {
            // For a pause of 0.15 only 0.05 seconds are run here, which leaves 0.1 for the first
            // tap itself.
            game.Run(seconds - 0.1f);
            game.Tap(place);
        }
        game.Run((float)(end - Time.RealNow));
        Player player = Player.instance;
        // The hero's position is rounded to one decimal, so tiny shifts don't count, and is empty
        // where there is no city. The paths are sorted, so only what is on screen matters and not
        // the order in which it was found.
        return
        [
            Scenes.ActiveName, $"{player.currency} coins", $"{player.rainbowCurrency} tokens",
            $"{CityController.instance?.cityCharacter.Object.Position:0.0}",
            .. player.activeParty.Select(static figure => $"{figure.uid} in colour {figure.repaintColorID}"),
            .. player.activeMissions.Select(static mission => $"mission {mission.uid} {mission.active}"),
            .. ThingsIn(game).Select(static one => one.Target.Path).Order(),
        ];
    }

    static IEnumerable<(SceneObject Target, Vector2 Point)> ThingsIn(GameDriver game) =>
        game.FindAll().Where(static one => LayerMask.Interface.Has(one.Target.Layer));
}
