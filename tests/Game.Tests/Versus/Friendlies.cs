using Figwick.Battle;
using Figwick.Versus;

namespace Figwick.Game.Tests;

/// <summary>What two friends do from the invitation to the end of their battle.</summary>
static class Friendlies
{
    extension(TwoGames two)
    {
        TwoGames.Seat[] Seats => [two.First, two.Second];

        public void ChooseTeams()
        {
            foreach (TwoGames.Seat seat in two.Seats)
            {
                seat.World.Activate();
                seat.RunUntil(() => PreBattleController.Instance, 40);
                seat.ChooseTeam(accessory: -1, worth: _ => 0);
            }
            foreach (TwoGames.Seat seat in two.Seats)
            {
                seat.World.Activate();
                seat.RunUntil(() => BattleController.instance is { isBattleRunning: true }, 30);
            }
        }

        /// <summary>Fights the battle out by abilities alone: what happens on one machine must happen on the other one too.</summary>
        public void FightOut()
        {
            two.First.World.Activate();
            two.First.RunUntil(() =>
            {
                foreach (TwoGames.Seat seat in two.Seats) seat.UseAbility();
                return Array.TrueForAll(two.Seats, seat => seat.Ask(() => BattleController.instance!.battleEnded));
            }, 300);
        }
    }

    extension(TwoGames.Seat seat)
    {
        /// <summary>Accepts an invitation to a battle, or to be a friend.</summary>
        public void AcceptInvitation(Func<bool> hasArrived)
        {
            seat.World.Activate();
            seat.RunUntil(hasArrived);
            seat.Tap("Invites");
            seat.Run(1);
            seat.Tap("Accept");
        }

        /// <summary>The hub shows first what the battle has brought.</summary>
        public void LeaveVictory()
        {
            seat.World.Activate();
            seat.RunUntil(() =>
            {
                if (!seat.ChooseLevelReward() && BattleController.instance) seat.Tap(Vector2.Zero);
                return MorvaskController.instance is { curPage: MorvaskController.PageName.RankUp };
            }, 60);
        }

        /// <summary>Uses the dearest blow that is lit.</summary>
        void UseAbility()
        {
            seat.Step(2);
            if (BattleController.instance is not { isBattleRunning: true, waiting: false, isAsking: false } battle) return;
            AbilityButton? blow = battle.playerActionMeter.abilityButtons.FindLast(static button =>
                button is { isActivated: true, abilityData.type: AbilityType.Attack });
            if (blow) seat.Tap($"{blow.Object.Path}/Touch");
        }
    }
}
