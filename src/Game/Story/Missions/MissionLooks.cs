namespace Figwick.Story;

public readonly record struct MissionProgress(int Done, int Total)
{
    public int Remaining => Math.Max(0, Total - Done);
}

/// <summary>What all screens say about a mission alike.</summary>
public static class MissionLooks
{
    const string Sheet = "MISSIONS";

    extension(Mission mission)
    {
        public string Title() =>
            mission.isDaily ? Texts.Get("DAILY_MISSION") : LocalizedString.Translate(mission.titleKey, mission.title, Sheet);

        /// <summary>With what remains to be done in place of "{0}".</summary>
        public string Description(MissionData record) => mission.Description(mission.Progress(record).Remaining);

        /// <summary>What is bought must also be taken to somebody.</summary>
        public bool EndsWithDelivery() => !string.IsNullOrEmpty(mission.deliveryNPC);

        public string Description(int remaining) =>
            mission.descriptionKey == ""
                ? DailyMissionData.ForLightCard(mission.description).Replace("{0}", remaining.ToString())
                : Texts.Get(mission.descriptionKey, Sheet, remaining);

        public MissionProgress Progress(MissionData record) => mission switch
        {
            { sideType: MissionSideType.Battle, battleConfigs: { Length: > 0 } battles } =>
                new(record.configBattleCounts.Sum(), battles.Sum(battle => battle.count)),
            { sideType: MissionSideType.Buy or MissionSideType.Collect, buyConfigs: { Length: > 0 } purchases } =>
                new(record.counts.Sum(), purchases.Sum(purchase => purchase.count)),
            { sideType: MissionSideType.Collect } => new(record.collectedUIDs.Count, mission.collectUIDS.Count),
            _ => new(record.currentAmount, mission.amountNeeded),
        };

        /// <summary>The one person whom the mission wants beaten, if it names one.</summary>
        public NPCDefinition? Opponent() => mission.battleConfigs is [{ namesOpponent: true, npcGuid: { } guid }]
            ? GameManager.instance.npcDatabase.GetNPCDef(guid) : null;
    }
}
