using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Battle;

/// <summary>
/// The computer against itself, with a hand that collects what falls. Now and then the opponent is the boss, a rule holds, lessons
/// are on offer, or the player goes home. Teams, arena and all that happens come from the seed alone.
/// </summary>
sealed partial class RandomBattle(int seed)
{
    public const string WentHome = "went home", MetTheBoss = "met the boss";

    const int LongestInSeconds = 600;
    const int BossUID = 80, DecoyUID = 82;
    // One battle in so many is against the boss, and one in so many is left before its end.
    const int BossBattles = 12, LeftBattles = 5;
    const int LatestLeavingFrame = 60 * 60, FramesPerGrab = 40;

    readonly List<string> _course = [];
    readonly List<string> _uses = [];
    readonly List<StatusEffect> _effects = [];

    /// <summary>What has happened so far, each with its frame.</summary>
    public IReadOnlyList<string> Course => _course;
    /// <summary>
    /// The names of all that has acted, once for each time: figures and their chips, abilities, effects, accessories, pick-ups and tofu.
    /// </summary>
    public IEnumerable<string> Uses => _uses.Concat(_effects.Where(effect => effect.isInitialized).Select(effect => effect.GetType().Name));

    public void Play()
    {
        using var game = new GameDriver(typeof(Character).Assembly);
        game.Seed(seed);
        BattleController.battleDefinition = RollBattle();
        ChooseRule();
        int leavingFrame = seed % LeftBattles == 1 ? Random.Range(0, LatestLeavingFrame) : int.MaxValue;
        OfferLessons();
        game.Load("Battle");
        BattleController battle = BattleController.instance!;
        game.RunUntil(() => battle.playerCharacter);
        battle.playerActionMeter.Object.AddComponent<PlayerAI>();
        Watch(battle.playerSide);
        Watch(battle.enemySide);
        EventMessenger.Instance.AddListener<TofuUsedEvent>(used => _uses.Add(BattleUses.Of(used.tofuType)));
        EventMessenger.Instance.AddListener<BattlePickupCollectedEvent>(collected => _uses.Add(collected.pickup.GetType().Name));

        for (int frame = 0; !battle.battleEnded; frame++)
        {
            Assert.True(Time.RealNow < LongestInSeconds, $"Never ends. Lesson: {TutorialManager.instance?.activeTutorial?.tutorialName}");
            if (frame % FramesPerGrab == 0)
            {
                WatchRule(battle);
                FollowLesson(game, battle);
                Grab();
            }
            if (IsTaught && frame % FramesPerPause == 0) PauseForAFrame(game, battle);
            if (frame >= leavingFrame && battle.pauseButton.Object.ActiveInHierarchy) TryToGoHome(battle);
            game.Step();
        }
        Note($"victory {BattleController.battleResult?.isVictory}, dice {Random.State}");
        if (BattleController.battleResult is null) AssertUnharmedAtHome(game, battle);
        else game.Run(3);
        AssertNothingLasts(battle, battle.playerSide);
        AssertNothingLasts(battle, battle.enemySide);
        AssertRuleIsOver(game, battle);
    }

    BattleDefinition RollBattle()
    {
        GameManager tables = GameManager.instance;
        bool isBoss = seed % BossBattles == 0;
        if (isBoss) _uses.Add(MetTheBoss);
        List<AccessoryItemDefinition> accessories = [.. tables.itemDatabase.accessories];
        return new(BattleType.Normal)
        {
            playerTeamOverride = RollTeam(RollKinds()),
            enemyTeam = RollTeam(isBoss ? [Kind(BossUID), Kind(DecoyUID), Kind(DecoyUID)] : RollKinds()),
            playerAIType = isBoss ? PlayerAIType.Grevane : PlayerAIType.Default,
            arenaUID = tables.battleArenaDatabase.GetRandomArena()!.uid,
            accessoryUID = accessories.GetRandomItem()!.uid,
            enemyAccessoryUID = accessories.GetRandomItem()!.uid,
        };
    }

    static CharacterDefinition Kind(int uid) => GameManager.instance.characterDatabase.GetCharacter(uid)!;

    /// <summary>Without the boss's decoys, which only he can lead.</summary>
    static List<CharacterDefinition> RollKinds() => [.. GameManager.instance.characterDatabase
        .GetRandomCharacters(RandomTeams.MostFigures + 1, battleReady: true)
        .Where(kind => kind.uid != DecoyUID).Take(Random.Range(1, RandomTeams.MostFigures + 1))];

    static List<Character> RollTeam(List<CharacterDefinition> kinds) => RandomTeams.Roll(kinds).ConvertAll(data => new Character(data));

    /// <summary>Collects the oldest thing that lies about, and taps the tofu's bubble.</summary>
    void Grab()
    {
        BattleObjectManager objects = BattleObjectManager.instance;
        objects.GetAllObjects<FloatingPickup>().Find(pickup => pickup is { collected: false, boxCollider2D.Enabled: true })?.ForceCollect();
        objects.GetObject<TofuBubble>()?.Pressed();
        if (objects.GetObject<CoinPickup>() is not { collected: false } coin) return;
        coin.Collected();
        _uses.Add(nameof(CoinPickup));
    }

    void TryToGoHome(BattleController battle)
    {
        PauseManager.instance!.Pause();
        if (!PauseManager.instance.isPaused) return;
        battle.pauseScreen.HandleOnHomeClick();
        _uses.Add(WentHome);
    }

    void Watch(BattleSide side)
    {
        side.meter.AbilityUsed += (_, figure, ability) =>
        {
            Note($"{figure.characterDefinition.characterName} uses {ability.abilityNameKey} against {Health(side.other)}");
            if (ability.numChargesRequired <= 0) Count(figure, ability);
        };
        side.meter.AbilityChargeUpdated += (figure, ability, charges) =>
        {
            if (charges == ability.numChargesRequired) Count(figure, ability);
        };
        side.portraits.CharacterChanged += figure => Note($"{figure.characterDefinition.characterName} takes over, of {Health(side)}");
        side.accessoryButton.accessory!.Activated += _ =>
        {
            Note($"{side.accessoryButton.itemDef!.itemName} sets to work");
            _uses.Add(side.accessoryButton.itemDef!.itemName);
        };
        side.meter.StatusEffectAdded += _effects.Add;
        foreach (Character figure in side.party) figure.StatusEffectAdded += _effects.Add;
    }

    void Count(Character figure, AbilityData ability) => 
        _uses.AddRange([figure.characterDefinition.characterName, ability.abilityNameKey, figure.modChip?.itemName ?? "no chip"]);
    void Note(string what) => _course.Add($"{Time.Frame}: {what}");
    static string Health(BattleSide side) => string.Join('+', side.party.Select(figure => figure.hitPoints));

    static void AssertUnharmedAtHome(GameDriver game, BattleController battle)
    {
        game.RunUntil(() => !battle && !LoadingScreenCover.isLoading);
        Assert.All(battle.playerParty, figure => Assert.Equal(figure.maxHitPoints, figure.hitPoints));
        Assert.Equal((1, false), (Time.Scale, WXAudioManager.instance!.isDucked));
    }

    /// <summary>Effects, chips and accessories take back all that they gave, and let go of all that they held.</summary>
    static void AssertNothingLasts(BattleController battle, BattleSide side)
    {
        foreach (Character figure in side.party)
        {
            Assert.Empty(figure.statusEffects);
            Assert.Equal((0, 0, 0), (figure.tempAttackBonus, figure.tempLuckBonus, figure.tempDodgeBonus));
            float[] factors = [figure.attackModifier, figure.luckModifier, figure.dodgeModifier, figure.finalDamageMultiplier];
            Assert.All(factors, factor => Assert.Equal(1, factor, 0.001));
            Assert.Equal((false, null), (figure.isKnockedOut, figure.activeTransformation));
        }
        if (!battle) return;

        ActionMeter meter = side.meter;
        Assert.Empty(meter.statusEffects);
        Assert.Equal((0, 1, 1), (meter.fillSpeedBonus, MathF.Round(meter.fillSpeedModifier, 3), MathF.Round(meter.maxScaleFactor, 3)));
        // A battle that is over holds the bar, the wheel and the accessory for good. Nothing else may hold them.
        meter.Resume(battle);
        side.portraits.Release(battle);
        side.accessoryButton.Release(battle);
        Assert.Equal((false, true, true), (meter.isPaused, side.portraits.isEnabled, side.accessoryButton.isEnabled));
        Assert.All(meter.abilityButtons, button => Assert.True(button.canActivate));
    }
}
