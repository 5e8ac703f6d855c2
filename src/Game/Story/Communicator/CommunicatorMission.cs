namespace Figwick.Story;

public sealed class CommunicatorMission : Component;
