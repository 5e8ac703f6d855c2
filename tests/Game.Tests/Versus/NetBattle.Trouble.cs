using Figwick.Battle;
using Figwick.Core;
using Figwick.Save;
using Figwick.Ui;
using Figwick.Versus;

namespace Figwick.Game.Tests.Versus;

// The line is lost, in whatever way. Whoever is left fights on against the computer.
sealed partial class NetBattle
{
    bool _isTroubled;

    void MakeTrouble()
    {
        _isTroubled = true;
        TwoGames.Seat unlucky = Seats[_dice.Next(2)];
        switch (trouble)
        {
            case Trouble.Cut: unlucky.Cut(); break;
            case Trouble.Silence: unlucky.IsSilent = true; break;
            case Trouble.ServerStops: _two.StopServer(); break;
            case Trouble.PlayerLeaves: unlucky.Ask(() => { PV2NetManager.LeaveRoom(); return true; }); break;
            case Trouble.PlayerQuits: unlucky.Ask(() => { BattleController.instance!.pauseScreen.HandleOnHomeClick(); return true; }); break;
            case Trouble.NoAnswers: unlucky.IsMute = true; break;
            // A changed game, in which nobody is there to do what the other player wants.
            case Trouble.Refusals:
                unlucky.Ask(() => BattleController.instance!.enemyActionMeter.GetComponent<PlayerAI_Network>())?.Destroy();
                break;
        }
        double end = _two.Now + trouble switch
        {
            Trouble.NoAnswers => LongestPatience,
            Trouble.Refusals => LongestInsistence,
            _ => LongestSilence,
        };
        while (Array.Exists(Seats, seat => seat.Ask(IsFought)))
        {
            Assert.True(_two.Now < end, "The computer doesn't play on");
            for (int i = 0; i < 2; i++) TapSomething(Seats[i], _battles[i]);
        }

        static bool IsFought() => BattleController.isNetworkBattle && BattleController.instance is { battleEnded: false };
    }

    /// <param name="how">The first player opens the "pause" or the "wheel" of portraits, or reads what an "ability" does.</param>
    /// <returns>How many of the battle's seconds pass in one behind that: while the second player is there, and once they have gone.</returns>
    public (double Together, double Alone) StopTime(string how)
    {
        using TwoGames two = _two;
        Begin();
        two.First.RunUntil(() => Array.TrueForAll(_battles, battle => battle.isBattleRunning), 30);
        switch (how)
        {
            case "pause": PauseManager.instance!.Pause(); break;
            case "wheel": two.First.Tap("PlayerPortraits"); break;
            default:
                two.First.Press(two.First.FindAll().First(found => found.Target.GetComponentAbove<AbilityButton>()).Point);
                two.First.RunUntil(() => _battles[0].isViewingAbilityDescriptions, 2);
                two.First.Release();
                break;
        }
        double together = PassOne();
        two.Second.Ask(() => { PV2NetManager.LeaveRoom(); return true; });
        two.First.RunUntil(() => !BattleController.isNetworkBattle);
        double alone = PassOne();
        if (how == "pause") PauseManager.instance!.Resume();
        else two.First.Tap(Vector2.Zero);
        two.First.RunUntil(() => Time.Scale == 1);
        return (together, alone);

        double PassOne()
        {
            double start = Time.Now;
            two.First.Run(1);
            return Time.Now - start;
        }
    }

    /// <summary>
    /// Each player has been paid for one victory or one defeat. Whoever has gone home gets nothing, and it counts as a defeat.
    /// </summary>
    void AssertPaidOnce()
    {
        _two.Run(5);
        foreach (TwoGames.Seat seat in Seats)
        {
            PvpData profile = seat.Ask(() => Player.instance.pvpData);
            MorvaskSettings settings = GameManager.instance.morvaskSettings;
            bool hasWon = BattleController.battleResult is { isVictory: true }, hasQuit = BattleController.battleResult is null;
            if (hasWon) _uses.Add(WonAlone);
            Assert.Equal(hasWon ? settings.coinRewardWin : hasQuit ? 0 : settings.coinRewardLoss, profile.coinsReceived);
            Assert.Equal(new PvpData().skillRating + (hasWon ? settings.winSkillRating : -settings.lossSkillRating), profile.skillRating);
            Assert.Equal((hasWon ? 1 : 0, !hasWon, false), (profile.currentWinStreak, profile.lastMatchIsLoss, profile.isInPvpBattle));
        }
    }
}
