using Figwick.Balance;
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.Story;

// Battles as a thinking player fights them: with what it has earned, and now and then in vain.
sealed partial class StoryPlayer
{
    const float ReactionTime = 0.5f, LongestBattle = 900;
    /// <summary>Coins that it keeps back.</summary>
    const int Savings = 600;
    /// <summary>A bench that lags further than this is helped out.</summary>
    const int LevelsBehind = 2;

    readonly Logbook _logbook = new();
    SimulatedPlayer? _hand;
    double _battleStart;
    /// <summary>Whom the mission wants in the team, whatever they are worth.</summary>
    List<Character> _wanted = [];
    bool _isPractising;
    /// <summary>The team that lost last.</summary>
    int[] _outOfFavour = [];
    /// <summary>Victories that it wants elsewhere before it tries again what it has lost.</summary>
    int _practice;

    /// <summary>It fights its battles, and has only what it earns. Without it every battle is won by a word.</summary>
    public bool IsFair { get; init; }

    /// <summary>Whether anything of a battle is on the screen.</summary>
    bool FightFairly()
    {
        if (_game.ChooseLevelReward()) return true;
        if (PreBattleController.Instance) SendBestTeamIn();
        else if (BattleController.instance is { } battle) Play(battle);
        else return false;
        return true;
    }

    void Play(BattleController battle)
    {
        Assert.True(_hand is null || Time.Now - _battleStart < LongestBattle,
            $"A battle never ends: {NamesOf(battle.playerSide)} against {NamesOf(battle.enemySide)}");
        if (battle.battleEnded)
        {
            if (_hand is not null) NoteResult(battle);
            _hand = null;
            _game.Tap(battle.defeatScreen.Object.IsActive ? PointOf("Home") : Vector2.Zero);
        }
        else if (battle is { battleStarted: true, waiting: false })
        {
            if (_hand is null) (_hand, _battleStart) = (new(battle.playerSide, Habits.Thinking), Time.Now);
            _hand.Act();
            _game.Run(ReactionTime);
        }

        static string NamesOf(BattleSide side) =>
            string.Join(", ", side.party.Select(figure => $"{figure.characterDefinition.characterName} {figure.hitPoints}"));

        Vector2 PointOf(string button) =>
            _game.FindAll().Find(found => found.Target.Name == button) is { Target: not null } there ? there.Point : Vector2.Zero;
    }

    void NoteResult(BattleController battle)
    {
        bool isWon = BattleController.battleResult!.isVictory;
        _logbook.NoteBattle(isWon, isPractice: _isPractising);
        note($"  {(isWon ? "won" : "lost")} against {TeamOf(battle.enemySide)} with {TeamOf(battle.playerSide)}");
        if (isWon) _practice = Math.Max(0, _practice - 1);
        else if (!_isPractising) _practice++;
        // Whoever has lost tries it with others.
        if (!isWon) _outOfFavour = [.. Player.activeTeam.Select(figure => figure.uid)];

        static string TeamOf(BattleSide side) =>
            string.Join(", ", side.party.Select(figure => $"{figure.characterDefinition.characterName} {figure.level} ({figure.hitPointsRatio:P0})"));
    }

    void SendBestTeamIn()
    {
        List<Character> opponents = PreBattleController.battleDefinition!.enemyTeam;
        _game.SendTeamIn(AccessoryToTake(),
            figure => Strength(figure) * (1 + 0.1f * opponents.Sum(opponent => Advantage(figure, opponent))) * (_wanted.Contains(figure) ? 100 : 1));
    }

    /// <summary>In a tournament each serves once, so they are kept for the last battles.</summary>
    int AccessoryToTake()
    {
        if (_fightsFor is not null && AccessoryFor(_fightsFor) is >= 0 and var wanted) return wanted;
        if (!TournamentTracker.isTournamentActive) return Player.activeAccessories.FirstOrDefault(-1);
        int[] left = [.. Player.activeAccessories.Except(TournamentTracker.usedAccessories)];
        bool isEarly = TournamentTracker.activeTournament!.rounds
            .Take(TournamentTracker.currentRoundIndex + 1).Count(round => round.type == TournamentRoundType.Battle) > left.Length;
        return isEarly ? -1 : left.FirstOrDefault(-1);
    }

    /// <summary>How much it can take, times how much it deals; what is lost of it by wounds counts too.</summary>
    float Strength(Character figure) => figure.hitPoints * (2 + figure.attack) * (_outOfFavour.Contains(figure.uid) ? 0.7f : 1);

    static int Advantage(Character figure, Character opponent) =>
        AbilityScript.IsStrongAgainst(figure.characterClass, opponent.characterClass) ? 1
        : AbilityScript.IsStrongAgainst(opponent.characterClass, figure.characterClass) ? -1 : 0;

    /// <summary>The strongest six. Those who stay on the bench learn a little too.</summary>
    public void GatherParty(List<Character> first)
    {
        _wanted = first;
        foreach (Character figure in Player.activeParty.ToList()) Player.RemoveFromParty(figure);
        foreach (Character figure in first.Union(Player.characters.OrderByDescending(Strength)).TakeWhile(_ => !Player.isActivePartyFull))
            Player.AddToParty(figure);
        if (IsFair || DoesEverything) Player.accessories.ForEach(Player.AddToEquippedAccessories);
    }

    /// <summary>Whoever has figures and isn't too strong, the most instructive first.</summary>
    IEnumerable<Errand> Practice()
    {
        if (_practice == 0) yield break;
        int level = Player.characters.OrderByDescending(Strength).Take(3).Max(figure => figure.level);
        foreach ((CityEntityNPC person, CityEntityStateNPC role) in People
            .Where(one => one.Role.hasFigures && HasButton(one.Person, ConvoButtonType.Battle) && !Player.HasDefeatedNPC(one.Person.npcGuid))
            .Where(one => one.Role.battleConfig.figures.Max(figure => figure.level) <= level && City.cityCharacter.CanReachNode(NodeAt(one.Person)))
            .OrderByDescending(one => one.Role.battleConfig.xpReward))
            yield return new($"practise with {person.npcGuid}", () =>
            {
                _isPractising = true;
                GatherParty([]);
                Choose(person, ConvoButtonType.Battle);
                Settle();
                _isPractising = false;
            });
    }

    /// <summary>The city's shops, once at each stage of the story, for whom the party lacks.</summary>
    IEnumerable<Errand> Reinforcements()
    {
        if (!IsFair || Player.currency < Savings) yield break;
        int weakest = Player.characters.OrderByDescending(figure => figure.level).ElementAtOrDefault(Figwick.Save.Player.MostInParty - 1)?.level ?? 0;
        int wanted = Player.characters.Max(figure => figure.level) - LevelsBehind;
        if (weakest >= Math.Max(1, wanted)) yield break;
        foreach ((int shop, Action enter) in ShopEntrances())
        {
            var visit = (shop, -1, Player.completedMissions.Count);
            if (_soldOut.Contains(visit) || !Offers(shop).Any(IsWanted)) continue;
            yield return new($"reinforce the party at {GameManager.instance.shopDatabase.GetShopDef(shop)!.name}", () =>
            {
                enter();
                if (!TryToBuy(box => IsWanted(box.figureData) && box.Cost() <= Player.currency)) _soldOut.Add(visit);
            });
        }

        bool IsWanted(ShopFigure item) =>
            item is { toyType: ToyType.Figure, blindBox: false } && item.level > weakest && item.level >= wanted;

        static IEnumerable<ShopFigure> Offers(int shop) =>
            GameManager.instance.shopDatabase.GetShopDef(shop) is { } definition ? definition.StockInPlaceOf(definition.defaultInventory)!.Items : [];
    }
}
