namespace Figwick.City;

/// <summary>
/// A part of a <see cref="Town"/> on a mat of its own: its streets, and what its ground and its lots are filled with. What stands directly
/// below its object is placed by hand, and the lots leave room for it.
/// </summary>
public sealed class District : Component
{
    public CityLocation location;
    /// <summary>Begins when the hero sets out for one of its crossings.</summary>
    public AudioClip? dayMusic, nightMusic;
    public List<Street> streets = [];

    /// <summary>What the blocks of this district are like, apart from the special ones.</summary>
    public BlockStyle blocks = new();
    public List<SpecialBlock> specialBlocks = [];

    public Paint mat, road;
    public TapSurfaceType surface = TapSurfaceType.City;
    /// <summary>Printed along the middle of every road, in these colours by turns.</summary>
    public Sprite? roadMark;
    public List<Color> roadMarkColors = [Color.White];
    public float roadMarkEvery = 1.9f;
    /// <summary>Printed where roads meet or bend, and across some of them just before a crossing.</summary>
    public Sprite? crossingMark, zebra;
    /// <summary>Printed here and there on the pavements.</summary>
    public Sprite? pavingMark;

    public SceneObject? lamp;
    /// <summary>Runs along z; its footprint tells how long it is.</summary>
    public SceneObject? bridge;
}

/// <summary>What the ground between streets is, and what stands on it.</summary>
public class BlockStyle
{
    public Paint? pavement, garden;
    /// <summary>Stand along its southern side, by turns.</summary>
    public List<SceneObject>? houses;
    /// <summary>Are strewn over what is left, by turns.</summary>
    public List<SceneObject>? plants;
    /// <summary>One plant to so many square units, if there is room.</summary>
    public float? plantEvery;
    /// <summary>Printed on the garden here and there.</summary>
    public List<Sprite>? sprinkles;
}

/// <summary>Blocks that differ from their district's, in what is written here.</summary>
public sealed class SpecialBlock : BlockStyle
{
    /// <summary>One point, anywhere inside, for each of these blocks.</summary>
    public PlanLine at = PlanLine.None;
    public TapSurfaceType surface;
    /// <summary>Water from street to street. A street with no land on either side is a bridge.</summary>
    public bool isCanal;
}
