/*
 * Drives the game in a window with clicks, keys and waits, then checks its state or its pixels. A
 * test loads a scene, runs it until a condition holds, and asserts or takes a picture. The first
 * mission is one long path: HearOpening, FollowHint, WalkUpTo, ChooseTeam, Fight, CollectCoins and
 * ChooseRewards each leave the game where the next one expects it, so their order is fixed.
 * Controllers are reached through static instances, which are read after the scene that brings
 * them has loaded.
 */
using System.Runtime.CompilerServices;
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Economy;
using Figwick.Save;
using Figwick.Story;
using Figwick.Ui;
using SkiaSharp;

namespace Figwick.Game.Tests;

/// <summary>The game as a player meets it.</summary>
[Collection(TestWindow.Tests)]
public sealed partial class WindowTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so no driver is shared between tests, and
    /// Dispose ends the one that was used.
    /// </summary>
    readonly WindowDriver _game = new();

    static BattleController Battle => BattleController.instance!;

    public void Dispose() => _game.Dispose();

    [WindowFact]
    public void A_tap_brings_the_next_figure_onto_the_stand()
    {
        _game.Load("Test/ShowRoom");
        _game.Run(1);
        using SKBitmap picture = _game.Window.Screenshot();
        // An empty or single-coloured window has few colours, so this shows that something was
        // really drawn.
        Assert.True(picture.Pixels.Distinct().Count() > 1000);

        ShowRoom room = SceneObject.FindComponent<ShowRoom>()!;
        string first = room.nameLabel.Text;
        _game.Tap("Next");
        // No Run stands between the tap and this check: the label must have changed by the time
        // Tap returns.
        Assert.NotEqual(first, room.nameLabel.Text);
    }

    [WindowFact]
    public void However_short_a_click_or_key_is_it_counts_once()
    {
        const int Times = 20;
        _game.Load("Test/ShowRoom");
        _game.Run(1);
        _game.MoveTo("Next");
        (int Clicks, int Strokes, float Notches, string Text) seen = (0, 0, 0, "");
        SceneObject.Find("Next")!.GetComponent<InterfaceItem>()!.Clicked += _ => seen.Clicks++;
        // Looks once at the end of each step. Two strokes of Q that fell into one step would add
        // only 1 to Strokes, so the final count also shows that each got a step of its own.
        _game.World.LateStepsDone += () =>
            seen = (seen.Clicks, seen.Strokes + (Keys.Pressed(Key.Q) ? 1 : 0), seen.Notches + Pointer.Wheel, seen.Text + Keys.Typed);

        for (int i = 0; i < Times; i++)
        {
            // The two ways of clicking take turns, ten each, and must count alike.
            if (i % 2 == 0) _game.Window.Click();
            else _game.Window.ClickPastWindowManager();
            _game.Window.Click(TestWindow.WheelUp);
            _game.Window.Strike("q");
            // The same key in the same millisecond is what a held key looks like.
            Thread.Sleep(5);
        }
        _game.Run(3);
        // One lost or doubled input makes a number differ from 20, or the text longer or shorter
        // than 20 letters.
        Assert.Equal((Times, Times, Times, new string('q', Times)), seen);
    }

    [WindowFact]
    public void A_minimised_game_pauses_runs_on_and_can_be_closed()
    {
        _game.EnterCity();
        _game.Run(0.5f);
        _game.Window.SetMinimized(true);
        // Checked before any further Run, so minimising has to pause the game at once.
        Assert.True(PauseManager.instance!.isPaused);
        _game.Run(1);

        _game.Window.SetMinimized(false);
        _game.Run(1);
        _game.Tap("Play");
        Assert.False(PauseManager.instance.isPaused);

        // Minimised once more, so that the request to close arrives while the window is hidden.
        _game.Window.SetMinimized(true);
        _game.Window.Close();
        _game.RunUntil(() => _game.World.IsQuitting);
    }

    // A portrait is photographed when it is first seen, which interrupts the picture that shows it.
    [WindowFact]
    public void A_photograph_is_the_same_whenever_it_is_taken()
    {
        var size = new Vector2(64, 64);
        _game.Load("Test/Empty");
        SceneObject figure = Resources.Load<SceneObject>("Prefabs/Figures/RadicalKolvira")!;
        // The ready portrait must equal, pixel for pixel, a photograph taken now with this size,
        // part and turn.
        AssertSame(Sprite.Parse("portraits/RadicalKolvira"), Engine.Photograph.Take(figure, size, "Head", turn: -20));
    }

    /// <summary>Shows one above the other.</summary>
    void AssertSame(Sprite first, Sprite second)
    {
        // The sprites stand 216 pixels above and below the middle, each at the centre of a band
        // 432 rows high. The screenshot therefore needs at least 864 rows, and an even number of
        // them, or the middle would fall inside a row.
        const int Distance = 432;
        SceneObject[] shown = [Show(first, Distance / 2), Show(second, -Distance / 2)];
        _game.Step();
        using SKBitmap picture = _game.Window.Screenshot();
        int middle = picture.Width * picture.Height / 2, half = picture.Width * Distance;
        SKColor[] upper = picture.Pixels[(middle - half)..middle];
        // Two empty bands would be equal as well, so the upper one must first prove to hold a
        // picture.
        Assert.True(upper.Distinct().Count() > 1000);
        Assert.Equal(upper, picture.Pixels[middle..(middle + half)]);
        foreach (SceneObject one in shown) one.Destroy();

        static SceneObject Show(Sprite sprite, int pixelsUp)
        {
            // Dividing by the scale turns screen pixels into units, so that the distance fits the
            // bands cut from the screenshot.
            var o = new SceneObject("Photograph") { Layer = Layer.UI, LocalPosition = new(0, pixelsUp / Screen.Scale, 0) };
            o.AddComponent<SpriteRenderer>().Sprite = sprite;
            return o;
        }
    }

    // Sprites that don't touch may be drawn in another order when their textures differ. The picture must not change by that.
    [WindowFact]
    public void Whatever_their_textures_sprites_cover_each_other_alike()
    {
        _game.Load("Test/Empty");
        SceneObject figure = Resources.Load<SceneObject>("Prefabs/Figures/RadicalKolvira")!;
        // Three photographs of one figure look the same but are taken separately, so exchanging
        // them changes the texture and not the image.
        Sprite[] twins = [.. Enumerable.Range(0, 3).Select(_ => Engine.Photograph.Take(figure, new(40, 40)))];
        // The fixed seed gives the same places and colours on each run.
        var random = new System.Random(1);
        SpriteRenderer[] crowd = [.. Enumerable.Range(0, 100).Select(i =>
        {
            var o = new SceneObject("Figure") { Layer = Layer.UI, LocalPosition = new(random.Next(-140, 140), random.Next(-250, 250), 0) };
            SpriteRenderer one = o.AddComponent<SpriteRenderer>();
            (one.SortingOrder, one.Color) = (i, new(random.NextSingle(), random.NextSingle(), random.NextSingle()));
            return one;
        })];
        // Both pictures show the same hundred objects, and only their sprites change. With 1
        // texture all take twins[0]; with 3 they take 0, 1, 2, 0 and so on, so neighbours in
        // sorting order differ in texture.
        Assert.Equal(Shown(textures: 1), Shown(textures: 3));

        SKColor[] Shown(int textures)
        {
            for (int i = 0; i < crowd.Length; i++) crowd[i].Sprite = twins[i % textures];
            _game.Step();
            using SKBitmap picture = _game.Window.Screenshot();
            return picture.Pixels;
        }
    }

    [WindowFact]
    public void A_map_that_rests_looks_as_if_it_were_drawn_anew_by_day_and_by_night()
    {
        _game.Load("City_MaravelNew");
        HearOpening();
        CameraPinchZoomer view = CityController.instance!.pinchZoomer;
        view.ZoomOut();
        foreach (int time in (int[])[0, 241])
        {
            // Time 0 has to bring the day and 241 the night, which the next wait reads from the
            // card.
            Communicator.instance!.SetCurrentTime(time);
            // A card comes first, when it has been drawn.
            _game.RunUntil(() => DayNightCard.instance!.isDayTime == (time == 0), 60);
            _game.Run(25);
            using SKBitmap kept = _game.Window.Screenshot();
            // No step runs between the two screenshots, so nothing in the scene moves on and a
            // difference comes from the drawing alone. The setting is turned on again for the
            // second time of day.
            view.thisCamera.KeepsWhatRests = false;
            using SKBitmap anew = _game.Window.Screenshot();
            view.thisCamera.KeepsWhatRests = true;
            int different = kept.Pixels.Zip(anew.Pixels).Count(static pair => pair.First != pair.Second);
            // Up to a twentieth of the pixels may differ: in a picture of 540 by 960 that would be
            // 25920 of 518400.
            Assert.InRange(different, 0, kept.Width * kept.Height / 20);
        }
    }

    [WindowFact]
    public void A_map_that_rested_leaves_the_memory_with_its_city()
    {
        WeakReference<CityController> city = LookAtMap();
        _game.Load("Test/Empty");
        Resources.ReleaseUnused();
        // Whoever builds its meshes in the background may hold it a moment longer.
        _game.RunUntil(() =>
        {
            // Collects on each check, because the city may become free only after some of them.
            GC.Collect();
            return !city.TryGetTarget(out _);
        });
    }

    // Apart, so that no reference stays behind in a local.
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference<CityController> LookAtMap()
    {
        _game.Load("City_MaravelNew");
        HearOpening();
        CityController.instance!.pinchZoomer.ZoomOut();
        _game.Run(4);
        // Only a weak reference goes back to the test, so the test itself doesn't keep the city
        // alive.
        return new(CityController.instance);
    }

    [WindowFact]
    public void The_first_mission_is_played_by_the_mouse_alone()
    {
        const int FirstMission = 44;
        _game.Load("City_MaravelNew");
        // Counted before anything is played, for the comparison at the end.
        int coins = Player.instance.currency, figures = Player.instance.characters.Count;
        HearOpening();
        Player.instance.AddMission(FirstMission);
        FollowHint();
        WalkUpTo("Popsley");
        _game.TapWhenThere("RightButton");
        ChooseTeam();
        _game.RunUntil(() => BattleController.instance is not null);
        _game.Run(3.95f);
        Photograph("intro");
        _game.RunUntil(() => Battle.battleStarted);
        Fight();
        CollectCoins();
        ChooseRewards();
        _game.WaitForCity();
        _game.RunUntil(() => CityView.IsTalkShown);
        _game.HearOut();
        _game.SeeRewardsThrough();

        // A second driver with the same settings starts the game again, so the checks below see
        // what was saved and not what the first run held in memory.
        using var nextStart = new GameDriver(_game.World.Settings);
        Assert.True(Player.instance.HasMissionCompleted(FirstMission));
        // The coins must have grown by any amount, the figures by exactly one.
        Assert.Equal((true, figures + 1), (Player.instance.currency > coins, Player.instance.characters.Count));
        Assert.Contains(Player.instance.activeParty, figure => figure is { level: 2, lastRewardLevel: 2 });
    }

    /// <summary>
    /// Starts the talk itself instead of waiting for the game to do so, then hears it to its end,
    /// so that the caller finds the city without a conversation.
    /// </summary>
    void HearOpening()
    {
        _game.WaitForCity();
        CityController.instance!.StartRoutine(CityController.instance.PlayPV2Dialogue("CONVO_POPSLEY_HELLO"));
        _game.RunUntil(() => CityView.IsTalkShown);
        _game.Run(5);
        Photograph("talk");
        _game.HearOut();
    }

    /// <summary>
    /// Opens the missions by calling the Communicator, then taps the hint, which zooms the map out,
    /// and the magnifying glass, which brings the street back.
    /// </summary>
    void FollowHint()
    {
        CameraPinchZoomer camera = CityController.instance!.pinchZoomer;
        _game.Run(3);
        Communicator.instance!.ActivateMissions();
        Communicator.instance.OnClickMissions();
        _game.RunUntil(() => _game.CanTap("Hint"));
        _game.Run(1);
        Photograph("missions");
        _game.Tap("Hint");
        _game.RunUntil(() => camera.isZoomedOut);
        _game.Run(1.5f);
        Photograph("map");
        _game.Tap("MagnifyingGlass_Button");
        _game.Run(2);
        Assert.False(camera.isZoomedOut);
        Photograph("street");
    }

    /// <summary>
    /// Takes a short walk first, then taps the person and waits for the talk to open.
    /// </summary>
    void WalkUpTo(string person)
    {
        CityCharacter hero = CityController.instance!.cityCharacter;
        _game.Tap(_game.PointOf(hero.Object.Position + new Vector3(0, 0, 0.7f)));
        // The start is awaited before the end: a hero who has not set off yet isn't moving either,
        // and the second wait would be over at once.
        _game.RunUntil(() => hero.IsMoving);
        _game.RunUntil(() => !hero.IsMoving);
        _game.Run(0.5f);
        _game.Tap(_game.PointOf(SceneObject.Find(person)!.Position + new Vector3(0, 0.25f, 0)));
        _game.RunUntil(() => CityView.IsTalkShown);
        _game.Run(1);
    }

    /// <summary>
    /// Puts slots 1, 2 and 3 on the left, centre and right places, by tapping the slot and then its
    /// arrow.
    /// </summary>
    void ChooseTeam()
    {
        _game.RunUntil(() => PreBattleController.Instance is { hasFinishedIntro: true });
        string[] places = ["LeftArrow", "CenterArrow", "RightArrow"];
        for (int i = 0; i < places.Length; i++)
        {
            _game.Tap($"PlayerBar/Slot{i + 1}");
            _game.Tap(places[i]);
        }
        _game.Run(0.5f);
        Photograph("pre-battle");
        _game.Tap("GoButton");
    }

    void Fight()
    {
        // The last visible button is wanted here. If none is visible, FindLast gives null and any
        // lit button will do.
        PressWhenLit(Battle.playerActionMeter.abilityButtons.FindLast(button => button.Object.ActiveInHierarchy));
        _game.Run(1);
        Photograph("ability");
        PressWhenLit();
        _game.Run(1.07f);
        Photograph("fight");
        // Each check presses one more button, so the fight goes on until the battle ends.
        _game.RunUntil(() =>
        {
            PressWhenLit();
            return Battle.battleEnded;
        }, 180);
    }

    /// <summary>The wanted button, or whichever lights up first.</summary>
    void PressWhenLit(AbilityButton? wanted = null)
    {
        ActionMeter meter = Battle.playerActionMeter;
        AbilityButton? lit = null;
        _game.RunUntil(() =>
        {
            // A button counts as lit only while the battle isn't waiting and the meter neither
            // rests nor casts.
            if (!Battle.waiting && !meter.isPaused && !meter.isCasting)
                lit = meter.abilityButtons.Find(button => button.isActivated && (button == wanted || wanted is null));
            // The end of the battle also stops the wait, since no button may light up after it.
            // Then lit stays null and nothing is tapped.
            return lit is not null || Battle.battleEnded;
        }, 30);
        if (lit is not null) _game.Tap($"{lit.Object.Path}/Touch");
    }

    void CollectCoins()
    {
        _game.RunUntil(() => Battle.victoryScreen.Object.ActiveInHierarchy);
        _game.Run(4);
        Photograph("victory");
        // One tap may not be enough, so it is repeated until the coin is no longer active.
        _game.RunUntil(() =>
        {
            _game.Tap(Vector2.Zero);
            return !Battle.victoryScreen.coin.IsActive;
        });
    }

    void ChooseRewards()
    {
        // Kept from the start, because the screen may be destroyed while rewards are being chosen.
        SceneObject screen = Battle.levelUpScreen.Object;
        _game.RunUntil(() => screen.ActiveInHierarchy);
        // Several rewards may come one after another. The loop ends when FindReward returns null,
        // which means that the screen has gone.
        while (FindReward() is { } reward)
        {
            _game.Run(0.3f);
            Photograph("level-up");
            _game.Tap(new Vector2(reward.Object.Position.X, reward.Object.Position.Y));
        }

        LevelUpScreenButton? FindReward()
        {
            LevelUpScreenButton? found = null;
            _game.RunUntil(() =>
            {
                // An enabled collider marks a button that can be tapped. Until there is one, the
                // search goes on as long as the screen exists and is active.
                found = SceneObject.FindComponents<LevelUpScreenButton>().Find(button => button.collider2D.IsActiveAndEnabled);
                return found is not null || !screen || !screen.ActiveInHierarchy;
            });
            return found;
        }
    }

    void Photograph(string name) => _game.Window.Photograph(name);
}
