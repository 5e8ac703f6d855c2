namespace Figwick.Story;

public sealed class CommunicatorEventListener : Component;
