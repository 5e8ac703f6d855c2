using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

public sealed class AbilityAnimationTests
{
    /// <summary>Without its states an ability does nothing, and without the last blow inside its shot it ends before that lands.</summary>
    [Fact]
    public void Every_figure_and_its_camera_can_play_what_its_abilities_ask_for()
    {
        using var game = new GameDriver(typeof(GameManager).Assembly);
        GameManager tables = GameManager.instance;
        List<string> mistakes = [];
        int checkedCount = 0;
        foreach (CharacterDefinition kind in tables.characterDatabase.characters.Where(kind => kind.canUseInBattle))
        {
            BattleCharacter figure = Resources.Load<SceneObject>(kind.battleCharacterPath)!.GetComponent<BattleCharacter>()!;
            foreach (AbilityData ability in kind.abilitySlots.Select(slot => tables.abilityDatabase.GetAbility(slot.abilityId)!))
            {
                checkedCount++;
                mistakes.AddRange(MistakesOf(figure, ability).Select(mistake => $"{kind.characterName}, {ability.abilityNameKey}: {mistake}"));
            }
        }
        Assert.Equal([], mistakes);
        Assert.True(checkedCount > 0);
    }

    static IEnumerable<string> MistakesOf(BattleCharacter figure, AbilityData ability)
    {
        (StateMachine body, StateMachine shots) = (figure.animator.States!, figure.cameraController);
        if (string.IsNullOrEmpty(ability.animName)) yield break;
        if (ability.castTime > 0 && body.Find($"{ability.animName} cast intro") is null) yield return "nothing to see while it is cast";
        if (ability.numChargesRequired > 0 && (body.Find($"{ability.animName} charge") is null || shots.Find($"{ability.animName} charge") is null))
            yield return "nothing to see when it is charged";
        if (body.Find(ability.animName) is not { } state) yield return $"the figure has no \"{ability.animName}\"";
        else if (shots.Find(ability.animName) is not { } shot) yield return $"the camera has no \"{ability.animName}\"";
        else if (TimeOf(state, one => one.Text.Split(':')[0] is "hit" or "smallHit") is not { } blow) yield return $"\"{ability.animName}\" never hits";
        else if (blow >= TimeOf(shot, one => one.Call.EndsWith(".Complete"))) yield return $"the shot \"{ability.animName}\" ends before the last blow";
    }

    static float? TimeOf(State state, Predicate<AnimationEvent> isMeant) => state.Events.FindLast(isMeant)?.At;
}
