using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Story;

// Reading in the library, pawning and feeding. Leaving the tower is left to Settle.
sealed partial class StoryPlayer
{
    const int LevelForEnhancing = 5, HighestRank = 3, MostPagesTurned = 200;

    static VorlanTowerController Tower => VorlanTowerController.instance!;

    /// <summary>The one that is enhanced; none while no figure is ready for it.</summary>
    public static Character? Favourite => Player.characters
        .Where(figure => figure.level >= LevelForEnhancing && figure.shinyRank < HighestRank)
        .MaxBy(figure => (figure.shinyRank, figure.shinyPoints, Player.characters.Count(other => IsDouble(figure, other))));

    /// <summary>A double of the favourite, or else the weakest. Three are kept for battles.</summary>
    public static Character? Spare => Player.characters.Count <= 3 ? null : Player.characters.Where(figure => figure != Favourite)
        .MinBy(figure => (!IsDouble(figure, Favourite), figure.level));

    static bool IsDouble(Character figure, Character? other) => figure.characterDefinition == other?.characterDefinition;

    IEnumerable<Errand> TowerErrands(Mission mission, MissionData record)
    {
        if (mission.sideType == MissionSideType.ViewFigureWiki) yield return new($"{mission.Name}: read", () => Read(record));
        if (Spare is not { } spare) yield break;
        if (mission.targetMsg == "ScrapFig")
            yield return new($"{mission.Name}: pawn {spare.characterDefinition.characterName}", () => Pawn(spare));
        if (mission.targetMsg is "FeedWubbet" or "EnhanceFig" && Favourite is { } favourite)
            yield return new($"{mission.Name}: feed {spare.characterDefinition.characterName} to Wubbet", () => Feed(favourite, spare));
    }

    void Read(MissionData record)
    {
        EnterTower("Library");
        Tap(Tower.theLibrary.pageController.pages[0].items[0].Object);
        TurnPages("NextKind", () => record.completed);
    }

    void Pawn(Character figure)
    {
        OpenPageOf(figure);
        Press("Pawn");
        Press("Confirm");
    }

    public void Feed(Character enhanced, Character food)
    {
        OpenPageOf(enhanced);
        Press("Enhance");
        CombineScreen page = Tower.combineScreen;
        for (int turned = 0; !TapIfThere(PortraitOfFood()); turned++)
        {
            Assert.True(turned < MostFlicks, "The food isn't on any page");
            Flick(page.pageController.Object.Position.AsVector2() + new Vector2(60, 0), new(-120, 0));
        }
        Press("Feed");
        Press("Confirm");
        _game.RunUntil(() => !page.rankUpSequenceActive || _game.CanTap("Next"));
        if (page.rankUpSequenceActive) Press("Next");

        SceneObject? PortraitOfFood() => page.pageController.pages.SelectMany(one => one.items)
            .FirstOrDefault(portrait => portrait.IsActiveAndEnabled && portrait.character == food)?.Object;
    }

    /// <summary>Turns the order of a figure's tricks round, and pays for it.</summary>
    public void TurnOrderRound()
    {
        AbilityCustomizationGUI blueprint = Tower.abilityCustomization;
        if (!CanPay(GameManager.instance.gameSettings.abilityCustomizationCost))
        {
            Press("CloseOrder");
            return;
        }
        AbilityCustomizationAbilityButton[] tricks = [.. blueprint.abilityButtons.Where(trick => trick.abilityData is not null)];
        foreach ((int place, AbilityCustomizationAbilityButton trick) in tricks.Reverse().Index())
        {
            _game.Drag(trick.Object.Name, blueprint.dropSlots[place].Object.Name);
            _game.Run(0.5f);
        }
        Press("BuyOrder");
        Press("CloseOrder");
    }

    public void OpenPageOf(Character figure)
    {
        EnterTower("Toybox");
        Press("Party1");
        TurnPages("NextFigure", () => Tower.characterView.character == figure);
    }

    public void EnterTower(string page)
    {
        // A film or a talk may begin at the very click, and comes first.
        for (int clicks = 0; clicks < MostWalks && !LoadingScreenCover.isActive; clicks++)
        {
            Settle();
            Tap(GameUI.instance!.vorlanTowerButton);
            _game.Step();
        }
        _game.RunUntil(() => VorlanTowerController.instance && !LoadingScreenCover.isActive);
        _game.Run(1);
        Press(page);
    }

    public void TurnPages(string arrow, Func<bool> isThere)
    {
        _game.Run(0.6f);
        for (int turned = 0; !isThere(); turned++)
        {
            Assert.True(turned < MostPagesTurned, $"\"{arrow}\" never leads there");
            _game.Tap(arrow);
        }
    }

    public void Press(string button)
    {
        _game.TapWhenThere(button);
        _game.Run(0.6f);
    }
}
