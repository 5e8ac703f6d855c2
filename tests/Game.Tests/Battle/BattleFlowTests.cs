/*
 * Lets figures fall, be knocked out or leave in a three-a-side duel, and checks who comes in and
 * how the battle ends. The constructor subscribes to swaps, to the end of the battle and to its
 * result, and writes them to one list in the order in which they come. Tests strike figures, run
 * the game until the battle stops waiting or has ended, and compare that list, so a swap or an end
 * that happens twice shows up as an extra entry.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>Who stands in front, who comes next, and how a battle ends.</summary>
public sealed class BattleFlowTests : IDisposable
{
    /// <summary>
    /// The ability does 1 damage, so it gives the battle something to wait for without felling
    /// anyone.
    /// </summary>
    readonly Duel _duel = new(teamSize: 3, new AbilityData { uid = 9100, animName = "attack", rangedIntValue1 = new(1, 1) });
    readonly List<string> _told = [];
    readonly BattleController _battle;

    public BattleFlowTests()
    {
        _battle = _duel.Battle;
        _battle.CharacterSwappedIn += figure => _told.Add($"{SideOf(figure)} {figure.uid}");
        _battle.BattleEnded += () => _told.Add("ended");
        // A missing result leaves the text after "result " empty, which is how a battle that was
        // left can be told from a defeat.
        EventMessenger.Instance.AddListener<BattleEndedEvent>(e => _told.Add($"result {e.battleResult?.isVictory}"));
    }

    public void Dispose() => _duel.Dispose();

    string SideOf(Character figure) => _battle.SideOf(figure).isPlayer ? "player" : "enemy";

    /// <summary>Struck by an ability, whose end the battle waits for, or by something that comes by itself, such as poison.</summary>
    static void Strike(Character figure) => figure.DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));

    /// <summary>
    /// The battle waits while a figure is being replaced, so the end of waiting means that the new
    /// one is in place.
    /// </summary>
    void FinishSwaps() => _duel.Game.RunUntil(() => !_battle.waiting);

    [Fact]
    public void The_next_living_one_takes_a_fallen_figures_place()
    {
        // Set directly instead of by a strike, so the second figure is out before the swap is
        // decided and must be passed over.
        _battle.playerParty[1].hitPoints = 0;
        _duel.Meter.progress = 0.7f;

        Strike(_duel.Figure);
        Assert.True(_battle.waiting);
        FinishSwaps();

        Assert.Equal(["player 3"], _told);
        Assert.Equal(3, _duel.Figure.uid);
        Assert.Same(_battle.playerCharacter, _duel.Meter.character);
        // The 0.7 of the fallen figure is gone. The small range allows for what the new bar has
        // filled since.
        Assert.InRange(_duel.Meter.progress, 0, 0.01f);
    }

    /// <summary>Each further swap would take away a figure that fights already.</summary>
    [Fact]
    public void A_fallen_figure_is_replaced_once_whoever_asks_for_it_again()
    {
        Strike(_duel.Figure);
        // The strike has already asked for a replacement, and this asks again. The extra second
        // gives a second swap time to show.
        _battle.CheckCharacterDeath();
        FinishSwaps();
        _duel.Game.Run(1);
        Assert.Equal(["player 2"], _told);
    }

    /// <summary>
    /// This can only happen when the opponent of a network battle has just left. Before that both machines must agree on each swap, and in
    /// other battles time stands still under the finger.
    /// </summary>
    [Fact]
    public void A_finger_on_the_wheel_sends_nobody_in_beside_whoever_replaces_a_fallen_figure()
    {
        BattleController.battleDefinition!.playerAIType = PlayerAIType.Network;
        _duel.Game.Tap("PlayerPortraits");
        _duel.Game.Run(0.25f);
        _duel.Game.Press("PlayerPortraits/Portrait3");
        // From here on the opponent counts as gone, while the finger still rests on the third
        // portrait.
        BattleController.battleDefinition.playerAIType = PlayerAIType.Default;
        Strike(_duel.Figure);
        FinishSwaps();
        // Lifting the finger must not choose the third figure. It comes in when the second falls,
        // and a swap by the finger would add an entry to the list.
        _duel.Game.Release();
        Strike(_duel.Figure);
        FinishSwaps();
        Assert.Equal(["player 2", "player 3"], _told);
    }

    [Fact]
    public void Both_are_replaced_when_they_fall_together()
    {
        // While the battle waits, neither fall is dealt with by itself, so the check finds both at
        // once.
        _battle.ForceStartWaiting(useDisabledVisuals: true);
        Strike(_duel.Figure);
        Strike(_duel.Enemy);
        _battle.CheckCharacterDeath();
        FinishSwaps();
        Assert.Equal(["player 2", "enemy 2"], _told);
    }

    [Fact]
    public void A_knocked_out_figure_gives_way_to_whoever_is_or_will_be_awake()
    {
        (Character first, Character second, Character third) = (_battle.enemyParty[0], _battle.enemyParty[1], _battle.enemyParty[2]);
        KnockOut(second, 9);
        KnockOut(first, 9);
        PlayAbility();
        Assert.Equal(third.uid, _duel.Enemy.uid);

        // Now nobody is awake. The third gives way to the first, last knocked out for 5 seconds,
        // and not to the second, which got 9. The first then stands in front without the effect.
        KnockOut(third, 3);
        KnockOut(first, 5);
        PlayAbility();
        Assert.Equal(first.uid, _duel.Enemy.uid);
        Assert.False(first.HasStatusEffect<KnockedOut>());

        // Sets the flag along with the effect, so the figure counts as knocked out before another
        // frame runs.
        static void KnockOut(Character figure, float seconds)
        {
            StatusEffectManager.instance.AddCharacterStatusEffect(figure, new KnockedOut(figure, seconds, null));
            figure.isKnockedOut = true;
        }

        // Knocking a figure out doesn't replace it here; the change is looked for once an ability
        // has finished.
        void PlayAbility()
        {
            _duel.Press(1);
            Assert.True(_battle.waiting);
            _duel.FinishAbility();
        }
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void The_battle_ends_once_with_the_last_figure_of_a_side(bool isVictory)
    {
        List<Character> losers = isVictory ? _battle.enemyParty : _battle.playerParty;
        losers[1].hitPoints = losers[2].hitPoints = 0;
        // Below the maximum, so that the healing at the end can be seen even when the player wins.
        _battle.playerParty[0].hitPoints = 30;

        Strike(losers[0]);
        _battle.CheckCharacterDeath();
        _duel.Game.RunUntil(() => _battle.battleEnded);
        _duel.Game.Run(3);

        Assert.Equal(["ended", $"result {isVictory}"], _told);
        // A victory clears the definition, while a defeat keeps it. The result stays readable in
        // both cases.
        Assert.Equal(isVictory, BattleController.battleDefinition is null);
        Assert.Equal(isVictory, BattleController.battleResult!.isVictory);
        Assert.All(_battle.playerParty, figure => Assert.Equal(figure.maxHitPoints, figure.hitPoints));
        // The battle goes on waiting after its end.
        Assert.True(_battle.waiting);
    }

    /// <summary>
    /// Against the default opponent the player loses whoever falls first. In a network battle the
    /// side that fell first loses.
    /// </summary>
    [Theory]
    [InlineData(PlayerAIType.Default, true, false), InlineData(PlayerAIType.Default, false, false)]
    // Else both of two players would have lost, each on their own machine.
    [InlineData(PlayerAIType.Network, true, false), InlineData(PlayerAIType.Network, false, true)]
    public void When_all_fall_together_one_side_has_lost(PlayerAIType opponent, bool isPlayerFirst, bool isVictory)
    {
        BattleController.battleDefinition!.playerAIType = opponent;
        foreach (BattleSide side in (BattleSide[])[_battle.playerSide, _battle.enemySide])
            side.party[1].hitPoints = side.party[2].hitPoints = 0;
        _battle.ForceStartWaiting(useDisabledVisuals: true);
        Strike(isPlayerFirst ? _duel.Figure : _duel.Enemy);
        Strike(isPlayerFirst ? _duel.Enemy : _duel.Figure);
        _battle.CheckCharacterDeath();
        _duel.Game.RunUntil(() => _battle.battleEnded);

        Assert.Equal(isVictory, BattleController.battleResult!.isVictory);
        // The winner's front figure was struck down too, but its model must still be shown.
        Assert.True((isVictory ? _battle.playerCharacter : _battle.enemyCharacter).model.IsActive);
    }

    [Fact]
    public void Nothing_goes_on_after_the_player_has_left()
    {
        _duel.Figure.hitPoints = 7;
        // The replacement that this calls for is still pending when the player leaves. Neither it
        // nor the strike after leaving may add a swap to the list.
        Strike(_duel.Enemy);
        _duel.Game.Tap("Pause");
        Assert.Equal(0, Time.Scale);

        _duel.Game.Tap("PauseScreen/Home");
        Strike(_battle.enemyParty[1]);
        _duel.Game.Run(0.5f);

        Assert.Equal(["ended", "result "], _told);
        // Leaving heals the figure from 7 to 100 and lets time run again after the pause.
        Assert.Equal((100, true), (_battle.playerParty[0].hitPoints, Time.Scale > 0));
        Assert.Null(BattleController.battleDefinition);
    }
}
