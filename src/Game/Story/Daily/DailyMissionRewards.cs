namespace Figwick.Story;

public sealed class DailyMissionRewards : Resource;
