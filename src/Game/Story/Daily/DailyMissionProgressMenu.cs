namespace Figwick.Story;

public sealed class DailyMissionProgressMenu : Component;
