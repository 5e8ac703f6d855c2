namespace Figwick.Story;

public sealed class MissionsScrollerController : Component;
