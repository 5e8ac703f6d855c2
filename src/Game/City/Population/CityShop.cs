namespace Figwick.City;

public sealed class CityShop : Component
{
    public int shopUID;
}
