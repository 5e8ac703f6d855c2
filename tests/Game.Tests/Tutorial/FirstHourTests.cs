/*
 * Plays the first lessons of the game through a GameDriver and checks that different kinds of
 * behaviour still get the player through. Begin marks the intro as played, sets the hero and loads
 * the city. PlayThrough then repeats whatever the game shows until the save holds
 * GAME_PLAYED_COMM_TUTORIAL, and its callbacks let a test interfere at a new prompt or after each
 * deed. Other tests loop on DoWhatIsShown up to a certain step or saved flag and look at the game
 * there. Restart replaces the driver in _game but keeps the folder, so objects of the old city
 * must be fetched again afterwards.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.Economy;
using Figwick.Save;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Ui;
using Step = Figwick.Tutorial.CoreGameTutorial.Step;

namespace Figwick.Game.Tests.Tutorial;

/// <summary>A new player, from the end of the intro to the first side mission.</summary>
public sealed class FirstHourTests : IDisposable
{
    const string CityScene = "City_MaravelNew";

    /// <summary>
    /// xUnit builds a new instance for each test case, so each case has its own folder. Start hands
    /// the same one to each driver, which is how a restarted game finds the earlier progress.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("figwick").FullName;
    GameDriver _game;

    public FirstHourTests() => Start();

    public void Dispose()
    {
        // The game is closed before its data folder is deleted.
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    static Player Player => Player.instance;
    /// <summary>
    /// Read afresh on each use, so it gives the new city after a restart. Where the city may still
    /// be loading, the tests ask CityController.instance with a null check instead.
    /// </summary>
    static CityController City => CityController.instance!;
    /// <summary>
    /// Reading this is itself a check: it fails when no icon is visible, and also when there are
    /// two.
    /// </summary>
    static LandmarkIcon OnlyIcon =>
        Assert.Single(City.landmarkIcons, static icon => icon is { isHidden: false, Object.ActiveInHierarchy: true });

    [Theory]
    [InlineData(CityCharacterType.Dovrel, Language.EN, 540)]
    [InlineData(CityCharacterType.Pelmot, Language.RU, 720)]
    [InlineData(CityCharacterType.Vessin, Language.JA, 540)]
    [InlineData(CityCharacterType.Kolvira, Language.RU, 400)]
    [InlineData(CityCharacterType.Tarnex, Language.TR, 720)]
    public void Whoever_does_only_what_is_shown_gets_through(CityCharacterType hero, Language language, int width)
    {
        // The constructor has already started a game of the default width, which must be closed
        // before another one takes over the folder.
        _game.Dispose();
        Start(width);
        Texts.Language = language;
        Begin(hero);
        PlayThrough();
    }

    [Fact]
    public void Whoever_quits_wherever_a_lesson_waits_can_play_on()
    {
        Begin(CityCharacterType.Tarnex);
        PlayThrough(atEachWait: Restart);
    }

    [Fact]
    public void Whoever_first_tries_everything_else_gets_through_too()
    {
        Begin(CityCharacterType.Vessin);
        PlayThrough(atEachWait: Meddle);
        _game.RunUntil(() => City.IsStreetFree());
        _game.Run(6);
        // Taken once the street is free and things have had six seconds to settle. The same wait
        // follows the restart, so the freshly loaded city serves as the yardstick for what the
        // lessons have given back.
        string[] before = Freedoms();
        Restart();
        _game.RunUntil(() => CityController.instance?.IsStreetFree() == true, 30);
        _game.Run(6);
        Assert.Equal(Freedoms(), before);
    }

    [Fact]
    public void Whoever_plays_on_after_the_maps_lesson_sets_no_flag_that_stays_out_of_sight()
    {
        Begin(CityCharacterType.Vessin);
        while (SaveUtility.GetInt("GAME_PLAYED_FIRSTMAP_TUTORIAL") == 0) _game.DoWhatIsShown();
        Restart();
        _game.Run(6);
        City.pinchZoomer.ZoomOut();
        _game.Run(2);
        _game.Tap(new Vector2(30, 60));
        _game.Run(1);
        // The first value proves that the tap fell on an open map, without which the second would
        // say nothing.
        Assert.Equal((true, false), (CityView.IsMapShown, City.wayPointIcon!.isSelectedLandmarkWayPoint));
    }

    [Fact]
    public void Whoever_buys_whatever_a_lesson_leaves_for_sale_gets_through_too()
    {
        Begin(CityCharacterType.Dovrel);
        PlayThrough(atEachWait: Squander);
    }

    [Fact]
    public void Whoever_strolls_off_finds_the_way_back()
    {
        Begin(CityCharacterType.Tarnex);
        PlayThrough(atEachWait: () =>
        {
            // The city is looked for before each tap, so the stroll ends early if a walk has led
            // out of it.
            for (int i = 0; i < 3 && CityController.instance; i++)
            {
                _game.Tap(new Vector2(-120, -25));
                _game.Run(3);
            }
        });
    }

    [Theory]
    [InlineData(CityCharacterType.Dovrel, "pelmot")]
    [InlineData(CityCharacterType.Pelmot, "dovrel")]
    public void Whoever_runs_off_before_the_first_battle_is_led_back_by_the_friends_icon(CityCharacterType hero, string friend)
    {
        Begin(hero);
        while (CoreGameTutorial.instance?.currentStep != Step.CityBattleNPC) _game.DoWhatIsShown();
        // The four run one after another in the same game, beginning with no interference at all.
        // Each one starts from what the one before has left.
        foreach (Action meanwhile in (Action[])[static () => { }, LookAtMap, Restart, LoseBattle])
        {
            meanwhile();
            // After a restart or a lost battle there may be no city for a while, hence the null
            // check and the longer limit.
            _game.RunUntil(() => CityController.instance?.IsStreetFree() == true, 30);
            // Puts the hero in the same spot each time, wherever the interference has ended.
            City.cityCharacter.SetPosition(SceneObject.Find("ParkGateSouth")!.GetComponent<PathNode>()!);
            _game.Run(2);
            Assert.Equal(friend, OnlyIcon.landmark!.GetComponentAbove<CityEntityNPC>()?.npcGuid);
        }
    }

    [Fact]
    public void A_talk_brings_no_device_that_a_lesson_has_put_away()
    {
        Begin(CityCharacterType.Vessin);
        // The flags stand in the order of play, because the game is only played forward between
        // them. The device is expected only after the last one.
        foreach ((string lesson, bool hasDevice) in
            new[] { ("FirstSwipe_Complete", false), ("ShopTutorialPart8_Complete", false), ("GAME_PLAYED_FIRSTMAP_TUTORIAL", true) })
        {
            while (SaveUtility.GetInt(lesson) == 0) _game.DoWhatIsShown();
            Restart();
            // The first one comes before the next lesson.
            for (int i = 0; i < 3; i++)
            {
                _game.RunUntil(static () => CityController.instance?.GetActiveNPCEntity("zizzet") is not null);
                City.StartRoutine(City.ShowNPCDialogueSystem(City.GetActiveNPCEntity("zizzet")!));
                _game.HearOut();
                _game.Run(1);
                Assert.Equal(hasDevice, Communicator.instance!.isShown);
            }
        }
    }

    [Fact]
    public void Whoever_turns_away_after_each_click_and_comes_back_by_the_title_gets_through()
    {
        Begin(CityCharacterType.Tarnex);
        // Steps at which the title has been visited. Each leads there once; later pauses at the
        // same step end with Play, so that the lesson can proceed.
        HashSet<Step> known = [];
        PlayThrough(afterEachDeed: () =>
        {
            _game.Minimize(0.3f);
            if (!PauseManager.instance!.isPaused) return;
            // The step is added only in the city, because && stops before Add elsewhere. A pause
            // in a shop or a battle therefore doesn't use up the visit to the title.
            bool goesToTitle = CityController.instance && known.Add(CoreGameTutorial.instance!.currentStep);
            _game.TapWhenThere(goesToTitle ? "ToTitle" : "Play");
            if (!goesToTitle) return;
            _game.Run(3);
            Assert.Equal((true, false), (CityView.IsTitleShown, CoreGameTutorial.instance!.isActive));
            _game.LeaveTitle();
        });
        // Makes sure that the way by the title was really taken at the second shop's lesson, and
        // not just skipped because nothing was paused.
        Assert.Contains(Step.ShopTutorial2Start, known);
    }

    [Fact]
    public void Whoever_comes_to_the_second_shop_without_a_coin_gets_through_too()
    {
        Begin(CityCharacterType.Pelmot);
        PlayThrough(atEachWait: static () =>
        {
            // Takes all the coins held, but only in the city, so the player arrives at the shop
            // with none.
            if (CityController.instance) Player.RemoveCurrency(Player.currency);
        });
    }

    [Fact]
    public void Whoever_has_paid_in_the_second_shop_may_go_on_shopping()
    {
        Begin(CityCharacterType.Tarnex);
        while (CoreGameTutorial.instance?.currentStep != Step.ShopTutorial2Finished) _game.DoWhatIsShown();
        // The condition does the work too: each round waits half a second and gets one screen
        // further, through rewards, Onward or a tap beside the buttons, until Continue can be
        // tapped.
        _game.RunUntil(() =>
        {
            _game.Run(0.5f);
            if (MissionRewards.areShown) _game.SeeRewardsThrough();
            else if (_game.CanTap("Onward")) _game.Tap("Onward");
            else _game.Tap(new Vector2(0, 200));
            return _game.CanTap("Continue");
        }, 60);
        _game.Tap("Continue");
        _game.Run(1);
        _game.Tap("Retry");
        _game.RunUntil(() => !LoadingScreenCover.isActive, 30);
        _game.Run(2);
        _game.Flick(new(0, 60), new(-60, 0));
        _game.Run(2);
        // The flick must have changed the rack, and no lesson may be pointing at anything.
        Assert.Equal((1, null), (ShopController.instance!.CurrentRack, _game.ShownPlace));
    }

    [Fact]
    public void A_double_click_on_the_free_figure_leaves_its_box_to_be_opened()
    {
        Begin(CityCharacterType.Dovrel);
        while (CoreGameTutorial.instance?.currentStep != Step.ShopTutorialPart6) _game.DoWhatIsShown();
        _game.Run(2);
        string hero = CoreGameTutorial.instance.shopCharacterNameTarget;
        // The point is worked out once, so the second tap hits the same spot whatever the first
        // has set in motion.
        Vector2 place = _game.PointOnBox(ShopController.instance!.allToyBoxes.Find(box => box.charDef?.characterName == hero)!);
        _game.Tap(place);
        _game.Run(0.35f);
        _game.Tap(place);
        _game.Run(1);
        // The reveal must still be waiting, which shows that the second tap wasn't taken for the
        // one that opens the box.
        Assert.True(ShopUI.instance!.figureReveal.waitToOpenBox);
    }

    [Fact]
    public void Everybody_has_one_line_for_the_hero_and_nobody_fights()
    {
        Begin(CityCharacterType.Dovrel);
        _game.WaitForCity();
        _game.HearOut();
        AssertNobodyFights();
    }

    [Fact]
    public void Nobody_fights_when_night_falls_on_the_way_to_the_second_shop()
    {
        Begin(CityCharacterType.Vessin);
        while (SaveUtility.GetInt("GAME_PLAYED_FIRSTMAP_TUTORIAL") == 0) _game.DoWhatIsShown();
        Restart();
        _game.RunUntil(() => CityController.instance?.IsStreetFree() == true, 30);
        Communicator.instance!.SetCurrentTime(240);
        // Waits for the game itself to call it night, then gives the street time to change its
        // people.
        _game.RunUntil(() => !Communicator.IsDay);
        _game.Run(6);
        AssertNobodyFights();
    }

    [Fact]
    public void Only_the_shop_that_a_lesson_leads_to_is_open()
    {
        Begin(CityCharacterType.Dovrel);
        // The steps must stand in the order of play, or the loop below would wait for one that has
        // passed. Array.Empty gives the array its element type, which the bracketed lists alone
        // can't do.
        foreach ((Step step, string[] open) in new[]
            { (Step.FirstSwipe, ["ToyShopEntrance"]), (Step.CityBattleNPC, Array.Empty<string>()), (Step.ShopTutorial2Start, ["PetShopEntrance"]) })
        {
            while (CoreGameTutorial.instance?.currentStep != step) _game.DoWhatIsShown();
            IEnumerable<CityEntityBuilding> doors = SceneObject.FindComponents<CityEntityBuilding>(inactiveToo: false);
            // Compares whole sequences, so a further open door fails as well as a missing one.
            Assert.Equal(open, doors.Where(static door => door.cityBuilding.isOpen).Select(static door => door.Object.Name));
        }
    }

    [Fact]
    public void A_first_walk_counts_though_it_ends_while_the_hand_still_shows_how()
    {
        Begin(CityCharacterType.Tarnex);
        _game.WaitForCity();
        _game.HearOut();
        _game.Tap(new Vector2(70, -25));
        // Waiting for the start first is needed: the hero stands still right after the tap, and
        // the next wait would end at once.
        _game.RunUntil(() => City.cityCharacter.IsMoving);
        _game.RunUntil(() => !City.cityCharacter.IsMoving);
        // The walk is over but the lesson hasn't moved on yet, which is the case in question. Two
        // seconds later it must have counted the walk.
        Assert.Equal(Step.FirstSwipe, CoreGameTutorial.instance!.currentStep);
        _game.Run(2);
        Assert.Equal(Step.FindFirstShop, CoreGameTutorial.instance.currentStep);
    }

    /// <summary>The lesson about the list says that side missions wait for years, which isn't true of the daily mission.</summary>
    [Fact]
    public void The_days_mission_is_no_example_of_a_side_mission()
    {
        CoreGameTutorial.PassFirstHour();
        // Reopens just this one lesson after all have been passed, and does so before the city
        // loads.
        SaveUtility.SetInt("GAME_PLAYED_COMM_TUTORIAL", 0);
        Begin(CityCharacterType.Dovrel);
        _game.RunUntil(() => CityController.instance?.IsStreetFree() == true, 30);
        Player.AddMission(Player.currentDailyMission!.uid, isDaily: true);
        _game.Run(3);
        Assert.False(CoreGameTutorial.instance!.isTeachingCommunicator);
    }

    /// <summary>The map's button isn't there yet.</summary>
    void LookAtMap()
    {
        _game.RollWheel(-3);
        _game.Run(1);
        Assert.True(CityView.IsMapShown);
        _game.PressKey(Key.Escape);
        _game.Run(1);
        // Escape must close the map without opening the pause as well.
        Assert.Equal((false, false), (CityView.IsMapShown, PauseManager.instance!.isPaused));
    }

    /// <summary>Against the friend, to whom the icon leads.</summary>
    void LoseBattle()
    {
        // Kept in a variable, because OnlyIcon would fail as soon as this icon hides, and that is
        // what the loop waits for.
        LandmarkIcon icon = OnlyIcon;
        _game.RunUntil(() =>
        {
            _game.HearOut();
            // Taps only while the hero stands, so that a walk under way isn't begun anew every
            // half second.
            if (!City.cityCharacter.IsMoving) _game.Tap(icon.holder.LocalPosition.AsVector2());
            _game.Run(0.5f);
            return icon.isHidden;
        }, 60);
        while (BattleController.instance is not { battleStarted: true }) _game.DoWhatIsShown();
        BattleController battle = BattleController.instance;
        battle.playerCharacter.character!.DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));
        // The damage alone doesn't settle the battle here; this call makes it notice the death.
        battle.CheckCharacterDeath();
        _game.TapWhenThere("Home");
    }

    void AssertNobodyFights()
    {
        // Without this an empty street would pass.
        Assert.NotEmpty(City.activeNPCEntities);
        // Goes through a copy, as the talks may change the city's own list.
        foreach (CityEntityNPC person in City.activeNPCEntities.ToArray())
        {
            City.StartRoutine(City.ShowNPCDialogueSystem(person));
            _game.RunUntil(() => DialogueTree.instance is { activeBubbles: [{ IsActiveAndEnabled: true }] }, 5);
            Assert.False(_game.CanTap("LeftButton") || _game.CanTap("RightButton"), $"{person.npcGuid} offers more than a greeting");
            _game.HearOut();
            // After one line has been heard the player must be free again; a second line would
            // still hold him.
            Assert.True(City.CanPlayerInteract(), $"{person.npcGuid} says more than a greeting");
        }
    }

    /// <summary>What a lesson may take from the player, and must give back.</summary>
    string[] Freedoms()
    {
        CameraPinchZoomer map = City.pinchZoomer;
        // Each entry carries its name and value, so a failed comparison tells which freedom
        // differs. The paths of what can be clicked in the city's display are sorted, so their
        // order of discovery doesn't matter.
        return
        [
            $"time {Time.Scale} {!Communicator.instance!.pauseTime}", $"pause {PauseManager.instance!.isEnabled}",
            $"walk {City.cityCharacter.AllowInput}", $"map {map.allowPan} {map.allowPinchZoom} {map.allowDoubleClickZoomIn}",
            .. _game.FindAll().Select(one => one.Target.Path).Where(static path => path.StartsWith("CityRig/CityHud")).Order(),
        ];
    }

    /// <summary>
    /// Doesn't close the driver that it replaces; callers dispose of that one first.
    /// </summary>
    void Start(int width = 540) =>
        _game = new(new WorldSettings { Game = [typeof(Player).Assembly], DataFolder = _folder, Width = width }, isNewPlayer: true);

    void Restart()
    {
        // The game is told to quit before the driver is disposed of, as when a player closes it.
        _game.World.Quit();
        _game.Dispose();
        Start();
        _game.Load(CityScene);
    }

    /// <summary>Clicks whatever can be clicked but isn't shown, drags, and turns away.</summary>
    void Meddle()
    {
        // While the map is shown, these three must be locked already, since the clicks and drags
        // below would otherwise upset its lesson.
        Assert.False(CityView.IsMapShown && _game.CanTap("Missions"), "The list's \"Show me\" takes the map from its lesson");
        Assert.False(CityView.IsMapShown && City.pinchZoomer.allowPan, "A drag takes the map from its lesson");
        Assert.False(CityView.IsMapShown && !City.preventManualWayPoint, "A click on the map sets a mark in the midst of its lesson");
        // Whether a point is shown is asked right before its tap, because earlier taps may have
        // changed what the lesson points at.
        foreach ((SceneObject _, Vector2 point) in _game.FindAll())
            if (!_game.IsShown(point)) _game.Tap(point);
        _game.Drag(new Vector2(-100, 0), new Vector2(100, 50));
        _game.Drag(new Vector2(0, 150), new Vector2(0, -150));
        _game.PressKey(Key.Escape);
        _game.Minimize(1);
        ReturnToLesson();
    }

    void ReturnToLesson()
    {
        // The meddling may have set off a change of scene, so the state is judged only after
        // loading has ended.
        _game.RunUntil(() => !LoadingScreenCover.isActive, 30);
        // Whoever has moved the sign to the glint finds it back in its place after that.
        bool mayHaveMovedSign = CoreGameTutorial.instance is { currentStep: Step.None or Step.CityTutorialAfterMap };
        // Restarts where no lesson is at hand to go on with, ends a pause with Play, and otherwise
        // leaves the game as it is.
        if (!CoreGameTutorial.instance || CityView.IsTitleShown || mayHaveMovedSign) Restart();
        else if (PauseManager.instance!.isPaused) _game.TapWhenThere("Play");
    }

    /// <summary>In the first shop nothing but the hero's own figure can be taken, and that is free.</summary>
    void Squander()
    {
        int coins = Player.currency;
        _game.DoAllButWhatIsShown();
        // The range relies on the order in which Step declares its values. Both ends belong to it.
        if (CoreGameTutorial.instance is { shopScene: true, currentStep: >= Step.ShopTutorialPart1 and <= Step.ShopTutorialPart8 })
            Assert.Equal((coins, 0), (Player.currency, Player.characters.Count));
        ReturnToLesson();
    }

    void Begin(CityCharacterType hero)
    {
        Player.SetTrigger("PLAYER_PLAYED_INTRO_SEQUENCE");
        // The skin is named after the hero in capitals. The invariant form keeps Kolvira as
        // KOLVIRA even under Turkish rules, which would put a dot on the I.
        GameSkinManager.instance!.ChangeGameSkin(hero.ToString().ToUpperInvariant());
        _game.Load(CityScene);
    }

    /// <summary>Up to the first side mission. Fails when the game waits for something that it doesn't show.</summary>
    void PlayThrough(Action? atEachWait = null, Action? afterEachDeed = null)
    {
        HashSet<string> known = [];
        // Limits each stretch to 400 seconds of the game's real time. It is renewed after an
        // interference but not after an ordinary deed, so going round in circles fails.
        double end = _game.World.Clock.RealNow + 400;
        while (SaveUtility.GetInt("GAME_PLAYED_COMM_TUTORIAL") == 0)
        {
            Assert.True(_game.World.Clock.RealNow < end,
                $"Stuck at {CoreGameTutorial.instance?.currentStep} in {Scenes.ActiveName}, with {string.Join(", ", _game.FindAll().Select(one => one.Target.Name))}");
            // Add is reached only for a prompt with a callback to run, and is true only the first
            // time. A prompt that returns after a restart is therefore obeyed, and the loop can
            // end.
            if (atEachWait is null || Lessons.Prompt is not { } prompt || !known.Add(prompt)) _game.DoWhatIsShown();
            else
            {
                atEachWait();
                end = _game.World.Clock.RealNow + 400;
            }
            afterEachDeed?.Invoke();
        }
        Assert.Equal(2, Player.characters.Count);
        // The hero's own figure must come first in the list, before the one from the second shop.
        Assert.Equal(CityCharacter.HeroFigures[CityCharacter.characterType], Player.characters[0].characterDefinition.uid);
    }
}
