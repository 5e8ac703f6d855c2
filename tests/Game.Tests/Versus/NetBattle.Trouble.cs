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

    /// <returns>
    /// How many game seconds of the battle pass while the first player pauses, or reads what an ability does, and the second one has gone.
    /// </returns>
    public double StopAlone(bool byReading)
    {
        using TwoGames two = _two;
        Begin();
        two.First.RunUntil(() => Array.TrueForAll(_battles, battle => battle.isBattleRunning), 30);
        if (byReading)
        {
            two.First.Press(two.First.FindAll().First(found => found.Target.GetComponentAbove<AbilityButton>()).Point);
            two.First.RunUntil(() => _battles[0].isViewingAbilityDescriptions, 2);
            two.First.Release();
        }
        else PauseManager.instance!.Pause();
        two.Second.Ask(() => { PV2NetManager.LeaveRoom(); return true; });
        two.First.RunUntil(() => !BattleController.isNetworkBattle);
        double start = Time.Now;
        two.First.Run(3);
        double passed = Time.Now - start;
        if (byReading) two.First.Tap(Vector2.Zero);
        else PauseManager.instance!.Resume();
        two.First.RunUntil(() => Time.Now > start + passed + 1);
        return passed;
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
