using Figwick.Battle;
using Figwick.Save;
using Figwick.Versus;

namespace Figwick.Game.Tests.Story;

/// <summary>A player who has come far makes a friend by code, and fights them over the real server.</summary>
static class FriendlyMatch
{
    /// <param name="dataFolder">The player's. The game that played there has been closed.</param>
    public static void Win(string dataFolder)
    {
        using var two = new TwoGames(firstPlayersData: dataFolder);
        (TwoGames.Seat own, TwoGames.Seat friend) = (two.First, two.Second);
        friend.World.Activate();
        Player.instance.SetTrigger(MorvaskController.EnteredTrigger);
        Player.instance.pvpData.PlayerName = "MiniJudoYeti";
        foreach (TwoGames.Seat seat in new[] { own, friend }) seat.EnterHub();

        // The hub opens after a while also without an answer from the server.
        own.RunUntil(() => InternetCheck.instance.isAvailable, 20);
        own.Tap("Friends");
        own.Run(1);
        own.Tap("AddFriend");
        own.Run(1);
        own.Type(friend.PlayerID);
        own.Tap("Add");
        friend.AcceptInvitation(() => Player.instance.pvpData.HasFriendRequest(own.PlayerID));
        own.World.Activate();
        own.RunUntil(() => own.CanTap("Battle"), 20);
        own.Tap("Battle");
        friend.AcceptInvitation(() => Player.instance.pvpData.BattleRequests.Count == 1);

        two.ChooseTeams();
        two.FightOut();
        own.World.Activate();
        Assert.True(BattleController.battleResult!.isVictory);
        own.LeaveVictory();
        own.WaitForHub();
        own.World.Quit();
    }
}
