using Figwick.City;
using Figwick.Core;
using Figwick.Save;

namespace Figwick.Game.Tests;

/// <summary>What every test does that passes through a city.</summary>
static class Cities
{
    public static void SkipOpening() => SaveUtility.SetInt(CityController.OpeningPlayedKey, 1);

    extension(GameDriver game)
    {
        /// <summary>Comes to a city as a player who has heard the opening talk.</summary>
        public void EnterCity(string scene = "Test/City")
        {
            SkipOpening();
            game.Load(scene);
            game.WaitForCity();
        }

        /// <summary>Waits until Go can be pressed.</summary>
        public void WaitForTitle() => game.RunUntil(() => CityView.IsTitleShown && !LoadingScreenCover.isActive && game.CanTap("Go"), 30);

        public void LeaveTitle()
        {
            game.WaitForTitle();
            game.Tap("Go");
            game.RunUntil(() => !CityView.IsTitleShown);
            game.WaitForCity();
        }

        public void WaitForCity() => game.RunUntil(() => CityController.instance is { initialized: true } && !LoadingScreenCover.isActive);

        /// <summary>Presses on until no talk is left.</summary>
        public void HearOut() => game.RunUntil(() =>
        {
            if (CityView.IsTalkShown) game.Tap(Vector2.Zero);
            return CityController.instance is not { isTalking: true };
        }, 60);
    }
}
