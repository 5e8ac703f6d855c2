namespace Figwick.Story;

public sealed class MissionFlag : Component;
