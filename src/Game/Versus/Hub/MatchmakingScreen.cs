namespace Figwick.Versus;

/// <summary>The hub's page between a click on battle and the battle: it searches, invites or follows an invitation.</summary>
public sealed class MatchmakingScreen : Component;
