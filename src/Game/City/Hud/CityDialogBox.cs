namespace Figwick.City;

public class CityDialogBox : Component
{
    public static bool IsDialogBoxActive => false;
}
