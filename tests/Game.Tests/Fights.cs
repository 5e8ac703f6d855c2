using Figwick.Battle;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Save;

namespace Figwick.Game.Tests;

/// <summary>For tests that are about what follows a battle.</summary>
static class Fights
{
    extension(GameDriver game)
    {
        /// <summary>The next move towards a sure victory; false when nothing of a battle is on the screen.</summary>
        /// <param name="accessory">An equipped one to take along; -1 for none.</param>
        public bool FightUnfairly(int accessory = -1)
        {
            if (game.ChooseLevelReward()) return true;
            if (PreBattleController.Instance) game.SendTeamIn(accessory, worth: _ => 0);
            else if (BattleController.instance is { } battle) game.Win(battle);
            else return false;
            return true;
        }

        /// <param name="accessory">An equipped one to take along; -1 for none.</param>
        /// <param name="worth">Those who are worth most stand first. Between equals the party's order holds.</param>
        public void SendTeamIn(int accessory, Func<Character, float> worth)
        {
            game.ChooseTeam(accessory, worth);
            game.RunUntil(() => !PreBattleController.Instance, atMost: 20);
        }

        /// <inheritdoc cref="SendTeamIn"/>
        public void ChooseTeam(int accessory, Func<Character, float> worth)
        {
            bool hasWheel = ChallengeModeManager.challengeModeDirty;
            game.RunUntil(() => PreBattleController.Instance!.hasFinishedIntro);
            if (hasWheel) game.PassWheel();
            string[] places = ["LeftArrow", "CenterArrow", "RightArrow"];
            // A rule may have drawn the team already.
            List<Character> party = Player.instance.activeParty;
            Character[] wanted = [.. party.Where(PreBattleController.Instance!.preBattleParty.IsFree).OrderByDescending(worth)];
            for ((int i, int taken) = (0, Player.instance.activeTeam.Count); i < Math.Min(places.Length - taken, wanted.Length); i++)
            {
                game.Tap($"PlayerBar/Slot{party.IndexOf(wanted[i]) + 1}");
                game.Tap(places[taken + i]);
            }
            game.Run(0.5f);
            // The shelf comes with a lesson.
            bool hasShelf = SceneObject.FindComponents<AccessorySelectorBar>(inactiveToo: false).Count > 0;
            if (accessory >= 0 && hasShelf) game.PickFromShelf(accessory);
            game.Tap("GoButton");
        }

        void PickFromShelf(int accessory)
        {
            game.Tap("Shelf/Handle");
            game.Run(0.5f);
            game.Tap($"Accessory{Player.instance.activeAccessories.IndexOf(accessory) + 1}/Touch");
            game.Run(1);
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

        /// <summary>Takes the first reward that a grown figure is offered. False when none has grown.</summary>
        public bool ChooseLevelReward()
        {
            if (!SceneObject.FindComponents<LevelUpScreen>(inactiveToo: false).Exists(screen => screen.IsActiveAndEnabled)) return false;
            if (SceneObject.FindComponents<LevelUpScreenButton>().Find(button => button.collider2D.IsActiveAndEnabled) is { } reward)
                game.Tap(reward.Object.Position.AsVector2());
            return true;
        }
    }
}
