namespace Figwick.City;

/// <summary>Tells that a star shows over somebody: its object is active only while a mission sends the player to them.</summary>
public sealed class MissionMark : Component
{
    public SpriteRenderer star;
    /// <summary>Whose star it is: the story's, or that of side missions.</summary>
    public MissionType? kind { get; init; }
}
