using Figwick.Economy;

namespace Figwick.Game.Tests.Economy;

/// <summary>What a player does on the reward screens.</summary>
static class RewardHand
{
    static readonly string[] _buttons = ["Onward", "Next", "Mark1", "Mark2", "Mark3", "Mark4", "Continue"];

    extension(GameDriver game)
    {
        /// <summary>Opens every box and egg, and taps on until no reward screen is left.</summary>
        public void SeeRewardsThrough()
        {
            for (int round = 0; MissionRewards.areShown; round++)
            {
                Assert.True(round < 300, "The reward screens never end");
                game.Run(0.4f);
                foreach (string button in _buttons.Where(game.CanTap)) game.Tap(button);
                // Where a tap anywhere will do, so does a hold.
                if (MissionRewards.areShown && !_buttons.Any(game.CanTap)) game.Hold(RiddleEggReveal.Instance ? 1.3f : 0);
            }
        }
    }
}
