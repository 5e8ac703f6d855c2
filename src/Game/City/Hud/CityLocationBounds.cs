namespace Figwick.City;

/// <summary>The box in which a district lies.</summary>
public sealed class CityLocationBounds
{
    public CityLocation cityLocaton;
    public Vector3 center;
    public Vector3 size = new(5);

    public Bounds bounds => Bounds.Around(center, size);

    public bool Contains(Vector3 point) => bounds.Touches(new(point, point));
}
