/*
 * Hands listeners the `DailyMissionData` it was raised with.
 */
namespace Figwick.Core;

public sealed class DailyMissionExpiredEvent(DailyMissionData dailyMissionData) : GameEvent
{
    public DailyMissionData dailyMissionData { get; } = dailyMissionData;
}
