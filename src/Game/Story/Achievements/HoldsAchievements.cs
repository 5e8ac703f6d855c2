namespace Figwick.Story;

/// <summary>While its object is active, achievements wait to be announced: the banner would cover what is shown, or give it away.</summary>
public sealed class HoldsAchievements : ScreenMark<HoldsAchievements>;
