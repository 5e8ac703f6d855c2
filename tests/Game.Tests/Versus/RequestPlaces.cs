/*
 * Brings a running game to a named place where another player's request may come in. GoTo first
 * puts shared static state in order, then loads the scene and runs the game until it is ready.
 * Battles of each type go through Fight, and both Fight and the PreBattle case take their teams
 * from MakeBattle. A battle or tournament definition goes into its controller's static field
 * before the scene loads.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Save;

namespace Figwick.Game.Tests.Versus;

/// <summary>Wherever another player's request can reach this one.</summary>
static class RequestPlaces
{
    extension(GameDriver game)
    {
        /// <summary>Goes to a place, and waits until the player can do something there.</summary>
        public void GoTo(string place)
        {
            Cities.SkipOpening();
            CityController.previousCityScene = "Test/City";
            switch (place)
            {
                case "Street": game.EnterCity(); break;
                case "Shop": game.OpenShop(); break;
                case "PreBattle":
                    PreBattleController.battleDefinition = MakeBattle(BattleType.Normal);
                    game.Load("PreBattle");
                    game.RunUntil(() => PreBattleController.Instance!.hasFinishedIntro);
                    break;
                case "Tournament":
                    TournamentController.initDefinition = Resources.Load<TournamentDefinition>("Data/Tournaments/PetShopCup");
                    game.Load("Tournament");
                    // The condition also acts: whenever it is checked while a talk is shown, it
                    // taps, and it is met only when the next button is active.
                    game.RunUntil(() =>
                    {
                        if (CityView.IsTalkShown) game.Tap(Vector2.Zero);
                        return TournamentController.instance!.nextButton.IsActiveAndEnabled;
                    }, 60);
                    break;
                case "Battle": game.Fight(BattleType.Normal); break;
                case "TournamentBattle": game.Fight(BattleType.Tournament); break;
                case "ChallengeBattle": game.Fight(BattleType.Challenge); break;
                case "VersusBattle": game.Fight(BattleType.PvpCpu); break;
                default:
                    // Any other name is passed on as the scene's name, with a fixed run instead of
                    // a condition.
                    game.Load(place);
                    game.Run(2);
                    break;
            }
        }

        void Fight(BattleType type)
        {
            BattleController.battleDefinition = MakeBattle(type);
            game.Load("Battle");
            game.RunUntil(() => BattleController.instance is { battleStarted: true }, 30);
        }
    }

    /// <summary>
    /// Reads Player.instance, so a player must exist by now. A party of fewer than three gives a
    /// smaller team.
    /// </summary>
    static BattleDefinition MakeBattle(BattleType type) => new(type)
    {
        playerTeamOverride = [.. Player.instance.activeParty.Take(3)],
        enemyTeam = [new Character(new CharacterData { characterUID = 2, level = 1 })],
    };
}
