namespace Figwick.City;

public sealed class CityEntityEvent : CityEntity
{
    public PathNode? interactNode;
    public void Interact() { }
}
