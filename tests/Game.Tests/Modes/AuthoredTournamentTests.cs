/*
 * Plays every tournament in the content through to its end, and checks the class rule in their
 * rounds. The first test keeps one player and one city for all tournaments, so figures won early
 * stay owned in later ones. The second only reads the definitions and the teams they make.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Save;

namespace Figwick.Game.Tests.Modes;

public sealed class AuthoredTournamentTests
{
    const string SmallCity = "Test/City";

    static List<TournamentDefinition> All => Resources.LoadAll<TournamentDefinition>("Data/Tournaments");

    [Fact]
    public void Every_tournament_can_be_won_by_taps_and_brings_its_record_and_prizes()
    {
        using var game = new HastyDriver();
        Player player = Player.instance;
        foreach (CharacterDefinition kind in GameManager.instance.characterDatabase.characters.Take(6)) player.AddCharacter(kind, 20);
        player.characters.ForEach(player.AddToParty);
        game.EnterCity(SmallCity);

        foreach (TournamentDefinition tournament in All)
        {
            // Counted before the start, so that Skip(owned) below leaves just the figures this
            // tournament brought, in the order of its rewards.
            int owned = player.characters.Count;
            EventMessenger.Instance.Raise(new StartTournamentEvent(tournament));
            game.RunUntil(() => TournamentTracker.isTournamentActive);
            // The limit is set once and grows with the rounds: three rounds get 540 seconds in
            // all, however they are shared out.
            for (double end = Time.Now + 180 * tournament.numRounds; TournamentTracker.isTournamentActive; game.Step())
            {
                Assert.True(Time.Now < end, $"{tournament.Name} is stuck in {Scenes.ActiveName}, round {TournamentTracker.currentRoundIndex}");
                // While a scene loads, the loop only steps. ClimbLadder returns false when no
                // ladder is on the screen, and only then is a fight tried.
                if (!LoadingScreenCover.isLoading && !game.ClimbLadder()) game.FightUnfairly();
            }
            game.WaitForCity();

            Assert.True(player.HasCompletedTournament(tournament), tournament.Name);
            Assert.Equal(
                tournament.figureRewards.Select(prize => (prize.characterUID, prize.characterLvl)),
                player.characters.Skip(owned).Select(figure => (figure.characterDefinition.uid, figure.level)));
        }
    }

    [Fact]
    public void The_rule_of_classes_is_met_in_two_tournaments_and_always_against_three_classes()
    {
        using var game = new HastyDriver();
        // Assert.All passes on an empty list, so this count also keeps the check below from
        // proving nothing.
        Assert.True(All.Count(tournament => tournament.rounds.Exists(IsClassy)) >= 2);
        Assert.All(All.SelectMany(tournament => tournament.rounds).Where(IsClassy),
            round => Assert.Equal(3, round.MakeTeam().DistinctBy(figure => figure.characterClass).Count()));

        static bool IsClassy(TournamentRound round) =>
            round.possibleRules.Exists(rule => rule!.challengeModeType == ChallengeModeType.KeepItClassy);
    }

    /// <summary>Nobody watches, so few frames will do.</summary>
    sealed class HastyDriver() : GameDriver(typeof(Player).Assembly)
    {
        /// <summary>
        /// Fifteen steps make a second, so a round's 180 seconds are 2700 steps at most.
        /// </summary>
        protected override double FrameTime => 1 / 15.0;
    }
}
