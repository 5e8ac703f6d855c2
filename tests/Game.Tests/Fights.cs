using Figwick.Battle;
using Figwick.Figures;
using Figwick.Save;

namespace Figwick.Game.Tests;

/// <summary>For tests that are about what follows a battle.</summary>
static class Fights
{
    extension(GameDriver game)
    {
        /// <summary>The next move towards a sure victory; false when nothing of a battle is on the screen.</summary>
        public bool FightUnfairly()
        {
            if (SceneObject.FindComponents<LevelUpScreen>().Exists(screen => screen.IsActiveAndEnabled)) game.ChooseLevelReward();
            else if (PreBattleController.Instance) game.SendTeamIn();
            else if (BattleController.instance is { } battle) game.Win(battle);
            else return false;
            return true;
        }

        void SendTeamIn()
        {
            bool isReady = false;
            PreBattleController.Instance!.FinishedIntro += () => isReady = true;
            game.RunUntil(() => isReady);
            string[] places = ["LeftArrow", "CenterArrow", "RightArrow"];
            for (int i = 0; i < Math.Min(places.Length, Player.instance.activeParty.Count); i++)
            {
                game.Tap($"PlayerBar/Slot{i + 1}");
                game.Tap(places[i]);
            }
            game.Run(0.5f);
            game.Tap("GoButton");
            game.RunUntil(() => !PreBattleController.Instance, atMost: 20);
        }

        void Win(BattleController battle)
        {
            if (battle.battleEnded) game.Tap(Vector2.Zero);
            else if (battle is { battleStarted: true, waiting: false })
            {
                battle.enemyCharacter.character!.DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));
                battle.CheckCharacterDeath();
            }
        }

        void ChooseLevelReward()
        {
            if (SceneObject.FindComponents<LevelUpScreenButton>().Find(button => button.collider2D.IsActiveAndEnabled) is { } reward)
                game.Tap(new Vector2(reward.Object.Position.X, reward.Object.Position.Y));
        }
    }
}
