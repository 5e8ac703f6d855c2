namespace Figwick.Animation;

/// <summary>The joints that <see cref="LayeredCurves"/> move. In pixels from the middle of its lower edge, y upwards.</summary>
public sealed class LayeredRig : Resource
{
    public Vector2 size { get; init; }
    /// <summary>It plays as the mirror image of what is drawn and written.</summary>
    public bool isMirrored { get; init; }
    /// <summary>The topmost first.</summary>
    public List<LayeredSlot> slots { get; init; } = [];
}

/// <summary>A joint with a place for one picture, in its pose of rest.</summary>
public sealed class LayeredSlot
{
    public string name { get; init; } = "";
    /// <summary>The slot that it moves and turns with. Scale and opacity are its own.</summary>
    public string parent { get; init; } = "";
    public Vector2 at { get; init; }
    /// <summary>Degrees, against the clock.</summary>
    public float turn { get; init; }
    public float opacity { get; init; } = 1;
}
