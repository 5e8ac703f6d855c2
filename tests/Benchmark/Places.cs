/*
 * Lists the scenes that the benchmark visits, and scripts what a player does in them. All pairs a
 * scene with a Prepare step, which writes to the game's state before the scene is there, and a
 * Visit, which drives the running scene. A visit plays for a number of seconds with game.Play and
 * hands the frames to tell under a name. Where the frames of a Play are dropped, that time lets a
 * change settle, so that it doesn't count in the next measurement. The visits work through the
 * scenes' own controllers, so they must first wait until these are ready.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Story;
using Figwick.Ui;
using Figwick.Versus;

namespace Figwick.Benchmark;

/// <param name="longest">The milliseconds that no frame should take; 0 where a hitch may pass.</param>
delegate void TellFrames(string what, List<Frame> frames, int longest = 0);

/// <summary>A scene, and what a player does there.</summary>
/// <param name="Prepare">What the way there would have set.</param>
/// <param name="Visit">Tells the frames of all that is worth a line of its own.</param>
sealed record Place(string Name, string Scene, Action Prepare, Action<MeasuredGame, TellFrames> Visit);

static class Places
{
    /// <summary>
    /// The second is the time that LookAround sets before its walk by night; it sets 0 again
    /// afterwards.
    /// </summary>
    const int FirstMission = 44, SecondOfNightfall = 241;

    /// <summary>
    /// Looked up at each use, not kept. The city must be loaded by then: reading a member while
    /// there is no instance throws.
    /// </summary>
    static CityController City => CityController.instance!;

    /// <summary>
    /// Program compares these names with those on the command line, so a renamed place is asked for
    /// by its new name. The city affects the street alone.
    /// </summary>
    public static Place[] All(string city) =>
    [
        new("street", city, static () => { }, static (game, tell) =>
        {
            game.RunUntil(static () => City.initialized);
            // A talk may be running when the city opens; the walk and the map come after it, so
            // that they are measured without it.
            HearOut(game);
            LookAround(game, tell);
            OpenScreens(game, tell);
        }),
        new("battle", "Battle", static () => { }, Fight),
        new("shop", ShopController.SceneName, PrepareShop, Browse),
        new("tower", VorlanTowerController.SceneName, static () => { }, LookThroughTower),
        new("hub", MorvaskController.SceneName, PrepareHub, LookThroughHub),
    ];

    static void LookAround(MeasuredGame game, TellFrames tell)
    {
        tell("standing", game.Play(4));
        // The walk is begun before the frames are taken, so they show the hero on the way from the
        // first one on.
        WalkFar();
        tell("walking", game.Play(6));
        City.pinchZoomer.ZoomOut(70, playSFX: false);
        tell("map, opening", game.Play(0.5f));
        // The action runs again in the frames that follow, in contrast to those wrapped in Once,
        // so the target keeps moving by 0.01 a frame and the map never catches up and rests.
        tell("map, panning", game.Play(6, static () => City.pinchZoomer.targetPosition += new Vector3(0.01f, 0, 0)));
        tell("map, at rest", game.Play(4));
        City.pinchZoomer.ZoomIn(playSFX: false);
        game.Play(1);
        Communicator.instance!.SetCurrentTime(SecondOfNightfall);
        game.Play(6);
        WalkFar();
        tell("walking by night", game.Play(6));
        // Back from night, so that the screens opened next are measured by the same light as
        // before.
        Communicator.instance.SetCurrentTime(0);
    }

    /// <summary>
    /// Sends the hero to the node farthest away in a straight line among those within reach, to
    /// make the walk long. At least one node must be within reach.
    /// </summary>
    static void WalkFar()
    {
        CityCharacter hero = City.cityCharacter;
        hero.MoveToNode(City.allNodes.Where(node => hero.CanReachNode(node, allowInactiveNodes: false))
            .MaxBy(node => Vector3.Distance(node.Object.Position, hero.Object.Position))!);
    }

    static void OpenScreens(MeasuredGame game, TellFrames tell)
    {
        HearOut(game);
        // Opened within the first measured frame, so that the cost of opening is among the frames
        // told. An opening before Play would be lost.
        tell("list of missions", game.Play(2, Once(Communicator.instance!.OnClickMissions)));
        Communicator.instance.OnClickCloseMissions();
        game.Play(1);
        tell("talk", game.Play(2, Once(static () => City.StartRoutine(City.PlayConvo(Resources.Load<Conversation>("Data/PV2/CONVO_TUTORIAL_GAMESTART"))))));
        // Taps the talk of the line before to its end, so that the reward is measured without it.
        HearOut(game);
        tell("reward", game.Play(2, Once(static () => CityReward.instance!.ShowRewardForMission(FirstMission))));
    }

    /// <summary>Until the player has the city's buttons again.</summary>
    static void HearOut(MeasuredGame game) => game.RunUntil(() =>
    {
        // The condition acts as well as tests: it taps while a talk runs, then reads isTalking
        // again, as the tap may have ended it.
        if (City.isTalking) game.Tap(Vector2.Zero);
        return !City.isTalking && Communicator.instance!.IsActiveAndEnabled;
    }, atMost: 60);

    static void Fight(MeasuredGame game, TellFrames tell)
    {
        BattleController battle = BattleController.instance!;
        // Lets the game fight for the player, since nothing in this visit taps.
        battle.playerActionMeter.Object.AddComponent<PlayerAI>();
        tell("first seconds", game.Play(4), longest: 33);
        // The wait's frames are dropped, so that "fight" holds none from before the start of the
        // battle.
        game.RunUntil(() => battle.battleStarted, atMost: 30);
        tell("fight", game.Play(20));
        battle.pauseScreen.OnHomeClicked();
    }

    static void PrepareShop()
    {
        // Pairs each shop with its additional inventories and then its default one, sorts the
        // pairs by their number of figures and takes the last, the largest. The sort is stable, so
        // with 12, 30 and 30 figures the third pair wins. Without a shop Last throws.
        var fullest = (
            from shop in GameManager.instance.shopDatabase.shops
            from stock in shop.additionalInventories.Select(static more => more.inventoryFile).Append(shop.defaultInventory)
            orderby stock.racks.SelectMany(static rack => rack.hangers).Sum(static hanger => hanger.figures.Count)
            select (shop, stock)).Last();
        ShopController.Prepare(fullest.shop, fullest.stock);
    }

    static void Browse(MeasuredGame game, TellFrames tell)
    {
        ShopController shop = ShopController.instance!;
        game.Play(1);
        tell($"{shop.allToyBoxes.Count} boxes, at rest", game.Play(4));
        var frames = new List<Frame>();
        int last = shop.totalRacks - 1;
        for (int step = 1; step <= 2 * last; step++)
        {
            // Goes up to the last rack and back to the first: with last = 3 the steps 1 to 6 give
            // racks 1, 2, 3, 2, 1, 0.
            shop.MoveCartToRack(last - Math.Abs(last - step));
            shop.ShakeRacks();
            while (!shop.finishedMove) frames.AddRange(game.Play(0.1f));
        }
        tell("racks going by", frames);
        // The way above has ended at rack 0, so a box of that rack is in front now. One at this
        // place must exist.
        ShopToyBox front = shop.allToyBoxes.FindLast(static box => box is { hangerRack: 0, hangerNumber: 2 })!;
        // The position is read when the first frame runs, not when the action is made. The tap
        // goes half a unit below the object's origin.
        tell("box held close", game.Play(4, Once(() => game.Tap(game.PointOf(front.Object.Position - Vector3.UnitY / 2)))));
    }

    static void LookThroughTower(MeasuredGame game, TellFrames tell)
    {
        VorlanTowerController tower = VorlanTowerController.instance!;
        tell("first second", game.Play(1));
        tell("toybox, opening", game.Play(1, Open(VorlanTowerController.CHARACTER_SELECT)), longest: 20);
        // Switching the tab gets a second of its own, so that it doesn't weigh on the frames at
        // rest.
        tower.characterSelect.filterButtons.Index = (int)CharacterSelect.Tab.New;
        game.Play(1);
        tell($"toybox of {Player.instance.characters.Count}, at rest", game.Play(2));
        PageController grid = tower.characterSelect.pageController;
        var frames = new List<Frame>();
        // Turns one page at a time, with a quarter of a second for each, and gathers all turns
        // into one list, so that they are told as one line.
        while (grid.pageIndex < grid.maxPageIndex)
        {
            grid.pageIndex++;
            frames.AddRange(game.Play(0.25f));
        }
        tell("toybox, sliding", frames);
        tell("trophies, opening", game.Play(1, Open(VorlanTowerController.AWARDS_VIEW)), longest: 20);
        // Jumps from the page shown to the last in one go, where the toybox went page by page.
        tower.awardsView.SetPageIndex(tower.awardsView.maxPageIndex);
        tell("trophies, sliding", game.Play(0.25f));

        // Makes a new Once at each call, so both pages can be opened, each in the first frame of
        // its own Play.
        Action Open(string page) => Once(() => tower.ShowPage(page));
    }

    static void PrepareHub()
    {
        Player.instance.SetTrigger(MorvaskController.EnteredTrigger);
        Player.instance.pvpData.PlayerName = Player.instance.name;
    }

    static void LookThroughHub(MeasuredGame game, TellFrames tell)
    {
        MorvaskController hub = MorvaskController.instance!;
        // The hub has no page at first. Once it has chosen one, Base is asked for, so that the
        // measurement starts from the same page whichever came up.
        game.RunUntil(() => hub.curPage != MorvaskController.PageName.None, atMost: 30);
        hub.ShowPage(MorvaskController.PageName.Base);
        game.Play(1);
        tell("at rest", game.Play(4));
        tell("portraits, opening", game.Play(1, Once(() => hub.ShowPage(MorvaskController.PageName.PortraitSelector))), longest: 20);
        tell("portraits, at rest", game.Play(2));
    }

    /// <summary>Does it in the first frame only.</summary>
    static Action Once(Action open) => () =>
    {
        open();
        // The captured parameter is replaced after the first call, so later frames call an empty
        // action. Each call of Once has its own, and one opening doesn't use up another.
        open = static () => { };
    };
}
