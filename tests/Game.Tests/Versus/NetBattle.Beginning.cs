/*
 * Brings two games into one network battle and records what happens in each. Begin sets the
 * delays, lets the seats meet in a room, rolls a team and an accessory for each, loads the battle
 * in both and then attaches Watch to each. The seed decides the kind of network and what Deal
 * hands out, while _dice decides the rest. Watch writes one course of events per game to _courses,
 * what has been used to _uses and the time of the latest note to _lastNote.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Battle;
using Figwick.Save;
using Figwick.Versus;

namespace Figwick.Game.Tests.Versus;

// Straight into the battle's scene, without hub and choice of teams.
sealed partial class NetBattle
{
    const double LongestDelay = 0.1;
    /// <summary>One battle in so many is fought on one network, where an answer comes within a frame or two.</summary>
    const int NearBattles = 3;
    /// <summary>One team in so many has twins.</summary>
    const int TwinTeams = 3;

    void Begin()
    {
        // Seeds 1, 4, 7 and so on are near: no delay is set and neither seat is uneven. Otherwise
        // each seat gets its own delay for each direction, and seed % 2 picks the uneven seat.
        bool isNear = seed % NearBattles == 1;
        foreach (TwoGames.Seat seat in Seats)
        {
            if (!isNear) (seat.DelayOut, seat.DelayIn) = (_dice.NextDouble() * LongestDelay, _dice.NextDouble() * LongestDelay);
            seat.Load("Test/Empty");
            seat.Replace(MorvaskController.SceneName, "Test/Empty");
        }
        Seats[seed % 2].IsUneven = !isNear;
        Meet();

        List<CharacterData>[] teams = [.. Seats.Select((seat, player) => seat.Ask(() => RollTeam(player)))];
        int[] accessories = [.. Seats.Select((seat, player) => seat.Ask(() =>
            Deal(GameManager.instance.itemDatabase.accessories, seed * Seats.Length + player).uid))];
        for (int i = 0; i < 2; i++)
        {
            // The opponents are converted to PV2NetFigureData in their owner's game and rebuilt
            // from that in this one. Whatever that form left out would make the two battles
            // differ.
            List<PV2NetFigureData> opponents = Seats[1 - i].Ask(() => teams[1 - i].ConvertAll(data => new PV2NetFigureData(new Character(data))));
            // Each game sees itself as the player, so teams and accessories are swapped between
            // the two definitions.
            BattleController.battleDefinition = Seats[i].Ask(() => new BattleDefinition(BattleType.Pvp)
            {
                playerAIType = PlayerAIType.Network,
                playerTeamOverride = teams[i].ConvertAll(data => new Character(data)),
                enemyTeam = [.. opponents.Select((data, place) => new Character(place, data))],
                accessoryUID = accessories[i],
                enemyAccessoryUID = accessories[1 - i],
            });
            PV2NetMatch.SendStartMatch();
            Seats[i].Load("Battle");
            _battles[i] = Seats[i].Ask(() => BattleController.instance!);
        }
        _two.First.RunUntil(() => Array.TrueForAll(_battles, battle => battle.playerCharacter), 30);
        for (int i = 0; i < 2; i++)
        {
            // Watch subscribes through EventMessenger.Instance, so the game it watches has to be
            // the active one.
            Seats[i].World.Activate();
            Watch(_battles[i], i);
        }
    }

    void Meet()
    {
        foreach (TwoGames.Seat seat in Seats)
        {
            PV2NetManager net = seat.Ask(() => PV2NetManager.Instance!);
            net.Connect(Player.instance.pvpData.playerID);
            seat.RunUntil(() => net.IsConnectedAndReady);
            // The first seat waits until it is in the room before the loop reaches the second,
            // which can only join a room that exists.
            if (seat == _two.First) net.CreateRoomForFriendBattle("SECONDPLAYER", TwoGames.Room);
            else net.JoinRoom(TwoGames.Room);
            seat.RunUntil(() => net.InRoom);
        }
        // Needs a loop of its own, because the first seat can't see another player until the
        // second has joined.
        foreach (TwoGames.Seat seat in Seats)
            seat.RunUntil(() => PV2NetManager.myNetworkPlayer is not null && PV2NetManager.otherNetworkPlayer is not null);
    }

    List<CharacterData> RollTeam(int player)
    {
        // Ties the game's own random numbers, used by GetRandomItem, to _dice.
        Random.Seed(_dice.Next());
        List<CharacterDefinition> all = GameManager.instance.characterDatabase.characters.FindAll(kind => kind is { isActive: true, canUseInBattle: true });
        // Each ability has its turn, in the hands of a leader, and so has each kind, as the second one.
        int team = seed * Seats.Length + player;
        int ability = Deal(all.SelectMany(kind => kind.abilitySlots).Select(slot => slot.abilityId).Distinct(), team);
        CharacterDefinition leader = all.FindAll(kind => kind.abilitySlots.Exists(slot => slot.abilityId == ability)).GetRandomItem()!;
        // The upper bound of Next is exclusive, hence the + 1. A team of one is the leader alone,
        // and the dealt kind then goes unused.
        List<CharacterDefinition> kinds = [.. new[] { leader, Deal(all, team), all.GetRandomItem()! }.Take(_dice.Next(1, RandomTeams.MostFigures + 1))];
        // Only a team of two or more can have twins, and the dealt kind gives way to a second
        // leader.
        if (kinds.Count > 1 && _dice.Next(TwinTeams) == 0) kinds[1] = kinds[0];
        return RandomTeams.Roll(kinds);
    }

    /// <summary>From a deck that is shuffled anew each time that all of it has been dealt, so that few battles show everything.</summary>
    static T Deal<T>(IEnumerable<T> deck, int card)
    {
        T[] cards = [.. deck];
        // The round number is the seed, so the same card always gives the same result. With 5
        // cards, numbers 10 to 14 all shuffle with seed 2 and take places 0 to 4, which deals each
        // card once. The deck must not be empty and must come in the same order each time.
        new System.Random(card / cards.Length).Shuffle(cards);
        return cards[card % cards.Length];
    }

    /// <summary>Notes whatever must be the same in both games, in the same order.</summary>
    void Watch(BattleController battle, int game)
    {
        // "A" is the first seat's team in both games: the player's side in game 0, the enemy's in
        // game 1. Starting with it also puts the opening notes in the same order.
        BattleSide first = game == 0 ? battle.playerSide : battle.enemySide;
        foreach (BattleSide side in (BattleSide[])[first, first.other])
        {
            string player = side == first ? "A" : "B";
            foreach ((int place, Character figure) in side.party.Index())
                WatchFigure(figure, $"{player}{place} {figure.characterDefinition.characterName}");
            side.meter.AbilityUsed += (_, figure, ability) =>
            {
                Note($"{player} uses {ability.abilityNameKey}");
                if (ability.numChargesRequired <= 0) Count(figure, ability);
            };
            side.meter.AbilityChargeUpdated += (figure, ability, charges) =>
            {
                // An ability that needs charges counts once they are complete: with 3 required, 1
                // and 2 are passed over. One that needs none counts when used, above.
                if (charges == ability.numChargesRequired) Count(figure, ability);
            };
            side.meter.StatusEffectAdded += effect => Act(effect.GetType().Name, $"{player} gets {effect.uid}");
            side.meter.StatusEffectRemoved += effect => NoteEnd(effect, player);
            side.portraits.CharacterChanged += figure => Note($"{player} sends {side.party.IndexOf(figure)}");
            AccessoryBattleButton button = side.accessoryButton;
            button.accessory!.Activated += _ => Act(button.itemDef!.itemName, $"{player} sets to work with {button.currentChargeHealth}");
        }
        // Tofu and pickups go only into the tally of uses, not into the course.
        EventMessenger.Instance.AddListener<TofuUsedEvent>(used => _uses.Add(BattleUses.Of(used.tofuType)));
        EventMessenger.Instance.AddListener<BattlePickupCollectedEvent>(collected => _uses.Add(collected.pickup.GetType().Name));

        void WatchFigure(Character figure, string name)
        {
            int health = figure.hitPoints;
            Note($"{name} begins with {health}");
            figure.StatusEffectAdded += effect => Act(effect.GetType().Name, $"{name} gets {effect.uid}");
            figure.StatusEffectRemoved += effect => NoteEnd(effect, name);
            // Updated may come without a change of health, so the last value is kept and only a
            // different one is noted.
            figure.Updated += () =>
            {
                // Afterwards each machine heals its figures by itself.
                if (figure.hitPoints == health || battle.battleEnded) return;
                health = figure.hitPoints;
                Note($"{name} has {health}");
            };
        }

        // Ice melts by each machine's own time.
        void NoteEnd(StatusEffect effect, string owner)
        {
            if (effect is not ActionMeterFreeze && !battle.battleEnded) Note($"{owner} loses {effect.uid}");
        }

        void Count(Character figure, AbilityData ability) =>
            _uses.AddRange([figure.characterDefinition.characterName, ability.abilityNameKey, figure.modChip?.itemName ?? "no chip"]);

        void Act(string what, string course)
        {
            Note($"{course} {what}");
            // The same act is noted in both games, so only the first one adds it to the tally.
            if (game == 0) _uses.Add(what);
        }

        void Note(string what)
        {
            _courses[game].Add(what);
            _lastNote = _two.Now;
        }
    }
}
