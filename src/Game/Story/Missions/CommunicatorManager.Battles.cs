/*
 * Turns battle events into counts on the open battle missions. Each handler goes through
 * CreditEach, which offers the records one by one to CountTargets and saves if any changed. A deed
 * such as using tofu counts by target type, while the end of a battle counts only if it was won
 * and the mission's city and conditions fit.
 */
using TargetType = Figwick.Story.MissionTypeConfigBattle.TargetType;

namespace Figwick.Story;

// A battle mission has a counter for each thing that it asks, and is complete when all are full.
public sealed partial class CommunicatorManager
{
    /// <param name="checkTeamOnly">Looks only at the figures that fight, not at the whole party.</param>
    public bool PlayerHasMetBattleConditions(BattleCondition[]? conditions, BattleDefinition? battleDefinition, bool checkTeamOnly) =>
        (conditions ?? []).All(condition => condition.IsMet(checkTeamOnly ? Player.activeTeam : Player.activeParty, battleDefinition));

    // Events tell of the opponent's accessories and batteries as well.
    void HandleAccessoryActivatedEvent(AccessoryActivatedEvent evt)
    {
        // Counted without announcement, so UpdateMission is called only if this fills the mission.
        if (evt.accessory.isPlayer) CountInBattle(TargetType.UseAccessory, announce: false);
    }

    void HandleTofuUsedEvent(TofuUsedEvent evt) => CountInBattle(TargetType.UseTofu, announce: true);

    void HandleBattlePickupCollectedEvent(BattlePickupCollectedEvent evt)
    {
        if (evt.pickup is BatteryPickup { isPlayerPickup: true }) CountInBattle(TargetType.CollectBatteries, announce: true);
    }

    void HandleBattleEndedEvent(BattleEndedEvent evt)
    {
        if (evt.battleResult is not { isVictory: true }) return;
        BattleDefinition battle = evt.battleDefinition;
        // May be null; then only the victory and PVP targets can count.
        NPCDefinition? enemy = GameManager.instance.npcDatabase.GetNPCDef(battle.enemyGUID);
        // CountTargets comes last because it changes the record; city and conditions must have
        // passed by then.
        CreditEach((record, mission) =>
            (mission.missionLocationCity == CityName.Any || mission.missionLocationCity == battle.cityName)
            && PlayerHasMetBattleConditions(mission.battleConditions, battle, checkTeamOnly: true)
            && CountTargets(record, mission, IsWon, announce: true));

        bool IsWon(MissionTypeConfigBattle target) => target.targetType switch
        {
            TargetType.BeVictorious => true,
            TargetType.WinPVPBattle => battle.IsMVKBattle,
            _ => enemy is not null && target.IsNPCValidTarget(enemy),
        };
    }

    void CountInBattle(TargetType deed, bool announce) =>
        CreditEach((record, mission) => CountTargets(record, mission, target => target.targetType == deed, announce));

    /// <summary>
    /// Returns true only if a counter went up, which is what CreditEach needs to know for saving.
    /// </summary>
    bool CountTargets(MissionData record, Mission mission, Predicate<MissionTypeConfigBattle> isReached, bool announce)
    {
        if (mission is not { sideType: MissionSideType.Battle, battleConfigs: { } targets }) return false;
        // Runs parallel to battleConfigs, so it needs an entry for each target.
        int[] counts = record.configBattleCounts;
        // A full counter is passed over. With counts 2 and 0 of 2 and 1, a deed that suits both
        // raises only the second.
        List<int> reached = [.. Enumerable.Range(0, targets.Length).Where(i => counts[i] < targets[i].count && isReached(targets[i]))];
        if (reached.Count == 0) return false;
        foreach (int i in reached) counts[i]++;
        // Checked after counting: 2 and 1 of 2 and 1 is complete, 2 and 0 is not.
        bool isFull = targets.Select((target, i) => counts[i] >= target.count).All(isDone => isDone);
        if (isFull)
        {
            // Completed without collecting; a mission that collects by itself is handed to
            // AutoCollect next.
            Player.CompleteMission(mission.uid, autoCollect: false);
            if (mission.autoCollect) AutoCollect(mission.uid);
        }
        if (isFull || announce) Player.UpdateMission(mission.uid);
        return true;
    }
}
