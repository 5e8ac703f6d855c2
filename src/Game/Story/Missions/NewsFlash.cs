namespace Figwick.Story;

/// <summary>Something that happens in a city for a while.</summary>
public sealed class NewsFlash : Resource
{
    public int uid { get; init; } = -1;
    public string title { get; init; } = "";
    public int missionUIDRequired { get; init; } = -1;
    /// <summary>Days from the end of the mission, in the flash's own city.</summary>
    public int daysAfter { get; init; }
    /// <summary>The clock's second at which it starts.</summary>
    public int timeOfDay { get; init; }
    public int durationDays { get; init; }
    /// <summary>In the clock's seconds.</summary>
    public int durationTime { get; init; }
    public CityName cityName { get; init; }
}
