using Figwick.Battle;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Economy;
using Figwick.Modes;
using Figwick.Ui;

namespace Figwick.Game.Tests;

/// <summary>What a player does in the club of the challenges, and at the wheel.</summary>
static class Challenges
{
    /// <summary>Seconds in which the wheel shows every rule, however few frames a second there are.</summary>
    const float WheelTime = 1.3f;

    public static ChallengeRoulette? Wheel => SceneObject.FindComponent<ChallengeRoulette>();

    extension(GameDriver game)
    {
        /// <summary>Presses on through talks and rewards, until the doors answer.</summary>
        public void WaitForDoors() => game.RunUntil(() =>
        {
            if (Scenes.ActiveName != "Challenge" || LoadingScreenCover.isActive) return false;
            if (game.CanTap("Exit")) return true;
            if (MissionRewards.areShown) game.SeeRewardsThrough();
            List<(SceneObject Target, Vector2 Point)> all = game.FindAll();
            game.Tap(all.FindLast(found => found.Target.Name == "Next").Point);
            return false;
        }, 90);

        public void WaitForWheel() => game.RunUntil(() => WXAudioManager.instance!.IsPlaying("roulette"), 20);

        public void StopWheel()
        {
            game.WaitForWheel();
            // Whoever always stops it at once is dealt the same few rules.
            game.Run(Random.Range(0, WheelTime));
            game.Tap("Blocker");
            game.RunUntil(() => !Wheel!.isSpinning);
            game.Run(0.5f);
        }

        public void CloseBanner()
        {
            game.Tap("Blocker");
            game.RunUntil(() => game.CanTap("RuleButton"));
            game.Run(0.4f);
        }

        public void PassWheel()
        {
            game.StopWheel();
            game.CloseBanner();
        }

        /// <summary>Begins the battle with the first of the party, or with whom the rule has drawn.</summary>
        public void GoIntoChallenge()
        {
            if (game.CanTap("Slot1")) game.Drag("PlayerBar/Slot1", "CenterArrow");
            game.Tap("GoButton");
            game.RunUntil(() => BattleController.instance is { battleStarted: true, waiting: false }, 30);
        }

        public void WinChallenge() => game.RunUntil(() =>
        {
            game.FightUnfairly();
            return Scenes.ActiveName == "Challenge";
        }, 120);
    }
}
