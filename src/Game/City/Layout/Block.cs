namespace Figwick.City;

/// <summary>The ground that a loop of roads closes in. Its outline runs along their middles.</summary>
sealed class Block(District district, Vector2[] outline)
{
    /// <summary>From the middle of a road to the garden: houses have a wide pavement in front of them.</summary>
    public const float GardenSide = Street.Kerb + 0.55f, GardenFront = Street.Kerb + 2.3f;
    const float UsualPlantEvery = 6;

    readonly BlockStyle _usual = district.blocks;
    readonly SpecialBlock? _special = district.specialBlocks.Find(special => special.at.Points.Any(at => Plane2D.Holds(outline, at)));

    public District District { get; } = district;
    public Vector2[] Outline { get; } = outline;

    public bool IsCanal => _special is { isCanal: true };
    /// <summary>None where it is like the rest of its district.</summary>
    public TapSurfaceType Surface => _special?.surface ?? TapSurfaceType.None;
    public Paint Pavement => _special?.pavement ?? _usual.pavement ?? District.road;
    public Paint Garden => _special?.garden ?? _usual.garden ?? Pavement;
    public List<SceneObject> Houses => IsCanal ? [] : _special?.houses ?? _usual.houses ?? [];
    public List<SceneObject> Plants => _special?.plants ?? _usual.plants ?? [];
    public List<Sprite> Sprinkles => _special?.sprinkles ?? _usual.sprinkles ?? [];
    public float PlantEvery => _special?.plantEvery ?? _usual.plantEvery ?? UsualPlantEvery;

    /// <summary>Empty when the block is too small for one.</summary>
    public Vector2[] GardenOutline =>
        field ??= Plane2D.Inset(Outline, (from, to) => Houses.Count > 0 && IsSouthern(from, to) ? GardenFront : GardenSide);

    /// <summary>The side that the camera sees, where houses stand.</summary>
    public static bool IsSouthern(Vector2 from, Vector2 to) => Plane2D.Direction(from, to).X > 0.8f;

    /// <summary>Its own, so that a change in one block leaves all others as they were.</summary>
    public Dice NewDice()
    {
        var dice = new Dice(0);
        Vector2 center = Plane2D.BoxAround(Outline).Center;
        dice.Seed((int)center.X * 1000 + (int)center.Y);
        return dice;
    }
}
