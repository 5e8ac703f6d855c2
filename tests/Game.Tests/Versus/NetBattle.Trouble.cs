using Figwick.Battle;
using Figwick.Core;
using Figwick.Save;
using Figwick.Versus;

namespace Figwick.Game.Tests.Battle;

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
            case Trouble.PlayerLeaves: In(unlucky, () => { PV2NetManager.LeaveRoom(); return true; }); break;
        }
        _two.Run(LongestSilence);
        foreach (TwoGames.Seat seat in Seats) Assert.False(In(seat, () => BattleController.isNetworkBattle && BattleController.instance is { battleEnded: false }));
    }

    /// <summary>For a victory or for a defeat, and for one only.</summary>
    void AssertPaidOnce()
    {
        _two.Run(5);
        foreach (TwoGames.Seat seat in Seats)
        {
            PvpData profile = In(seat, () => Player.instance.pvpData);
            MorvaskSettings settings = GameManager.instance.morvaskSettings;
            bool hasWon = BattleController.battleResult!.isVictory;
            Assert.Equal(hasWon ? settings.coinRewardWin : settings.coinRewardLoss, profile.coinsReceived);
            Assert.Equal((hasWon ? 1 : 0, !hasWon, false), (profile.currentWinStreak, profile.lastMatchIsLoss, profile.isInPvpBattle));
        }
    }
}
