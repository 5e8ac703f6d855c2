using Figwick.Balance;
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Save;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Story;

// Battles as a thinking player fights them: with what it has earned, and now and then in vain.
sealed partial class StoryPlayer
{
    const float ReactionTime = 0.5f, LongestBattle = 900, UsualBattle = 90;
    /// <summary>Coins that it keeps back.</summary>
    const int Savings = 600;
    /// <summary>From here on it buys what its party could do without.</summary>
    const int Wealth = 3000;
    /// <summary>A bench that lags further than this is helped out.</summary>
    const int LevelsBehind = 2;
    const int TeamSize = 3;
    /// <summary>Levels that all opponents together may have more than the player's team.</summary>
    const int Courage = 2;

    readonly Logbook _logbook = new();
    SimulatedPlayer? _hand;
    double? _battleStart;
    /// <summary>Whom the mission wants in the team, whatever they are worth.</summary>
    List<Character> _wanted = [];
    bool _isPractising;
    int _victories;
    /// <summary>Whom it has sought or fought in vain that day.</summary>
    readonly HashSet<(string Person, int Day)> _missed = [];
    /// <summary>The team that lost last.</summary>
    int[] _outOfFavour = [];
    /// <summary>Victories that it wants elsewhere before it tries again what it has lost.</summary>
    int _practice;

    /// <summary>
    /// The player really fights its battles, and has only what it earns. Otherwise the test simply decides that each battle is won.
    /// </summary>
    public bool IsFair { get; init; }

    /// <summary>Nobody gives it coins, and a battle isn't won by whoever is too weak for it.</summary>
    bool EarnsAll => IsFair || IsFoolishAt is not null;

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
        Assert.True(_battleStart is null || Time.Now - _battleStart < LongestBattle,
            $"A battle never ends: {NamesOf(battle.playerSide)} against {NamesOf(battle.enemySide)}");
        if (battle.battleEnded)
        {
            if (_battleStart is not null) NoteResult(battle);
            (_hand, _battleStart) = (null, null);
            _game.Tap(battle.defeatScreen.Object.IsActive ? PointOf("Home") : Vector2.Zero);
        }
        else if (battle is { battleStarted: true, waiting: false })
        {
            if (_battleStart is null && !IsFair) _logbook.NoteTime(UsualBattle);
            _battleStart ??= Time.Now;
            if (!IsFair)
            {
                Decide(battle);
                return;
            }
            _hand ??= new(battle.playerSide, Habits.Thinking);
            _hand.Act();
            _game.Run(ReactionTime);
        }

        static string NamesOf(BattleSide side) =>
            string.Join(", ", side.party.Select(figure => $"{figure.characterDefinition.characterName} {figure.hitPoints}"));

        Vector2 PointOf(string button) =>
            _game.FindAll().Find(found => found.Target.Name == button) is { Target: not null } there ? there.Point : Vector2.Zero;
    }

    /// <summary>The stronger team wins, as it would after a fight that takes longer.</summary>
    static void Decide(BattleController battle)
    {
        bool isWon = LevelsOf(battle.playerSide) + Courage >= LevelsOf(battle.enemySide);
        (isWon ? battle.enemyCharacter : battle.playerCharacter).character!.DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));
        battle.CheckCharacterDeath();
    }

    static int LevelsOf(BattleSide side) => side.party.Sum(figure => figure.level);

    void NoteResult(BattleController battle)
    {
        bool isWon = BattleController.battleResult!.isVictory;
        if (isWon) _victories++;
        _logbook.NoteBattle(isWon, isPractice: _isPractising);
        note($"  {(isWon ? "won" : "lost")} against {TeamOf(battle.enemySide)} with {TeamOf(battle.playerSide)}");
        if (isWon) _practice = Math.Max(0, _practice - 1);
        else if (!_isPractising) _practice += IsFair ? 1 : 1 + (LevelsOf(battle.enemySide) - LevelsOf(battle.playerSide)) / TeamSize;
        // After a defeat the player prefers other figures.
        if (!isWon) _outOfFavour = [.. Player.activeTeam.Select(figure => figure.uid)];

        static string TeamOf(BattleSide side) =>
            string.Join(", ", side.party.Select(figure => $"{figure.characterDefinition.characterName} {figure.level} ({figure.hitPointsRatio:P0})"));
    }

    void SendBestTeamIn()
    {
        List<Character> opponents = PreBattleController.battleDefinition!.enemyTeam;
        _game.SendTeamIn(AccessoryToTake(), figure => Strength(figure) * ClassBonus(figure) * (_wanted.Contains(figure) ? 100 : 1));

        // The class only matters in battles that are really fought.
        float ClassBonus(Character figure) => IsFair ? 1 + 0.1f * opponents.Sum(opponent => Advantage(figure, opponent)) : 1;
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

    /// <summary>
    /// How much damage the figure can take, times how much it deals. Wounds lower it, and so does having lost the last battle. Where
    /// battles aren't really fought, only the level counts.
    /// </summary>
    float Strength(Character figure) => !IsFair ? figure.level
        : figure.hitPoints * (2 + figure.attack) * (_outOfFavour.Contains(figure.uid) ? 0.7f : 1);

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
        if (IsFair) FitChips();
    }

    /// <summary>Fits chips to the figures that may have one.</summary>
    static void FitChips()
    {
        foreach (Character figure in Player.activeParty.Where(LacksChip))
        {
            if (Player.modChipItems.Select(stack => stack.item).FirstOrDefault(FitsAnybody) is not ModChipDefinition chip) return;
            Player.RemoveItem(chip);
            figure.EquipModChip(chip);
        }
    }

    static bool LacksChip(Character figure) => figure is { modChipUnlocked: true, modChip: null };

    static bool FitsAnybody(ItemDefinition? item) =>
        item is ModChipDefinition { classRestrictions: [], abilityTypeRestriction: AbilityType.None, castingRestriction: false };

    /// <summary>Chips for those who lack one, and accessories.</summary>
    IEnumerable<Errand> Outfits()
    {
        if (!IsFair || Player.currency < Wealth) return [];
        bool needsChip = Player.activeParty.Exists(LacksChip) && !Player.modChipItems.Exists(stack => FitsAnybody(stack.item));
        return Buy(ToyType.Accessory, item => !Player.HasAcquiredAccessory(item.accessoryUID)).Concat(Buy(ToyType.ModChip,
            item => needsChip && FitsAnybody(GameManager.instance.itemDatabase.GetItem(item.modchipUID))));

        IEnumerable<Errand> Buy(ToyType kind, Predicate<ShopFigure> isWanted) =>
            Recruits(isWanted, isPressing: false, takesCheapest: true, kind);
    }

    /// <summary>After a defeat, those for whom the party has no place make another one shine.</summary>
    IEnumerable<Errand> Feedings()
    {
        if (!IsFair || _practice == 0 || !GameUI.instance!.vorlanTowerButton.IsActive || Favourite is not { } favourite) yield break;
        Character? spare = Player.characters.Where(figure => figure != favourite).OrderByDescending(Strength)
            .Skip(Figwick.Save.Player.MostInParty).LastOrDefault();
        if (spare is not null) yield return new($"feed {spare.characterDefinition.characterName} to Wubbet", () => Feed(favourite, spare));
    }

    /// <summary>Fights against those whom the player can beat with any team, the most worthwhile first.</summary>
    IEnumerable<Errand> Practice(Func<CityEntityStateNPC, int> worth)
    {
        int strength = Player.characters.Select(figure => figure.level).OrderDescending().Take(TeamSize).Sum() + Courage;
        foreach ((CityEntityNPC person, CityEntityStateNPC role) in People
            .Where(one => one.Role.hasFigures && HasButton(one.Person, ConvoButtonType.Battle) && !Player.HasDefeatedNPC(one.Person.npcGuid)
                && !_missed.Contains((one.Person.npcGuid, Communicator.Today)))
            .Where(one => one.Role.battleConfig.figures.Sum(figure => figure.level) <= strength && CanReach(one.Person))
            .Where(one => !Unfinished.Any(mission => mission.battleConditions is { Length: > 0 } && IsAbout(mission, one.Person)))
            .OrderByDescending(one => worth(one.Role)))
            yield return new($"practise with {person.npcGuid}", () =>
            {
                int before = _victories;
                _isPractising = true;
                GatherParty([]);
                Choose(person, ConvoButtonType.Battle);
                Settle();
                _isPractising = false;
                // Somebody who can't be met, or not beaten, would be sought all day.
                if (_victories == before) _missed.Add((person.npcGuid, Communicator.Today));
            });
    }

    /// <summary>On foot, or with the ferry.</summary>
    static bool CanReach(Component thing) => City.cityCharacter.CanReachNode(NodeAt(thing)) || SceneObject.Find("WhaleFerry") is not null;

    IEnumerable<Errand> Reinforcements()
    {
        int[] levels = [.. Player.characters.Select(figure => figure.level).OrderDescending()];
        int third = levels.ElementAtOrDefault(TeamSize - 1), sixth = levels.ElementAtOrDefault(Figwick.Save.Player.MostInParty - 1);
        // Nobody here is weak enough to learn from.
        if (_practice > 0 && !Practice(_ => 0).Any()) return Recruits(item => item.level > third);
        bool needsSix = Unfinished.Any(mission => IsGiven(mission) && mission.tournamentDef is not null);
        if (sixth == 0 && needsSix) return Recruits(_ => true, takesCheapest: third > 0);
        if (!EarnsAll) return [];
        int wanted = levels[0] - LevelsBehind;
        return Player.currency < Savings || sixth >= Math.Max(1, wanted) ? []
            : Recruits(item => item.level > sixth && item.level >= wanted, isPressing: false);
    }

    /// <summary>Buys figures in the city's shops: those with most levels for their price, or simply the cheapest of a kind.</summary>
    /// <param name="isPressing">It can't go on without, and earns what it lacks for it. Else it looks once at each stage of the story.</param>
    IEnumerable<Errand> Recruits(Predicate<ShopFigure> isWanted, bool isPressing = true, bool takesCheapest = false,
        ToyType kind = ToyType.Figure)
    {
        foreach ((int shop, Action enter) in ShopEntrances())
        {
            var visit = (shop, -1 - (int)kind, isPressing ? -Communicator.Today : Player.completedMissions.Count);
            if (_soldOut.Contains(visit) || !Offers(shop).Any(IsWanted)) continue;
            yield return new($"reinforce the party at {GameManager.instance.shopDatabase.GetShopDef(shop)!.name}", () =>
            {
                enter();
                _keepsAll = true;
                if (!TryToBuy(MayBuy, takesCheapest ? null : LevelsPerCoin)) _soldOut.Add(visit);
                Settle();
                _keepsAll = false;
            });
        }

        bool MayBuy(ShopToyBox box) => IsWanted(box.figureData) && (isPressing || box.Cost() <= Player.currency);

        bool IsWanted(ShopFigure item) => item.toyType == kind && !item.blindBox && isWanted(item);

        static float LevelsPerCoin(ShopToyBox box) => (float)box.figureData.level / box.Cost();

        static IEnumerable<ShopFigure> Offers(int shop) =>
            GameManager.instance.shopDatabase.GetShopDef(shop) is { } definition ? definition.StockInPlaceOf(definition.defaultInventory)!.Items : [];
    }
}
