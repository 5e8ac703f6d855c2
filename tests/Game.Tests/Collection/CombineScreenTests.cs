/*
 * Feeds figures to Wubbet on the combine screen and checks the points, ranks, animations, missions
 * and saved state that follow. The constructor puts one level 12 hero into the empty party, so
 * OpenBehindFigure lands on his page and its Enhance button leads here. Food has to be added
 * before that page is opened, then StartFeeding puts it on the plate, feeds it and confirms. When
 * the points reach a new rank, a presentation runs that FinishRankUp must click through before the
 * next feed. The expected numbers rest on 100, 150 and 200 points for ranks one, two and three.
 */
using Figwick.Battle;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Collection;

public sealed class CombineScreenTests : FigurePageTest
{
    readonly Character _hero;
    /// <summary>
    /// These are the three degrees of likeness to the hero: the same kind, another kind of his
    /// class, and a kind of another class. They are searched for in Kinds, so the tests need a
    /// class there with at least two kinds, and a second class.
    /// </summary>
    readonly CharacterDefinition _twin, _classmate, _stranger;

    public CombineScreenTests()
    {
        _twin = Kinds[0];
        _classmate = Kinds.Find(kind => kind != _twin && kind.characterClass == _twin.characterClass)!;
        _stranger = Kinds.Find(kind => kind.characterClass != _twin.characterClass)!;
        _hero = AddRolled(_twin, 12);
    }

    static CombineScreen Page => Tower.combineScreen;

    static Vector2 PointOfFood(Character food) => PointOf(Shown(Page.pageController.pages).Single(portrait => portrait.character == food));

    /// <summary>
    /// Returns as soon as the dialog has closed, while the feed itself is still running. A test
    /// that needs the outcome must let time pass afterwards.
    /// </summary>
    void StartFeeding(Character food)
    {
        Game.Tap(PointOfFood(food));
        Game.Tap("Feed");
        Answer("Confirm");
    }

    /// <summary>
    /// Works only after a feed that brings a new rank, because it first waits for the rank screen.
    /// It returns when the whole sequence is over, which is when the next food can be tapped.
    /// </summary>
    void FinishRankUp()
    {
        Game.RunUntil(() => Page.rankUpScreen.IsActive);
        Game.Run(2);
        Game.Tap("Next");
        Game.RunUntil(() => !Page.rankUpSequenceActive);
    }

    /// <summary>
    /// The tier doubles as an index into the array of foods, so OK, GOOD and GREAT must stay 0, 1
    /// and 2, and the clip names count from one. At rank 0 the bar is full at 100 points and 212
    /// wide, so 59 points fill 212 * 59 / 100 = 125.08.
    /// </summary>
    [Theory]
    [InlineData(CombineScreen.OK, 1, 15)]
    [InlineData(CombineScreen.GOOD, 4, 28)]
    [InlineData(CombineScreen.GREAT, 10, 59)]
    public void A_meal_is_worth_its_likeness_and_its_level(int tier, int level, int points)
    {
        Character food = AddFigure(new[] { _stranger, _classmate, _twin }[tier], level);
        OpenBehindFigure("Enhance");
        // The food is dragged to the plate here, where the other tests tap it, so both ways are
        // covered.
        Game.Press(PointOfFood(food));
        Game.MoveTo("main_slot");
        Game.Release();
        Game.Run(1);
        Assert.Equal($"idle{tier + 1}", Page.wubbetAnimator.currentClip!.name);

        Game.Tap("Feed");
        Answer("Confirm");
        Assert.Equal($"burp{tier + 1}", Page.wubbetBurpAnimator.currentClip!.name);
        Game.Run(4);
        Assert.Equal((0, points, "sleep"), (_hero.shinyRank, _hero.shinyPoints, Page.wubbetAnimator.currentClip!.name));
        Assert.Equal(212 * points / 100f, Page.currentShininess.Width, precision: 2);
        Assert.Equal([_hero], Player.characters);
    }

    [Fact]
    public void The_best_meals_come_first_until_a_button_sorts_them_and_again_after_each_meal()
    {
        // The order of these declarations is the order of acquisition, which "Newest" reverses. By
        // level it is 9, 3, 2 and then the classmate. By likeness both twins lead, with the level
        // 3 one ahead of the level 9 one. Feeding the stranger while "Highest" is on shows that
        // the order by likeness returns after a meal.
        Character stranger = AddFigure(_stranger, 2), oldTwin = AddFigure(_twin, 9);
        Character classmate = AddFigure(_classmate), twin = AddFigure(_twin, 3);
        OpenBehindFigure("Enhance");
        Assert.Equal([twin, oldTwin, classmate, stranger], Listed());
        Game.Tap("Newest");
        Assert.Equal([twin, classmate, oldTwin, stranger], Listed());
        Game.Tap("Highest");
        Assert.Equal([oldTwin, twin, stranger, classmate], Listed());
        StartFeeding(stranger);
        Game.Run(4);
        Assert.Equal([twin, oldTwin, classmate], Listed());

        static List<Character> Listed() => Shown(Page.pageController.pages).ConvertAll(portrait => portrait.character!);
    }

    /// <summary>
    /// A level 10 twin is worth 59 points, so 140 + 59 = 199 passes the 150 of rank two and leaves
    /// 49. Rank two turns the second ability slot gold, hence index 1 and the pattern true, true,
    /// false. The battle after the restart must show the same two abilities in gold.
    /// </summary>
    [Fact]
    public void A_new_rank_is_presented_and_is_gold_in_the_next_battle()
    {
        (_hero.shinyRank, _hero.shinyPoints) = (1, 140);
        Character food = AddFigure(_twin, 10);
        OpenBehindFigure("Enhance");
        // Noted before the feed, because the presentation has cameras of its own and the toy and
        // its camera depth must be back in place once it ends.
        Vector3 toyPlace = Tower.modelViewer.Object.Position;
        StartFeeding(food);
        Game.RunUntil(() => Page.rankUpScreen.IsActive);
        Game.Run(2);
        AbilityData second = Page.rankUpAbilityButtons[1].ability!;
        Assert.Equal((2, 49, _twin.orderedSlots[1].abilityId), (_hero.shinyRank, _hero.shinyPoints, second.uid));
        Assert.Equal(VYGParseHelper.GetShinyEffectDescription(second, _hero), Page.rankUpAbilityShinyDescription.Text);
        Assert.Equal([true, true, false], Page.rankUpAbilityButtons.Select(button => button.backingGoldSprite.Object.IsActive));
        Assert.Equal(["Backdrop Camera", "RankUp Camera", "ModelViewerCamera", "GUICamera"], CameraNames().Take(4));

        FinishRankUp();
        Game.Run(2);
        Assert.Equal(212 * 49 / 200f, Page.currentShininess.Width, precision: 2);
        Assert.Equal(3, Tower.modelViewerCamera.camera.Depth);
        Assert.True(Vector3.Distance(toyPlace, Tower.modelViewer.Object.Position) < 0.01f);

        Restart();
        BattleController battle = StartBattle();
        IEnumerable<AbilityButton> gold = battle.playerActionMeter.abilityButtons
            .Where(button => button.backingSprite.SpriteName.Contains("gold"));
        Assert.Equal(_twin.orderedSlots.Take(2).Select(slot => slot.abilityId), gold.Select(button => button.abilityData!.uid));

        static IEnumerable<string> CameraNames() => Camera.All.ToArray().Select(camera => camera.Object.Name);
    }

    /// <summary>
    /// 400 + 15 - 150 leaves 265, which is already above the 200 for rank three, yet the hero stays
    /// at rank two until he is fed again. The third rank brings the achievement, fills the bar to
    /// its 212 and makes "Feed" unavailable even with food at hand.
    /// </summary>
    [Fact]
    public void A_feed_gives_one_rank_and_the_third_is_the_last()
    {
        (_hero.shinyRank, _hero.shinyPoints) = (1, 400);
        List<Character> meals = [AddFigure(_stranger), AddFigure(_stranger), AddFigure(_stranger)];
        OpenBehindFigure("Enhance");
        StartFeeding(meals[0]);
        FinishRankUp();
        Assert.Equal((2, 265, false), (_hero.shinyRank, _hero.shinyPoints, HasAchievement()));
        StartFeeding(meals[1]);
        FinishRankUp();
        Assert.Equal((3, true), (_hero.shinyRank, HasAchievement()));

        Game.Tap(PointOfFood(meals[2]));
        Game.Run(2);
        Assert.Equal((false, 212), (Game.CanTap("Feed"), Page.currentShininess.Width));

        static bool HasAchievement() => AchievementsDatabase.IsAchievementUnlocked("PV2_SECONDSFORWUBBET");
    }

    [Fact]
    public void The_plate_can_be_emptied_before_a_feed_but_not_during_it()
    {
        _hero.shinyPoints = 20;
        Character food = AddFigure(_stranger), other = AddFigure(_twin);
        // The food is a party member too, so the later check that the party holds just the hero
        // shows that eating also removes it from there.
        Player.AddToParty(food);
        OpenBehindFigure("Enhance");
        Game.Tap(PointOfFood(food));
        Game.Tap("Feed");
        Answer("Cancel");
        Assert.Equal(food, Page.childCombineCharacter);
        Game.Tap("main_slot");
        Assert.Equal((null, false), (Page.childCombineCharacter, Game.CanTap("Feed")));

        StartFeeding(food);
        // Once the feed is confirmed, taps on the plate, on other food and on the exit must do
        // nothing. The 15 points of one stranger on top of 20 give 35.
        foreach (Vector2 point in new[] { PointOf(Page.slotCharButton), PointOfFood(other), PointOf(Tower.exitButton) }) Game.Tap(point);
        Game.Run(2);
        Assert.Equal((35, VorlanTowerController.COMBINE_SCREEN), (_hero.shinyPoints, Tower.CurPage));
        Assert.Equal([_hero], Player.activeParty);
        Assert.Single(SceneObject.FindComponents<PopupDialog>(), dialog => dialog.Object.Name == "PopUP_Window");

        // The figure's page no longer leads to what was eaten.
        Exit();
        // Three steps would reach three figures if the eaten one were still in the round. With two
        // left, the steps wrap around and the set holds just those.
        var seen = new HashSet<Character>();
        for (int i = 0; i < 3; i++)
        {
            Game.Tap(PointOf(Tower.characterView.rightNavButton));
            seen.Add(Tower.characterView.character!);
        }
        Assert.Equal([_hero, other], seen);
    }

    /// <summary>
    /// The feed is interrupted at several moments, with and without leaving the scene first. 90 +
    /// 15 = 105 gives rank one and 5 points. A lost feed would leave 90 and the food, and one
    /// counted twice would leave 20.
    /// </summary>
    [Theory]
    [InlineData(0.3f, false)]
    [InlineData(0.3f, true)]
    [InlineData(1.5f, false)]
    [InlineData(5, true)]
    public void A_feed_that_is_cut_off_counts_once(float seconds, bool leavesTheTower)
    {
        _hero.shinyPoints = 90;
        Character food = AddFigure(_stranger);
        Player.Save();
        OpenBehindFigure("Enhance");
        StartFeeding(food);
        Game.Run(seconds);
        if (leavesTheTower) Game.Load("Test/Empty");
        Restart();
        Character left = Assert.Single(Player.characters);
        Assert.Equal((1, 5), (left.shinyRank, left.shinyPoints));
    }

    /// <summary>
    /// Both twins are fed to a hero without points. A twin of level 10 is worth just 59, so one
    /// such meal cannot reach the 100 of the first rank but two can: two feeds are reported and one
    /// rank.
    /// </summary>
    [Fact]
    public void Missions_hear_of_every_feed_and_of_every_new_rank()
    {
        const int Feeding = 7001, Enhancing = 7002;
        foreach ((int uid, string message) in new[] { (Feeding, "FeedWubbet"), (Enhancing, "EnhanceFig") })
        {
            AddMission(new() { uid = uid, type = MissionType.Side, sideType = MissionSideType.Investigate, targetMsg = message, amountNeeded = 5 });
            Player.AddMission(uid);
        }
        List<Character> twins = [AddFigure(_twin), AddFigure(_twin)];
        OpenBehindFigure("Enhance");
        foreach (Character twin in twins)
        {
            StartFeeding(twin);
            Game.Run(2.1f);
        }
        Assert.Equal((2, 1), (Player.GetMissionData(Feeding)!.currentAmount, Player.GetMissionData(Enhancing)!.currentAmount));
    }

    /// <summary>
    /// The sheet must show six different class icons. The half-second pauses keep two taps from
    /// being taken as a double click. Assert.Same checks that reopening brings back the same sheet
    /// object, which a tap elsewhere then hides.
    /// </summary>
    [Fact]
    public void Wubbet_tells_what_it_likes_until_the_next_tap()
    {
        OpenBehindFigure("Enhance");
        Game.Tap("Wubbet");
        WubbetCheatSheet sheet = Page.wubbetCheatSheet!;
        Assert.Equal(6, sheet.remainingClassIconSprites.Append(sheet.classIconSprite).DistinctBy(icon => icon.Sprite).Count());
        Game.Run(0.5f);
        Game.Tap("Wubbet");
        Assert.Null(Page.wubbetCheatSheet);

        Game.Run(0.5f);
        Game.Tap("Wubbet");
        Assert.Same(sheet, Page.wubbetCheatSheet);
        Game.Tap(new Vector2(0, 250));
        Game.Step();
        Assert.False(sheet.Object.IsActive);
    }
}
