namespace Figwick.Core;

/// <summary>How the interface writes the time that something still lasts.</summary>
static class TimeLeft
{
    public static string InMinutes(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";
    public static string InHours(TimeSpan time) => $"{(int)time.TotalHours:00}:{time.Minutes:00}:{time.Seconds:00}";
}
