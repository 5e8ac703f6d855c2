/*
 * Checks what the Escape key does on many screens, in the city, tower, shop, battle and others.
 * Each entry of the table is a chain of steps that opens things one over the other and ends in
 * Showing, which hands back one check per layer, topmost first. The main test presses the key once
 * per layer and compares all the checks after every press. Further tests cover pausing with
 * nothing on top, two presses in quick succession, and the choice between several listening
 * buttons. The chain methods return the test itself and let game time pass after each step.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.City;
using Figwick.Game.Tests.Economy;
using Figwick.Modes;
using Figwick.Save;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Ui;

/// <summary>
/// The table is static but holds only functions, so nothing is opened until a test passes itself
/// in. A chain runs in full before its checks are handed over, and the checks look things up anew
/// on each call. To add a screen, add an entry and list its layers from the top down, or the
/// expected order won't match.
/// </summary>
public sealed class BackKeyTests : CityTest
{
    /// <summary>Each opens things one over the other, and tells for each, from the top down, whether it is still there.</summary>
    static readonly Dictionary<string, Func<BackKeyTests, Func<bool>[]>> _screens = new()
    {
        ["chart in a city's pause"] = t => t.InCity().Tap("PauseButton", "PauseScreen/ClassChart").Showing(Has<ClassChart>, IsPaused),
        ["mission log in the developers' panel"] = t => t.InCity().Tap("PauseButton")
            .Do(() => GameUI.instance!.pauseScreen.OpenDebugButtons()).Tap("debugUploadMissionLog")
            .Showing(Has<MissionLog>, Has<CurrentTutorialText>, IsPaused),
        ["missions"] = t => t.InCity().Do(() => Device.OnClickMissions()).Showing(() => Device.PopUpActive),
        ["missions over the map"] = t => t.InCity().Tap("MagnifyingGlass_Button").Do(() => Device.OnClickMissions())
            .Showing(() => Device.PopUpActive, () => CityView.IsMapShown),
        ["mail"] = t => t.InCity().Do(() => Player.AddMail(Communications.mail[0].uid)).Do(() => Device.OnClickMail())
            .Showing(() => Device.MailScrollerActive()),
        ["pause over the hotel's question"] = t => t.InCity().Do(() => Put<CityHotel>("Errands/HotelDoor", "Hotel", new(0, 0, 0.45f)))
            .Tap("Hotel").Do(t.Minimize).Showing(IsPaused, () => Has<HotelCityDialogBox>()),
        ["notice over the pause"] = t => t.InCity().Tap("PauseButton").Do(() => SaveNotice.Show("SAVE_FAILED")).Showing(IsAsked, IsPaused),
        ["prizes over the daily mission"] = t => t.InCity("City_MaravelNew")
            .Do(() => SceneObject.FindComponent<DailyMissionBoard>()!.ShowDailyMissionPopup()).Tap("Prizes")
            .Showing(() => DailyMissionProgressMenu.instance is { isOpen: true }, () => DailyMissionGUI.isOpen),
        ["talk"] = t => t.AtBarker().Showing(() => City.isTalking),
        ["flash sale's offer"] = t => t.AtBarker().Tap("RightButton").Await("Pay").Showing(() => t.Game.CanTap("Pay")),
        ["team choice"] = t => t.BeforeBattle().Showing(IsIn("PreBattle")),
        ["accessory on the shelf"] = t => t.BeforeBattle().Await("Handle")
            .Tap("Handle").Do(() => t.Game.Press("Accessory1/Touch")).Do(t.Game.Release)
            .Showing(() => Shelf is { accessoryInfoBox.Object.IsActive: true }, () => Shelf is { isOpen: true }, IsIn("PreBattle")),
        ["trophies"] = t => t.InTower("Awards").Showing(IsBehindADoor, IsIn(VorlanTowerController.SceneName)),
        ["party's bar"] = t => t.InCity().Tap("Lid").Showing(() => GameUI.instance!.mySquad.isOpen),
        ["explained ability"] = t => t.InBattle(BattleType.Normal).Do(t.AskForAbility)
            .Showing(() => BattleController.instance!.isViewingAbilityDescriptions),
        ["wheel of figures"] = t => t.InBattle(BattleType.Normal).Tap("PlayerPortraits")
            .Showing(() => BattleController.instance!.playerPortraits.IsSelectMode),
        ["chart in a battle's pause"] = t => t.InBattle(BattleType.Normal).Tap("Pause", "PauseScreen/ClassChart")
            .Showing(Has<ClassChart>, IsPaused),
        ["tournament's warning in the pause"] = t => t.InBattle(BattleType.Tournament).Tap("Pause", "PauseScreen/Home")
            .Showing(IsAsked, IsPaused),
        ["settings"] = t => t.InCity("City_MaravelNew").Tap("PauseButton", "ToTitle").Await("Settings").Tap("Settings")
            .Showing(() => t.Game.CanTap("TitleBack")),
        ["challenges"] = t => t.In("Challenge").Do(t.HearHostOut).Showing(IsIn("Challenge")),
        ["ladder"] = t => t.Do(() => TournamentController.initDefinition = Resources.Load<TournamentDefinition>("Data/Tournaments/PetShopCup"))
            .In("Tournament").Do(t.HearHostOut).Tap("Exit").Showing(IsAsked),
        ["shop"] = t => t.Do(() => t.Game.OpenShop()).Showing(IsIn(ShopController.SceneName)),
        ["box in the hand"] = t => t.HoldingBox().Showing(() => t.Game.CanTap("IntoCart"), IsIn(ShopController.SceneName)),
        ["receipt"] = t => t.HoldingBox().Tap("IntoCart", "Checkout").Do(t.SeeRevealThrough)
            .Showing(() => t.Game.CanTap("Continue"), IsIn(ShopController.SceneName)),
        ["achievements"] = t => t.In(VorlanTowerController.SceneName).Do(() => Tower.HandleAchievementsClicked())
            .Showing(() => t.Game.CanTap("Close"), IsIn(VorlanTowerController.SceneName)),
        ["library"] = t => t.InTower("Library").Showing(Has<TheLibrary>, IsIn(VorlanTowerController.SceneName)),
        ["accessories"] = t => t.InTower("Accessories").Showing(IsBehindADoor, IsIn(VorlanTowerController.SceneName)),
        ["colours of a figure"] = t => t.BehindFigure("Repaint").Showing([Has<CharacterViewRepaintWindow>, .. FigurePages]),
        ["pawning a figure"] = t => t.BehindFigure("Pawn").Showing([IsAsked, .. FigurePages]),
        ["order of abilities"] = t => t.BehindFigure("Customize").Showing([() => t.Game.CanTap("CloseOrder"), .. FigurePages]),
        ["chips"] = t => t.BehindFigure("ModChip").Showing([Has<ModChipScreen>, .. FigurePages]),
        ["feeding"] = t => t.BehindFigure("Enhance").Showing([Has<CombineScreen>, .. FigurePages]),
        ["a prize that is held up"] = t => t.InCity().Do(() => CityReward.instance!.ShowModChipReward(4)).Showing(() => MissionRewards.areShown),
        ["a figure out of its box"] = t => t.InCity().Do(() => CityReward.instance!.ShowFigureReward([new(51) { blindBox = true }]))
            .Do(() => t.Game.Tap(new Vector2(0, 200))).Await("Onward").Showing(() => t.Game.CanTap("Onward"), () => MissionRewards.areShown),
        ["painter's prize"] = t => t.In(RepaintController.SceneName).Do(() => CityRewardReveal.Show(PlayerReward.OfRepaint(1, 11)))
            .Showing(() => MissionRewards.areShown, IsIn(RepaintController.SceneName)),
        ["painter's stand"] = t => t.In(RepaintController.SceneName).Tap("Repaint")
            .Showing(() => t.Game.CanTap("Back"), IsIn(RepaintController.SceneName)),
        ["painter's surprise"] = t => t.In(RepaintController.SceneName).Tap("Surprise").Showing(IsAsked, IsIn(RepaintController.SceneName)),
    };

    /// <summary>
    /// Runs before each test case, since xUnit makes a new instance for each. The Collector data is
    /// assigned before Load is called; with the two swapped, Load would run without it.
    /// </summary>
    public BackKeyTests()
    {
        Player.standIn = Resources.Load<PlayerTestData>("Data/Test/Collector");
        Player.Load();
        CityController.previousCityScene = "Test/Empty";
    }

    /// <summary>
    /// Only the names go to the theory, and the test looks the chain up by name. A new entry in the
    /// table therefore becomes a test case by itself.
    /// </summary>
    public static TheoryData<string> Screens => [.. _screens.Keys];

    static VorlanTowerController Tower => VorlanTowerController.instance!;
    static AccessorySelectorBar? Shelf => PreBattleController.Instance?.accessorySelectorBar;

    /// <summary>
    /// These are the two layers under anything opened from a figure's page: the figure being
    /// viewed, then the tower room it is viewed in. Entries append them after their own topmost
    /// check.
    /// </summary>
    static Func<bool>[] FigurePages => [() => Tower.characterView.character is not null, IsBehindADoor];

    [Theory]
    [MemberData(nameof(Screens))]
    public void Each_press_closes_the_topmost_thing_and_nothing_else(string screen)
    {
        Func<bool>[] layers = _screens[screen](this);
        // Round zero presses nothing and proves that every layer is really open. With three layers
        // the expected values go from true, true, true to false, true, true, then false, false,
        // true, and at last all false. A press that closes two layers, or the wrong one, fails in
        // its own round.
        for (int closed = 0; closed <= layers.Length; closed++)
        {
            if (closed > 0) Game.PressKey(Key.Escape);
            Game.Run(2);
            Assert.Equal(layers.Select((_, i) => i >= closed), layers.Select(isThere => isThere()));
        }
        // There were just as many presses as layers, so a pause here would mean that one of them
        // opened the pause instead of only closing something.
        Assert.False(IsPaused());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Where_nothing_lies_on_top_it_pauses_and_goes_on(bool isInBattle)
    {
        if (isInBattle) InBattle(BattleType.Normal);
        else InCity();
        // The third press shows that the key can pause again after the game went on. The time
        // scale is compared as well, as the flag alone wouldn't show that time really stops.
        foreach (bool pauses in (ReadOnlySpan<bool>)[true, false, true])
        {
            Game.PressKey(Key.Escape);
            Game.Run(0.5f);
            Assert.Equal((pauses, pauses ? 0 : 1), (IsPaused(), Time.Scale));
        }
    }

    [Fact]
    public void A_second_press_does_not_get_past_a_question_that_is_still_closing()
    {
        // No time is run between the two presses, so the second comes while the question is still
        // closing. The figure's page must survive it, although a later press would close that
        // page.
        BehindFigure("Pawn");
        Game.PressKey(Key.Escape);
        Game.PressKey(Key.Escape);
        Game.Run(1);
        Assert.Equal((false, VorlanTowerController.CHARACTER_VIEW), (IsAsked(), Tower.CurPage));
    }

    /// <summary>
    /// Each word describes one button: its priorityNumber, then "!" for highPriotity, then "off"
    /// for a disabled item or "tiny" for a holder squeezed to 0.009 of its width. The winner is the
    /// word's index, from zero. In "0 9!off 4!" the disabled 9 is passed over and index 2 is
    /// clicked. In "0 3! 7" index 0 is expected, so neither the flag nor the larger number decides
    /// alone.
    /// </summary>
    [Theory]
    [InlineData("0 2! 5!", 2)]
    [InlineData("0 3! 7", 0)]
    [InlineData("-2! -1!", 0)]
    [InlineData("0 9!off 4!", 2)]
    [InlineData("9!tiny 0", 1)]
    public void One_press_is_one_click_on_the_first_in_rank_also_while_time_stands_still(string buttons, int winner)
    {
        Game.Load("Test/Empty");
        Resources.Load<SceneObject>("Prefabs/GUI/InterfaceCameras")!.Copy();
        List<int> clicked = [];
        foreach ((int place, string rank) in buttons.Split(' ').Index())
        {
            // Every button gets a holder of its own, so squeezing one leaves the others at full
            // size.
            SceneObject button = Resources.Load<SceneObject>("Prefabs/GUI/Button")!.Copy(new("Holder"));
            button.Position = new(0, 60 * place, 0);
            if (rank.EndsWith("tiny")) button.Parent!.LocalScale = new(0.009f, 1, 1);
            // The number is what stands before "!", so "9!off" gives 9. A suffix without "!" would
            // make int.Parse throw.
            button.AddComponent(new BackKeyListener { highPriotity = rank.Contains('!'), priorityNumber = int.Parse(rank.Split('!')[0]) });
            InterfaceItem item = button.GetComponent<InterfaceItem>()!;
            item.Enabled = !rank.EndsWith("off");
            item.Clicked += _ => clicked.Add(place);
        }
        // Time is held before the presses, so the clicks can't depend on game time going on.
        Time.Hold("test");
        Game.Step();
        Game.PressKey(Key.Escape);
        Game.PressKey(Key.Escape);
        // Two presses must give exactly two clicks on the same button. A press that reached a
        // second listener would make the list longer.
        Assert.Equal([winner, winner], clicked);
    }

    /// <summary>
    /// A missing component fails the pattern just as an inactive or disabled one does, so this can
    /// be asked in any scene.
    /// </summary>
    static bool Has<T>() where T : Component => SceneObject.FindComponent<T>() is { IsActiveAndEnabled: true };
    static bool IsPaused() => PauseManager.instance!.isPaused;
    /// <summary>
    /// The tower is tested first, so outside its scene the answer is false and CurPage isn't read.
    /// </summary>
    static bool IsBehindADoor() => Tower && Tower.CurPage != VorlanTowerController.TOP_MENU;
    static bool IsAsked() => AwaitsAnswer.Any;
    /// <summary>
    /// Returns a check instead of an answer, because the active scene must be read after each press
    /// and not while the layers are being listed.
    /// </summary>
    static Func<bool> IsIn(string scene) => () => Scenes.ActiveName == scene;

    /// <summary>
    /// Two figures of the active party meet a single one of level 1. The type is the only thing
    /// that differs between the battles here.
    /// </summary>
    static BattleDefinition Against(BattleType type) =>
        new(type) { playerTeamOverride = [.. Player.activeParty.Take(2)], enemyTeam = [new(new CharacterData { characterUID = 2, level = 1 })] };

    Func<bool>[] Showing(params Func<bool>[] layers) => layers;

    /// <summary>
    /// Every step is followed by 1.2 seconds of game time, so that what it opened can settle before
    /// the next. Tap goes through here once per button, so two buttons take 2.4 seconds.
    /// </summary>
    BackKeyTests Do(Action deed)
    {
        deed();
        Game.Run(1.2f);
        return this;
    }

    BackKeyTests Tap(params string[] buttons)
    {
        foreach (string button in buttons) Do(() => Game.Tap(button));
        return this;
    }

    /// <summary>
    /// Waits until the button can be tapped, and then the usual 1.2 seconds more. It doesn't tap
    /// it.
    /// </summary>
    BackKeyTests Await(string button) => Do(() => Game.RunUntil(() => Game.CanTap(button)));
    BackKeyTests In(string scene) => Do(() => Game.Load(scene));
    BackKeyTests InCity(string scene = TestCity) => Do(() => Enter(scene));
    BackKeyTests InTower(string door) => In(VorlanTowerController.SceneName).Tap(door);
    BackKeyTests BehindFigure(string button) => InTower("Toybox").Tap("Party1", $"CharacterView/{button}");

    /// <summary>
    /// The hero is put on the barker's node instead of walking there. The chain then waits for
    /// "Leave", so the talk is already on screen when it goes on.
    /// </summary>
    BackKeyTests AtBarker() =>
        InCity("City_MaravelNew").Do(() => Hero.SetPosition(Node("Blinkett_Node"))).Await("Blinkett").Tap("Blinkett").Await("Leave");

    /// <summary>
    /// The definition is static and has to be set before the scene loads, as in InBattle.
    /// </summary>
    BackKeyTests BeforeBattle() =>
        Do(() => PreBattleController.battleDefinition = Against(BattleType.Normal)).In("PreBattle").Await("Exit");

    BackKeyTests InBattle(BattleType type)
    {
        BattleController.battleDefinition = Against(type);
        // Loading alone isn't enough: the battle must have started before its buttons are used,
        // and that is given up to 30 seconds.
        return In("Battle").Do(() => Game.RunUntil(() => BattleController.instance!.battleStarted, atMost: 30));
    }

    BackKeyTests HoldingBox()
    {
        // Takes the first selectable box on rack 0 that isn't a blind box. First throws if there
        // is none.
        ShopToyBox box = Game.OpenShop().allToyBoxes.First(one => one.hangerRack == 0 && one.CanSelectBox() && !one.blindBox);
        return Do(() => Game.Tap(Game.PointOnBox(box)));
    }

    void Minimize() => Game.Minimize(0.1f);

    /// <summary>
    /// The button is held for a second before it is let go, which makes this a long press and not a
    /// tap.
    /// </summary>
    void AskForAbility()
    {
        Game.Press("PlayerMeter/Buttons/Button1/Touch");
        Game.Run(1);
        Game.Release();
    }

    /// <summary>
    /// The condition does the work too: while "Exit" can't be tapped, each check taps an empty spot
    /// to move the host's talk along. It looks again after the tap, and the limit of 60 seconds
    /// ends a talk that never finishes.
    /// </summary>
    void HearHostOut() => Game.RunUntil(() =>
    {
        if (!Game.CanTap("Exit")) Game.Tap(new Vector2(0, 200));
        return Game.CanTap("Exit");
    }, atMost: 60);

    /// <summary>
    /// Like HearHostOut, this taps from within the condition. "Onward" goes first when it is there;
    /// the tap on the screen is made only while the reveal waits for a box to be opened. It ends at
    /// the receipt's "Continue".
    /// </summary>
    void SeeRevealThrough() => Game.RunUntil(() =>
    {
        if (Game.CanTap("Onward")) Game.Tap("Onward");
        else if (ShopUI.instance!.figureReveal.waitToOpenBox) Game.Tap(new Vector2(0, 200));
        return Game.CanTap("Continue");
    }, atMost: 20);
}
