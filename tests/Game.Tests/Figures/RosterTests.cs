/*
 * Compares the table of figures with the abilities, animations and camera shots it names, and
 * reports the misfits together. The test checks each fighter as a whole, then hands each of its
 * abilities to CheckMoves, which looks up the states that the ability's animation needs. Check
 * collects what is wrong in _mistakes instead of failing, so that one run can list many mistakes.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Figures;

/// <summary>What belongs together in the tables of figures and abilities, though each is sound by itself.</summary>
public sealed class RosterTests : IDisposable
{
    readonly GameDriver _game = new(typeof(Character).Assembly);
    readonly List<string> _mistakes = [];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Every_figure_that_fights_is_fit_for_it()
    {
        List<CharacterDefinition> fighters = GameManager.instance.characterDatabase.characters.FindAll(kind => kind.canUseInBattle);
        // Without fighters the loop would check nothing and pass.
        Assert.NotEmpty(fighters);
        foreach (CharacterDefinition kind in fighters)
        {
            BattleCharacter figure = Resources.Load<SceneObject>(kind.battleCharacterPath)!.GetComponent<BattleCharacter>()!;
            // Unknown ids stay in as null, so the count is that of the slots and the gap is
            // reported below.
            AbilityData?[] abilities = [.. kind.abilitySlots.Select(slot => GameManager.instance.abilityDatabase.GetAbility(slot.abilityId))];
            Check(kind, abilities.Length == 3, "needs three abilities, one for each button");
            Check(kind, kind.levelTable.maxLevel >= 15, "can't reach level 15");
            Check(kind, Sprite.Find(kind.portraitSprite)?.Number == kind.portraitSpriedId, "has two portraits");
            // The third one comes with a level.
            Check(kind, abilities.Take(2).Any(ability => ability?.type == AbilityType.Attack), "can't win when it is new");
            foreach (AbilityData? ability in abilities)
            {
                Check(kind, ability is not null, "has an ability that doesn't exist");
                if (ability is not null) CheckMoves(kind, ability, figure);
            }
        }
        Assert.True(_mistakes.Count == 0, string.Join('\n', _mistakes));
    }

    void CheckMoves(CharacterDefinition kind, AbilityData ability, BattleCharacter figure)
    {
        string move = ability.scriptName == nameof(AbilityScript_Waffles) ? $"{ability.animName} p1" : ability.animName!;
        (StateMachine body, StateMachine shots) = (figure.animator.States!, figure.cameraController);
        // Setting it off is in no slot.
        if (ability.statusEffect == StatusEffectName.RemoteBomb)
            CheckMoves(kind, GameManager.instance.abilityDatabase.GetAbility(ability.intValue1)!, figure);
        if (ability.statusEffect == StatusEffectName.Flight)
            Check(kind, body.Find(Flight.Landing) is not null && figure.animator.LayerNumber("Flying") > 0, "can't fly, or can't land");
        if (ability.statusEffect == StatusEffectName.Counterattack)
        {
            // A counter needs three states of the body: the stance, its end and the parry.
            string[] stance = [move, move + Counterattack.OutroSuffix, Counterattack.Parry];
            Check(kind, stance.All(state => body.Find(state) is not null), $"lacks a part of the stance \"{move}\"");
            // The stance itself isn't filmed, and hits nobody.
            move = ability.stringValue1;
        }
        // The kind of event is what stands before the colon, as in "hit:2". A missing state gives
        // an empty list, and so the mistake "never hits".
        List<AnimationEvent> blows = body.Find(move)?.Events.FindAll(one => one.Text.Split(':')[0] is "hit" or "smallHit") ?? [];
        // A smallHit alone isn't enough, as its text doesn't start with "hit".
        Check(kind, blows.Exists(blow => blow.Text.StartsWith("hit")), $"never hits with \"{move}\"");
        Check(kind, shots.Find(move) is not null, $"isn't filmed during \"{move}\"");
        // The ability ends with its shot.
        float? end = shots.Find(move)?.Events.FindLast(one => one.Call.EndsWith(".Complete"))?.At;
        // A blow at the very moment of the end is too late as well. Without a shot or a Complete
        // event the end is null, the comparison is false, and nothing is reported here.
        Check(kind, !blows.Exists(blow => blow.At >= end), $"strikes too late to be filmed with \"{move}\"");
        // Both kinds of blow count: one hit and two smallHits make three.
        if (ability.damageType == DamageType.MultiHit)
            Check(kind, blows.Count == ability.numHits, $"strikes more or less often with \"{move}\" than ability {ability.uid} says");
        // For a counter, move is by now the blow from stringValue1, so the states looked up here
        // carry that name.
        if (ability.castTime > 0) Check(kind, body.Find(move + " cast intro") is not null, $"can't prepare \"{move}\"");
        if (ability.numChargesRequired > 0)
            Check(kind, body.Find(move + " charge") is not null && shots.Find(move + " charge") is not null, $"can't charge \"{move}\"");
    }

    void Check(CharacterDefinition kind, bool isRight, string mistake)
    {
        if (!isRight) _mistakes.Add($"{kind.characterName} {mistake}");
    }
}
