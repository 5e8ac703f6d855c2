namespace Figwick.City;

/// <summary>Tells that a star shows over somebody: its object is active only while a mission sends the player to them.</summary>
public sealed class MissionMark : Component;
