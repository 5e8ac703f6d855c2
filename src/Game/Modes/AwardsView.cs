namespace Figwick.Modes;

/// <summary>The tower's page for trophies. Its door is shut, since there are no tournaments to win them in.</summary>
public sealed class AwardsView : Component;
