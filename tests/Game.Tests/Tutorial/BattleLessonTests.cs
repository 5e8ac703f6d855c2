using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Spare;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Tutorial;

/// <summary>The lessons before and in a battle.</summary>
public sealed class BattleLessonTests : LessonTest
{
    static readonly Vector2 _nothing = new(1000, 1000);
    static readonly Predicate<AbilityData> _isSlow = static ability => ability.castTime > 0;

    const string FirstButton = "PlayerMeter/Buttons/Button1/Touch";

    static BattleController Battle => BattleController.instance!;
    static ActionMeter Meter => Battle.playerActionMeter;
    static List<Character> Party => Player.activeParty;

    [Fact]
    public void The_first_battle_teaches_an_attack_its_number_the_long_press_and_a_coin_and_nobody_falls_meanwhile()
    {
        Player.UnsetTrigger("PLAYER_PLAYED_INTRO_SEQUENCE");
        Offer("BattlePart1", "FirstBattleTutorial");
        Fight(teamSize: 1);
        Character hero = Battle.playerCharacter.character!, enemy = Battle.enemyCharacter.character!;
        WaitForWords();
        Assert.Single(Meter.abilityButtons, button => button.Object.IsActive);
        TryEverythingBut(Game.Find(FirstButton));
        Game.Tap(FirstButton);
        Game.RunUntil(() => Time.Scale == 0);
        ClickAnywhere();

        Game.RunUntil(() => Time.Scale == 0);
        TryEverythingBut(Game.Find(FirstButton));
        enemy.DoDamage(new(null, enemy) { damage = 1000 });
        Assert.Equal(1, enemy.hitPoints);
        Game.Tap(FirstButton);
        Game.Run(0.5f);
        Assert.False(Battle.waiting || Battle.isViewingAbilityDescriptions);
        Game.Press(FirstButton);
        Game.Run(1);
        Game.Release();
        Assert.True(Battle.isViewingAbilityDescriptions);
        ClickAnywhere();

        Meter.progress = 1;
        Game.RunUntil(() =>
        {
            if (Time.Scale > 0 && !Battle.waiting && Meter.abilityButtons[0].isActivated) Game.Tap(FirstButton);
            enemy.hitPoints = Math.Max(enemy.hitPoints, 20);
            return Time.Scale == 0;
        }, 60);
        Game.Run(1);
        CoinPickup coin = BattleObjectManager.instance.GetAllObjects<CoinPickup>()[0];
        Game.Tap(PointOf(coin));
        Game.RunUntil(() => Time.Scale == 1);
        Assert.False(Manager.IsTutorialComplete("BattlePart1"));
        Assert.True(PauseManager.instance!.isEnabled);
        Win();
        Game.RunUntil(() => Manager.IsTutorialComplete("BattlePart1"));
        Assert.Equal((1f, 1f), (hero.luckModifier, enemy.dodgeModifier));
    }

    [Fact]
    public void The_second_battle_cant_be_lost()
    {
        Offer("BattlePart2", "SecondBattleTutorial");
        Fight(teamSize: 1);
        Game.RunUntil(() => Manager.IsTutorialComplete("BattlePart2"));
        Character hero = Battle.playerCharacter.character!;
        hero.DoDamage(new(null, hero) { damage = 1000 });
        Assert.Equal(hero.maxHitPoints, hero.hitPoints);
        hero.hitPoints = hero.maxHitPoints / 6;
        Game.Run(0.1f);
        new Loan("another lesson").StopOpponent(Battle).Dispose();
        Assert.False(Battle.enemyActionMeter.GetComponent<PlayerAI>()!.isEnabled);
        Assert.Equal(1, BattleObjectManager.instance.spawnChanceTofu);
    }

    [Fact]
    public void A_second_figure_is_sent_in_and_the_bar_stays_as_it_was()
    {
        Offer("BattleSwitch", "Has2PlusCharacters");
        Fight(teamSize: 2);
        Game.RunUntil(() => Time.Scale == 0, 20);
        Assert.InRange(Meter.progress, 0.15f, 0.2f);
        Character before = Battle.playerCharacter.character!;
        TryEverythingBut(PointOf(Battle.playerPortraits));
        Game.Tap(PointOf(Battle.playerPortraits));
        Game.Run(0.6f);
        Portrait other = Battle.playerPortraits.portraits.Find(portrait => portrait.character != before && portrait.alpha == 1)!;
        TryEverythingBut(Game.MiddleOf(other.Object)!.Value);
        Assert.Equal(before, Battle.playerCharacter.character);
        Game.Tap(Game.MiddleOf(other.Object)!.Value);
        Game.RunUntil(() => Battle.playerCharacter.character != before);
        Game.RunUntil(() => Time.Scale == 0, 20);
        Game.Run(0.3f);
        // The words lie over an ability, which must not take the click.
        int presses = 0;
        Meter.abilityButtons.ForEach(button => button.Pressed += _ => presses++);
        Game.Tap(PointOf(SceneObject.FindComponent<PopUpBubble>()!.bubbleBackgroundSprite));
        AssertIsOver("BattleSwitch");
        Assert.Equal(0, presses);
    }

    /// <summary>
    /// The lesson has stopped time. Whatever began now would wait for time to go on, and the wheel, which the lesson wants used, would wait
    /// for that.
    /// </summary>
    [Fact]
    public void Nothing_else_begins_while_a_second_figure_is_to_be_sent_in()
    {
        Offer("BattleSwitch", "Has2PlusCharacters");
        Fight(teamSize: 2, accessory: 100);
        Game.RunUntil(() => Battle.battleStarted);
        Battle.playerAccessoryButton.UpdateChargeHealth(1000);
        Game.Press(FirstButton);
        Meter.progress = 1;
        Game.RunUntil(() => Time.Scale == 0);
        Game.Release();
        Vector2 wheel = PointOf(Battle.playerPortraits), explained = PointOf(Meter.abilityButtons[0]);
        TryEverythingBut(wheel);
        Assert.False(Battle.waiting);

        Game.Tap(wheel);
        Game.Run(0.6f);
        Game.Press(explained);
        Game.Run(1);
        Game.Release();
        Assert.Equal((true, false), (Battle.playerPortraits.IsSelectMode, Battle.isViewingAbilityDescriptions));
    }

    [Fact]
    public void Nothing_else_begins_while_a_tofu_is_to_be_clicked()
    {
        Offer("BattleTofu");
        Fight(teamSize: 2, accessory: 100);
        Battle.playerAccessoryButton.UpdateChargeHealth(1000);
        Meter.progress = 1;
        BattleObjectManager.instance.SpawnTofuAt(Vector3.Zero, isPlayerTofu: true);
        Game.RunUntil(() => Time.Scale == 0);
        Vector2 tofu = PointOf(BattleObjectManager.instance.GetObject<TofuPickup>()!);
        TryEverythingBut(tofu);
        Assert.Equal((false, false), (Battle.waiting, Battle.playerPortraits.IsSelectMode));
        Game.Tap(tofu);
        AssertIsOver("BattleTofu");
    }

    /// <summary>
    /// The lesson stops time. What a blow has brought about must be over by then, or it would keep the wheel shut, which the lesson wants
    /// used.
    /// </summary>
    [Fact]
    public void A_second_figure_waits_for_what_a_blow_has_brought_about()
    {
        Offer("BattleSwitch", "Has2PlusCharacters");
        Fight(teamSize: 2);
        Game.RunUntil(() => Battle.battleStarted);
        Battle.ForceStartWaiting(useDisabledVisuals: true);
        Routine answer = Battle.PlayInterlude(Answer(), isWanted: () => true);
        Meter.progress = 1;
        Game.Step();
        Battle.ForceEndWaiting();
        Game.RunUntil(() => Time.Scale == 0);
        Assert.Equal((false, false), (answer.IsRunning, Battle.waiting));

        static IEnumerator<Wait> Answer()
        {
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>The lesson stops time until the player has swapped. With a locked wheel the battle would stand still for ever.</summary>
    [Fact]
    public void Nobody_is_told_to_swap_while_a_rule_locks_the_wheel()
    {
        Offer("BattleSwitch", "Has2PlusCharacters");
        Fight(teamSize: 2);
        Battle.playerPortraits.Hold(this);
        Game.Run(10);
        Assert.Equal(1, Time.Scale);
        Battle.playerPortraits.Release(this);
        Game.RunUntil(() => Time.Scale == 0);
    }

    [Fact]
    public void The_first_figure_goes_onto_the_console_and_nowhere_else()
    {
        Offer("PreBattlePart1", "SecondBattleTutorial");
        Player.AddAccessory(100);
        Choose(partySize: 2);
        WaitForWords();
        Assert.Equal((false, false), (Game.CanTap("Exit"), Game.CanTap("Shelf/Handle")));
        TryEverythingBut(Game.Find("PlayerBar/Slot1"));
        Game.Drag("PlayerBar/Slot1", "CenterArrow");
        Game.Run(0.5f);
        Assert.Equal([Party[0]], Player.activeTeam);
        Game.Tap("GoButton");
        Game.Run(0.2f);
        // It's too late to take the figure back.
        Game.Drag(Game.Find("CenterArrow"), new(0, 210));
        Game.RunUntil(() => Battle, 30);
        Assert.Equal([Party[0]], Player.activeTeam);
        Assert.True(Manager.IsTutorialComplete("PreBattlePart1"));
    }

    [Fact]
    public void Two_figures_are_chosen_after_an_ability_has_been_read_and_a_third_may_come_along()
    {
        Offer("PreBattlePart2", "PreBattlePart1_Complete");
        Choose(partySize: 3);
        WaitForWords();
        TryEverythingBut(Game.Find("PlayerBar/Slot2"));
        Game.Tap("PlayerBar/Slot2");
        Game.Run(0.5f);
        var abilities = PreBattleController.Instance!.preBattleParty.characterInfoBox.abilityButtons;
        TryEverythingBut(PointOf(abilities[0]));
        Game.Tap(PointOf(abilities[0]));
        Game.Run(0.5f);
        Game.Tap(new Vector2(-150, 200));
        Game.Drag("PlayerBar/Slot2", "CenterArrow");
        Game.Run(0.5f);
        TryEverythingBut(Game.Find("PlayerBar/Slot1"));
        Assert.False(PreBattleController.Instance.teamSelectScreen.goButton.Enabled);
        Game.Drag("PlayerBar/Slot1", "LeftArrow");
        Game.Run(0.5f);
        // "Go" is pointed at now, but there is room for one more.
        Game.Tap("PlayerBar/Slot3");
        Game.Tap("RightArrow");
        Game.Run(0.5f);
        Assert.Equal([Party[1], Party[0], Party[2]], Player.activeTeam);
        Game.Tap("GoButton");
        Game.RunUntil(() => Battle, 30);
        Assert.True(Manager.IsTutorialComplete("PreBattlePart2"));
    }

    [Theory]
    [InlineData("BattleCast", 2)]
    [InlineData("BattleChannel", 2)]
    [InlineData("BattleTofu", 0)]
    public void What_is_new_in_a_battle_is_explained_while_it_stands_still(string name, int clicks)
    {
        Offer(name);
        MeetWhatIsNew(name);
        // The player presses the pause button in the very frame in which the lesson begins.
        PauseManager.instance!.Pause();
        Game.Step();
        if (PauseManager.instance.isPaused) Game.Tap("Play");
        Game.RunUntil(() => Time.Scale == 0);
        for (int i = 0; i < clicks; i++)
        {
            WaitForWords();
            Assert.Equal(0, Time.Scale);
            ClickAnywhere();
        }
        if (name == "BattleTofu") Game.Tap(PointOf(BattleObjectManager.instance.GetObject<TofuPickup>()!));
        AssertIsOver(name);
    }

    [Fact]
    public void A_lesson_that_stands_in_the_scene_explains_the_first_cast_half_way()
    {
        Player.UnsetTrigger("tutorialCastAbility");
        Fight(team: [FigureWith(_isSlow)]);
        new SceneObject("Lesson").AddComponent<Tutorial_Battle_CastAbility>();
        Game.Step();
        AbilityButton used = Use(_isSlow);
        Game.RunUntil(() => Time.Scale == 0);
        Assert.Equal(Meter.maxWidth * used.position * 0.01f / 2, Meter.fillCastSprite.Width, 3f);
        for (int i = 0; i < 2; i++)
        {
            WaitForWords();
            ClickAnywhere();
        }
        Game.RunUntil(() => Player.HasTriggered("tutorialCastAbility"));
        Assert.True(Time.Scale == 1 && Battle.enemyActionMeter.GetComponent<PlayerAI>()!.isEnabled);
    }

    [Theory]
    [InlineData("PreBattlePart1", "SecondBattleTutorial")]
    [InlineData("PreBattlePart2", "PreBattlePart1_Complete")]
    [InlineData("AccessoryPreBattle", "ActivateAccessoryTutorial", "PreBattlePart2_Complete")]
    [InlineData("BattlePart1", "FirstBattleTutorial")]
    [InlineData("BattleSwitch", "Has2PlusCharacters")]
    [InlineData("BattleCast")]
    [InlineData("BattleChannel")]
    [InlineData("BattleTofu")]
    [InlineData("AccessoryCharge", "ActivateAccessoryTutorial")]
    public void Whoever_leaves_in_the_middle_of_a_lesson_has_everything_back_and_gets_it_again(string name, params string[] triggers)
    {
        if (name == "BattlePart1") Player.UnsetTrigger("PLAYER_PLAYED_INTRO_SEQUENCE");
        int accessory = GameManager.instance.itemDatabase.items.OfType<AccessoryItemDefinition>().First().uid;
        Player.AddAccessory(accessory);
        Player.AddToEquippedAccessories(accessory);
        Offer(name, triggers);
        for (int i = 0; i < 2; i++)
        {
            if (name.Contains("PreBattle")) Choose(partySize: 2);
            else if (triggers.Length == 0) MeetWhatIsNew(name);
            else Fight(teamSize: 2, accessory: accessory);
            WaitForWords();
            Assert.NotNull(Manager.activeTutorial);
            if (i > 0) break;
            Manager.allTutorials[0].targetScenes.Remove("Test/City");
            LoadingScreenCover.LoadScene("Test/City");
            Game.WaitForCity();
            Assert.Equal((null, 1f, true), (Manager.activeTutorial, Time.Scale, PauseManager.instance!.isEnabled));
        }
        TryEverythingBut(_nothing);
        Restart();
    }

    [Fact]
    public void An_accessory_comes_along_is_charged_and_used()
    {
        int accessory = GameManager.instance.itemDatabase.items.OfType<AccessoryItemDefinition>().First().uid;
        Player.AddAccessory(accessory);
        Player.AddToEquippedAccessories(accessory);
        Offer("SpareAccessories", "SpareLessons");
        // Its first part is played in the tower.
        Manager.allTutorials[0].tutorialSteps[0].Complete();
        Choose(partySize: 1);
        WaitForWords();
        Game.Tap("Shelf/Handle");
        Game.Run(0.5f);
        WaitForWords();
        Game.Tap("Accessory1/Touch");
        Game.Run(1);
        PreBattleController.Instance!.accessorySelectorBar!.ClearAccessory();
        Assert.Equal(accessory, PreBattleController.battleDefinition!.accessoryUID);
        Game.Drag("PlayerBar/Slot1", "CenterArrow");
        Game.Run(0.5f);
        Game.Tap("GoButton");

        Game.RunUntil(() => Battle && Battle.battleStarted, 30);
        Battle.enemyActionMeter.GetComponent<PlayerAI>()!.Hold(new object());
        WaitForWords();
        Assert.True(Battle.waiting);
        ClickAnywhere();
        Assert.False(Battle.waiting);
        Battle.playerAccessoryButton.AddChargeHealthPercentage(100, triggerElectricityFX: false, shake: false);
        WaitForWords();
        Game.Tap(PointOf(Battle.playerAccessoryButton));
        Game.Run(0.2f);
        Assert.True(Battle.playerAccessoryButton.isActivated);
        AssertIsOver("SpareAccessories");
    }

    static Character FigureWith(Predicate<AbilityData> isWanted) => AddRolledFigure(
        Kinds.Find(kind => kind.orderedSlots.Exists(slot => GameManager.instance.abilityDatabase.GetAbility(slot.abilityId) is { } ability && isWanted(ability)))!,
        level: 15);

    void MeetWhatIsNew(string name)
    {
        Predicate<AbilityData> isNew = name == "BattleCast" ? _isSlow : static ability => ability.channelingData.speed > 0;
        Fight(team: [FigureWith(isNew)]);
        Battle.enemyActionMeter.GetComponent<PlayerAI>()!.Hold(new object());
        if (name == "BattleTofu") BattleObjectManager.instance.SpawnTofuAt(Vector3.Zero, isPlayerTofu: true);
        else Use(isNew);
    }

    AbilityButton Use(Predicate<AbilityData> isWanted)
    {
        Meter.progress = 1;
        Game.Run(0.1f);
        AbilityButton button = Meter.abilityButtons.Find(button => button.abilityData is { } ability && isWanted(ability))!;
        button.Press();
        return button;
    }

    void Fight(int teamSize = 1, List<Character>? team = null, int accessory = -1)
    {
        BattleController.battleDefinition = new(BattleType.Normal)
        {
            playerTeamOverride = team ?? Team(teamSize), enemyTeam = Team(1), accessoryUID = accessory,
        };
        Game.Load("Battle");
        Game.RunUntil(() => Battle.battleStarted || TutorialManager.instance is { activeTutorial: not null }, 30);
    }

    void Choose(int partySize)
    {
        foreach (Character figure in AddFigures(partySize)) Player.AddToParty(figure);
        PreBattleController.battleDefinition = new(BattleType.Normal) { enemyName = "Bob", enemyTeam = Team(1) };
        Game.Load("PreBattle");
    }

    void Win()
    {
        Battle.enemyCharacter.character!.DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));
        Battle.CheckCharacterDeath();
        Game.RunUntil(() => Battle.battleEnded);
    }

    static List<Character> Team(int size) =>
        [.. Kinds.Take(size).Select(kind => new Character(new CharacterData { characterUID = kind.uid, level = 3 }))];
}
