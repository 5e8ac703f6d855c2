using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Tutorial;

namespace Figwick.Game.Tests;

/// <summary>What a new player does between the title and the first street.</summary>
static class Openings
{
    const string FirstAbility = "PlayerMeter/Buttons/Button1/Touch";
    /// <summary>Nothing of a battle lies there.</summary>
    static readonly Vector2 _beside = new(-150, 0);

    extension(GameDriver game)
    {
        public void WaitForFilm() =>
            game.RunUntil(() => SceneObject.FindComponent<NewGameIntroController>() is { films.videoPlayer.IsPlaying: true }, 60);

        public void SkipFilm()
        {
            game.WaitForFilm();
            FilmScreen film = SceneObject.FindComponent<NewGameIntroController>()!.films;
            game.Run(0.5f);
            game.Tap(Vector2.Zero);
            game.RunUntil(() => film.skipButton.Enabled);
            game.Tap("Skip");
            game.RunUntil(() => !film.videoPlayer.IsPlaying);
        }

        /// <summary>Puts away the letter after the last evening, which stays until somebody has read it.</summary>
        /// <returns>Whether there was one.</returns>
        public bool PutLetterAway()
        {
            if (SceneObject.Find("Letter") is not { ActiveInHierarchy: true }) return false;
            game.Tap(Vector2.Zero);
            return true;
        }

        /// <summary>
        /// Fights the first battle as its lessons say: an attack, a click to read on, a long press, a coin, and then more attacks.
        /// </summary>
        public void FightAsTaught()
        {
            game.RunUntil(() => BattleController.instance, 30);
            BattleController battle = BattleController.instance!;
            while (!battle.battleEnded)
            {
                if (battle.isViewingAbilityDescriptions) game.Tap(_beside);
                else if (Time.Scale > 0 || TutorialManager.instance!.activeTutorial is null) game.Attack(battle);
                else if (BattleObjectManager.instance.GetAllObjects<CoinPickup>().Find(coin => !coin.collected) is { } coin)
                    game.Tap(coin.Object.Position.AsVector2());
                else if (SceneObject.FindComponents<TutorialHands>().Exists(hands => hands.tapHand.Object.ActiveInHierarchy))
                    game.HoldFirstAbility();
                else game.Tap(_beside);
                game.Run(0.3f);
            }
        }

        public void ChooseHero(CityCharacterType hero)
        {
            foreach (string button in new[] { $"{hero}", "Confirm" })
            {
                game.WaitForAnswerOf(button);
                game.Tap(button);
            }
        }

        /// <summary>Heroes stand there for a while before one can be chosen.</summary>
        public void WaitForAnswerOf(string button) =>
            game.RunUntil(() => game.CanTap(button) && SceneObject.Find(button)!.GetComponent<InterfaceItem>()!.Enabled, 20);

        void Attack(BattleController battle)
        {
            if (!battle.waiting && battle.playerActionMeter.abilityButtons[0].isActivated) game.Tap(FirstAbility);
        }

        void HoldFirstAbility()
        {
            game.Press(FirstAbility);
            game.Run(1);
            game.Release();
        }
    }
}
