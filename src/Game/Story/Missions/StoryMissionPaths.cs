namespace Figwick.Story;

public sealed class StoryMissionPaths : Resource;
