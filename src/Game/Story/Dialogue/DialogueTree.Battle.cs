/*
 * Decides what a press of the battle button leads to: a talk with a beaten opponent, a refusal, a
 * talk before the fight, or BeginBattle at once. HandleOnBattleClick chooses from the person's
 * state, the party and an open battle mission against this opponent. IsBeaten and IsBattleOpen
 * also serve the skull warning and decide whether the menu enables the button.
 */
namespace Figwick.Story;

// The battle button: who will fight, and against which party.
public sealed partial class DialogueTree
{
    /// <summary>By how many levels a team must be ahead to get the skull.</summary>
    const int DangerousLead = 3;

    /// <summary>
    /// A daily mission that needs this opponent makes a beaten one count as unbeaten again, which
    /// reopens the battle.
    /// </summary>
    bool IsBeaten => _npcEntity && Player.HasDefeatedNPC(_npcEntity.npcGuid) && !_npcEntity.NeededInActiveDailyMission();
    bool IsBattleOpen => _npcState is { hasFigures: true } && !IsBeaten;

    void WarnOfStrongTeam(TempDialogueButton button)
    {
        if (Player.activeParty.Count == 0 || !IsBattleOpen) return;
        int level = _npcState!.battleConfig.figures.Max(figure => figure.level);
        // With 10 as the party's highest level, an opponent's figure at 13 brings the skull and
        // one at 12 doesn't.
        if (level >= Player.GetHighestFigLevelInParty() + DangerousLead) button.ShowSkull(level);
    }

    void HandleOnBattleClick()
    {
        if (_npcState is not { } state) return;
        if (IsBeaten && state.defeatedConversation is not null)
        {
            Play(state.defeatedConversation);
            return;
        }
        Mission? battleMission = FindBattleMission(isDaily: false);
        // A mission's conditions replace the person's own requirements. If it has none, every
        // party is welcome, since All holds for an empty list.
        bool isPartyWelcome = battleMission is null
            ? state.battleRequirements is not { useRequirements: true } wishes || HasFigureForEach(wishes.conditions)
            : (battleMission.battleConditions ?? []).All(IsMetByParty);

        // Without a mission, only requirements that are in use can refuse the party, so
        // battleRequirements isn't null here.
        if (!isPartyWelcome) Refuse(battleMission is null ? state.battleRequirements.conversation : battleMission.battleConditionFailConvo);
        else if (state.preBattleConversation is not { } challenge)
            BeginBattle?.Invoke(_npcEntity, state, battleMission, FindBattleMission(isDaily: true));
        else if (challenge.triggersBattle) Play(challenge);
        else StartRoutine(PlayConvoAndTriggerBattle(challenge));
    }

    /// <summary>
    /// A uid without a mission gives null, which equals neither true nor false, so that record
    /// drops out before battleConfigs is read.
    /// </summary>
    Mission? FindBattleMission(bool isDaily) => Player.GetMissionDatasByType(MissionSideType.Battle)
        .Where(record => !record.completed)
        .Select(record => FindMission(record.uid))
        .FirstOrDefault(mission => mission?.isDaily == isDaily && (mission.battleConfigs ?? []).Any(IsThisOpponent));

    bool IsThisOpponent(MissionTypeConfigBattle target) => npcDefinition is not null && target.IsNPCValidTarget(npcDefinition);

    /// <summary>Whether the party has what it takes; the team is picked from it later.</summary>
    static bool IsMetByParty(BattleCondition condition) => condition.conditionType switch
    {
        BattleCondition.ConditionType.TeamSize => true,
        BattleCondition.ConditionType.Accessory => Player.IsAccessoryEquipped(condition.intValue1) == (condition.isOrNot1 == IsOrNot.Is),
        _ => Player.activeParty.Count(condition.IsMetBy) >= condition.intValue1,
    };

    /// <summary>Each requirement takes the first figure that fits, even one that a later one would have needed.</summary>
    static bool HasFigureForEach(IEnumerable<NPCBattleCondition> requirements)
    {
        // A copy, because each figure that meets a requirement is removed and can't meet another.
        // Two requirements therefore fail for a party of one.
        List<Character> free = [.. Player.activeParty];
        return requirements.All(requirement => free.Find(requirement.IsMetBy) is { } taken && free.Remove(taken));
    }

    void Refuse(Conversation? reason)
    {
        if (reason is null) Log.Error("Assign an alternate conversation!");
        else Play(reason);
    }

    IEnumerator<Wait> PlayConvoAndTriggerBattle(Conversation challenge)
    {
        yield return Play(challenge);
        // The player left in the middle of the talk, so no battle follows.
        if (_wasBrokenOff) yield break;
        Leave();
        yield return Wait.Until(() => animator.NormalizedTime >= OutroSeen);
        BeginBattle?.Invoke(_npcEntity, _npcState, null, null);
    }
}
