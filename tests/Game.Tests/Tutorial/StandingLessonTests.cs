/*
 * Plays the lessons that are components in a scene, derived from TutorialBase, by clicking through
 * them. Stand puts one into the loaded scene under the trigger "taught", FinishByClicking goes
 * through its words, and AssertIsTaught waits for that trigger and checks that the game is free
 * again. Scene, figures and items have to be ready before Stand is called. Other tests reach
 * lessons by way of a shop's receipt, a battle or the developer's reset buttons, and look for
 * those lessons' own triggers.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Save;
using Figwick.Figures;
using Figwick.Spare;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Tutorial;

/// <summary>The lessons that stand in their scenes, also those that ordinary play doesn't need.</summary>
public sealed class StandingLessonTests : LessonTest
{
    /// <summary>
    /// The trigger's name is the same whatever the lesson, which lets AssertIsTaught serve them
    /// all. A test that stands a second lesson has to unset it in between.
    /// </summary>
    static void Stand<T>() where T : TutorialBase, new() => new SceneObject(typeof(T).Name).AddComponent<T>().triggerName = "taught";

    void EnterTower()
    {
        // The order matters: OpenFigure opens the first of Player.characters, and LearnToShine
        // feeds it the last, here the level 1 figure outside the party.
        Player.AddToParty(AddRolledFigure(Kinds[0], 5));
        AddRolledFigure(Kinds[1], 1);
        Game.Load(VorlanTowerController.SceneName);
    }

    /// <summary>
    /// An empty entry means a click anywhere, any other the name of what to tap. Each click waits
    /// for words first, so a lesson that says less than the list expects fails here.
    /// </summary>
    void FinishByClicking(params string[] clicks)
    {
        foreach (string click in clicks)
        {
            WaitForWords();
            if (click == "") ClickAnywhere();
            else Game.Tap(click);
            // Gives the old words time to go. IsSaying can't tell them from new ones, and the next
            // click would come too early.
            Game.Run(0.6f);
        }
    }

    void AssertIsTaught()
    {
        Game.RunUntil(() => Player.HasTriggered("taught"));
        // The trigger alone isn't enough: the lesson must also have left its turn, and given back
        // saving, the pause menu and the flow of time.
        Assert.Equal((null, true, true, 1f), (TutorialBase.tutorialRunning, Player.isSavingEnabled, PauseManager.instance!.isEnabled, Time.Scale));
    }

    [Fact]
    public void A_full_party_is_sent_to_the_tower_with_words_and_the_street_comes_back()
    {
        Game.EnterCity();
        Stand<Tutorial_City_SquadFull>();
        FinishByClicking("");
        AssertIsTaught();
        Assert.True(CityController.instance!.cityCharacter.AllowInput);
    }

    [Fact]
    public void Whoever_leaves_during_a_lesson_keeps_what_came_before_it()
    {
        Game.EnterCity();
        Player.AddCurrency(5);
        Stand<Tutorial_City_SquadFull>();
        WaitForWords();
        // The currency was added just before the lesson, and saving is off while one runs. The
        // stored amount can match only if the game was saved before the lesson began.
        Assert.Equal(Player.currency, SaveUtility.LoadPlayerData()!.currency);
    }

    [Theory, InlineData("SpareAccessories"), InlineData("SpareEnhancement")]
    public void A_developers_button_brings_the_second_form_of_a_lesson_again(string name)
    {
        Game.EnterCity();
        Offer(name);
        // Completed first, so that it is the reset that brings it back. Offer gets no trigger
        // here, so the reset has to make the lesson due as well.
        Manager.allTutorials[0].CompleteTutorial();
        CityController.instance!.ResetSpareTutorials();
        Game.RunUntil(() => Manager.activeTutorial?.tutorialName == name);
        // Also to whoever has nothing that it is about.
        WaitForWords();
    }

    [Fact]
    public void A_first_chip_in_the_street_is_explained_and_leads_whoever_can_use_it_to_the_tower()
    {
        Player.AddItem(GameManager.instance.itemDatabase.items.OfType<ModChipDefinition>().First().uid, 1);
        Game.EnterCity();
        Stand<Tutorial_City_FirstModChip>();
        // With nobody who can use the chip there are three texts and no way to the tower. With a
        // level 5 figure, below, one text is followed by the tower button.
        FinishByClicking("", "", "");
        AssertIsTaught();

        // Still set from the first round, and AssertIsTaught or a new lesson would take it for its
        // own.
        Player.UnsetTrigger("taught");
        AddRolledFigure(Kinds[0], 5);
        Stand<Tutorial_City_FirstModChip>();
        FinishByClicking("", "TowerButton");
        Assert.True(Player.HasTriggered("runTutorialFirstModChip"));
        Game.RunUntil(() => VorlanTowerController.instance);
    }

    [Fact]
    public void Whoever_has_a_figure_that_can_shine_is_sent_to_the_tower()
    {
        AddRolledFigure(Kinds[0], 5);
        Game.EnterCity();
        Stand<Tutorial_City_EnhancementUnlocked>();
        FinishByClicking("TowerButton");
        // The street's lesson leaves this trigger behind for the tower, where the explanation goes
        // on.
        Assert.True(Player.HasTriggered("runTutorialEnhancement"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void The_receipt_of_a_seventh_figure_and_a_first_chip_explains_one_after_the_other(int level)
    {
        // Fills the party to its limit, so that the figure bought below is one too many.
        foreach (CharacterDefinition kind in Kinds.Take(Player.MostInParty)) Player.AddToParty(AddRolledFigure(kind, level));
        // Both lessons must count as not yet seen, or the receipt would have nothing to explain.
        foreach (string trigger in new[] { "tutorialSquadFull", "ChipCity_Complete" }) Player.UnsetTrigger(trigger);
        Player.AddCurrency(20_000);
        ShopController shop = Game.OpenShop(ShopType.PembrysToyShop, [new()
        {
            hangers =
            [
                new() { figures = [new() { characterUID = Kinds[0].uid, level = 1 }] },
                new() { figures = [new() { toyType = ToyType.ModChip, modchipUID = 4 }] },
            ],
        }]);
        Game.Run(1);
        foreach (ShopToyBox box in shop.allToyBoxes)
        {
            Game.Tap(Game.PointOnBox(box));
            Game.Run(0.8f);
            Game.Tap("IntoCart");
            Game.Run(1);
        }
        Game.Tap("Checkout");
        // The condition also plays: it taps "Onward" where it can, otherwise an empty spot, until
        // the receipt is there.
        Game.RunUntil(() =>
        {
            if (Game.CanTap("Onward")) Game.Tap("Onward");
            else if (!ShopUI.instance!.receiptGroup.IsActive) Game.Tap(new Vector2(0, 200));
            return ShopUI.instance!.receiptGroup.IsActive;
        }, 30);

        FinishByClicking("", "");
        Assert.True(Player.HasTriggered("tutorialSquadFull"));
        // At level 1 nobody can use the chip, so its lesson is just two more texts. At level 5 it
        // ends with the way to the tower instead.
        if (level == 1) FinishByClicking("", "");
        WaitForWordsToGo(level);
        Assert.True(Player.HasTriggered("ChipCity_Complete"));
        Assert.Equal((null, true), (TutorialBase.tutorialRunning, Player.isSavingEnabled));
    }

    /// <summary>If the figure can use the chip, the lesson leaves no other way on than the one to the tower.</summary>
    void WaitForWordsToGo(int level)
    {
        if (level > 1)
        {
            TryEverythingBut(Game.Find("Tower"));
            // None of the other clicks and drags may have started a change of scene; only then
            // does the tap on the tower prove anything.
            Assert.False(LoadingScreenCover.isLoading);
            Game.Tap("Tower");
            Game.RunUntil(() => VorlanTowerController.instance);
        }
        else
        {
            Game.Tap("Continue");
            Game.RunUntil(() => !ShopUI.instance!.receiptGroup.IsActive);
        }
    }

    [Fact]
    public void The_tower_leads_to_wubbet_by_way_of_the_toybox()
    {
        EnterTower();
        Stand<Tutorial_VorlanTower_Enhancement>();
        LearnToShine();
        AssertIsTaught();
        Assert.True(Tower.exitButton.Enabled);
    }

    void OpenFigure()
    {
        FinishByClicking("Toybox");
        WaitForWords();
        Game.Tap(PointOf(PortraitOf(Player.characters[0])));
        Game.Run(0.6f);
    }

    void LearnToShine()
    {
        OpenFigure();
        FinishByClicking("Enhance", "", "");
        WaitForWords();
        // The portrait is found by its figure, as its place on the page isn't fixed. Single also
        // makes sure that the figure is shown exactly once.
        Game.Tap(PointOf(Shown(Tower.combineScreen.pageController.pages).Single(portrait => portrait.character == Player.characters[^1])));
        Game.Run(0.5f);
        FinishByClicking("Feed", "", "Wubbet");
        // Clicked without waiting for words, as none ask for this one; FinishByClicking would wait
        // in vain.
        ClickAnywhere();
        FinishByClicking("", "");
    }

    [Fact]
    public void The_tower_leads_to_the_chips_by_way_of_the_toybox()
    {
        EnterTower();
        Stand<Tutorial_VorlanTower_ModChip>();
        OpenFigure();
        FinishByClicking("ModChip", "", "");
        AssertIsTaught();
    }

    [Fact]
    public void A_developers_button_brings_the_towers_lessons_back_and_none_comes_in_two_forms()
    {
        // Supplies both lessons: a level 5 figure to open, a level 1 figure to feed to it, and a
        // chip.
        Player.AddToParty(AddRolledFigure(Kinds[0], 5));
        AddRolledFigure(Kinds[1], 1);
        Player.AddItem(GameManager.instance.itemDatabase.modChips.First());
        Game.EnterCity();
        CityController.instance!.ResetTowerTutorials();
        new SceneObject("Tutorials").AddComponent<TutorialManager>();
        // Each lesson exists as a standing one and as one of the manager's. Both are now open
        // again, so a lesson taught in one form must keep the other from coming.
        foreach (string lesson in (string[])["Enhancement", "ChipTower"]) SaveUtility.SetInt($"{lesson}_Complete", 0);

        FinishByClicking("TowerButton");
        LearnToShine();
        Game.RunUntil(() => Player.HasTriggered("tutorialEnhancement"));
        Game.Load(VorlanTowerController.SceneName);
        OpenFigure();
        FinishByClicking("ModChip", "", "");
        Game.RunUntil(() => Player.HasTriggered("tutorialFirstModChip"));
        // Three seconds in the tower and in the street, with a new load each, give a leftover
        // second form the chance to begin.
        foreach (string scene in (string[])[VorlanTowerController.SceneName, "City_MaravelNew"])
        {
            Game.Load(scene);
            Game.Run(3);
            Assert.Equal((null, null, false), (Manager.activeTutorial, TutorialBase.tutorialRunning, IsSaying));
        }
    }

    [Fact]
    public void A_finger_taps_the_first_tofus_bubble_until_it_is_used()
    {
        Player.UnsetTrigger("tutorialTofu");
        // Has to be set before the battle's scene is loaded, which starts from it.
        BattleController.battleDefinition = new(BattleType.Normal)
        {
            playerTeamOverride = [new Character(new CharacterData { characterUID = 0, level = 3 })],
            enemyTeam = [new Character(new CharacterData { characterUID = 1, level = 3 })],
        };
        Game.Load("Battle");
        Game.RunUntil(() => BattleController.instance!.battleStarted, 30);
        // Keeps the enemy from acting, so that the fight can't disturb the lesson while it waits.
        BattleController.instance!.enemyActionMeter.GetComponent<PlayerAI>()!.Hold(new object());
        TofuBubble bubble = TofuBubble.Open();
        Game.Run(0.5f);
        Game.Tap(Game.MiddleOf(bubble.Object)!.Value);
        WaitForWords();
        // The first tap has made the tofu spicy but not used it, so the finger is still there. The
        // second tap uses it and ends the lesson.
        Assert.Equal(TofuType.Spicy, bubble.currentType);
        Game.Tap(Game.MiddleOf(bubble.Object)!.Value);
        Game.RunUntil(() => Player.HasTriggered("tutorialTofu"));
        Assert.False(IsSaying);
    }
}
