using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>
/// A battle that has just begun, in the real scene, between teams whose abilities the test makes up. Figures have 100 health and
/// no other stats, so that all numbers are the abilities' own. The opponent doesn't act.
/// </summary>
sealed class Duel : IDisposable
{
    readonly CharacterDefinition _kind;
    readonly List<AbilityData> _abilities;

    /// <summary>Along the bar the abilities stand at 30, 50 and 90 percent.</summary>
    public Duel(int teamSize, params AbilityData[] abilities) : this(teamSize, () => MakeKind(abilities)) { }

    /// <summary>A duel between figures of the game's own kind that has this ability.</summary>
    public Duel(int teamSize, int abilityUID) : this(teamSize, () => GameManager.instance.characterDatabase.characters
        .First(kind => kind.abilitySlots.Exists(slot => slot.abilityId == abilityUID))) { }

    /// <param name="prepare">May change the battle before it is loaded.</param>
    public Duel(int teamSize, Action<BattleDefinition> prepare, params AbilityData[] abilities)
        : this(teamSize, () => MakeKind(abilities), prepare) { }

    Duel(int teamSize, Func<CharacterDefinition> findKind, Action<BattleDefinition>? prepare = null)
    {
        _kind = findKind();
        _abilities = _kind.orderedSlots.ConvertAll(slot => GameManager.instance.abilityDatabase.GetAbility(slot.abilityId)!);
        BattleController.battleDefinition = new(BattleType.Normal) { playerTeamOverride = MakeTeam(teamSize), enemyTeam = MakeTeam(teamSize) };
        prepare?.Invoke(BattleController.battleDefinition);
        Game.Load("Battle");
        Game.RunUntil(() => BattleController.instance is { battleStarted: true }, 30);
        Battle = BattleController.instance!;
        Battle.enemyActionMeter.GetComponent<PlayerAI>()!.Hold(this);
        Meter.progress = 0;
    }

    public GameDriver Game { get; } = new(typeof(Character).Assembly);
    public BattleController Battle { get; }
    public ActionMeter Meter => Battle.playerActionMeter;
    public Character Figure => Battle.playerCharacter.character!;
    public Character Enemy => Battle.enemyCharacter.character!;

    /// <summary>Presses a button with a finger, while the bar is as full as told.</summary>
    public void Press(int button, float progress = 1)
    {
        Meter.progress = progress;
        // Buttons jump up when they light up.
        Game.Run(0.3f);
        Game.Press($"PlayerMeter/Buttons/Button{button}/Touch");
        Meter.progress = progress;
        Game.Release();
    }

    public void FinishAbility() => Game.RunUntil(() => !Battle.waiting && !Meter.isCasting);

    /// <summary>Sends in another of the player's figures, and waits until the battle goes on.</summary>
    public void SwapTo(int place)
    {
        Battle.playerPortraits.SelectCharacter(Battle.playerParty[place]);
        FinishAbility();
    }

    public void GoHome()
    {
        Game.Tap("Pause");
        Game.Tap("PauseScreen/Home");
    }

    public void Dispose() => Game.Dispose();

    static CharacterDefinition MakeKind(AbilityData[] abilities)
    {
        GameManager.instance.abilityDatabase.abilities.AddRange(abilities);
        CharacterDefinition model = GameManager.instance.characterDatabase.GetCharacter(0)!;
        return new()
        {
            uid = 900, characterName = "Testimir", characterClass = CharacterClass.Super, levelTable = model.levelTable,
            battleCharacterPath = model.battleCharacterPath,
            abilitySlots = [.. abilities.Zip([30, 50, 90], (one, place) => new AbilitySlot { abilityId = one.uid, position = place })],
        };
    }

    List<Character> MakeTeam(int size) => [.. Enumerable.Range(1, size).Select(uid =>
    {
        var figure = new Character(uid, _kind) { baseHitPoints = 100, baseAttack = 0, baseLuck = 0, baseDodge = 0 };
        figure.SetNewAbilityOrder([.. _abilities]);
        return figure;
    })];
}
