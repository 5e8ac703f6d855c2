namespace Figwick.City;

public sealed class CityEntityBuilding : CityEntity
{
    public PathNode? entranceNode;
    public void Interact() { }
}
