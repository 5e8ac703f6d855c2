namespace Figwick.City;

public class CityEntity : Component
{
    public CityEntityState? activeState => null;
}
