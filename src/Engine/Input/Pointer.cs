namespace Figwick.Engine;

public enum TouchPhase { Began, Moved, Still, Ended, Cancelled }

/// <summary>A finger on the screen, in pixels of the picture with the origin at the bottom left.</summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);

/// <summary>The mouse, or the first finger. While a window <see cref="KeepsPresses"/>, nothing is down for anybody else.</summary>
public static class Pointer
{
    /// <summary>The longest time between the two clicks of a double one, in seconds.</summary>
    public const float DoubleClickTime = 0.5f;

    /// <summary>In inches.</summary>
    const float ClickDistance = 0.2f;

    static readonly WorldValue<bool> _allowsManyTouches = new(() => true);

    static InputState Input => World.Current.Input;
    static bool IsPressKept => World.Current.Items.IsPressKept;

    /// <summary>Pixels of the picture, origin at the bottom left.</summary>
    public static Vector2 Position => Input.Position;
    /// <summary>Went down in this frame.</summary>
    public static bool Pressed => Input.Pressed && !IsPressKept;
    /// <summary>Is down, since this frame or an earlier one.</summary>
    public static bool Held => Input.Held && !IsPressKept;
    /// <summary>Was let go in this frame; never the frame of its press.</summary>
    public static bool Released => Input.Released && !IsPressKept;
    /// <summary>The release of this frame is not the player's: the window has lost the pointer. Nothing should be chosen by it.</summary>
    public static bool Cancelled => Input.Cancelled;
    /// <summary>It is too far from its latest press for a click on what can also be dragged or flicked.</summary>
    public static bool HasStrayed => Vector2.Distance(Position, Input.PressedAt) >= ClickDistance * Screen.Density;
    /// <summary>The topmost collider at the latest press, until the next one. It may have been destroyed since.</summary>
    public static Collider? PressedOn => World.Current.Items.PressedOn;
    /// <summary>The latest press was the second half of a double click, which no item takes. See <see cref="QuickClicks"/>.</summary>
    public static bool WasRefused => World.Current.Items.WasRefused;
    /// <summary>Notches that the wheel turned in this frame, upwards positive.</summary>
    public static float Wheel => Input.Wheel;

    /// <summary>
    /// Call this when the game reacts to a press anywhere on the screen: the second half of a double click must not press what comes next.
    /// </summary>
    public static void NoteAnswer() => World.Current.Items.NoteAnswer();

    /// <summary>The mouse counts as touch 0 while it is pressed, and in the frame in which it is let go.</summary>
    public static IReadOnlyList<Touch> Touches => IsPressKept ? [] : Input.Touches;

    /// <summary>Where the first two fingers are, as long as there are two. The pointer is let go meanwhile.</summary>
    public static (Vector2 First, Vector2 Second)? TwoFingers => Input.TwoFingers;

    /// <summary>Screens that are confused by a second finger switch it off.</summary>
    public static bool AllowsManyTouches { get => _allowsManyTouches.Value; set => _allowsManyTouches.Value = value; }
}
