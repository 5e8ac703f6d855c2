using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Collection;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Tutorial;

/// <summary>The lessons about the tower, by somebody who clicks only what is pointed at.</summary>
public sealed class TowerLessonTests : LessonTest
{
    const string AnywhereToGoOn = "";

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
        bool isOnlyInTower = name == "ChipTower";
        foreach (string click in clicks)
        {
            if (!(isOnlyInTower && click == "TowerButton") && click != "close menu") WaitForWords();
            Click(click);
        }
        AssertIsOver(name);
        // The way out is open, page by page.
        Game.RunUntil(() =>
        {
            if (Game.CanTap("CloseOrder")) Game.Tap("CloseOrder");
            else if (Game.CanTap("TowerExit")) Game.Tap("TowerExit");
            return Tower.startedExitToCity;
        }, 20);
    }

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
        Player.RemoveCharacterFromAll(Player.characters.Find(figure => figure.level >= 10)!);
        Game.Run(1);
        Assert.Equal((null, true, false), (Manager.activeTutorial, Tower.exitButton.Enabled, Manager.IsTutorialComplete("Customization")));
    }

    static void Prepare(string name, string trigger, int level = 10)
    {
        Offer(name, trigger);
        Player.AddToParty(AddRolledFigure(Kinds[0], level));
        AddRolledFigure(Kinds[1], 1);
        if (name.StartsWith("Chip")) Player.AddItem(GameManager.instance.itemDatabase.items.OfType<ModChipDefinition>().First().uid, 1);
        if (name.StartsWith("Accessory")) Player.AddAccessory(GameManager.instance.itemDatabase.items.OfType<AccessoryItemDefinition>().First().uid);
    }

    void Click(string what)
    {
        switch (what)
        {
            case AnywhereToGoOn or "close menu": ClickAnywhere(); return;
            case "food": Game.Tap(PointOf(Shown(Tower.combineScreen.pageController.pages)[0])); break;
            case "accessory": Game.Tap(PointOf(Shown(Tower.accessorySelect.accessoryPageController.pages)[0])); break;
            case "drag": Game.Drag(PointOf(Tower.abilityCustomization.abilityButtons[0]), PointOf(Tower.abilityCustomization.dropSlots[2])); break;
            default: Game.Tap(what); break;
        }
        Game.Run(0.5f);
    }
}
