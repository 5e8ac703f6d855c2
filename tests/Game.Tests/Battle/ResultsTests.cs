/*
 * Tests how a battle ends: what a victory pays and when it is saved, what fallen figures get, and
 * where a defeat leads. Fight puts two figures into the team and loads the battle; the tests then
 * end it, mostly by setting hit points directly. To see what has been saved, a second GameDriver
 * is started on the settings of the first, after which the player read here is the one of the new
 * game.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Ui;

namespace Figwick.Game.Tests.Battle;

/// <summary>What comes after the last blow, for a new player with two of three figures in the team.</summary>
public sealed class ResultsTests : IDisposable
{
    const int Reward = 60, Coins = 257;

    /// <summary>
    /// Field initializers run from top to bottom, so the game is up before the opponent's figure is
    /// made.
    /// </summary>
    readonly GameDriver _game = new(typeof(GameManager).Assembly);
    readonly BattleDefinition _battle = new(BattleType.Normal)
    {
        enemyTeam = [new(new CharacterData { characterUID = 2, level = 1 })], enemyGUID = "somebody", xpReward = Reward, coinReward = Coins,
    };

    /// <summary>
    /// Looked up anew each time, so that after a second GameDriver it gives the figures of the
    /// loaded player, not those of the first game.
    /// </summary>
    static List<Character> Party => Player.instance.activeParty;
    static BattleController Battle => BattleController.instance!;

    public void Dispose() => _game.Dispose();

    void Fight()
    {
        // The third figure stays out of the team, and the tests on experience count on that.
        Player.instance.activeTeam.AddRange(Party.Take(2));
        BattleController.battleDefinition = _battle;
        _game.Load("Battle");
        AwaitStart();
    }

    void AwaitStart() => _game.RunUntil(() => BattleController.instance is { battleStarted: true }, 30);

    /// <summary>Whoever taps the coin as soon as it can be tapped cuts the bars short.</summary>
    [Fact]
    public void A_victory_pays_in_full_however_impatient_the_player_is()
    {
        Fight();
        int coins = Player.instance.currency;
        int[] before = [.. Party.Select(figure => figure.xp)];
        Battle.enemyCharacter.character!.hitPoints = 0;
        _game.RunUntil(() => Battle.victoryScreen.Object.ActiveInHierarchy);
        Assert.True(Player.instance.HasDefeatedNPC("somebody"));
        // Taps once at each check until the coin is gone, so the counting is interrupted as early
        // as the game lets it be. The wallet must show the full 257 more all the same.
        _game.RunUntil(() =>
        {
            _game.Tap(Vector2.Zero);
            return !Battle.victoryScreen.coin.IsActive;
        });
        _game.RunUntil(() => Battle.levelUpScreen.Object.ActiveInHierarchy);
        // Of 60 points the first figure gets all, the second three quarters (45) and the third a
        // fifth (12).
        Assert.Equal((coins + Coins, coins + Coins), (Player.instance.currency, Battle.walletGUI.total));
        // Who has fought, who could have, and who stayed at home.
        Assert.Equal([Reward, 45, 12], Party.Select((figure, i) => figure.xp - before[i]));

        // Each round gives the screen half a second and then taps one button that is ready, until
        // no level-up is left to show and the screen closes.
        while (Battle.levelUpScreen.Object.ActiveInHierarchy)
        {
            _game.Run(0.5f);
            if (SceneObject.FindComponents<LevelUpScreenButton>().Find(button => button.collider2D is { IsActiveAndEnabled: true }) is { } reward)
                _game.Tap(new Vector2(reward.Object.Position.X, reward.Object.Position.Y));
        }
        Assert.All(Party, figure => Assert.Equal(figure.level, figure.lastRewardLevel));
        _game.RunUntil(() => Scenes.ActiveName == CityController.previousCityScene);
        Assert.Null(BattleController.battleDefinition);
        Assert.True(PauseManager.instance!.isEnabled);
    }

    [Fact]
    public void The_fallen_learn_half_and_stand_up_again()
    {
        Fight();
        int[] before = [.. Party.Select(figure => figure.xp)];
        Party[1].hitPoints = 0;
        Battle.enemyCharacter.character!.hitPoints = 0;
        _game.RunUntil(() => Battle.battleEnded);
        // The second figure gets 30 here, where it gets 45 when it is still standing at the end.
        Assert.Equal([Reward, Reward / 2, 12], Party.Select((figure, i) => figure.xp - before[i]));
        Assert.All(Party, figure => Assert.Equal(figure.maxHitPoints, figure.hitPoints));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void Who_closes_the_window_after_the_last_blow_keeps_the_victory(bool seesResults)
    {
        Fight();
        (int coins, int xp) = (Player.instance.currency, Party[0].xp);
        Battle.enemyCharacter.character!.DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));
        _game.Run(0.3f);
        // Shows that the window closes before there is any result, so the victory must be kept by
        // what happens on quitting. In the other case Quit isn't called at all, and the save must
        // already be there when the results appear.
        Assert.Null(BattleController.battleResult);
        // From the results on not even a crash costs anything.
        if (seesResults) _game.RunUntil(() => Battle.victoryScreen.Object.ActiveInHierarchy);
        else _game.World.Quit();

        using var next = new GameDriver(_game.World.Settings);
        Assert.Equal((coins + Coins, xp + Reward), (Player.instance.currency, Party[0].xp));
        Assert.True(Player.instance.HasDefeatedNPC("somebody"));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void Who_leaves_while_the_winning_ability_still_plays_has_won(bool goesHome)
    {
        Fight();
        // One hit point, no dodge and a full bar: the first ability can be used at once, and its
        // hit is sure to kill.
        Character enemy = Battle.enemyCharacter.character!;
        (enemy.hitPoints, enemy.baseDodge, Battle.playerActionMeter.progress) = (1, 0, 1);
        Battle.playerActionMeter.abilityButtons[0].Press();
        // Stops as soon as the opponent is dead, without waiting for the ability or the battle to
        // end.
        _game.RunUntil(() => enemy.isDead);
        if (goesHome)
        {
            PauseManager.instance!.Pause();
            Battle.pauseScreen.HandleOnHomeClick();
        }
        else _game.World.Quit();

        using var next = new GameDriver(_game.World.Settings);
        Assert.True(Player.instance.HasDefeatedNPC("somebody"));
    }

    [Fact]
    public void A_defeat_leads_home_or_into_the_same_battle()
    {
        Fight();
        _battle.SetPlayerBonus(GameManager.instance.teamStatBonusDatabase.GetBonusResult(Player.instance.activeTeam));
        int bonus = _battle.playerStatTeamBoostAmount;
        // With a bonus of zero, the comparison after the retry would prove nothing.
        Assert.True(bonus > 0);
        Lose();
        _game.Tap("Panel/Retry");
        // The old battle has started too, so AwaitStart would be content with it. It has to be
        // gone first.
        _game.RunUntil(() => !Battle);
        AwaitStart();
        Assert.Same(_battle, BattleController.battleDefinition);
        // The retry uses the same definition object again, so the bonus must be neither added
        // twice nor lost, and the reward must still be 60.
        Assert.Equal((bonus, Reward), (_battle.playerStatTeamBoostAmount, _battle.xpReward));
        Assert.Equal(Party.Take(2), Battle.playerParty);

        Lose();
        _game.Tap("Panel/Home");
        _game.RunUntil(() => Scenes.ActiveName == CityController.previousCityScene);
    }

    /// <summary>Loses the battle, while the player clicks on and on where the abilities were.</summary>
    void Lose()
    {
        // The places are noted while the battle still runs, since the taps come when the defeat
        // screen is up.
        List<Vector2> abilities = Battle.playerActionMeter.abilityButtons.ConvertAll(button => button.uiItem.Object.Position.AsVector2());
        foreach (Character figure in Battle.playerParty.ToArray()) figure.hitPoints = 0;
        _game.RunUntil(() => Battle.defeatScreen.Object.ActiveInHierarchy, 20);
        // Ten rounds, 0.3 seconds apart, tap through the first three seconds of the defeat screen.
        // None of these taps may choose anything, or the button that the test taps next would no
        // longer be there.
        for (int i = 0; i < 10; i++, _game.Run(0.3f)) abilities.ForEach(_game.Tap);
    }
}
