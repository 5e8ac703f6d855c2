namespace Figwick.Story;

public enum MissionType { Story, Side }
