/*
 * Plays the manager's lessons that lead from the street into the tower, each as a list of clicks.
 * Prepare offers one lesson and gives the player what it is about; Follow waits for words before
 * each click that the lesson asks for, and Click turns an entry into a tap or a drag at the point
 * found by PlaceOf. The same lists serve three kinds of player: one who obeys, one who tries
 * everything else first and one who quits after each click. The rest covers lessons that are late,
 * queued, cut short or without a use yet.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.Collection;
using Figwick.Game.Tests.Economy;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Tutorial;

/// <summary>The lessons about the tower, by somebody who clicks only what is pointed at.</summary>
public sealed class TowerLessonTests : LessonTest
{
    const string AnywhereToGoOn = "";

    /// <summary>
    /// Name, trigger and clicks. Entries such as "food", "accessory" and "drag" are roles that
    /// PlaceOf looks up on the page; others such as "Toybox" are names in the scene.
    /// </summary>
    public static TheoryData<string, string, string[]> Lessons => new()
    {
        { "Customization", "Level10FigAcquired", ["TowerButton", "Toybox", "Customize", "drag"] },
        { "Enhancement", "EnhancementUnlocked", ["TowerButton", "Toybox", "Enhance", "", "", "food", "Feed", "", "Wubbet", "close menu", "", ""] },
        { "ChipTower", "ModChipRecieved", ["TowerButton", "Toybox", "ModChip", "", ""] },
        { "AccessoryTower", "ActivateAccessoryTutorial", ["TowerButton", "Accessories", "accessory", "Equip", "TowerExit"] },
    };

    [Theory]
    [MemberData(nameof(Lessons))]
    public void A_lesson_can_be_finished_by_clicking_what_it_shows(string name, string trigger, string[] clicks)
    {
        Prepare(name, trigger);
        Game.EnterCity();
        Follow(name, clicks);
        AssertIsOver(name);
        WalkOut();
    }

    [Theory]
    [MemberData(nameof(Lessons))]
    public void Whoever_tries_everything_else_first_can_finish_a_lesson_too(string name, string trigger, string[] clicks)
    {
        Prepare(name, trigger);
        Game.EnterCity();
        foreach (string click in clicks)
        {
            // The chip's lesson begins only inside the tower, so in the street there are no words
            // to wait for and nothing yet that holds the player back.
            if (name == "ChipTower" && click == "TowerButton") Game.Tap(click);
            else
            {
                if (!IsOwnIdea(click)) WaitForWords();
                // No place means that a click anywhere goes on. Trying everything else would then
                // finish the step by itself, so it is left out.
                if (PlaceOf(click) is { } place) TryEverythingBut(place);
                Click(click);
            }
        }
        AssertIsOver(name);
        WalkOut();
    }

    [Theory]
    [MemberData(nameof(Lessons))]
    public void Whoever_quits_anywhere_in_a_lesson_gets_all_of_it_the_next_time(string name, string trigger, string[] clicks)
    {
        Prepare(name, trigger);
        // Each round gets one click further and then restarts. With the 5 clicks of "ChipTower"
        // that makes four restarts, and a fifth round that runs to the end.
        for (int count = 1; count <= clicks.Length; count++)
        {
            Game.EnterCity();
            Follow(name, clicks.Take(count));
            // The last round must not restart, as AssertIsOver looks at the game in which the
            // lesson was finished.
            if (count == clicks.Length) break;
            Restart();
            Offer(name, trigger);
            // The lesson gives shine each time that it begins again. All of it together would earn a star.
            Player.characters.ForEach(figure => figure.shinyPoints = 0);
        }
        AssertIsOver(name);
    }

    [Fact]
    public void Whoever_is_on_another_page_when_a_lesson_is_due_can_come_back_to_the_doors()
    {
        Prepare("Customization");
        // Unset so that the lesson isn't due until the toybox is already open, away from the doors
        // where it starts.
        Player.UnsetTrigger("Level10FigAcquired");
        Open("Toybox");
        Player.SetTrigger("Level10FigAcquired");
        Game.Run(1);
        Assert.NotNull(Manager.activeTutorial);
        Exit();
        Follow("Customization", ["Toybox", "Customize", "drag"]);
        AssertIsOver("Customization");
    }

    [Fact]
    public void Lessons_that_are_due_together_come_one_after_the_other()
    {
        Prepare("Enhancement", "EnhancementUnlocked");
        // Prepare has removed all lessons but the one it offers, so the second has to be put back.
        Manager.allTutorials.Add(Resources.Load<Figwick.Tutorial.Tutorial>("Data/Tutorials/Customization")!);
        Game.Load(VorlanTowerController.SceneName);
        Follow("Enhancement", ["Toybox", "Enhance", "", "", "food", "Feed", "", "Wubbet", "close menu", "", ""]);
        Game.RunUntil(() => Manager.IsTutorialComplete("Enhancement"));
        // Goes back page by page to the top menu, as the second lesson starts from there, and
        // stops as soon as it speaks.
        Game.RunUntil(() =>
        {
            if (Tower.CurPage != VorlanTowerController.TOP_MENU) Exit();
            return IsSaying;
        });
        Follow("Customization", ["Toybox", "Customize", "drag"]);
        AssertIsOver("Customization");
    }

    /// <summary>Nothing asks for it: whoever has seen enough goes back.</summary>
    static bool IsOwnIdea(string click) => click is "close menu" or "TowerExit";

    /// <summary>
    /// Waits for words before each click, except where none come: at the steps that are the
    /// player's own idea, and in the street for the lesson that is only in the tower.
    /// </summary>
    void Follow(string name, IEnumerable<string> clicks)
    {
        bool isOnlyInTower = name == "ChipTower";
        foreach (string click in clicks)
        {
            if (!(isOnlyInTower && click == "TowerButton") && !IsOwnIdea(click)) WaitForWords();
            Click(click);
        }
    }

    /// <summary>The way out is open, page by page.</summary>
    void WalkOut() => Game.RunUntil(() =>
    {
        // An open order is closed before the exit is tried. Asking again on each turn copes with
        // however many pages are left.
        if (Game.CanTap("CloseOrder")) Game.Tap("CloseOrder");
        else if (Game.CanTap("TowerExit")) Game.Tap("TowerExit");
        return Tower.startedExitToCity;
    }, 20);

    [Fact]
    public void A_first_chip_that_nobody_can_wear_yet_is_only_told_of()
    {
        Prepare("ChipCity", "ModChipRecieved", level: 1);
        Game.EnterCity();
        for (int i = 0; i < 3; i++)
        {
            WaitForWords();
            ClickAnywhere();
        }
        Game.RunUntil(() => Manager.IsTutorialComplete("ChipCity"));
        // The way to the tower isn't forced on a player whose figure is too low, but it must be
        // open again afterwards.
        Assert.Equal((true, true), (CityController.instance!.cityCharacter.AllowInput, GameUI.instance!.vorlanTowerButton.GetComponent<InterfaceItem>()!.Enabled));
    }

    [Fact]
    public void A_lesson_whose_figure_is_gone_ends_and_gives_the_tower_back()
    {
        Prepare("Customization", "Level10FigAcquired");
        Game.Load(VorlanTowerController.SceneName);
        Game.RunUntil(() => Manager.activeTutorial is not null);
        WaitForWords();
        Assert.False(Tower.exitButton.Enabled);
        // Takes away the figure that the lesson is about, found by its level of 10; the other one
        // has level 1.
        Player.RemoveCharacterFromAll(Player.characters.Find(figure => figure.level >= 10)!);
        Game.Run(1);
        // A lesson that loses its figure ends without counting as complete, but still unlocks the
        // exit that it had locked.
        Assert.Equal((null, true, false), (Manager.activeTutorial, Tower.exitButton.Enabled, Manager.IsTutorialComplete("Customization")));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(10)]
    public void A_first_chip_is_seen_before_anything_is_said_about_it(int level)
    {
        Offer("ChipCity");
        AddRolledFigure(Kinds[0], level);
        Player.AddMission(Communications.missions.Find(mission => mission.type == MissionType.Side)!.uid);
        Player.activeMissions[^1].viewed = true;
        Game.EnterCity();
        Game.RunUntil(() => Loan.IsCityFree);
        // The chip comes through the reward itself and not through Prepare, so that the lesson
        // becomes due while the reward is still on show.
        CityReward.instance!.ShowModChipReward(GameManager.instance.itemDatabase.items.OfType<ModChipDefinition>().First().uid);
        Game.SeeRewardsThrough();
        WaitForWords();
    }

    /// <summary>
    /// Gives a figure of the wanted level in the party and a level 1 figure outside it, which
    /// "Enhancement" uses as food. The prefixes decide on the extras: "Chip" fits both "ChipTower"
    /// and "ChipCity", "Accessory" fits "AccessoryTower".
    /// </summary>
    static void Prepare(string name, string? trigger = null, int level = 10)
    {
        Offer(name, trigger is null ? [] : [trigger]);
        Player.AddToParty(AddRolledFigure(Kinds[0], level));
        AddRolledFigure(Kinds[1], 1);
        if (name.StartsWith("Chip")) Player.AddItem(GameManager.instance.itemDatabase.items.OfType<ModChipDefinition>().First().uid, 1);
        if (name.StartsWith("Accessory"))
            Player.AddAccessory(GameManager.instance.itemDatabase.items.OfType<AccessoryItemDefinition>().First().uid);
    }

    void Click(string what)
    {
        // The place is looked up at the moment of the click, since the pages it may lie on open
        // only in the course of the lesson.
        if (PlaceOf(what) is not { } place) ClickAnywhere();
        else if (what == "drag") Game.Drag(place, PointOf(Tower.abilityCustomization.dropSlots[2]));
        else Game.Tap(place);
        Game.Run(0.5f);
    }

    /// <summary>None if any will do.</summary>
    Vector2? PlaceOf(string what) => what switch
    {
        AnywhereToGoOn or "close menu" => null,
        "food" => PointOf(Shown(Tower.combineScreen.pageController.pages)[0]),
        "accessory" => PointOf(Shown(Tower.accessorySelect.accessoryPageController.pages)[0]),
        "drag" => PointOf(Tower.abilityCustomization.abilityButtons[0]),
        _ => Game.Find(what),
    };
}
