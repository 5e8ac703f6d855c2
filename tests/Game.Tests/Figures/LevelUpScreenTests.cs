/*
 * Plays the level-up screen as a player would: figures are queued, the game runs until cards can
 * be tapped, and a card is tapped. Offer, NextCards and Choose are those three steps and must come
 * in that order, with NextCards and Choose repeated for each round. The outcome is read from the
 * figures, above all from lastRewardLevel, and from the screen going inactive once the queue is
 * empty. All steps share one game and one copy of the screen, made in the constructor.
 */
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Figures;

public sealed class LevelUpScreenTests : IDisposable
{
    const string AnyModel = "Prefabs/Figures/Dashimir";

    readonly GameDriver _game = new(typeof(LevelUpScreen).Assembly);
    readonly LevelUpScreen _screen;

    public LevelUpScreenTests()
    {
        _game.Load("Test/Empty");
        _screen = Resources.Load<SceneObject>("Prefabs/GUI/Battle/LevelUpScreen")!.Copy().GetComponent<LevelUpScreen>()!;
        _screen.Object.LocalPosition = new(0, -137, 0);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Counts only cards whose collider is enabled, that is, those a tap can hit. Cards may be on
    /// the screen before and after that.
    /// </summary>
    LevelUpScreenButton[] Cards => [.. _screen.Object.GetComponentsBelow<LevelUpScreenButton>().Where(card => card.collider2D.Enabled)];

    /// <summary>
    /// Borrows slots, and unless told otherwise the level table, from character 0 of the game's
    /// database, so it needs the running game. The level is set directly, which leaves the rewards
    /// of the levels still to be chosen.
    /// </summary>
    static Character Figure(int uid, int level, LevelTable? levels = null) => new(uid, new CharacterDefinition
    {
        uid = uid, characterName = $"Figure {uid}", shopFigurePath = AnyModel, baseHitPointsOffset = 10, maxHitPoints = 32,
        levelTable = levels ?? GameManager.instance.characterDatabase.GetCharacter(0)!.levelTable,
        abilitySlots = GameManager.instance.characterDatabase.GetCharacter(0)!.abilitySlots,
    }) { level = level };

    void Offer(params Character[] figures)
    {
        foreach (Character figure in figures) _screen.QueueUpCharacter(figure);
        _screen.CheckQueue();
    }

    LevelUpScreenButton[] NextCards()
    {
        _game.RunUntil(() => Cards.Length > 0, 7);
        return Cards;
    }

    void Choose(LevelUpScreenButton card)
    {
        _game.Tap(new Vector2(card.Object.Position.X, card.Object.Position.Y));
        // A choice must disable all cards at once, so that a second tap cannot take another
        // reward. It also lets the next NextCards wait for new cards instead of finding the old
        // ones.
        Assert.Empty(Cards);
    }

    [Theory]
    [InlineData(540)]
    [InlineData(640)]
    [InlineData(720)]
    public void The_player_is_asked_to_choose_once_in_every_window(int width)
    {
        _game.Resize(width, 960);
        Offer(Figure(1000, 2));
        NextCards();
        _game.Run(0.1f);
        // A label counts if it fits wholly within the interface height: its distance from the
        // middle plus half its own height must stay below half the screen. Exactly one may pass,
        // so neither a missing nor a doubled prompt gets through.
        Assert.Single(_screen.Object.FindChild("Background/Captions/Prompt")!.GetComponentsBelow<Label>(),
            words => Math.Abs(words.Object.Position.Y) + words.TextSize.Y / 2 < Screen.InterfaceHeight / 2);
    }

    [Fact]
    public void A_finger_that_still_clicks_abilities_chooses_nothing()
    {
        Character figure = Figure(1000, 2);
        Offer(figure);
        Vector2 middle = _screen.Object.Position.AsVector2();
        // Twelve taps a tenth of a second apart cover the time in which the cards appear.
        for (int i = 0; i < 12; i++)
        {
            _game.Tap(middle);
            _game.Run(0.1f);
        }
        // Proves that cards were already there while the taps fell, since otherwise the test would
        // pass without having tried anything.
        Assert.NotEmpty(_screen.Object.GetComponentsBelow<LevelUpScreenButton>());
        Assert.NotEqual(2, figure.lastRewardLevel);
        Choose(NextCards()[0]);
        Assert.Equal(2, figure.lastRewardLevel);
    }

    [Fact]
    public void Each_level_is_a_round_and_each_figure_has_its_turn()
    {
        Character first = Figure(1000, 3), second = Figure(30, 2);
        // The first figure is at level 3 and is queued twice, for level 2 and for level 3.
        Offer(first, first, second);

        LevelUpScreenButton[] cards = NextCards();
        Assert.Equal([-104, 0, 104], cards.Select(card => card.Object.LocalPosition.X));
        LevelUpScreenButton health = cards.Single(card => card.reward!.statType == CharacterStatType.HitPoints);
        // The total shows 30 before the choice and 32, in colour, after it, while the "+2" stays.
        Assert.Equal(("+2", "Health: 30"), (health.numberText.Text, health.totalText.Text));
        SceneObject model = _screen.currentModel!.Object;
        Choose(health);
        Assert.Equal(("+2", "Health: <color=#FFFF00>32</color>"), (health.numberText.Text, health.totalText.Text));

        // Level 3 offers a single card, an ability unlock, which stands in the middle instead of
        // in a row of three.
        LevelUpScreenButton ability = Assert.Single(NextCards());
        Assert.Equal((0f, LevelUpRewardType.AbilityUnlock), (ability.Object.LocalPosition.X, ability.reward!.type));
        // The model is kept between two rounds of the same figure and not built anew.
        Assert.Same(model, _screen.currentModel.Object);
        Choose(ability);
        Assert.Equal((3, 3), (first.abilities.Count, first.lastRewardLevel));

        cards = NextCards();
        Assert.Equal(second, _screen.currentCharacter);
        Assert.Equal(_screen.modelPosition.LocalPosition.Y + 0.4f, _screen.currentModel.Object.LocalPosition.Y, 3);
        Choose(cards[0]);
        _game.RunUntil(() => !_screen.Object.IsActive, 5);
        Assert.Equal(2, second.lastRewardLevel);
    }

    [Fact]
    public void Levels_without_a_reward_do_not_hold_anybody_up()
    {
        // None of these rows has a reward and the table has no upgrades, so there is nothing to
        // offer. The figure must still be marked as done up to level 3, and the first cards to
        // appear belong to the second figure.
        var nothing = new LevelTable { levelData = [new() { level = 1 }, new() { level = 2 }, new() { level = 3 }] };
        Character first = Figure(1000, 3, nothing), second = Figure(1001, 2);
        Offer(first, second);
        Choose(NextCards()[0]);
        _game.RunUntil(() => !_screen.Object.IsActive, 5);
        Assert.Equal((3, 2), (first.lastRewardLevel, second.lastRewardLevel));
    }
}
