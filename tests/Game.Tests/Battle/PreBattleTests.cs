/*
 * Checks the screen on which the player picks a team before a battle, from its intro to the moment
 * Go hands the battle over. Tests shape _battle first and then call Enter, which passes it on
 * through a static field, loads the scene and waits for the intro to end. Figures are then tapped
 * or dragged from the slots of the party bar to the three arrows of the console. The results are
 * read from the player's active team, the Go button and the battle definition itself. A few tests
 * load the scene themselves or need no scene.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.Battle;

public sealed class PreBattleTests : IDisposable
{
    readonly GameDriver _game = new(typeof(GameManager).Assembly);
    /// <summary>
    /// The name carries a markup tag on purpose: it must be shown letter by letter and not change
    /// the size of the text.
    /// </summary>
    readonly BattleDefinition _battle = new(BattleType.Normal) { enemyName = "<size=90>Bob", enemyCharacterName = CharacterName.Pelmot, enemyTeam = [Figure(2)] };

    /// <summary>
    /// Party holds the figures on offer and Team those already chosen.
    /// </summary>
    static List<Character> Party => Player.instance.activeParty;
    static List<Character> Team => Player.instance.activeTeam;
    static PreBattleController Screen => PreBattleController.Instance!;

    public void Dispose() => _game.Dispose();

    static Character Figure(int kind) => new(new CharacterData { characterUID = kind, level = 1 });

    /// <summary>
    /// The definition must be in place before the scene loads. Conditions that a test sets on
    /// _battle belong before this call too.
    /// </summary>
    void Enter()
    {
        PreBattleController.battleDefinition = _battle;
        _game.Load("PreBattle");
        _game.RunUntil(() => Screen.hasFinishedIntro);
    }

    /// <summary>
    /// Drags a figure from its arrow to a point beside the console, which takes it out of the team.
    /// </summary>
    void TakeOff(string place) => _game.Drag(_game.Find(place), new(0, 210));

    [Fact]
    public void The_choice_begins_after_five_seconds_and_taps_and_drags_fill_the_team()
    {
        double start = Time.Now;
        Enter();
        Assert.InRange(Time.Now - start, 5.1, 5.3);
        Assert.Equal("<size=90>Bob", Screen.versusScreen.enemyNameText.Text);
        Assert.True(Screen.versusScreen.enemyNameText.IsPlain);
        Assert.Equal("dovrel", Screen.versusScreen.playerPortrait.person?.guid);
        Assert.False(Screen.teamSelectScreen.goButton.Enabled);

        // A tap beside the figure's box puts the figure back.
        _game.Tap("PlayerBar/Slot1");
        // With the choice called off, the tap on the arrow that follows has nobody to place, and
        // the team stays empty.
        _game.Tap(new System.Numerics.Vector2(0, 200));
        _game.Tap("LeftArrow");
        Assert.Empty(Team);

        _game.Tap("PlayerBar/Slot1");
        _game.Tap("LeftArrow");
        _game.Drag("PlayerBar/Slot2", "CenterArrow");
        Assert.Equal([Party[0], Party[1]], Team);

        // A figure that is dropped on another one takes its place. One that is dropped beside the console leaves the team.
        _game.Drag("PlayerBar/Slot3", "CenterArrow");
        Assert.Equal([Party[0], Party[2]], Team);
        TakeOff("LeftArrow");
        Assert.Equal([Party[2]], Team);
        // One who is on the console can't be taken from the list once more.
        _game.Drag("PlayerBar/Slot3", "RightArrow");
        Assert.Equal([Party[2]], Team);
    }

    [Fact]
    public void The_prompt_goes_when_GO_is_green_and_nobody_else_can_join()
    {
        const int Wanted = 101;
        // The condition concerns only the accessory, so Go can stay grey with a full team and be
        // green with two figures.
        _battle.newBattleConditions = [new() { conditionType = BattleCondition.ConditionType.Accessory, intValue1 = Wanted }];
        Enter();
        PreBattleArrow[] places = Screen.handheldConsole.arrows;
        // Pairs the three arrows with the first three figures in order.
        foreach ((PreBattleArrow place, Character figure) in places.Zip(Party)) Screen.preBattleParty.SetCharacterForArrow(figure, place);
        Assert.Equal((false, true), Shown());
        // The accessory is entered before the event is raised, because the screen checks the
        // conditions anew when it hears of it.
        _battle.accessoryUID = Wanted;
        EventMessenger.Instance.Raise(new AccessoryEquippedEvent(Wanted));
        Assert.Equal((true, false), Shown());
        // Go stays green without this figure, but the prompt returns because there is room for
        // another.
        Screen.preBattleParty.RemoveFromArrow(places[0]);
        Assert.Equal((true, true), Shown());

        static (bool IsGoGreen, bool IsPrompted) Shown() =>
            (Screen.teamSelectScreen.goButton.Enabled, Screen.teamSelectScreen.choosePartyText.Visible);
    }

    [Fact]
    public void The_party_takes_a_drag_as_soon_as_it_is_seen()
    {
        PreBattleController.battleDefinition = _battle;
        _game.Load("PreBattle");
        // Enter would wait for the end of the intro. Here the drag comes as soon as the slot can
        // be tapped.
        _game.RunUntil(() => _game.CanTap("Slot1"), 20);
        _game.Drag("PlayerBar/Slot1", "CenterArrow");
        Assert.Equal([Party[0]], Team);
    }

    [Theory, InlineData(720), InlineData(960)]
    public void A_figures_box_leaves_the_places_free_and_stays_on_the_screen(int windowHeight)
    {
        _game.Resize(540, windowHeight);
        Enter();
        _game.Tap("PlayerBar/Slot1");
        _game.Step();
        Assert.All(["LeftArrow", "CenterArrow", "RightArrow"], place => Assert.True(_game.CanTap(place)));
        SlicedSprite backing = Screen.preBattleParty.characterInfoBox.backingSprite;
        // The left edge is the centre less half the scaled width: a box 100 wide at scale 1 with
        // its centre at -105 begins at -155.
        Assert.InRange(backing.Object.Position.X - backing.Width * backing.Object.Scale.X / 2, -160, -150);
    }

    [Fact]
    public void A_double_click_chooses_a_figure()
    {
        Enter();
        Vector2 slot = _game.Find("PlayerBar/Slot1");
        _game.Tap(slot);
        // The second tap comes soon enough to count as part of a double click and leaves the box
        // open. After the longer wait of half a second further down, a tap on the same slot closes
        // it.
        _game.Run(0.35f);
        _game.Tap(slot);
        CharacterInfoBox box = Screen.preBattleParty.characterInfoBox;
        Assert.Equal((true, Party[0]), (box.IsActiveAndEnabled, box.character));
        _game.Run(0.5f);
        _game.Tap(slot);
        Assert.False(box.IsActiveAndEnabled);
    }

    [Fact]
    public void A_drag_that_crosses_its_own_slot_again_carries_one_toy()
    {
        Enter();
        int toys = Toys();
        Vector2 slot = _game.Find("PlayerBar/Slot1"), place = _game.Find("LeftArrow");
        _game.Press(slot);
        // The finger leaves the slot, returns to it and leaves again. The second departure must
        // not bring out another toy, so the count of active ones grows by just one.
        foreach (Vector2 point in (Vector2[])[place, slot, place]) _game.MoveTo(point);
        _game.Release();
        Assert.Equal(toys + 1, Toys());

        static int Toys() => SceneObject.FindComponents<ShopFigureModel>().Count(toy => toy.IsActiveAndEnabled);
    }

    [Fact]
    public void A_toy_does_not_keep_the_paint_of_the_figure_before()
    {
        Character figure = Party[0];
        figure.characterDefinition.repaintSlots.Add(new(0, 5) { texturePath = "Sprites/gui/coin-1x" });
        SceneObject toy = Resources.Load<SceneObject>(figure.characterDefinition.shopFigurePath)!.Copy();
        Model body = toy.GetComponentBelow<Model>()!;
        Texture? unpainted = body.Material.MainTexture;
        // The same toy is dressed twice, first with paint and then without. Only this order shows
        // whether the second dressing restores the texture noted above.
        foreach (int color in new[] { 5, 0 })
        {
            figure.repaintColorID = color;
            ShopFigureModel.Dress(toy, figure);
            Assert.Equal(color == 0, body.Material.MainTexture == unpainted);
        }
    }

    [Fact]
    public void Go_hands_the_battle_over_once()
    {
        Enter();
        // The right arrow is filled first, so the order of joining differs from the order of
        // fighting that Go has to set up.
        _game.Drag("PlayerBar/Slot1", "RightArrow");
        _game.Drag("PlayerBar/Slot2", "CenterArrow");
        _game.Run(0.5f);
        int time = Player.instance.currentTime;
        double start = Time.Now;
        _game.Tap("GoButton");
        // Go and Exit are called directly while the first Go is under way. Neither may have an
        // effect: the clock moves on by 20 once, and the battle still begins.
        Screen.HandleOnGoClick();
        Screen.HandleExitClick();
        _game.RunUntil(() => BattleController.battleDefinition is not null);
        Assert.InRange(Time.Now - start, 2.45, 2.65);
        Assert.Equal(time + 20, Player.instance.currentTime);
        // Whoever stands in the middle fights first.
        Assert.Equal([Party[1], Party[0]], Team);
        _game.RunUntil(() => Scenes.ActiveName == "Battle");
        // The very same definition is passed on, and the field it came through is emptied.
        Assert.Same(_battle, BattleController.battleDefinition);
        Assert.Null(PreBattleController.battleDefinition);
    }

    [Fact]
    public void Friends_are_worth_more_together()
    {
        TeamStatBonusDatabase bonuses = GameManager.instance.teamStatBonusDatabase;
        // With the table cleared, only the entry added here can give a bonus: 3 when two of these
        // figures stand together, 7 for three.
        bonuses.items.Clear();
        bonuses.items.Add(new() { characterUIDS = [.. Party.Select(figure => figure.characterDefinition.uid)], statType = CharacterStatType.Speed, statBonus1 = 3, statBonus2 = 7 });
        Enter();
        TeamBonusManager shown = Screen.handheldConsole.model.teamBonusManager;
        _game.Drag("PlayerBar/Slot1", "CenterArrow");
        // The screen gets two frames to catch up before the bonus is read. One figure alone earns
        // none, so no name is shown.
        _game.Step(2);
        Assert.False(shown.teamBonusNameGroup.IsActive);

        _game.Drag("PlayerBar/Slot2", "LeftArrow");
        _game.Step(2);
        Assert.Equal((CharacterStatType.Speed, 3), (_battle.playerStatTeamBoosted, _battle.playerStatTeamBoostAmount));
        Assert.Equal("menu_upgrade_icon_speed", shown.leftBadge.statSprite.SpriteName);
        Assert.False(shown.rightBadge.Object.IsActive);

        _game.Drag("PlayerBar/Slot3", "RightArrow");
        _game.Step(2);
        Assert.Equal(7, _battle.playerStatTeamBoostAmount);
        Assert.Equal(Party.ToHashSet(), _battle.playerCharactersTeamBoosted.ToHashSet());

        // With one figure left the bonus must be taken back, in the amount as well as in the list
        // of boosted figures.
        TakeOff("LeftArrow");
        TakeOff("CenterArrow");
        _game.Step(2);
        Assert.Equal(0, _battle.playerStatTeamBoostAmount);
        Assert.Empty(_battle.playerCharactersTeamBoosted);
    }

    /// <summary>The list lets in whoever meets one condition, but Go asks for all of them.</summary>
    [Fact]
    public void The_opponent_may_be_choosy()
    {
        // The first condition asks for the first figure by name, the second for exactly one figure
        // of the second one's class. The third figure meets neither, so its drag is refused. The
        // first alone leaves Go grey until the second joins.
        _battle.newBattleConditions =
        [
            new() { conditionType = BattleCondition.ConditionType.FigureName, intValue2 = Party[0].characterDefinition.uid, comparison1 = Comparison.AtLeast, intValue1 = 1 },
            new() { conditionType = BattleCondition.ConditionType.FigureClass, intValue2 = (int)Party[1].characterClass, comparison1 = Comparison.Exactly, intValue1 = 1 },
        ];
        Enter();
        Assert.Equal([true, true, false], Party.Select(Screen.preBattleParty.CanUseCharacterInBattle));
        _game.Drag("PlayerBar/Slot3", "CenterArrow");
        Assert.Empty(Team);
        _game.Drag("PlayerBar/Slot1", "CenterArrow");
        Assert.False(Screen.teamSelectScreen.goButton.Enabled);
        _game.Drag("PlayerBar/Slot2", "LeftArrow");
        Assert.True(Screen.teamSelectScreen.goButton.Enabled);
    }

    [Fact]
    public void Others_may_fight_beside_the_one_that_a_mission_asks_for()
    {
        // The mission's text asks for one particular figure and is turned into battle conditions,
        // which this battle then borrows.
        StoryBook.instance.AddFixture("""
            side 1000 Scratch: Scratch
              beat popsley
              party 1 figure Kneado
            """);
        Mission mission = GameManager.instance.communicatorDatabase.GetMission(1000)!;
        _battle.newBattleConditions = [.. mission.battleConditions!];
        // The condition's intValue2 names the figure asked for. It joins the party before Enter
        // and so appears in the fourth slot.
        Player.instance.AddCharacter(GameManager.instance.characterDatabase.GetCharacter(mission.battleConditions![0].intValue2)!, 1);
        Player.instance.AddToParty(Player.instance.characters[^1]);
        Enter();
        // Nobody is shut out although three of the four aren't the one asked for; only Go waits
        // for that one.
        Assert.Equal([true, true, true, true], Party.Select(Screen.preBattleParty.IsFree));
        _game.Drag("PlayerBar/Slot1", "CenterArrow");
        _game.Drag("PlayerBar/Slot2", "LeftArrow");
        Assert.False(Screen.teamSelectScreen.goButton.Enabled);
        _game.Drag("PlayerBar/Slot4", "RightArrow");
        Assert.True(Screen.teamSelectScreen.goButton.Enabled);
        // Before Go the team is listed in the order of joining, here centre, left, right.
        Assert.Equal([Party[0], Party[1], Party[3]], Team);
    }

    [Fact]
    public void Anybody_may_fight_where_only_a_full_team_is_asked_for()
    {
        // A condition on the size of the team says nothing about a single figure, so the bar
        // accepts anybody and only Go counts to three.
        _battle.newBattleConditions =
            [new() { conditionType = BattleCondition.ConditionType.TeamSize, comparison1 = Comparison.Exactly, intValue1 = 3 }];
        Enter();
        _game.Drag("PlayerBar/Slot1", "CenterArrow");
        _game.Drag("PlayerBar/Slot2", "LeftArrow");
        Assert.False(Screen.teamSelectScreen.goButton.Enabled);
        _game.Drag("PlayerBar/Slot3", "RightArrow");
        Assert.True(Screen.teamSelectScreen.goButton.Enabled);
    }

    [Fact]
    public void Whoever_leaves_a_tournament_is_asked_and_may_stay()
    {
        PreBattleController.battleDefinition = new(BattleType.Tournament) { enemyTeam = [Figure(2)] };
        _game.Load("PreBattle");
        _game.Run(5.3f);
        // Asked twice, because a cancelled question must leave the screen usable and let the next
        // tap on Exit ask again. The pauses give the window time to open and close.
        for (int i = 0; i < 2; i++)
        {
            _game.Tap("Exit");
            _game.Run(0.5f);
            _game.Tap("PopUP_Window/Window/Cancel");
            _game.Run(0.5f);
            Assert.False(Screen.exiting);
        }
        _game.Tap("Exit");
        _game.Run(0.5f);
        _game.Tap("PopUP_Window/Window/Confirm");
        // Only the confirmed question leads out, back to the city scene that CityController
        // remembers.
        _game.RunUntil(() => Scenes.ActiveName == CityController.previousCityScene);
    }
}
