using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Economy;
using Figwick.Story;
using Figwick.Versus;

namespace Figwick.Game.Tests;

/// <summary>What a player does in the hub of the versus mode.</summary>
static class Hubs
{
    public static MorvaskController Hub => MorvaskController.instance!;

    extension(GameDriver game)
    {
        public void EnterHub()
        {
            game.Load(MorvaskController.SceneName);
            game.WaitForHub();
        }

        /// <summary>Presses on through talks and rewards.</summary>
        public void WaitForHub(MorvaskController.PageName page = MorvaskController.PageName.Base) => game.RunUntil(() =>
        {
            if (MorvaskController.instance is { } hub && hub.curPage == page && !LoadingScreenCover.isActive) return true;
            if (MissionRewards.areShown) game.SeeRewardsThrough();
            else if (game.CanTap("Next")) game.Tap("Next");
            else if (DialogueTree.instance) game.Tap(Vector2.Zero);
            return false;
        }, 60);
    }
}
