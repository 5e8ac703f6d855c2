namespace Figwick.Modes;

public sealed class AwardsView : Component;
