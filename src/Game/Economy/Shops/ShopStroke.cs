namespace Figwick.Economy;

public enum Swipe { None, Sideways, Down, Up }

/// <summary>What the pointer did between a press and its release, as the shop understands it.</summary>
/// <param name="Way">In interface units, up and right positive.</param>
/// <param name="LastWay">The part of it that was made in the last <see cref="FlickTime"/>.</param>
public readonly record struct ShopStroke(Vector2 Way, Vector2 LastWay, float Seconds)
{
    /// <summary>In seconds. A stroke that takes longer is no flick.</summary>
    public const float FlickTime = 0.3f;
    const float FlickLength = 50;
    /// <summary>A click nudges the mouse by less than this, so within it a tap may last longer.</summary>
    const float Unmoved = 2;

    public bool IsTap => Length < Unmoved && Seconds < 0.8f || Length < 8 && Seconds < 0.13f;
    /// <summary>The pointer hardly moved, however long it was held.</summary>
    public bool IsOnTheSpot => Length < 10;

    // Flicks among the racks. One can be both sideways and upward: the least slant makes it a sideways one.
    public bool IsSidewaysFlick => IsFlick && Way.X != 0;
    public bool IsUpwardFlick => IsFlick && Way.Y > 100;

    /// <summary>However long it was held before: with a mouse one grabs a box first, and then flings it.</summary>
    public bool EndsInToss => LastWay.Length() > FlickLength && LastWay.X != 0;

    /// <summary>What the stroke means to a box that is held close. It needs less force than a flick among the racks.</summary>
    public Swipe Swipe
    {
        get
        {
            if (Length <= 30 || Seconds >= 0.4f) return Swipe.None;
            if (Way.Y < -70) return Swipe.Down;
            if (Way.Y > 90) return Swipe.Up;
            return Way.X != 0 ? Swipe.Sideways : Swipe.None;
        }
    }

    bool IsFlick => Length > FlickLength && Seconds < FlickTime;
    float Length => Way.Length();
}
