/*
 * Offers errands into tournaments for two ends: each cup not yet won, with no particular party,
 * and each party achievement not yet earned, with a full party that fits it. Both go through
 * Enter, which gathers the party before it takes the way in. Goals and Errands are worked out from
 * the player's state whenever they are enumerated, so a cup drops out once it is won.
 */
using Figwick.Core;
using Figwick.Figures;
using Figwick.Modes;

namespace Figwick.Game.Tests.Story;

/// <summary>Wins every tournament, and one with each party that there is something to earn for.</summary>
sealed class CupHunt(StoryPlayer hands) : Pastime
{
    static readonly (string Achievement, Predicate<CharacterDefinition> Fits)[] _parties =
    [
        ("PV2_THROWBACKVORLANS", kind => kind.tags.Contains("80s") || kind.tags.Contains("Radical")),
        ("PV2_LEAGUEOFCUTENESS", kind => kind.characterClass == CharacterClass.Cute),
        ("PV2_PIMBLEMEANIES", kind => kind.tags.Contains("Villain")),
    ];

    static List<TournamentDefinition> Cups => Resources.LoadAll<TournamentDefinition>("Data/Tournaments");
    static IEnumerable<TournamentDefinition> MissingCups => Cups.Where(cup => !Player.HasCompletedTournament(cup));

    public override IEnumerable<string> Goals =>
        MissingCups.Select(cup => cup.tournamentName).Concat(Missing([.. _parties.Select(party => party.Achievement)]));

    public override IEnumerable<Errand> Errands =>
        MissingCups.SelectMany(cup => Enter(cup, "win a cup", party: []))
            .Concat(_parties.Where(party => Missing(party.Achievement).Any()).SelectMany(Specialise));

    /// <summary>The shortest tournament will do.</summary>
    IEnumerable<Errand> Specialise((string Achievement, Predicate<CharacterDefinition> Fits) wanted)
    {
        // Fewer fitting figures than a full party yield no errand at all. The type's full name is
        // used because plain Player is the inherited property here.
        Character[] party = [.. Player.characters.Where(figure => wanted.Fits(figure.characterDefinition)).Take(Figwick.Save.Player.MostInParty)];
        return party.Length < Figwick.Save.Player.MostInParty ? []
            : Cups.OrderBy(cup => cup.rounds.Count).SelectMany(cup => Enter(cup, wanted.Achievement, party));
    }

    /// <summary>
    /// One errand for each way into the cup, under the name that the way itself gives.
    /// </summary>
    IEnumerable<Errand> Enter(TournamentDefinition cup, string why, Character[] party) =>
        hands.WaysInto(cup, why).Select(way => new Errand(way.What, () =>
        {
            hands.GatherParty([.. party]);
            way.Run();
        }, BringsGifts: true));
}
