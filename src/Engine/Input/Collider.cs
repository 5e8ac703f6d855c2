namespace Figwick.Engine;

/// <summary>
/// A shape that taps and queries can hit while it is enabled. Without a size of its own it is as large as what its object
/// shows.
/// </summary>
public abstract class Collider : Component
{
    protected internal override void OnCreated() => World.Current.Colliders.Add(this);

    /// <summary>What it belongs to is drawn over all else, so a press there is for it, whatever stands nearer to the camera.</summary>
    public bool isOnTop;

    /// <summary>It has faded, or what it is laid over has: a tap is for whatever is seen behind it.</summary>
    [NotContent] public bool IsSeeThrough { get => field || LaidOver is { IsSeeThrough: true }; set; }
    /// <summary>What this collider is a part of, such as the house of a door.</summary>
    [NotContent] public Collider? LaidOver { get; set; }

    /// <summary>Its middle in the world.</summary>
    internal abstract Vector3 Center { get; }

    /// <summary>Where the ray enters, in lengths of its direction, and the surface's normal there.</summary>
    internal abstract bool IsHit(in Ray ray, out float distance, out Vector3 normal);

    private protected Bounds ShownBounds => GetComponent<Renderer>()?.LocalBounds ?? default;
}
