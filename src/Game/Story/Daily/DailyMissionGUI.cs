namespace Figwick.Story;

public sealed class DailyMissionGUI : Component;
