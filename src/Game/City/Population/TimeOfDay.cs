namespace Figwick.City;

public enum TimeOfDay { Both, Day, Night }

public static class TimeOfDayExtensions
{
    public static bool Includes(this TimeOfDay time, bool isDayTime) => time != (isDayTime ? TimeOfDay.Night : TimeOfDay.Day);
}
