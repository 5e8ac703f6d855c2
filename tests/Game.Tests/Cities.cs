using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Economy;
using Figwick.Save;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests;

/// <summary>What every test does that passes through a city.</summary>
static class Cities
{
    public static void SkipOpening() => SaveUtility.SetInt(CityController.OpeningPlayedKey, 1);

    extension(GameDriver game)
    {
        /// <summary>False when a film, a trip or the like lies over the pause, whose buttons nobody would see then.</summary>
        public bool IsPauseInFront => SceneObject.FindComponents<Camera>(inactiveToo: false).MaxBy(static camera => camera.Depth)!
            .Object.GetComponentAbove<PauseScreen>() is not null;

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

        /// <summary>Sends the hero to somebody in the street, and there presses one of their two buttons, such as Chat or Battle.</summary>
        public void Choose(string npcGuid, ConvoButtonType wanted)
        {
            CityController.instance!.GetActiveNPCEntity(npcGuid)!.Interact();
            game.RunUntil(() => DialogueTree.instance, 90);
            game.Choose(wanted);
        }

        /// <summary>The same where the hero has arrived.</summary>
        public void Choose(ConvoButtonType wanted)
        {
            DialogueTree menu = DialogueTree.instance!;
            game.WaitForButtons(menu);
            if (menu && wanted is not (ConvoButtonType.Chat or ConvoButtonType.Custom) && menu.rightButton.config?.type == ConvoButtonType.Custom)
            {
                // A hunt has borrowed the button until this person has been asked.
                game.Tap(menu.rightButton.Object.Name);
                game.WaitForButtons(menu);
            }
            // A greeting, or the end of a hunt, may have closed it.
            if (!menu) return;
            TempDialogueButton? button = Array.Find([menu.leftButton, menu.rightButton], one => one.config?.type == wanted);
            Assert.True(button, $"There is no {wanted} button");
            game.Tap(button!.Object.Name);
        }

        void WaitForButtons(DialogueTree menu)
        {
            game.Run(1.2f);
            game.RunUntil(() =>
            {
                if (!menu) return true;
                // An answer may be the last that its hunt was after.
                if (MissionRewards.areShown) game.SeeRewardsThrough();
                else if (menu.isConverstationPlaying) game.Hold(0);
                else return menu.leftButton.isEnabled;
                return false;
            }, 300);
        }
    }
}
