namespace Figwick.Story;

/// <summary>What a mission asks of the player.</summary>
public enum MissionSideType
{
    Buy = 0,
    Collect = 1,
    Deliver = 2,
    Find = 3,
    Battle = 4,
    TellCharacter = 5,
    Investigate = 6,
    TravelTo = 7,
    Tournament = 8,
    UnlockCity = 9,
    NPCScavengerHunt = 10,
    Mailbox = 11,
    ViewFigureWiki = 12,
    MissionChecklist = 13,
    DailyMissionCount = 14,
}
