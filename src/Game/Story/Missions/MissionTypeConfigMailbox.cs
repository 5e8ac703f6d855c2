namespace Figwick.Story;

public sealed class MissionTypeConfigMailbox;
