/*
 * Plays whole tournaments with a simulated player, to show how far given habits and a level carry.
 * PlayMany makes one Climb for each seeded try, and Play takes it through the rounds until a
 * battle is lost or none is left. SetUp turns a round into a battle, and EatTofu applies the
 * rounds between. Wounds last because the same Character objects in _party fight every battle.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Modes;

namespace Figwick.Balance;

/// <summary>
/// One try at a tournament: its real battles and rules, with the wounds carried from each to the next. The party is any six,
/// has picked its rewards blindly, wears no chips and gains no level on the way.
/// </summary>
sealed class Climb
{
    /// <summary>Beginners have no accessory yet.</summary>
    const int LevelsPerAccessory = 6;

    public static readonly (string Tournament, int Level)[] IntendedLevels =
    [
        ("MarbleCup", 2), ("PetShopCup", 3), ("DrawerDerby", 6), ("OddSockOpen", 10), ("GoodShelfGala", 10),
        ("BasinBowl", 14), ("UptownMasters", 16), ("JailhouseJamboree", 18), ("FinalTournament", 20),
    ];

    readonly Habits _habits;
    readonly List<Character> _party;
    readonly Queue<int> _accessories;
    /// <summary>
    /// Set by spicy tofu and used up by the next battle.
    /// </summary>
    int _spice;

    Climb(Habits habits, int level)
    {
        (_habits, _party) = (habits, Matches.Party(level));
        // Level 3 gives none, level 10 one and level 20 three.
        _accessories = new(GameManager.instance.itemDatabase.accessories
            .OrderBy(_ => Random.Value).Take(level / LevelsPerAccessory).Select(accessory => accessory.uid));
    }

    public List<Fight> Fights { get; } = [];
    /// <summary>
    /// Play stops at the first defeat, so the last fight decides. Needs at least one fight.
    /// </summary>
    public bool IsWon => Fights[^1].IsWon;

    IEnumerable<Character> Living => _party.Where(figure => figure.isAlive);

    public static Climb[] PlayMany(int count, Habits habits, string tournament, int level) => Fight.Repeat(count, game =>
    {
        // Made inside the callback, because the party and accessories are drawn from the dice just
        // seeded and need the running game.
        var climb = new Climb(habits, level);
        climb.Play(game, Resources.Load<TournamentDefinition>($"Data/Tournaments/{tournament}")!.rounds);
        return climb;
    });

    void Play(GameDriver game, List<TournamentRound> rounds)
    {
        // The list starts with the final, so it is played from its end.
        for (int index = rounds.Count - 1; index >= 0; index--)
        {
            if (rounds[index].type == TournamentRoundType.Tofu)
            {
                EatTofu(rounds[index]);
                continue;
            }
            // The accessories are kept for the last battles.
            int battlesLeft = rounds.Take(index + 1).Count(round => round.type == TournamentRoundType.Battle);
            // The count includes this battle. With two accessories and three battles left, this
            // one gets -1, for none, and the next two get one each.
            Fights.Add(Fight.Play(game, _habits, SetUp(rounds[index], battlesLeft <= _accessories.Count ? _accessories.Dequeue() : -1)));
            // The battle lets go of the figures only when its scene ends.
            game.Load("Test/Empty");
            if (!IsWon) return;
        }
    }

    BattleDefinition SetUp(TournamentRound round, int accessory)
    {
        ChallengeModeDefinition? rule = round.possibleRules.GetRandomItem();
        // Rules are held globally, so a round without one has to clear them. The scene of the
        // battle before is gone by now, or its end would take the new rule along.
        if (rule is null) ChallengeModeManager.ClearChallenge();
        else ChallengeModeManager.PrepareForcedChallenge(rule);
        // The careless send whoever stands first in the party, the others the healthiest. With too
        // few left alive, the team is smaller.
        IEnumerable<Character> picks = rule?.challengeModeType == ChallengeModeType.SurpriseSquad ? Living.OrderBy(_ => Random.Value)
            : _habits == Habits.Careless ? Living : Living.OrderByDescending(figure => figure.hitPoints);
        var battle = new BattleDefinition(BattleType.Tournament)
        {
            playerTeamOverride = [.. picks.Take(Matches.TeamSize)],
            enemyTeam = round.MakeTeam(),
            playerAIType = round.playerAIType,
            accessoryUID = accessory,
            enemyAccessoryUID = round.accessoryUID,
            startingAttackBonus = _spice,
        };
        // Depends on the team, so it has to follow the picks.
        battle.SetPlayerBonus(GameManager.instance.teamStatBonusDatabase.GetBonusResult(battle.playerTeamOverride));
        _spice = 0;
        return battle;
    }

    void EatTofu(TournamentRound round)
    {
        (TournamentTofuType type, int amount) = round.DrawTofu(mayRevive: _party.Exists(figure => figure.isDead))!.Value;
        switch (type)
        {
            // Goes by health lost, not health left: 40 of 100 comes before 10 of 50.
            case TournamentTofuType.SingleHeal: Living.MaxBy(figure => figure.maxHitPoints - figure.hitPoints)!.hitPoints += amount; break;
            case TournamentTofuType.TeamHeal:
                foreach (Character figure in Living) figure.hitPoints += amount;
                break;
            // Heals fully, whatever the amount. Needs somebody dead, which is why the draw is told
            // whether there is anyone.
            case TournamentTofuType.Revive:
                Character fallen = _party.Where(figure => figure.isDead).MaxBy(figure => figure.maxHitPoints)!;
                fallen.hitPoints = fallen.maxHitPoints;
                break;
            // Replaces what is left of an earlier one, and doesn't add to it.
            case TournamentTofuType.Spicy: _spice = amount; break;
        }
    }
}
